// Loaded on demand, these would take most of the first test's time on a busy machine.
import './outdoor/engine/OutdoorHost';
import './outdoor/RecordActivityScreenV2';
import './result/RecordActivityResultScreen';
import './treadmill/engine/TreadmillHost';
import './treadmill/home/RecordTreadmillHomeScreen';

import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, within } from '@testing-library/react';

import { GetWarmCoolRoutineDocument } from '@/api';
import { RecordActivityNavigator } from '@/app/routeTable/record';
import { healthStore } from '@/platform/healthStore';
import { location } from '@/platform/location';
import { simulatedDevice as phone } from '@/platform/simulator';
import { navigateTo, navigationRef } from '@/services/navigation';
import {
  ROUTE_RECORD_HOME,
  ROUTE_RECORD_RESULT,
  ROUTE_RECORD_STACK,
  ROUTE_RECORD_TREADMILL_HOME,
} from '@/services/routes';
import {
  getActivitySyncPreferencesFromMkkvStorage,
  getStringFromMkkvStorage,
  getWorkoutIdsFromMmkvStorage,
  MkkvStorage,
  RECORD_ACTIVITY,
  USER_ID,
} from '@/services/store';
import { calls, openRoutes, pass, press, pressTwice, renderScreen, server, settle, toast } from '@/testing';

import { nextRunOf } from '../../e2e/screens/record.ts';
import { ask } from '../../e2e/support/world.ts';
import type { WorldWishes } from '../../server/dev/newWorld.ts';
import type { RunnerWishes } from '../../server/sample/wishes/index.ts';

/** Signs Ana in, with these wishes. Her next run is 600 m, twice 400 m with a rest, and 600 m. */
async function signIn({ profile, ...wishes }: RunnerWishes = {}, config: WorldWishes['config'] = {}) {
  const ana: RunnerWishes = {
    nextRuns: ['shortIntervals'],
    profile: { countdownTime: 0, autoPause: false, ...profile },
    ...wishes,
  };
  const Recorder = ({ route }: { route: { params?: object } }) => (route.params ? <RecordActivityNavigator /> : null);
  const app = await renderScreen(ROUTE_RECORD_STACK, Recorder, {
    as: 'ana',
    world: { accounts: { ana }, config },
  } as never);
  const world = app.world!;
  const askAsAna = <Data,>(query: string) => ask<Data>(world, 'ana', query);
  return { ...(await nextRunOf({ ask: askAsAna, now: world.now })), ask: askAsAna, client: app.client };
}

async function open(dayId?: string, name: string = ROUTE_RECORD_HOME) {
  act(() => navigationRef.dispatch(StackActions.push(ROUTE_RECORD_STACK, { screen: name, params: { dayId } })));
  await screen.findByRole('button', { name: name === ROUTE_RECORD_RESULT ? 'Back' : 'Go back' });
  await settle();
}

async function run(metres: number) {
  phone.location.play({ legs: [{ metres, pace: 300 }] });
  await pass(metres * 300);
}

async function runAndFinish(dayId?: string, beforeFinishing?: () => void) {
  await open(dayId);
  await press('Start');
  await run(200);
  await press('Pause');
  beforeFinishing?.();
  await pressTwice('Hold to Finish');
  await screen.findByTestId('save-button');
  await settle();
}

const isEnabled = (testID: string) => screen.getByTestId(testID).getAttribute('aria-disabled') !== 'true';
const isOn = (name: string) => screen.getByRole('switch', { name }).getAttribute('aria-checked') === 'true';
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const figure = (testID: string) => screen.getByTestId(testID).textContent;
const setAppState = (appState: 'active' | 'background') => act(async () => phone.system.set({ appState }));
const lastRoute = () => openRoutes().at(-1);

