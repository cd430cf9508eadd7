import { createWorld, find, kill, launch, relaunch, whenQuiet } from './support/app';
import { overlook } from './support/complaints';

const slowStore = require('@react-native-async-storage/async-storage').default;
const { getAllKeys } = slowStore;

beforeEach(() => {
  slowStore.getAllKeys = async () => {
    await outside.wait(500);
    return getAllKeys();
  };
});
afterEach(() => {
  slowStore.getAllKeys = getAllKeys;
  jest.dontMock('@/platform/flags');
});

/** What a run of the app leaves on the phone once the service has answered. */
async function rememberGate(userID: string, name: string) {
  const feature_gates = { [name]: { value: true, secondary_exposures: [] } };
  const values = { has_updates: true, time: 1, feature_gates, dynamic_configs: {}, layer_configs: {} };
  const { fetch } = globalThis;
  globalThis.fetch = async () => new Response(JSON.stringify(values));
  const sdkKey = require('@/platform/buildConfig').buildConfig('STATSIG_CLIENT_SDK_KEY');
  await require('@/platform/flags').createFlagsClient({ sdkKey, user: { userID } }).start();
  globalThis.fetch = fetch;
}

test('the last run’s flags choose the first tab, before the service or a slow store has answered', async () => {
  await launch(await createWorld(), { as: 'ana' });
  await find({ testID: 'train-tab' });
  await whenQuiet();
  const { getStringFromMkkvStorage, USER_ID } = require('@/services/store');
  const userID = getStringFromMkkvStorage(USER_ID);
  await kill();

  // As in a build for the hosted backend. The service can't be reached from here.
  jest.doMock('@/platform/flags', () => ({
    createFlagsClient: require('@/platform/flags/serviceClient').createServiceClient,
  }));
  overlook(/statsig/i);
  await rememberGate(userID, 'today_screen');
  await relaunch();
  const today = await find({ testID: 'today-tab' });
  expect(today.props.accessibilityState).toMatchObject({ selected: true });
});
