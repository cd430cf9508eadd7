/*
 * Runs the manual activity screens against a simulated server and compares the shared form, the
 * requests sent and the routes left open. The show helper mounts a screen with a form of its own,
 * pick works a sheet as a runner would, and form reads back what the provider then holds. The
 * first groups cover the sheets and the laps editor; the last follows Save through success,
 * refusal, a lost connection and a runner who leaves meanwhile.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { act, fireEvent, screen, within } from '@testing-library/react';
import type { ComponentType } from 'react';

import { simulatedDevice } from '@/platform/simulator';
import type { ManualActivityForm } from '@/running/activity/manualForm';
import { lapOf } from '@/running/activity/manualLaps';
import { navigationRef } from '@/services/navigation';
import { flush, waiting } from '@/services/outbox';
import * as route from '@/services/routes';
import { openRouteNames, openRoutes, press, renderHookInApp, renderScreen, server, settle, toast } from '@/testing';
import type { AppOptions } from '@/testing/render';

import { ManualActivityProvider, useManualActivityContextSelector } from '../ManualActivityProvider';
import { ConfigureLapsModal } from './laps/ConfigureLapsModal';
import { ManualActivityDetailsScreen } from './ManualActivityDetailsScreen';
import { ManualActivitySummaryScreen } from './ManualActivitySummaryScreen';
import { detailsTestIDs, summaryTestIDs } from './testIDs';

/**
 * Writes the watched part of the form into the page as JSON, so tests can see state that the
 * screen itself may not display. Of the time only the minute is kept.
 */
function Form() {
  const { distance, duration, laps, uom, time } = useManualActivityContextSelector((manual) => manual.activity);
  return <output>{JSON.stringify({ distance, duration, laps, uom, minute: time.getMinutes() })}</output>;
}

/**
 * Parses the page anew on each call, so an earlier result stays a snapshot to compare with.
 */
const form = () => JSON.parse(document.querySelector('output')!.textContent);

/**
 * Screen and Form sit under the same provider, so an edit made in one shows up in the other.
 */
function show<Name extends route.NameIn<route.ManualActivityScreens>>(
  name: Name,
  Screen: ComponentType<NativeStackScreenProps<route.RouteParams, Name>>,
  fields: Partial<ManualActivityForm>,
  options?: AppOptions,
) {
  const WithForm = (props: object) => (
    <ManualActivityProvider defaultActivity={fields}>
      <Screen {...(props as NativeStackScreenProps<route.RouteParams, Name>)} />
      <Form />
    </ManualActivityProvider>
  );
  return renderScreen<route.NameIn<route.ManualActivityScreens>>(name, WithForm, options);
}

const wheel = (name: string) => screen.getByRole<HTMLSelectElement>('combobox', { name });

/**
 * Waits for the button before touching the wheels, because the sheet appears only after the press.
 * Without wheels it confirms the sheet as it opened.
 */
async function pick(card: Element, wheels: Record<string, string> = {}, button = 'Done') {
  await press(card);
  await screen.findByText(button);
  for (const [name, value] of Object.entries(wheels)) fireEvent.change(wheel(name), { target: { value } });
  await press(button);
}

// The unit comes from the account of the signed-in user, so the form has it only once that request
// has settled.
test('a new form takes the runner’s unit', async () => {
  const { result } = await renderHookInApp(() => useManualActivityContextSelector((manual) => manual), { as: 'miles' });
  act(() => result.current.buildNewActivity({ workoutId: 'day' }));
  await settle();
  expect(result.current.activity).toMatchObject({ uom: 'MILES', workoutId: 'day' });
});

describe('the details', () => {
  // Figures that the pickers can't show exactly: 10,020 m reads as 10.0 km, and the pace comes to
  // about 299.5 s per km. A sheet that wrote its rounded value back would be noticed.
  const showDetails = () =>
    show(route.ROUTE_MANUAL_ACTIVITY_DETAILS, ManualActivityDetailsScreen, {
      distance: 10_020,
      duration: 3001,
      time: new Date(2026, 2, 3, 7, 58),
    });

  // Done without a change must leave the form alone, and Cancel must drop a change. Switching the
  // unit keeps the wheels at 10.0, and 10 miles are 16,093 m. A pace of 6:00 over 10.02 km takes
  // 3607.2 s, expected as 3608.
  test.each([
    ['distance', {}, 'Done', {}],
    ['time', {}, 'Done', {}],
    ['pace', {}, 'Done', {}],
    ['distance', { Distance: '12' }, 'Cancel', {}],
    ['distance', { Unit: 'MILES' }, 'Done', { distance: 16_093, uom: 'MILES' }],
    ['pace', { Minutes: '6', Seconds: '0' }, 'Done', { duration: 3608 }],
  ] as const)('the %s sheet with %j and %s', async (card, wheels, button, changed) => {
    await showDetails();
    const before = form();
    await pick(screen.getByTestId(detailsTestIDs[card]), wheels, button);
    // Compares all the watched fields, so a sheet that alters one it shouldn't fails as well.
    expect(form()).toEqual({ ...before, ...changed });
  });

  // The new duration changes the pace behind the sheet's back; had the sheet kept the 6 minutes
  // chosen before, Done would overwrite that duration.
  test('the pace sheet opens on the run’s pace, not on the last one chosen', async () => {
    await showDetails();
    await pick(screen.getByTestId(detailsTestIDs.pace), { Minutes: '6' });
    await pick(screen.getByTestId(detailsTestIDs.duration), { Minutes: '45' });
    const { duration } = form();
    await pick(screen.getByTestId(detailsTestIDs.pace));
    expect(form().duration).toBe(duration);
  });
});

