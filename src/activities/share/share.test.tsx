import { screen } from '@testing-library/react';

import { ActivityType } from '@/api';
import { capture } from '@/platform/capture';
import { files } from '@/platform/files';
import { simulatedDevice } from '@/platform/simulator';
import { keepRecord, ROUTE_SHARE_TO_SCREEN, ROUTE_SHARE_WORKOUT_SCREEN } from '@/services/routes';
import { calls, openRoutes, pass, press, renderScreen, settle, toast } from '@/testing';
import { Themes } from '@/ui/theme';

import type { ShareWorkoutData } from '../detail/summary/shareWorkoutData';
import { hasMapBackground } from './card/ShareWorkoutCardBackgroundImage';
import { ShareWorkoutScreen } from './editor/ShareWorkoutScreen';
import { ShareToScreen } from './out/ShareToScreen';
import {
  firstComposition,
  offeredElements,
  offeredPbs,
  offeredVisuals,
  pressPb,
  routeDrawingOf,
  type SelectedPb,
  type ShareToRouteParams,
  toCardData,
} from './vocabulary';

const graph = {
  title: 'Pace',
  type: 'area',
  color: '#000000',
  data: [],
  yLabel: '',
  xAxisFormat: 'distance',
  uom: 'KM',
};

const run = {
  activityId: 'a1',
  activityType: ActivityType.IndoorRun,
  activityTitle: 'Rainy day',
  uom: 'KM',
  uomShort: 'km',
  distance: 4800,
  movingTime: 1_560_000,
  averageSpeed: 3.1,
  routeCoordinates: [],
  activityTimes: [],
  paceGraph: graph,
  elevationGraph: graph,
  hrGraph: graph,
} as unknown as ShareWorkoutData;

const north = [51.5, 51.51, 51.52].map((latitude) => ({ latitude, longitude: -0.1 }));

test('a card offers only what the run can fill', () => {
  expect(offeredVisuals(run)).toEqual(['PASSPORT']);
  const full = {
    ...run,
    routeSVG: { path: '0,0 9,9 ', size: 9 },
    laps: [],
    activityDescription: 'Wet',
    planName: 'Marathon',
    linkedPlan: { iconText: 'M' },
    pbs: ['KM'],
    activityTimes: [{ type: 'KM' }, { type: 'MILE' }],
  } as unknown as ShareWorkoutData;
  expect(offeredVisuals(full)).toEqual(['PASSPORT', 'PLOT_WITH_METRICS', 'ROUTE_PLOT', 'LAPS_CHART', 'DESCRIPTION']);
  const onMap = { selectedDataVisualId: 'ROUTE_PLOT', selectedBackgroundId: 'MAP' } as const;
  expect(offeredElements(full, onMap)).toEqual(['PLAN_DETAILS', 'PROFILE_PICTURE', 'PLAN_BADGE']);
  expect(offeredPbs(full, onMap)).toHaveLength(1);
  const graphOnBlack = { selectedDataVisualId: 'PACE_GRAPH', selectedBackgroundId: 'BLANK' } as const;
  expect(offeredElements(full, graphOnBlack)).toEqual(['PLAN_DETAILS', 'PROFILE_PICTURE', 'ROUTE_PLOT']);
  expect(offeredPbs(full, graphOnBlack)).toEqual([]);
});

test('a personal best is pressed to its badge with the time, to the badge alone, and away', () => {
  const mile: SelectedPb = { type: 'MILE', timeShown: true };
  const states = [1, 2, 3].reduce<SelectedPb[][]>((all) => [...all, pressPb(all.at(-1)!, 'KM')], [[mile]]);
  expect(states.slice(1)).toEqual([
    [mile, { type: 'KM', timeShown: true }],
    [mile, { type: 'KM', timeShown: false }],
    [mile],
  ]);
});

test('a run due north is a line in the middle of its card', () => {
  expect(routeDrawingOf({ ...run, routeCoordinates: north }, 300)?.path).toMatch(/^0,150 \d+(\.\d+)?,150 300,150 $/);
  expect(routeDrawingOf(run, 300)).toBeUndefined();
});

test('a card never knows the first and last 200 m of a route, so a short run has no map', () => {
  const [first, , last] = toCardData({ ...run, routeCoordinates: north }, 300).routeCoordinates;
  expect(first!.latitude).toBeCloseTo(51.5018, 4);
  expect(last!.latitude).toBeCloseTo(51.5182, 4);
  const toTheBus = [51.5, 51.503].map((latitude) => ({ latitude, longitude: -0.1 }));
  const short = toCardData({ ...run, routeCoordinates: toTheBus }, 300);
  expect(short.routeSVG).toBeDefined();
  expect(hasMapBackground(short, 'MAP')).toBe(false);
});

test('who goes back while the card is being drawn stays back, and its files are deleted', async () => {
  let finish = (_: string) => {};
  jest.spyOn(capture, 'view').mockReturnValue(new Promise((resolve) => (finish = resolve)));
  const deleted = jest.spyOn(files, 'delete');
  const pace = [1, 2].map((y) => ({ x: y, y }));
  const data = { ...run, paceGraph: { ...graph, data: pace } } as ShareWorkoutData;
  await renderScreen(ROUTE_SHARE_WORKOUT_SCREEN, ShareWorkoutScreen, { params: { dataKey: keepRecord(data) } });
  await press('Next');
  await press('Go back');
  finish('file:///cache/pace.jpg');
  await settle();
  expect(openRoutes()).toEqual([]);
  expect(deleted).toHaveBeenCalledWith('file:///cache/pace.jpg');
});

const showShareOut = (choice: Partial<ShareToRouteParams> = {}) => {
  const share: ShareToRouteParams = { shareData: run, ...firstComposition(run, Themes.light), ...choice };
  return renderScreen(ROUTE_SHARE_TO_SCREEN, ShareToScreen, { params: { shareKey: keepRecord(share) } });
};

test('what Android photographs holds no picture of the image library, which would fail it', async () => {
  simulatedDevice.phone.set({ platform: 'android' });
  jest.spyOn(capture, 'view').mockImplementation(async (view) => {
    const card = view as unknown as HTMLElement;
    expect(card.querySelector('[data-expoimage]')).toBeNull();
    expect(card.querySelector('img')?.src).toBe('file:///cache/photo.jpg');
    return 'file:///cache/card.jpg';
  });
  await showShareOut({ selectedBackgroundId: 'GALLERY', selectedImage: 'file:///cache/photo.jpg' });
  await pass(3000);
  screen.getByTestId('share-image');
});

test('a card that could not be photographed is never saved, but tried again', async () => {
  const view = jest.spyOn(capture, 'view').mockRejectedValue(new Error('No memory'));
  // A browser saves by a link.
  jest.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue();
  await showShareOut();
  await pass(3000);
  await press('Save to device');
  expect(calls('photos', 'save')).toEqual([]);

  view.mockImplementation(async (_, name) => `file:///cache/${name}.jpg`);
  await press('Refresh');
  await pass(3000);
  simulatedDevice.fail('photos.save', 'The disk is full');
  await press('Save to device');
  expect(toast()).toBe('Error saving image to device');
  await press('Done');
  await press(screen.getByTestId('confirm-button'));
  // It isn't saved yet, so the screen stays.
  expect(openRoutes()).toHaveLength(1);

  simulatedDevice.fail('photos.save', null);
  await press('Save to device');
  expect(toast()).toBe('Saved image to device');
  screen.getByTestId('share-image');
});
