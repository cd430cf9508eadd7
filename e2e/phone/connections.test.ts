/** Watch and health data, against the JavaScript of their libraries. */
import { fireEvent, userEvent } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';

import { connections } from '../screens/connections.ts';
import { healthConnect } from './native/healthConnect';
import { healthKit, healthKitQuantities, healthKitWorkouts } from './native/healthKit';
import { watch } from './native/watchConnectivity';
import { ask, find, screen, until, whenQuiet } from './support/app';
import { showScreen } from './support/screens';

const FULL = { accounts: { ana: { connections: { appleWatch: true, appleFitness: true } } } };
const WATCH = { source: { bundleIdentifier: 'com.apple.health.WATCH' } };

if (Platform.OS === 'ios') {
  test('a watch that is paired while the app runs gets the plan, and its questions are answered', async () => {
    await showScreen({ ...connections.none, world: FULL });
    watch.emit('WatchPairStatusChanged', { paired: true });
    watch.emit('WatchInstallStatusChanged', { installed: true });
    await until(() => expect(watch.calls('updateApplicationContext')).not.toHaveLength(0));
    const [context] = watch.calls('updateApplicationContext').at(-1)! as [{ key: string }];
    expect(JSON.parse(context.key).workouts.length).toBeGreaterThan(0);

    // The runner changes to another watch.
    const sent = watch.calls('updateApplicationContext').length;
    watch.emit('WatchSessionDidDeactivate', {});
    await whenQuiet();
    watch.emit('WatchPairStatusChanged', { paired: true });
    watch.emit('WatchInstallStatusChanged', { installed: true });
    await until(() => expect(watch.calls('updateApplicationContext').length).toBeGreaterThan(sent));

    watch.emit('WatchReceiveMessage', { id: 'question', action: 'checkHeadsetIsConnected' });
    await until(() => expect(watch.calls('replyToMessageWithId')).toEqual([['question', { success: true }]]));
  });

  test('a run in the health store is read in fixed units and sent', async () => {
    const endDate = new Date();
    const startDate = new Date(endDate.getTime() - 1_800_000);
    const running = 37;
    const run = { uuid: 'run', startDate, endDate, workoutActivityType: running, sourceRevision: WATCH, metadata: {} };
    const getWorkoutRoutes = async () => [
      { locations: [{ date: startDate, latitude: 51.5, longitude: -0.1, altitude: 20 }] },
    ];
    let isNew = true;
    healthKitWorkouts.answer('queryWorkoutSamplesWithAnchor', async () => {
      const workouts = isNew ? [run] : [];
      isNew = false;
      return { workouts, deletedSamples: [], newAnchor: 'next' };
    });
    healthKitWorkouts.answer('queryWorkoutSamples', async () => [{ ...run, getWorkoutRoutes }]);
    healthKitQuantities.answer('queryQuantitySamples', async () => [
      { startDate, endDate, quantity: 5000, sourceRevision: WATCH },
    ]);
    const world = await showScreen({ ...connections.none, world: { ...FULL, config: { uploadSeconds: 0 } } });
    const [, hear] = healthKit.calls('subscribeToObserverQuery').at(-1)! as [string, (change: object) => void];
    hear({});
    await until(() => expect(healthKitQuantities.calls('queryQuantitySamples')).toHaveLength(8));
    await whenQuiet();
    const list = await ask(world, 'ana', '{ getAllActivitiesByDate { activities { recordType } } }');
    expect(JSON.stringify(list)).toContain('APPLE_FITNESS');
    const units = healthKitQuantities
      .calls('queryQuantitySamples')
      .map(([, options]) => (options as { unit: string }).unit);
    expect(units).toEqual(['count/min', 'm', 'count', 'm', 'cm', 'W', 'm/s', 'ms']);
  });
} else {
  test('Health Connect is switched on once it lets the app read everything', async () => {
    const asked: { recordType: string }[] = [];
    healthConnect.answer('requestPermission', async (permissions: { recordType: string }[]) => {
      asked.push(...permissions);
      return permissions;
    });
    healthConnect.answer('getGrantedPermissions', async () => asked);
    const world = await showScreen(connections.healthConnect);
    await userEvent.setup().press(screen.getByRole('switch', { name: 'Health Connect' }));
    await find({ text: 'Your activities will be synced automatically from Health Connect.' });
    expect(asked).toHaveLength(8);
    await whenQuiet();
    const answer = await ask(world, 'ana', '{ userProfile { healthConnect { enabled } } }');
    expect(answer).toEqual({ userProfile: { healthConnect: { enabled: true } } });
  });
}

test('crash reports note a touch without the text beneath it, here the secret address of a calendar', async () => {
  await showScreen(connections.otherSteps);
  const address = screen.getByText(/\/calendar\//);
  await fireEvent(address, 'touchStart', { _targetInst: address.unstable_fiber });
  const { breadcrumbs } = require('@sentry/react-native').getIsolationScope().getScopeData();
  const touches = breadcrumbs.filter(({ category }: { category?: string }) => category === 'touch');
  expect(touches).toHaveLength(1);
  expect(JSON.stringify(touches)).not.toContain('/calendar/');
});