describe('the laps editor', () => {
  // The laps add up to 3000 m and 800 s, just the totals given below, so the editor opens with no
  // difference.
  const laps = [lapOf(1000, 300), lapOf(2000, 500)];
  const showLaps = () =>
    show(route.ROUTE_MANUAL_ACTIVITY_LAPS, ConfigureLapsModal, { laps, distance: 3000, duration: 800 });
  // Numbers follow position: once lap 1 is deleted, the former lap 2 is found as lap 1.
  const lap = (number: number) => within(screen.getByRole('group', { name: `LAP ${number}` }));
  const canReset = () => screen.getByRole('button', { name: 'Reset' }).getAttribute('aria-disabled') !== 'true';

  test('Undo brings back the deleted lap, and keeps what was edited since', async () => {
    await showLaps();
    expect(canReset()).toBe(false);
    // The toast must not run out on a slow machine.
    simulatedDevice.clock.stop();
    await press('Delete lap 1');
    // Turns the remaining lap from 2.0 into 2.5 km. Undo then puts the deleted one before it,
    // which makes 1000 + 2500 = 3500 m and 300 + 500 = 800 s.
    await pick(lap(1).getByText('2.00km'), { Tenths: '5' });
    await press(await screen.findByText('Undo'));
    await press('Save');
    expect(form()).toMatchObject({ laps: [laps[0], lapOf(2500, 500)], distance: 3500, duration: 800 });
  });

  test('without laps Reset still works, and Save keeps the totals', async () => {
    await showLaps();
    await press('Delete lap 1');
    // The same label again, as the second lap has moved up to first place.
    await press('Delete lap 1');
    expect(canReset()).toBe(true);
    await press('Save');
    expect(form()).toMatchObject({ laps: [], distance: 3000, duration: 800 });
  });
});

test('totals that are changed in the laps editor are saved without any laps', async () => {
  await show(route.ROUTE_MANUAL_ACTIVITY_LAPS, ConfigureLapsModal, { distance: 3000, duration: 800 });
  await pick(screen.getByText('Total Distance (Km)'), { Distance: '12' });
  // 800 s is 13:20, and only the minutes are turned, so 50:20 or 3020 s is expected.
  await pick(screen.getByText('Total Time'), { Minutes: '50' });
  await press('Save');
  expect(form()).toMatchObject({ laps: [], distance: 12_000, duration: 3020 });
});

