import { useEffect, useRef } from 'react';

import type { CameraTarget, Coordinate, MapCamera, MapHandle } from '@/platform/map';
import { logger } from '@/services/logger';
import { ANIMATION_DURATION } from '@/ui/motion';

export const WIDEST_ZOOM = 3;
const RUNNING_ZOOM = 16;
const CLOSEST_ZOOM = 18;

const FAILURE = 'Error getting Google Map camera';

interface Options {
  isReady: boolean;
  /** Follow the runner, until the map is moved by hand. */
  isLive: boolean;
  /** Nothing moves the camera off the runner. */
  isLocked: boolean;
  firstZoom: number | undefined;
  setFitCamera: ((camera: MapCamera) => void) | undefined;
}

/** Moves a map's camera. Nothing here redraws the view. */
export function useMapCamera({ isReady, isLive, isLocked, firstZoom, setFitCamera }: Options) {
  const mapRef = useRef<MapHandle>(null);
  const zoom = useRef(firstZoom || WIDEST_ZOOM);
  const isFollowing = useRef(false);
  const runner = useRef<Coordinate>(undefined);

  function move(target: CameraTarget, ms: number, failure = FAILURE) {
    if (isReady) mapRef.current?.moveCamera(target, ms).catch((error) => logger.info(failure, error));
  }

  function showRunner(ms: number) {
    if (isFollowing.current && runner.current) move({ center: runner.current, zoom: RUNNING_ZOOM }, ms);
  }

  useEffect(() => {
    if (!isLive) return;
    isFollowing.current = true;
    zoom.current = RUNNING_ZOOM;
  }, [isLive]);

  function onCameraRested(camera: MapCamera) {
    if (isFollowing.current) return;
    zoom.current = camera.zoom;
    setFitCamera?.({ ...camera, altitude: 0, zoom: Math.floor(camera.zoom) });
  }

  return {
    mapRef,
    onCameraRested,
    jumpTo(target: Required<CameraTarget>) {
      move(target, 0);
      // A map that stands there already need not tell of it.
      if (isReady) onCameraRested({ ...target, heading: 0, pitch: 0, altitude: 0 });
    },
    /** A runner who stands still sends no second position. */
    catchUp: () => showRunner(0),
    recentre() {
      isFollowing.current = true;
      zoom.current = RUNNING_ZOOM;
      showRunner(ANIMATION_DURATION.dur200);
    },
    zoomIn() {
      if (zoom.current < CLOSEST_ZOOM) zoom.current += 1;
      move({ zoom: zoom.current }, ANIMATION_DURATION.dur200, `${FAILURE} on zoom in`);
    },
    zoomOut() {
      if (zoom.current > WIDEST_ZOOM) zoom.current -= 1;
      move({ zoom: zoom.current }, ANIMATION_DURATION.dur200, `${FAILURE} on zoom out`);
    },
    onUserLocation(coordinate: Coordinate) {
      runner.current = coordinate;
      showRunner(ANIMATION_DURATION.dur100);
    },
    onMovedByHand() {
      if (!isLocked) isFollowing.current = false;
    },
  };
}
