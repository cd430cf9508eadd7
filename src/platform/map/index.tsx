import {
  Camera,
  type CameraRef,
  GeoJSONSource,
  Layer,
  LogManager,
  Map as NativeMap,
  Marker,
  useCurrentPosition,
  type ViewStateChangeEvent,
} from '@maplibre/maplibre-react-native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { NativeSyntheticEvent } from 'react-native';

import { fromLibraryCamera, toLibraryCamera, toLngLat } from './geometry';
import { useGround } from './ground';
import { routeLayer, routeShape, RUNNER_LAYER, runnerShape, styleOf } from './style';
import type { MapViewProps } from './types';

export { cameraFitting } from './geometry';
export type * from './types';

// It would log each tile that it misses, and a tile's address tells where the runner is.
LogManager.onLog(() => true);

export function MapView({
  ref,
  styleUrl,
  rules,
  firstCamera,
  route,
  routeColor,
  routeWidth,
  markers,
  showsUserLocation,
  zoomEnabled,
  scrollEnabled,
  onReady,
  onLoaded,
  onMovedByHand,
  onCameraRested,
  onUserLocation,
}: MapViewProps) {
  const camera = useRef<CameraRef>(null);
  const [initialViewState] = useState(() => toLibraryCamera(firstCamera));
  const { ground, onDrawn } = useGround(styleUrl, onLoaded);

  useImperativeHandle(ref, () => ({
    moveCamera: async (target, duration) =>
      camera.current?.setStop({ ...toLibraryCamera(target), duration, easing: duration > 0 ? 'ease' : undefined }),
  }));

  const hearMove = ({ nativeEvent }: NativeSyntheticEvent<ViewStateChangeEvent>) => {
    if (nativeEvent.userInteraction) onMovedByHand();
  };

  return (
    <NativeMap
      mapStyle={styleOf(rules, ground)}
      // Android's other kind of view can't be clipped, faded or captured.
      androidView="texture"
      dragPan={scrollEnabled}
      touchZoom={zoomEnabled}
      doubleTapZoom={zoomEnabled}
      doubleTapHoldZoom={zoomEnabled}
      touchRotate={false}
      touchPitch={false}
      compass={false}
      logo={false}
      attribution={!!ground}
      attributionPosition={{ bottom: 8, left: 8 }}
      onDidFinishLoadingStyle={onReady}
      onDidFinishRenderingMapFully={onDrawn}
      onRegionWillChange={hearMove}
      onRegionDidChange={({ nativeEvent }) => onCameraRested(fromLibraryCamera(nativeEvent.center, nativeEvent.zoom))}
    >
      <Camera ref={camera} initialViewState={initialViewState} />
      <GeoJSONSource id="route" data={routeShape(route)}>
        <Layer {...routeLayer(routeColor, routeWidth)} />
      </GeoJSONSource>
      {showsUserLocation && <Runner onUserLocation={onUserLocation} />}
      {markers.map(({ id, coordinate, view }) => (
        <Marker key={id} id={id} lngLat={toLngLat(coordinate)} pointerEvents="none">
          {view}
        </Marker>
      ))}
    </NativeMap>
  );
}

function Runner({ onUserLocation }: Pick<MapViewProps, 'onUserLocation'>) {
  const place = useCurrentPosition()?.coords;
  const tell = useEffectEvent(onUserLocation);

  useEffect(() => {
    if (place) tell({ latitude: place.latitude, longitude: place.longitude });
  }, [place]);

  return (
    <GeoJSONSource id="runner" data={runnerShape(place)}>
      <Layer {...RUNNER_LAYER} />
    </GeoJSONSource>
  );
}