describe('before the start', () => {
  test('a workout that an earlier visit left behind is never recorded for another day', async () => {
    const { dayId } = await signIn();
    await open(dayId);
    expect(shows('0.6km Warm Up')).toBe(true);
    act(() => navigationRef.goBack());

    await open();
    expect(shows('Free Run')).toBe(true);
    act(() => navigationRef.goBack());

    await open(dayId);
    expect(shows('0.6km Warm Up')).toBe(true);
    await act(async () => void phone.system.pressBack());
    expect(openRoutes()).toHaveLength(1);
    expect(phone.location.isTracking()).toBe(false);
  });

  test.each([ROUTE_RECORD_HOME, ROUTE_RECORD_TREADMILL_HOME])(
    'a day that has changed since the phone last saw it is recorded as it is now: %s',
    async (recorder) => {
      const { dayId } = await signIn();
      await open(dayId, recorder);
      expect(shows('0.6km Warm Up')).toBe(true);
      act(() => navigationRef.goBack());

      server.change = (_, value) => (typeof value === 'string' ? value.replace('0.6km warm', '0.8km warm') : value);
      await open(dayId, recorder);
      expect([shows('0.6km Warm Up'), shows('0.8km Warm Up'), isEnabled('start-button')]).toEqual([false, true, true]);
    },
  );

  test('a workout that is started over a recorder left open takes the place of what that held', async () => {
    const { dayId } = await signIn();
    await open();
    expect(shows('Free Run')).toBe(true);
    act(() => navigateTo(navigationRef, ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_HOME, params: { dayId } }));
    await settle();
    expect([openRoutes().length, shows('0.6km Warm Up'), isEnabled('start-button')]).toEqual([2, true, true]);

    // Also for the day that the runner has cleared there.
    await press(screen.getByTestId('target-button'));
    await press('Clear');
    expect(shows('Free Run')).toBe(true);
    act(() => navigateTo(navigationRef, ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_HOME, params: { dayId } }));
    await settle();
    expect([openRoutes().length, shows('0.6km Warm Up'), isEnabled('start-button')]).toEqual([2, true, true]);
  });

  test('a link that takes the runner away, also from a countdown, switches the GPS off', async () => {
    await signIn({ profile: { countdownTime: 10 } });
    for (const begin of [async () => {}, () => press('Start')]) {
      await open();
      await begin();
      expect(phone.location.isTracking()).toBe(true);
      act(() => navigationRef.goBack());
      await settle();
      expect(phone.location.isTracking()).toBe(false);
    }
  });

  test('Start waits for the day', async () => {
    const { dayId } = await signIn();
    server.on('GetRecordWorkoutSteps', () => new Promise(() => {}));
    await open(dayId);
    expect(isEnabled('start-button')).toBe(false);
  });

  test.each([
    ['has left the plan', { getWorkout: null }, 'Free Run'],
    ['has no outdoor steps', { outdoor: null }, 'Free Run'],
    ['has an empty list of steps', { stepsV2: [] }, 'Free Run'],
    ['has no week', { weekIndex: null }, '0.6km Warm Up'],
    ['belongs to a plan without details', { planV2: null }, '0.6km Warm Up'],
    ['has no name', { runTitle: null }, '0.6km Warm Up'],
  ])('a workout that %s can be started, and saved', async (_, lacking: Record<string, unknown>, step) => {
    const { dayId } = await signIn();
    server.change = (key, value) => (key in lacking ? lacking[key] : value);
    await open(dayId);
    expect(shows(step)).toBe(true);
    await press('Start');
    await run(200);
    await press('Pause');
    await pressTwice('Hold to Finish');
    await screen.findByTestId('save-button');
    await settle();
    expect(screen.getByTestId<HTMLInputElement>('workout-name-input').value).toMatch(/ (Run|400m)$/);
    expect(isEnabled('save-button')).toBe(true);
  });

  test('a treadmill run in progress is reopened, not recorded over', async () => {
    await signIn();
    MkkvStorage.set('TREADMILL_DISCLAIMER_SHOWN', true);
    act(() => navigationRef.dispatch(StackActions.push(ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_TREADMILL_HOME })));
    await screen.findByTestId('get-ready-header');
    await settle();
    await press('Start');
    await pass(6000, 1000);
    act(() => navigationRef.goBack());

    act(() => navigationRef.dispatch(StackActions.push(ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_HOME })));
    await screen.findByTestId('lap-info-panel');
    expect(MkkvStorage.getString(RECORD_ACTIVITY)).toContain('INDOOR_RUN');
  });

  test('Clear makes a free run of it, and is out of reach once the run has started', async () => {
    const { dayId } = await signIn();
    await open(dayId);
    await press(screen.getByTestId('target-button'));
    await press('Clear');
    await pass(1000);
    expect([shows('Free Run'), figure('target-button')]).toEqual([true, 'Add Target / Workout']);

    await press('Start');
    screen.getByRole('button', { name: 'New Lap' });
    expect(screen.queryByTestId('target-button')).toBeNull();
    await act(async () => void phone.system.pressBack());
    expect(openRoutes()).toHaveLength(2);
  });

  test('the alerts come one after another, and the hill guide only once', async () => {
    const { dayId } = await signIn({ nextRuns: ['hills'] });
    phone.permissions.set({ locationInUse: 'blocked' });
    phone.power.set({ isLowPowerMode: true });
    await open(dayId);
    await pass(1000);
    for (const [title, button] of [
      ['Location services are off', 'Not now'],
      ['Low power mode', 'Open settings'],
      ['Your Hill Workout Guide', 'Done'],
    ] as const) {
      const dialog = await screen.findByRole('dialog', { name: title });
      expect(screen.getAllByRole('dialog')).toHaveLength(1);
      await press(within(dialog).getByRole('button', { name: button }));
      await pass(1000);
    }
    await press('Go back');

    phone.permissions.set({ locationInUse: 'granted' });
    phone.power.set({ isLowPowerMode: false });
    await open(dayId);
    await pass(1000);
    expect(screen.queryByRole('dialog')).toBeNull();
  });

  test('choosing a shoe changes only what differs', async () => {
    await signIn();
    await open();
    for (const name of ['Daily shoe', 'Race day', 'Other / None']) {
      await press(screen.getByTestId('active-shoes-pill'));
      await press(within(screen.getByTestId('shoe-selection-modal')).getByText(name));
      await press('Done');
      await pass(1000);
      expect(figure('active-shoes-pill')).toBe(name === 'Other / None' ? 'Set Active Shoe' : name);
    }
    expect(server.sent('UpdateShoe')).toMatchObject([{ input: { active: true } }, { input: { active: false } }]);
  });
});

