import {
  type GeoJSONSource,
  type LineLayerSpecification,
  Map as LibraryMap,
  Marker,
  type StyleSpecification,
} from 'maplibre-gl';

import { fromLibraryCamera, toLibraryCamera, toLngLat } from './geometry';
import { GROUND, routeShape, RUNNER_LAYER, runnerShape } from './style';
import type { CameraTarget, Coordinate, MapCamera } from './types';

export type WebMapEvent =
  | { kind: 'ready' | 'drawn' | 'movedByHand' }
  | { kind: 'rested'; camera: MapCamera }
  | { kind: 'credit'; text: string };

export type WebMap = ReturnType<typeof createWebMap>;

/** Throws in a browser that can't draw it. */
export function createWebMap(container: HTMLElement, firstCamera: CameraTarget, tell: (event: WebMapEvent) => void) {
  const shapes = { route: routeShape([]), runner: runnerShape(undefined) };
  const map = new LibraryMap({
    container,
    ...toLibraryCamera(firstCamera),
    attributionControl: false,
    dragRotate: false,
    touchPitch: false,
    boxZoom: false,
    keyboard: false,
    // Or a captured share card lacks the map.
    canvasContextAttributes: { preserveDrawingBuffer: true },
  });
  map.touchZoomRotate.disableRotation();
  // In place of the library's style sheet.
  const canvas = map.getCanvas();
  // Without an edge named, a pressable area around it would centre it.
  Object.assign(canvas.style, { position: 'absolute', top: 0, left: 0 });
  canvas.removeAttribute('tabindex');
  canvas.setAttribute('role', 'img');

  let hasStyle = false;
  function draw(name: keyof typeof shapes) {
    if (hasStyle) void map.getSource<GeoJSONSource>(name)?.setData(shapes[name]);
  }

  map.on('style.load', () => {
    hasStyle = true;
    draw('route');
    draw('runner');
    tell({ kind: 'ready' });
  });
  map.on('idle', () => tell({ kind: 'drawn' }));
  map.on('movestart', ({ originalEvent }) => originalEvent && tell({ kind: 'movedByHand' }));
  map.on('wheel', () => map.scrollZoom.isEnabled() && tell({ kind: 'movedByHand' }));
  map.on('moveend', () =>
    tell({ kind: 'rested', camera: fromLibraryCamera(map.getCenter().toArray(), map.getZoom()) }),
  );
  map.on('sourcedata', ({ sourceId, sourceDataType }) => {
    if (sourceId !== GROUND || sourceDataType !== 'metadata') return;
    const markup = map.getSource(GROUND)?.attribution ?? '';
    tell({ kind: 'credit', text: new DOMParser().parseFromString(markup, 'text/html').body.textContent });
  });
  // It would log each tile that it misses, and a tile's address tells where the runner is.
  map.on('error', () => map.triggerRepaint());

  return {
    setLook(style: StyleSpecification, line: LineLayerSpecification) {
      const sources: StyleSpecification['sources'] = {
        ...style.sources,
        route: { type: 'geojson', data: shapes.route },
        runner: { type: 'geojson', data: shapes.runner },
      };
      map.setStyle({ ...style, sources, layers: [...style.layers, line, RUNNER_LAYER] }, { diff: hasStyle });
    },
    setRoute(route: readonly Coordinate[]) {
      shapes.route = routeShape(route);
      draw('route');
    },
    setRunner(place: Coordinate) {
      shapes.runner = runnerShape(place);
      draw('runner');
    },
    setGestures(zooms: boolean, scrolls: boolean) {
      for (const gesture of [map.scrollZoom, map.doubleClickZoom, map.touchZoomRotate])
        gesture[zooms ? 'enable' : 'disable']();
      map.dragPan[scrolls ? 'enable' : 'disable']();
      canvas.style.touchAction = zooms || scrolls ? 'none' : '';
    },
    /** Returns what takes it off again. */
    pin(element: HTMLElement, place: Coordinate) {
      Object.assign(element.style, { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' });
      const marker = new Marker({ element }).setLngLat(toLngLat(place)).addTo(map);
      element.setAttribute('aria-hidden', 'true');
      return () => void marker.remove();
    },
    moveCamera: (target: CameraTarget, duration: number) => void map.easeTo({ ...toLibraryCamera(target), duration }),
    remove: () => map.remove(),
  };
}
