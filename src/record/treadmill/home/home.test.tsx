// Loaded on demand, these would take most of the first test's time on a busy machine.
import '../../ble/engine';
import '../engine/TreadmillHost';
import '../result/RecordTreadmillActivityResultScreen';
import './RecordTreadmillHomeScreen';

import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { RecordActivityNavigator } from '@/app/routeTable/record';
import { simulatedDevice as phone } from '@/platform/simulator';
import { storage } from '@/platform/storage';
import { navigateTo, navigationRef } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_STACK,
  ROUTE_RECORD_HOME,
  ROUTE_RECORD_STACK,
  ROUTE_RECORD_TREADMILL_HOME,
} from '@/services/routes';
import { clearRunnersData } from '@/services/signOut';
import { getWorkoutIdsFromMmkvStorage } from '@/services/store';
import { openRoutes, pass, press, pressTwice, renderScreen, server, settle } from '@/testing';

import { nextRunOf } from '../../../../e2e/screens/record.ts';
import { ask } from '../../../../e2e/support/world.ts';
import type { RunnerWishes } from '../../../../server/sample/wishes/index.ts';

const mockDrawn: string[] = [];
jest.mock('@/ui/AppText', () => {
  const real = jest.requireActual('@/ui/AppText');
  function AppText(props: { children?: unknown }) {
    mockDrawn.push(String(props.children));
    return <real.AppText {...props} />;
  }
  return { ...real, AppText };
});

const machine = phone.bluetooth;
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const has = (testID: string) => !!screen.queryByTestId(testID);
const happen = async (event: () => unknown) => {
  await act(async () => void event());
  await settle();
};

/** Ana's next run is 600 m, twice 400 m with a rest, and 600 m. */
async function signIn({ as = 'ana', profile = {} as RunnerWishes['profile'], isFirstTime = false } = {}) {
  storage.set('TREADMILL_DISCLAIMER_SHOWN', !isFirstTime);
  storage.set('CONNECT_TREADMILL_DISCLAIMER_SHOWN', !isFirstTime);
  const Recorder = ({ route }: { route: { params?: object } }) => (route.params ? <RecordActivityNavigator /> : null);
  const wishes = { config: { planSeconds: 0 }, accounts: { ana: { nextRuns: ['shortIntervals'], profile } } };
  const world = (await renderScreen(ROUTE_RECORD_STACK, Recorder, { as, world: wishes } as never)).world!;
  return nextRunOf({ ask: (query) => ask(world, as, query), now: world.now });
}

async function open(params: { dayId?: string } = {}) {
  act(() =>
    navigationRef.dispatch(StackActions.push(ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_TREADMILL_HOME, params })),
  );
  await screen.findByTestId('get-ready-header');
  await settle();
}

async function connect(name = 'FullControl-0:01') {
  await press('Connect Treadmill');
  await press(new RegExp(name));
  await press('Done');
}

async function startRun(name?: string) {
  await open(await signIn());
  await connect(name);
  await press('Start');
  await pass(5000, 1000);
  await pass(10_000, 1000);
}

