import { renderHook } from '@testing-library/react';

import { useMapCamera } from './useMapCamera';

const HERE = { latitude: 51.5, longitude: -0.1 };
const THERE = { latitude: 51.6, longitude: -0.1 };
const cameraAt = (zoom: number) => ({ center: HERE, zoom, heading: 0, pitch: 0, altitude: 0 });

function show(options: Partial<Parameters<typeof useMapCamera>[0]>) {
  const moveCamera = jest.fn(async () => {});
  const setFitCamera = jest.fn();
  const { current: camera } = renderHook(() =>
    useMapCamera({ isReady: true, isLive: false, isLocked: false, firstZoom: undefined, setFitCamera, ...options }),
  ).result;
  camera.mapRef.current = { moveCamera };
  return { camera, moves: moveCamera.mock.calls, setFitCamera };
}

test('a live map follows the runner until it is moved by hand, and again after the button', () => {
  const { camera, moves } = show({ isLive: true });
  camera.recentre();
  camera.onUserLocation(HERE);
  camera.onMovedByHand();
  camera.onUserLocation(THERE);
  camera.recentre();
  camera.onUserLocation(HERE);
  expect(moves).toEqual([
    [{ center: HERE, zoom: 16 }, 100],
    [{ center: THERE, zoom: 16 }, 200],
    [{ center: HERE, zoom: 16 }, 100],
  ]);
});

test('a map without buttons never lets go of the runner', () => {
  const { camera, moves } = show({ isLive: true, isLocked: true });
  camera.onMovedByHand();
  camera.onUserLocation(THERE);
  expect(moves).toHaveLength(1);
});

test('zooming starts from the fit, also when the map never tells of it', () => {
  const { camera, moves, setFitCamera } = show({});
  camera.jumpTo({ center: HERE, zoom: 14.5 });
  camera.zoomIn();
  expect(moves.at(-1)).toEqual([{ zoom: 15.5 }, 200]);
  expect(setFitCamera).toHaveBeenCalledWith(cameraAt(14));
});

test.each([
  [17.5, 'zoomIn', 18.5],
  [18, 'zoomIn', 18],
  [3.5, 'zoomOut', 2.5],
  [3, 'zoomOut', 3],
] as const)('from level %s, %s leads to %s', (from, step, to) => {
  const { camera, moves, setFitCamera } = show({});
  camera.onCameraRested(cameraAt(from));
  camera[step]();
  expect(moves).toEqual([[{ zoom: to }, 200]]);
  expect(setFitCamera).toHaveBeenCalledWith(cameraAt(Math.floor(from)));
});
