// Loaded on demand, these would take most of the first test's time on a busy machine.
import '../../ble/engine';
import '../engine/TreadmillHost';
import './RecordActivityLapsConfirmationScreen';
import './RecordTreadmillActivityResultScreen';

import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, within } from '@testing-library/react';
import { useLayoutEffect } from 'react';

import { RecordActivityNavigator } from '@/app/routeTable/record';
import { simulatedDevice as phone } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_RECORD_STACK, ROUTE_RECORD_TREADMILL_RESULT } from '@/services/routes';
import { getActivitySyncPreferencesFromMkkvStorage, getWorkoutIdsFromMmkvStorage } from '@/services/store';
import { calls, openRoutes, pass, press, renderScreen, server, settle } from '@/testing';

import { nextRunOf } from '../../../../e2e/screens/record.ts';
import { ask } from '../../../../e2e/support/world.ts';
import type { BLE } from '../../ble/types';
import { useBLEModule } from '../../BLEProvider';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import type { RecordTreadmillActivityValue } from '../engine/types';

const app = {} as { recorder: RecordTreadmillActivityValue; ble: BLE };

function Recorder({ route }: { route: { params?: object } }) {
  const recorder = useRecordTreadmillActivity((value) => value);
  const ble = useBLEModule();
  useLayoutEffect(() => void Object.assign(app, { recorder, ble }));
  return route.params ? <RecordActivityNavigator /> : null;
}

async function signIn() {
  const { world } = await renderScreen(ROUTE_RECORD_STACK, Recorder, { as: 'ana' } as never);
  phone.clock.stop();
  return nextRunOf({ ask: (query) => ask(world!, 'ana', query), now: world!.now });
}

async function tell(work: () => unknown) {
  act(() => void work());
  await settle();
}

async function open(params: object) {
  const result = { screen: ROUTE_RECORD_TREADMILL_RESULT, params };
  await tell(() => navigationRef.dispatch(StackActions.push(ROUTE_RECORD_STACK, result)));
  await screen.findByText('Save Workout');
}

/** Two laps of a free run, of six minutes and of three. Without a machine it is taken to be run at 10 km/h. */
async function finishRun({ isMeasured = false, beforeStop = () => {} } = {}) {
  await tell(() => app.recorder.initialiseWorkout({ plannedWorkoutMetadata: null, instantWorkoutMetadata: null }));
  if (isMeasured) {
    const device = phone.bluetooth.peripheral('full');
    await tell(() => app.ble.connect(device));
    await tell(() => app.recorder.setDevice(device));
    await tell(() => app.recorder.startDevice());
  }
  await tell(() => app.recorder.start());
  if (!isMeasured) await tell(() => app.recorder.adjustDeviceSetting('SPEED', true, 9));
  await pass(360_000);
  await tell(() => app.recorder.lap());
  await pass(180_000);
  beforeStop();
  await tell(() => app.recorder.stop());
  await open({ usesEstimates: !isMeasured });
}

const shows = (text: string) => screen.queryAllByText(text).length > 0;
const isEnabled = (name: string) => screen.getByRole('button', { name }).getAttribute('aria-disabled') !== 'true';
const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const type = (label: string, value: string) => fireEvent.change(field(label), { target: { value } });

async function edit(lap: number, option: string) {
  await press(`Edit lap ${lap}`);
  await press(screen.getAllByRole('button', { name: option }).at(-1)!);
}

test('corrections reach the run one after another, and then it is saved without a question', async () => {
  await signIn();
  await finishRun();
  const { laps } = app.recorder.activity!;
  expect([shows('Est. Distance'), shows('1.00 km'), shows('0.50 km')]).toEqual([true, true, true]);

  await edit(1, 'Edit speed');
  await edit(2, 'Edit time and speed');
  await pass(500);
  expect(document.activeElement).toBe(field('Time of lap 2'));
  type('Avg. Speed of lap 1', '12');
  await press('Confirm lap 1');
  expect([isEnabled('Save'), isEnabled('Discard')]).toEqual([false, false]);
  expect(app.recorder.activity!.laps[1]).toEqual(laps[1]);
  type('Time of lap 2', '6:00');
  await press('Confirm lap 2');

  await edit(1, 'Edit distance and speed');
  expect(field('Distance of lap 1').value).toBe('1.20');
  type('Distance of lap 1', '2');
  await press('Confirm lap 1');
  expect(app.recorder.activity!.summary).toMatchObject({
    distance: expect.closeTo(3000),
    movingTime: 720_000,
    totalTime: 720_000,
    averageSpeed: expect.closeTo(3000 / 720),
  });

  await press('Save');
  expect(openRoutes().at(-1)).toMatchObject({ name: 'SecureRoot', params: { screen: 'Activities' } });
  expect([app.recorder.activity, getWorkoutIdsFromMmkvStorage()]).toEqual([null, []]);
});

test('an estimated run without corrections is confirmed first, with the choices made before', async () => {
  await signIn();
  await finishRun();
  await press(screen.getByRole('switch', { name: 'Apple Health' }));
  await press('Save');
  await screen.findByText('Have you checked your laps?');
  expect(getActivitySyncPreferencesFromMkkvStorage('INDOOR_RUN').appleHealth).toBe(true);
  const metrics = within(screen.getByTestId('record-activity-laps-confirmation-screen-metrics'));
  expect(['1.50', '9:00', '10.0'].map((text) => !!metrics.queryByText(text))).toEqual([true, true, true]);

  await press('Go Back');
  expect(getWorkoutIdsFromMmkvStorage()).toHaveLength(1);
  await press('Save');
  await press('Proceed');
  expect(calls('healthStore', 'saveWorkout')).toHaveLength(1);
  expect(openRoutes().at(-1)).toMatchObject({ name: 'SecureRoot', params: { screen: 'Activities' } });
  expect(getWorkoutIdsFromMmkvStorage()).toEqual([]);
});

test('a measured run tells of a STOP that failed, can’t be corrected, and is saved at once', async () => {
  await signIn();
  await finishRun({ isMeasured: true, beforeStop: () => phone.bluetooth.refuse(2) });
  expect(screen.getByTestId('ble-error-modal').textContent).toMatch(/Failed to send.+belt may still be moving/);
  await press('OK');
  expect(app.ble.read()).toMatchObject({ error: null, stopError: null });
  expect([shows('Estimated'), screen.queryByLabelText('Edit lap 1')]).toEqual([false, null]);
  await press(screen.getByTestId('save-button'));
  expect([app.recorder.activity, getWorkoutIdsFromMmkvStorage()]).toEqual([null, []]);
});

test('a run without a name can’t be saved, and discarding drops its backup', async () => {
  await signIn();
  await finishRun();
  fireEvent.change(screen.getByTestId('workout-name-input'), { target: { value: '' } });
  expect([isEnabled('Save'), getWorkoutIdsFromMmkvStorage().length]).toEqual([false, 1]);
  await press('Discard');
  await press('Discard workout');
  expect([app.recorder.activity, getWorkoutIdsFromMmkvStorage(), openRoutes().length]).toEqual([null, [], 1]);
});

test('without a run, Back completes no day', async () => {
  await open(await signIn());
  await press('Back');
  expect([server.sent('UpdateWorkout'), openRoutes().length]).toEqual([[], 1]);
});
