import type { ReactElement, Ref } from 'react';

/** In degrees. */
export interface Coordinate {
  latitude: number;
  longitude: number;
}

export interface MapCamera {
  center: Coordinate;
  /** At 0 the world is 256 points wide; each level doubles that. */
  zoom: number;
  heading: number;
  pitch: number;
  altitude: number;
}

/** Where the camera goes; what isn't named stays. The map is always flat, with north on top. */
export type CameraTarget = Partial<Pick<MapCamera, 'center' | 'zoom'>>;

export interface EdgePadding {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

export interface MapStyler {
  color?: string;
  /** From -100, which is black, to 100, which is white. */
  lightness?: number | string;
  /** From -100, which is grey, to 100. */
  saturation?: number | string;
  gamma?: number | string;
  visibility?: 'on' | 'off' | 'simplified';
  weight?: number;
}

/** Holds for a kind of feature and all below it ("road" for "road.local"). Later rules work on what earlier ones left. */
export interface MapStyleRule {
  featureType?: string;
  elementType?: string;
  stylers: MapStyler[];
}

export interface MapMarker {
  id: string;
  coordinate: Coordinate;
  /** Drawn with its centre on the coordinate. */
  view: ReactElement;
}

export interface MapHandle {
  /** Jumps when `ms` is 0. Only for a map that is ready. */
  moveCamera(target: CameraTarget, ms: number): Promise<void>;
}

export interface MapViewProps {
  ref: Ref<MapHandle>;
  /** A MapLibre style with OpenMapTiles layers, whose tiles and fonts are used. Without it the ground is plain. */
  styleUrl: string;
  rules: readonly MapStyleRule[];
  firstCamera: Required<CameraTarget>;
  route: readonly Coordinate[];
  routeColor: string;
  routeWidth: number;
  markers: readonly MapMarker[];
  showsUserLocation: boolean;
  zoomEnabled: boolean;
  scrollEnabled: boolean;
  /** The map shows, and its camera can be moved. */
  onReady(): void;
  /** Once: all that could be had is drawn, also without a network. */
  onLoaded?(): void;
  onMovedByHand(): void;
  onCameraRested(camera: MapCamera): void;
  onUserLocation(coordinate: Coordinate): void;
}