test('a run whose location was taken away keeps what it has, and goes on once that is given back', async () => {
  await signIn();
  await open();
  phone.clock.stop();
  await press('Start');
  await run(1000);
  phone.permissions.set({ locationInUse: 'blocked' });
  await run(500);
  expect(Number.parseFloat(figure('distance-metric')!)).toBeCloseTo(1, 1);

  await setAppState('background');
  phone.permissions.set({ locationInUse: 'granted' });
  await setAppState('active');
  await run(1000);
  expect(Number.parseFloat(figure('distance-metric')!)).toBeGreaterThan(2);
});

test.each([
  ['refused', () => phone.permissions.set({ locationInUse: 'blocked' }), 'Please allow access to your location', 'ask'],
  ['rough', () => phone.permissions.set({ locationInUse: 'limited' }), 'Please allow your precise location', 'ask'],
  ['off', () => phone.location.set({ servicesOn: false }), 'Please enable location services', 'openSettings'],
] as const)(
  'a run whose location is %s tells the runner, and goes on once it is back',
  async (_, lose, banner, way) => {
    await signIn({ profile: { rodAudioPace: false } });
    await open();
    phone.clock.stop();
    await press('Start');
    await run(1000);
    expect(figure('pace-metric')).toMatch(/^5:0/);
    act(lose);
    phone.location.play({ legs: [{ seconds: 300, pace: 300, accuracy: 2000 }] });
    await pass(10_000, 1000);
    expect(phone.speech.spoken().at(-1)).toMatch(/your distance stands still\. .*settings of your phone/);
    await press(banner);
    expect(calls('permissions', way).length).toBeGreaterThan(0);

    await pass(290_000, 1000);
    expect(phone.speech.spoken().filter((text) => text.includes('stands still'))).toHaveLength(1);
    // Time goes on without metres, the first of which may take some seconds to count.
    expect(figure('pace-metric')).toMatch(/^10:[01]/);
    expect(Number.parseFloat(figure('distance-metric')!)).toBeCloseTo(1, 1);

    await setAppState('background');
    phone.permissions.set({ locationInUse: 'granted' });
    act(() => phone.location.set({ servicesOn: true }));
    await setAppState('active');
    await run(1000);
    expect(phone.speech.spoken()).toContain('Your location is back.');
    expect(shows(banner)).toBe(false);
    expect(Number.parseFloat(figure('distance-metric')!)).toBeGreaterThan(2);
  },
);