describe('before the start', () => {
  test.each([
    [0, 5],
    [8, 8],
    [2_147_483_647, 60],
  ])('the disclaimer leads into the countdown: one of %s s lasts %s s', async (countdownTime, seconds) => {
    await open(await signIn({ profile: { countdownTime }, isFirstTime: true }));
    await press('Start');
    await press('I acknowledge');
    await pass(seconds * 1000 - 1000, 1000);
    expect(has('countdown-modal')).toBe(true);
    await pass(1000);
    expect([has('countdown-modal'), shows('Next Lap (Estimated)')]).toEqual([false, true]);

    await happen(phone.system.pressBack);
    expect(openRoutes()).toHaveLength(2);
  });

  test('Start waits for the day, and another day replaces the one that was left', async () => {
    const day = await signIn();
    await open();
    act(() => navigationRef.goBack());
    let answer = () => {};
    const held = new Promise<undefined>((resolve) => (answer = () => resolve(undefined)));
    server.on('GetRecordWorkoutSteps', () => held);
    act(() =>
      navigationRef.dispatch(
        StackActions.push(ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_TREADMILL_HOME, params: day }),
      ),
    );
    expect((await screen.findByTestId('start-button')).getAttribute('aria-disabled')).toBe('true');
    answer();
    await screen.findByText('0.6km Warm Up');
    expect(screen.getByTestId('start-button').getAttribute('aria-disabled')).not.toBe('true');
  });

  test('a belt that is running already starts no countdown, but its console does', async () => {
    await open(await signIn());
    machine.press('start');
    await connect();
    await press('Start');
    expect([shows(/already running/), has('countdown-modal')]).toEqual([true, false]);
    await press('OK');
    await happen(() => machine.press('stop'));
    await happen(() => machine.press('start'));
    expect(has('countdown-modal')).toBe(true);

    // Nobody would end this countdown.
    await happen(navigationRef.goBack);
    expect([machine.written(), phone.location.isTracking()]).toEqual([['08 01'], false]);
  });

  test('Cancel in the countdown stops the belt', async () => {
    await open(await signIn());
    await connect();
    await press('Start');
    await pass(2000, 1000);
    await press('Cancel');
    await pass(10_000, 1000);
    expect([has('countdown-modal'), has('get-ready-header')]).toEqual([false, true]);
    expect([machine.written().at(-1), machine.belt().phase]).toEqual(['08 01', 'stopped']);
  });

  test('a countdown never runs unseen under the settings', async () => {
    await open(await signIn());
    await connect();
    fireEvent.click(screen.getByTestId('start-button'));
    fireEvent.click(screen.getByRole('button', { name: 'Settings' }));
    await pass(1000, 500);
    expect([navigationRef.getCurrentRoute()?.name, has('countdown-modal')]).toEqual([
      ROUTE_RECORD_TREADMILL_HOME,
      true,
    ]);
  });

  test.each([
    [ROUTE_RECORD_HOME, 'target-button', ROUTE_RECORD_TREADMILL_HOME, 'get-ready-header'],
    [ROUTE_RECORD_TREADMILL_HOME, 'get-ready-header', ROUTE_RECORD_HOME, 'target-button'],
  ] as const)(
    '%s has its location again once the other recorder over it is left',
    async (beneath, its, above, other) => {
      await signIn();
      for (const [recorder, part] of [
        [beneath, its],
        [above, other],
      ] as const) {
        act(() => navigateTo(navigationRef, ROUTE_RECORD_STACK, { screen: recorder }));
        await screen.findByTestId(part);
        await settle();
      }
      await happen(navigationRef.goBack);
      expect([navigationRef.getCurrentRoute()?.name, phone.location.isTracking()]).toEqual([beneath, true]);
    },
  );

  test('an old plan is upgraded before it can be run', async () => {
    await open(await signIn({ as: 'classic' }));
    await press('Update Your Plan');
    expect(has('start-button')).toBe(false);
    await pass(30_000, 5000);
    await waitFor(() => expect(screen.getByTestId('start-button').getAttribute('aria-disabled')).not.toBe('true'));
    expect([has('upgrade-plan-modal'), shows('Free Run')]).toEqual([false, false]);
  });
});