describe('saving', () => {
  const start = new Date(2026, 2, 3, 7, 30);
  const showSummary = (fields: Partial<ManualActivityForm>, options?: AppOptions) =>
    show(
      route.ROUTE_MANUAL_ACTIVITY_SUMMARY,
      ManualActivitySummaryScreen,
      { date: start, time: start, duration: 1500, ...fields },
      options,
    );

  // A run carries its own block of details, with the speed in metres per second; for strength
  // training that block must be undefined.
  test.each([
    [
      { custom: true, distance: 5000 },
      { runType: 'FREE_RUN', distance: 5000, speed: 5000 / 1500, laps: [] },
    ],
    [{ activityType: 'STRENGTH' }, undefined],
  ] as const)('%j is sent in the server’s units', async (fields, additionalRunInfo) => {
    // The trailing space is there to be trimmed; the name is expected as 'Early'.
    await showSummary({ ...fields, name: 'Early ' });
    fireEvent.change(screen.getByTestId(summaryTestIDs.notes), { target: { value: 'Sore knee' } });
    await press(screen.getByRole('switch', { name: 'Strava' }));
    await press('Save');
    const [{ input }] = server.sent('createManualActivity') as [{ input: Record<string, unknown> }];
    // getTimezoneOffset counts minutes behind UTC, so the sign is turned: one hour ahead gives -60
    // and thus 3,600,000 ms. Adding 0 turns the -0 that UTC yields into 0, which the matcher tells
    // apart.
    const tzOffset = -60_000 * start.getTimezoneOffset() + 0;
    // The form's 1500 s go out as milliseconds.
    expect(input).toMatchObject({ name: 'Early', startTime: start.getTime(), duration: 1_500_000, tzOffset });
    expect(input).toMatchObject({ description: '', privateNote: 'Sore knee', strava: false });
    expect(input.additionalRunInfo).toEqual(additionalRunInfo);
  });

  test('a refused activity can be saved again, and completes nothing', async () => {
    // A null result stands for the refusal: the request itself succeeds, but no activity comes
    // back.
    server.on('createManualActivity', { data: { createManualActivity: null } });
    await showSummary({ distance: 5000, workoutId: 'day' });
    await press('Save');
    expect(toast()).toMatch(/^Failed to save activity/);
    await press('Save');
    expect(server.sent('createManualActivity')).toHaveLength(2);
    // The workout may be marked as completed only after its activity was accepted.
    expect(server.sent('UpdateWorkout')).toEqual([]);
  });

  test('what is discarded is gone, and the flow with it', async () => {
    await showSummary({ distance: 5000 });
    await press('Close');
    await press('Discard');
    expect(openRouteNames().at(-1)).toBe(route.ROUTE_SECURE_ROOT);
    expect(server.sent('createManualActivity')).toEqual([]);
  });

  test('the step can’t be left while it saves', async () => {
    // Assigned once the request arrives, so the test must press Save before it calls this. Until
    // then the save stays pending.
    let answer!: (usual: undefined) => void;
    server.on('createManualActivity', () => new Promise((resolve) => (answer = resolve)));
    await showSummary({ distance: 5000 });
    await press('Save');
    await press('Go back');
    expect(openRouteNames()).toEqual([route.ROUTE_MANUAL_ACTIVITY_SUMMARY]);
    answer(undefined);
    await settle();
    expect(openRouteNames().at(-1)).toBe(route.ROUTE_SECURE_ROOT);
  });

  test('whoever has gone on meanwhile isn’t pulled back, and the flow ends once they return to it', async () => {
    let answer!: (usual: undefined) => void;
    server.on('createManualActivity', () => new Promise((resolve) => (answer = resolve)));
    await showSummary({ distance: 5000 });
    await press('Save');
    // Leaves the summary while the save is still pending, so the answer reaches a screen that is
    // no longer in front.
    act(() => navigationRef.navigate(route.ROUTE_SUPPORT_HOME));
    answer(undefined);
    await settle();
    expect(openRouteNames().at(-1)).toBe(route.ROUTE_SUPPORT_HOME);
    act(() => navigationRef.goBack());
    await settle();
    expect(openRouteNames().at(-1)).toBe(route.ROUTE_SECURE_ROOT);
  });

  test('when its workout is gone from the plan, the runner reads so, and finds the activity in the history', async () => {
    // The update fails and the workout can't be fetched either, which together tell a removed
    // workout from a passing error.
    server.on('UpdateWorkout', { errors: [{ message: 'No workout' }] });
    server.on('GetWarmCoolRoutine', { data: { getWorkout: null } });
    await showSummary({ distance: 5000, workoutId: 'day' });
    await press('Save');
    expect(toast()).toMatch(/^Saved. This workout was removed/);
    expect(server.sent('UnlinkActivity')).toHaveLength(1);
    // Although the form names a day, the flow must not end on that day's screen.
    expect(openRouteNames().at(-1)).toBe(route.ROUTE_SECURE_ROOT);
  });

  // In the first case the activity itself is still unsent, in the second only the completion of
  // its workout.
  test.each(['createManualActivity', 'UpdateWorkout'])(
    'without an answer to %s the flow ends all the same, and the rest is sent later',
    async (operation) => {
      server.on(operation, () => Promise.reject(new TypeError('Connection lost')));
      await showSummary({ distance: 5000, workoutId: 'day' });
      await press('Save');
      expect(toast()).toBe('Kept on this phone and sent later');
      const params = { screen: route.ROUTE_TRAIN_DAY_DETAIL, params: { dayId: 'day' } };
      expect(openRoutes().at(-1)).toMatchObject({ name: route.ROUTE_WORKOUT_STACK, params });

      // Takes the failing handler away before the outbox is flushed. In both cases the last update
      // must complete the day, and nothing may be left waiting.
      server.on(operation, undefined);
      await act(flush);
      expect([server.sent('UpdateWorkout').at(-1), waiting()]).toEqual([{ input: { id: 'day', completed: true } }, []]);
    },
  );
});