test('before the start too, a press on the banner leads to the location services', async () => {
  await signIn();
  await open();
  act(() => phone.location.set({ servicesOn: false }));
  expect(isEnabled('start-button')).toBe(false);
  await press('Please enable location services');
  expect(calls('permissions', 'openSettings')).toHaveLength(1);
  act(() => phone.location.set({ servicesOn: true }));
  expect([isEnabled('start-button'), shows('Please enable location services')]).toEqual([true, false]);
});

test('Start looks at the permission again, which may have been taken away since the screen opened', async () => {
  await signIn();
  await open();
  phone.permissions.set({ locationInUse: 'blocked' });
  await press('Start');
  const dialog = await screen.findByRole('dialog', { name: 'Location services are off' });
  await press(within(dialog).getByRole('button', { name: 'Not now' }));
  await pass(1000);
  phone.permissions.set({ locationInUse: 'granted' });
  await press('Start');
  screen.getByRole('button', { name: 'Pause' });
});

describe('starting', () => {
  test('the countdown follows the wall clock, and ends behind other apps too', async () => {
    await signIn({ profile: { countdownTime: 10 } });
    await open();
    phone.clock.stop();
    await press('Start');
    await pass(3000, 1000);
    within(screen.getByTestId('countdown-modal')).getByText('7');

    await setAppState('background');
    await pass(7000, 1000);
    await pass(20_000, 10_000);
    await setAppState('active');
    expect(figure('time-metric')).toBe('0:20TIME');
    expect(screen.queryByTestId('countdown-modal')).toBeNull();
  });

  test('with start on motion there is no countdown, and the run starts when the runner does', async () => {
    await signIn({ profile: { countdownTime: 5, startOnMotion: true } });
    await open();
    phone.clock.stop();
    await press('Start');
    await press('Cancel');
    // That was the second half of a double tap.
    expect(shows('Start Running')).toBe(true);
    await pass(500);
    await press('Cancel');
    await press('Start');
    await pass(20_000);
    expect(shows('Start Running')).toBe(true);
    await run(100);
    screen.getByRole('button', { name: 'Pause' });
  });

  test('before the start the GPS rests in the background, during the run it goes on', async () => {
    await signIn();
    await open();
    await setAppState('background');
    expect(phone.location.isTracking()).toBe(false);
    await setAppState('active');
    await press('Start');
    await setAppState('background');
    await run(100);
    expect(phone.location.isTracking()).toBe(true);
    expect(screen.queryByTestId('google-map')).toBeNull();
    // As when the runner takes the permission away, and gives it back in the phone's settings.
    await location.stop();
    await setAppState('active');
    expect(phone.location.isTracking()).toBe(true);
    screen.getByTestId('google-map');
  });
});

test('Pause answers before the figures are laid out anew, and its banner comes with them', async () => {
  await signIn();
  await open();
  await press('Start');
  await run(20);
  const figures = screen.getByTestId('pace-metric');
  // As on a phone: act() would wait for all that follows the press.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  screen.getByRole('button', { name: 'Pause' }).click();
  await Promise.resolve();
  const hasBanner = () => !!screen.queryByTestId('pause-banner');
  expect([shows('Resume'), figures.isConnected, hasBanner()]).toEqual([true, true, false]);

  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  await settle();
  expect([figures.isConnected, hasBanner()]).toEqual([false, true]);
});

test('a rest ends on time, though a link took the runner away as they came back to the app', async () => {
  const { dayId } = await signIn();
  await open(dayId);
  phone.clock.stop();
  await press('Start');
  await run(10);
  for (let laps = 0; laps < 2; laps++) {
    await pressTwice('Next Lap');
    await pass(3000, 1000);
  }
  await setAppState('background');
  act(() => navigationRef.goBack());
  await setAppState('active');
  await pass(120_000, 1000);
  expect(phone.speech.spoken().join()).toContain('Rest complete');
});

test('a lap’s card stays its own time, and a rest has none', async () => {
  const { dayId } = await signIn();
  await open(dayId);
  await press('Start');
  await run(100);
  await pressTwice('Next Lap');
  await run(10);
  expect(figure('completed-step-container')).toContain('Completed0.6km warm up0.10km');

  await pressTwice('Next Lap');
  await pass(1000);
  await pass(5000, 1000);
  expect(figure('completed-step-container')).toContain('REP 1/2');
  await pass(4000, 1000);
  expect(screen.queryByTestId('completed-step-container')).toBeNull();

  await pressTwice('Next Lap');
  await pass(2000, 1000);
  expect(figure('current-step-label')).toBe('REP 2/2');
  expect(screen.queryByTestId('completed-step-container')).toBeNull();
});