describe('in the run', () => {
  const touches = (target: Element) => [{ identifier: 0, target, pageX: 0, pageY: 0 }];
  const touchStart = (target: Element) =>
    fireEvent.touchStart(target, { touches: touches(target), changedTouches: touches(target) });
  const touchEnd = (target: Element) => fireEvent.touchEnd(target, { touches: [], changedTouches: touches(target) });

  test('the safety key replaces an open error, and only its button ends the run', async () => {
    await startRun();
    machine.refuse();
    await press('Increase speed');
    expect(has('ble-error-modal')).toBe(true);
    await happen(() => machine.press('safetyKey'));
    await happen(machine.loseLink);
    await pass(2000, 500);
    expect([shows('Safety Key Pulled'), has('ble-error-modal'), shows('Treadmill Issue')]).toEqual([
      true,
      false,
      false,
    ]);
    await press('End Workout');
    await screen.findByTestId('save-button');
  });

  test.each([
    ['the settings', () => press('Settings')],
    ['a page that a message has opened', async () => act(() => navigationRef.navigate(ROUTE_ACCOUNT_STACK as never))],
    ['a page that has taken the recorder’s place', async () => act(() => navigationRef.goBack())],
  ])('the safety key is seen from under %s', async (_, cover) => {
    await startRun();
    await cover();
    expect(navigationRef.getCurrentRoute()?.name).not.toBe(ROUTE_RECORD_TREADMILL_HOME);
    await happen(() => machine.press('safetyKey'));
    expect([navigationRef.getCurrentRoute()?.name, shows('Safety Key Pulled')]).toEqual([
      ROUTE_RECORD_TREADMILL_HOME,
      true,
    ]);
  });

  test('“Continue Without Treadmill” leaves a reconnected belt alone', async () => {
    await startRun();
    await happen(machine.loseLink);
    // Somebody likes the last run.
    await happen(() => phone.notifications.send({}));
    expect([shows('Treadmill Issue'), has('ble-error-modal'), has('pause-banner')]).toEqual([true, false, true]);
    await press(/FullControl/);
    const told = machine.written();
    await press('Continue Without Treadmill');
    await pass(2000, 500);
    expect([machine.written(), shows('Next Lap (Estimated)'), has('pause-banner')]).toEqual([told, true, false]);
  });

  test('Resume with a belt that ran on through a lost link raises no error', async () => {
    await startRun();
    await happen(machine.loseLink);
    await press(/FullControl/);
    await press('Close');
    await pass(1000, 500);
    await press('Resume');
    await pass(6000, 1000);
    expect([has('ble-error-modal'), has('pause-banner')]).toEqual([false, false]);
  });

  test('a sign-out stops the belt before it closes the link, and keeps the run for its owner', async () => {
    await startRun('AskFirst-0:05');
    const owner = storage.getString('USER_ID')!;
    await happen(clearRunnersData);
    expect(machine.written().at(-1)).toBe('08 01');
    await happen(() => storage.set('USER_ID', owner));
    expect(getWorkoutIdsFromMmkvStorage()).toHaveLength(1);
  });

  test('a machine without distance can be left for standard tracking', async () => {
    machine.set({ countsDistance: false });
    await startRun();
    await pass(25_000, 1000);
    await press('Continue with Standard Tracking');
    expect([shows('Treadmill Not Compatible'), shows('Next Lap (Estimated)')]).toEqual([false, true]);
    expect(screen.getByTestId('distance-metric-text').textContent).toBe('0.09');
  });

  test.each([
    ['seconds', {}, true],
    ['metres', { durationType: 'DISTANCE', durationValue: 0.2, durationValueType: 'KILOMETER' }, false],
  ])('only a rest in seconds has their timer: %s', async (_, length, isTimed) => {
    server.change = (_key, value: { intensity?: string } | null) =>
      value?.intensity === 'REST' ? { ...value, ...length } : value;
    await startRun();
    await pressTwice(screen.getByTestId('lap-button'));
    await pass(2000);
    await pressTwice(screen.getByTestId('lap-button'));
    expect([has('rest-timer'), has('lap-info-panel')]).toEqual([isTimed, !isTimed]);
    expect(screen.queryByRole('button', { name: 'Increase speed' })).toBeNull();
  });

  describe('a finger that rests on a button', () => {
    async function rest(name: string) {
      const button = screen.getByRole('button', { name });
      touchStart(button);
      // The browser counts a long press by its own clock.
      await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
      return () => touchEnd(button);
    }

    const endings: [string, (lift: () => void) => unknown][] = [
      ['is lifted', (lift) => lift()],
      ['has ended its step', () => [1, 2].forEach(() => fireEvent.click(screen.getByTestId('lap-button')))],
      ['is overtaken by a pause', () => fireEvent.click(screen.getByRole('button', { name: 'Pause' }))],
      ['lies under a modal', () => machine.press('safetyKey')],
      ['has sent the app to the background', () => phone.system.set({ appState: 'background' })],
      ['lies under another screen', () => fireEvent.click(screen.getByRole('button', { name: 'Settings' }))],
    ];
    test.each(endings)('speeds the belt up step by step until it %s', async (_, end) => {
      await startRun();
      const before = machine.belt().target;
      const lift = await rest('Increase speed');
      await pass(2000, 100);
      const gained = machine.belt().target - before;
      expect(gained).toBeGreaterThan(0.8);
      expect(gained).toBeLessThan(1.3);

      await happen(() => end(lift));
      await pass(3000, 100);
      const told = machine.written();
      await pass(2000, 100);
      expect(machine.written()).toEqual(told);
    });

    test('slows the belt down to its slowest, at once and on', async () => {
      await startRun();
      const before = machine.belt().target;
      const lift = await rest('Decrease speed');
      expect(machine.belt().target).toBeCloseTo(before - 3, 1);
      await pass(4000, 100);
      lift();
      expect(machine.belt().target).toBe(0.8);
    });
  });

  test('the figure between the buttons takes the belt back to its step, but not by a tap that has drifted there', async () => {
    await startRun();
    const planned = machine.belt().target;
    const figure = () => screen.queryByRole('button', { name: /KPH$/i });
    expect(figure()).toBeNull();
    const faster = screen.getByRole('button', { name: 'Increase speed' });
    for (let taps = 0; taps < 5; taps++) await press(faster);
    await pass(3000, 500);
    touchStart(faster);
    touchEnd(faster);
    await press(figure()!);
    expect(machine.belt().target).toBeCloseTo(planned + 0.5, 1);
    await pass(1000);
    await press(figure()!);
    expect(machine.belt().target).toBeCloseTo(planned, 1);
    await pass(3000, 500);
    expect(figure()).toBeNull();
  });

  test('a machine that is only read has no buttons', async () => {
    await startRun('ReadOnly-0:02');
    expect([screen.queryByRole('button', { name: /crease/ }), shows('Incline'), shows('Target 9.3KPH')]).toEqual([
      null,
      false,
      true,
    ]);
  });

  test('a report redraws only the figures that it changes', async () => {
    await startRun();
    await pass(10_000, 1000);
    await press('Pause');
    await pass(10_000, 1000);
    mockDrawn.length = 0;
    await pass(3000, 500);
    expect(mockDrawn).toEqual([]);

    await press('Resume');
    await pass(10_000, 1000);
    mockDrawn.length = 0;
    await pass(3000, 500);
    expect(mockDrawn).toContain('0:31');
    expect(mockDrawn.filter((text) => /^(Pause|Speed target|Incline|Connected)$/.test(text))).toEqual([]);
  });

  test('behind other apps no figure is redrawn, but cues, the safety key’s alert and STOP still come', async () => {
    await startRun();
    const time = () => screen.getByTestId('time-metric').textContent;
    await happen(() => phone.system.set({ appState: 'background' }));
    const shown = document.body.textContent;
    await pass(120_000, 1000);
    expect([time(), document.body.textContent === shown]).toEqual(['TIME0:10', true]);
    expect(phone.speech.spoken().at(-1)).toBe('Halfway through lap');
    // With no tick in between.
    act(() => phone.system.set({ appState: 'active' }));
    expect(time()).toBe('TIME2:10');

    await happen(() => phone.system.set({ appState: 'background' }));
    await happen(() => machine.press('safetyKey'));
    expect(shows('Safety Key Pulled')).toBe(true);
    await happen(clearRunnersData);
    expect(machine.written().at(-1)).toBe('08 01');
  });
});
