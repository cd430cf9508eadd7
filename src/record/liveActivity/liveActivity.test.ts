import { simulatedDevice } from '@/platform/simulator';
import type { FlattenedStep } from '@/running/workout/steps';
import { calls, pass } from '@/testing';

import { createLiveActivity, type LiveFigures } from './liveActivity';

const FIGURES: LiveFigures = {
  runTitle: 'Intervals',
  flatSteps: [
    { description: '400m', intensity: 'ACTIVE' },
    { description: '90s rest', intensity: 'REST', repInfo: 'REP 1/5' },
  ] as FlattenedStep[],
  currentStepIndex: 1,
  lapCompletePercentage: 140,
  distance: 5230,
  movingTime: 1_504_000,
  averageSpeed: 4,
  lapDistance: 120,
  lapMovingTime: 65_000,
  lapAverageSpeed: 0,
  isAutoPaused: true,
  unit: 'KILOMETERS',
};

const cards = () => simulatedDevice.runStatus.get().liveActivities;

test('the lock screen shows one card with the run’s figures', async () => {
  const live = createLiveActivity(() => FIGURES);
  await Promise.all([live.configure(), live.configure()]);
  expect(calls('runStatus', 'startActivity')).toHaveLength(1);
  live.refresh();
  expect(cards()).toMatchObject([
    {
      ...{ title: 'Intervals', distance: '5.23km', movingTime: '25:04', avgPace: '4:10/km', autoPaused: true },
      ...{ lapSet: 'REP 1/5', lapDistance: '0.12', lapMovingTime: '1:05', lapPace: '--:--/km', progress: 1 },
      step: { description: '90s rest', color: '#0C66E4' },
    },
  ]);
});

test('a treadmill’s free run shows speeds', async () => {
  await createLiveActivity(() => ({ ...FIGURES, runTitle: null, flatSteps: [] }), 'ROT').configure();
  expect(cards()).toMatchObject([{ title: 'Free Run', avgPace: '14.4KPH', step: undefined }]);
});

test('an end leaves nothing, however soon it follows a start or a restore', async () => {
  const live = createLiveActivity(() => FIGURES);
  await Promise.all([live.configure(), live.end()]);
  expect(cards()).toEqual([]);
  live.restartSoon();
  await live.end();
  await pass(1000);
  expect(cards()).toEqual([]);
});

test('the card of an earlier launch is replaced after a restore, and ended with a discarded run', async () => {
  await createLiveActivity(() => ({ ...FIGURES, runTitle: 'Old' })).configure();
  createLiveActivity(() => FIGURES).restartSoon();
  await pass(1000);
  expect(cards()).toMatchObject([{ title: 'Intervals' }]);
  await createLiveActivity(() => FIGURES).end();
  await pass(1);
  expect(cards()).toEqual([]);
});

test('one that could not be started is tried again', async () => {
  const live = createLiveActivity(() => FIGURES);
  simulatedDevice.fail('runStatus.startActivity', 'Switched off');
  await live.configure();
  live.refresh();
  expect(cards()).toEqual([]);
  simulatedDevice.fail('runStatus.startActivity', null);
  await live.configure();
  expect(cards()).toHaveLength(1);
});

test('behind other apps the last launch’s card stays, since none could take its place there', async () => {
  await createLiveActivity(() => ({ ...FIGURES, runTitle: 'Old' })).configure();
  simulatedDevice.system.set({ appState: 'background' });
  createLiveActivity(() => FIGURES).restartSoon();
  await pass(2000);
  expect(cards()).toMatchObject([{ title: 'Old' }]);
  simulatedDevice.system.set({ appState: 'active' });
  await pass(1000);
  expect(cards()).toMatchObject([{ title: 'Intervals' }]);
});