describe('the result', () => {
  // The plan is asked for a moment after a save, which belongs to no later test.
  afterEach(() => pass(3000));

  test('saving completes the recorded day, exports the run and opens the day', async () => {
    const { dayId, ask } = await signIn({}, { uploadSeconds: 0 });
    await runAndFinish(dayId);
    const [activityId] = getWorkoutIdsFromMmkvStorage();
    fireEvent.change(screen.getByTestId('workout-name-input'), { target: { value: '' } });
    expect(isEnabled('save-button')).toBe(false);
    fireEvent.change(screen.getByTestId('workout-name-input'), { target: { value: 'Canal loop' } });
    fireEvent.change(screen.getByTestId('private-notes-input'), { target: { value: 'Sore knee' } });
    await press(screen.getByRole('switch', { name: 'Apple Health' }));
    await press('Save');

    expect(server.sent('UpdateWorkout')).toEqual([{ input: { id: dayId, completed: true } }]);
    expect(calls('healthStore', 'saveWorkout')).toMatchObject([[{ type: 'running' }]]);
    expect(calls('healthStore', 'saveRoute')).toHaveLength(1);
    expect(lastRoute()?.params).toEqual({ screen: 'TrainDayDetail', params: { dayId, newActivityId: activityId } });
    expect(getWorkoutIdsFromMmkvStorage()).toEqual([]);
    const { saved } = await ask<{ saved: object }>(
      `{ saved: getActivity(id: "${activityId}") { name description privateNote } }`,
    );
    const description = expect.stringMatching(/^Half Marathon/);
    expect(saved).toEqual({ name: 'Canal loop', description, privateNote: 'Sore knee' });
  });

  test('a completion that gets lost is made up for once the run has got through', async () => {
    const { dayId, ask } = await signIn();
    await runAndFinish(dayId);
    let isLost = true;
    server.on('UpdateWorkout', () => {
      if (!isLost) return undefined;
      isLost = false;
      return { status: 500 };
    });
    await press('Save');
    await settle();
    const query = `{ day: getWorkout(input: { workoutId: "${dayId}" }) { ... on Day { completed } } }`;
    expect(await ask(query)).toEqual({ day: { completed: true } });
  });

  describe('a plan that was rebuilt on another device during the run', () => {
    const DAYS = `{ order: getActiveOrderV2 { plan { weeks { days { ... on Day { id date completed
      linkedActivitiesV2 { id } } } } } } }`;
    type Day = { id?: string; date: string; completed: boolean; linkedActivitiesV2: { id: string }[] };

    const rebuild = () => 'updateParameters(input: { terrain: Hilly }) { __typename }';

    async function runDuringRebuild(changeFor: (date: string) => string = rebuild) {
      const { dayId, ask } = await signIn({}, { planSeconds: 0, uploadSeconds: 0 });
      const days = async () => {
        const { order } = await ask<{ order: { plan: { weeks: { days: Day[] }[] } } }>(DAYS);
        return order.plan.weeks.flatMap((week) => week.days).filter(({ id }) => id);
      };
      const { date } = (await days()).find(({ id }) => id === dayId)!;
      await runAndFinish(dayId);
      await ask(`mutation { ${changeFor(date)} }`);
      return { dayId, there: async () => (await days()).find((day) => day.date === date)! };
    }

    test('it belongs to the workout that took the old one’s place', async () => {
      const { dayId, there } = await runDuringRebuild();
      const [activityId] = getWorkoutIdsFromMmkvStorage();
      await press('Save');
      const day = await there();
      expect(day.id).not.toBe(dayId);
      expect(day).toMatchObject({ completed: true, linkedActivitiesV2: [{ id: activityId }] });
      expect(lastRoute()?.params).toMatchObject({ params: { dayId: day.id, newActivityId: activityId } });
    });

    test('so it does when another plan was started, and the server still ticks the old workout off', async () => {
      const startOn = (date: string) =>
        `createSubOrderV2(input: { planId: "TWELVE_WEEK_HALF", planStartDate: "${date}", overrideStartDay: true }) { id }`;
      const { dayId, there } = await runDuringRebuild(startOn);
      const [activityId] = getWorkoutIdsFromMmkvStorage();
      await press('Save');
      expect(lastRoute()?.params).toMatchObject({ params: { dayId, newActivityId: activityId } });
      await pass(10_000, 1000);
      expect(server.sent('UpdateWorkout')).toHaveLength(2);
      expect(await there()).toMatchObject({ completed: true, linkedActivitiesV2: [{ id: activityId }] });
    });

    test('so it does when only the run gets through at first', async () => {
      const { there } = await runDuringRebuild();
      const [activityId] = getWorkoutIdsFromMmkvStorage();
      server.on('UpdateWorkout', () => Promise.reject(new TypeError('Failed to fetch')));
      server.on('GetWeekDetail', () => Promise.reject(new TypeError('Failed to fetch')));
      const { fetch } = globalThis;
      globalThis.fetch = async (address, options) => {
        if (String(address).endsWith('rodWorkoutUpload')) server.answer = undefined;
        return fetch(address, options);
      };
      await press('Save');
      await pass(30_000, 3000);
      globalThis.fetch = fetch;
      expect(await there()).toMatchObject({ completed: true, linkedActivitiesV2: [{ id: activityId }] });
    });
  });

  test('a one-off run is completed as one, and ends on its own screen', async () => {
    const { ask } = await signIn();
    const { all } = await ask<{ all: { id: string }[] }>('{ all: getInstantWorkouts(input: {}) { id } }');
    const dayId = all[0]!.id;
    await runAndFinish(dayId);
    await press('Save');
    expect(server.sent('UpdateWorkout')).toEqual([]);
    expect(server.sent('UpdateInstantWorkout')).toEqual([{ input: { id: dayId, completed: true } }]);
    expect(lastRoute()?.params).toMatchObject({ screen: 'InstantWorkoutDetail', params: { dayId } });
  });

  test('a one-off run whose workout was deleted on another device ends in the history', async () => {
    const { ask } = await signIn();
    const { all } = await ask<{ all: { id: string }[] }>('{ all: getInstantWorkouts(input: {}) { id } }');
    const dayId = all[0]!.id;
    await runAndFinish(dayId);
    await ask(`mutation { deleteInstantWorkout(input: { id: "${dayId}" }) }`);
    await press('Save');
    expect(toast()).toMatch(/^Saved. This workout was removed/);
    expect(lastRoute()?.params).toMatchObject({ screen: 'Activities' });
  });

  test('a completion, an export and an upload that are never answered don’t hold the run back', async () => {
    const { dayId, client } = await signIn();
    const stretches = { query: GetWarmCoolRoutineDocument, variables: { workoutId: dayId } };
    const { data } = await client.query(stretches);
    expect(data?.getWorkout).toMatchObject({ coolDownRoutine: { exercises: expect.anything() } });
    await runAndFinish(dayId);
    server.on('UpdateWorkout', () => new Promise(() => {}));
    const { fetch } = globalThis;
    globalThis.fetch = (address, options) =>
      String(address).endsWith('rodWorkoutUpload') ? new Promise(() => {}) : fetch(address, options);
    const exporting = jest.spyOn(healthStore, 'saveWorkout').mockReturnValueOnce(new Promise(() => {}));
    await press(screen.getByRole('switch', { name: 'Apple Health' }));
    await press('Save');
    expect(isEnabled('discard-button')).toBe(false);
    await pass(10_000);
    expect(exporting).toHaveBeenCalled();
    await pass(15_000);
    await pass(10_000);
    expect([lastRoute()?.name, toast(), getWorkoutIdsFromMmkvStorage().length]).toEqual(['WorkoutStack', undefined, 1]);
    expect(client.readQuery(stretches, true)).toEqual(data);
  });

  test('Strava comes on when the profile arrives, and a service that is missing keeps its stored choice', async () => {
    const { client } = await signIn();
    let answer = () => {};
    server.on('GetRecordActivityResult', () => new Promise((resolve) => (answer = () => resolve(undefined))));
    const id = client.cache.identify({ __typename: 'User', id: getStringFromMkkvStorage(USER_ID) });
    await runAndFinish(undefined, () => client.cache.evict({ id, fieldName: 'stravaToken', broadcast: false }));
    expect(isOn('Strava')).toBe(false);
    answer();
    await settle();
    expect([isOn('Strava'), isOn('Apple Health')]).toEqual([true, false]);
    await press(screen.getByRole('switch', { name: 'Strava' }));
    expect(isOn('Strava')).toBe(false);
    await press('Save');
    expect(getActivitySyncPreferencesFromMkkvStorage('RUN')).toEqual({ strava: false, appleHealth: true });
    expect(calls('healthStore', 'saveWorkout')).toEqual([]);
    expect(lastRoute()).toMatchObject({ name: 'SecureRoot', params: { screen: 'Activities' } });
  });

  test('discarding drops the backup and leaves the day as it was', async () => {
    const { dayId } = await signIn();
    await runAndFinish(dayId);
    await press('Discard');
    await press('Cancel');
    expect(getWorkoutIdsFromMmkvStorage()).toHaveLength(1);
    await press('Discard');
    await press('Discard workout');
    expect([server.sent('UpdateWorkout'), getWorkoutIdsFromMmkvStorage()]).toEqual([[], []]);
    expect(lastRoute()?.params).toEqual({ screen: 'TrainDayDetail', params: { dayId } });
  });

  test('a finished run that is opened again leads to saving, and completes its own day', async () => {
    const { dayId } = await signIn();
    await runAndFinish(dayId);
    act(() => navigationRef.goBack());
    act(() => navigationRef.dispatch(StackActions.push(ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_HOME })));
    await settle();
    await press('Save');
    expect(server.sent('UpdateWorkout')).toEqual([{ input: { id: dayId, completed: true } }]);
  });

  test('without a run, Back only leaves', async () => {
    const { dayId } = await signIn();
    await open(dayId, ROUTE_RECORD_RESULT);
    await press('Back');
    expect([server.sent('UpdateWorkout'), openRoutes().length]).toEqual([[], 1]);
  });
});

describe('Pause and Resume in one place', () => {
  const theButton = () => screen.getByTestId('pause-resume-button');
  const touches = () => [{ identifier: 0, target: theButton(), pageX: 0, pageY: 0 }];
  async function down() {
    fireEvent.touchStart(theButton(), { touches: touches(), changedTouches: touches() });
    // Browsers' touches count as presses a little later, by their own clock.
    await act(() => new Promise((resolve) => setTimeout(resolve, 60)));
  }
  const lift = async () => {
    fireEvent.touchEnd(theButton(), { touches: [], changedTouches: touches() });
    fireEvent.click(theButton(), { detail: 1 });
    await settle();
  };
  async function tap() {
    await down();
    await lift();
  }

  const recorders = {
    outdoors: {
      name: ROUTE_RECORD_HOME,
      resumesAfter: 0,
      /** The runner stands still. */
      pause: () => phone.location.stand(),
    },
    'on a treadmill': {
      name: ROUTE_RECORD_TREADMILL_HOME,
      resumesAfter: 6000,
      pause: () => phone.bluetooth.press('pause'),
    },
  };

  test.each(Object.entries(recorders))(
    'a press counts for what the button said as it began: %s',
    async (_, recorder) => {
      MkkvStorage.set('TREADMILL_DISCLAIMER_SHOWN', true);
      MkkvStorage.set('CONNECT_TREADMILL_DISCLAIMER_SHOWN', true);
      const { dayId } = await signIn({ profile: { autoPause: true } });
      await open(dayId, recorder.name);
      if (recorder.name === ROUTE_RECORD_TREADMILL_HOME) {
        await press('Connect Treadmill');
        await press(/FullControl-0:01/);
        await press('Done');
      }
      phone.clock.stop();
      await press('Start');
      phone.location.set({ pace: 300 });
      await pass(30_000, 1000);
      act(() => theButton().focus());
      expect(theButton().textContent).toBe('Pause');

      // Twice, as a shaking hand does.
      await tap();
      await pass(200);
      await tap();
      expect(theButton().textContent).toBe('Resume');
      await pass(1000);
      await tap();
      expect(theButton().textContent).toBe('Pause');

      await pass(10_000, 1000);
      await down();
      await act(async () => recorder.pause());
      await pass(15_000, 1000);
      await lift();
      await pass(recorder.resumesAfter, 1000);
      expect([theButton().textContent, document.activeElement]).toEqual(['Resume', theButton()]);

      // A screen reader presses without a finger.
      await press('Resume');
      await pass(recorder.resumesAfter, 1000);
      expect(theButton().textContent).toBe('Pause');
    },
  );
});
