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

/** A client as in a build for the hosted backend, whose service opens this gate to the Labs, or to everybody. */
function createClient(userID: string, name: string, isForLabs = false) {
  globalThis.fetch = async (_, request) => {
    // The library sends it backwards.
    const { user } = JSON.parse(atob([...String(request?.body)].reverse().join('')));
    const value = !isForLabs || !!user?.custom?.kelvoLabsUser;
    const feature_gates = { [name]: { value, secondary_exposures: [] } };
    const values = { has_updates: true, time: 1, feature_gates, dynamic_configs: {}, layer_configs: {} };
    return new Response(JSON.stringify(values));
  };
  const sdkKey = require('@/platform/buildConfig').buildConfig('STATSIG_CLIENT_SDK_KEY');
  return require('@/platform/flags/serviceClient').createServiceClient({ sdkKey, user: { userID } });
}

test('the last run’s flags choose the first tab, before the service or a slow store has answered', async () => {
  await launch(await createWorld(), { as: 'ana' });
  await find({ testID: 'train-tab' });
  await whenQuiet();
  const { getStringFromMkkvStorage, USER_ID } = require('@/services/store');
  const userID = getStringFromMkkvStorage(USER_ID);
  await kill();

  overlook(/statsig/i);
  await createClient(userID, 'today_screen').start();
  // The service can't be reached from here.
  jest.doMock('@/platform/flags', () => ({
    createFlagsClient: require('@/platform/flags/serviceClient').createServiceClient,
  }));
  await relaunch();
  const today = await find({ testID: 'today-tab' });
  expect(today.props.accessibilityState).toMatchObject({ selected: true });
});

test('a runner of the Labs keeps their features at a relaunch, until their profile has told of it again', async () => {
  const client = createClient('ana', 'today_screen', true);
  const labs = { userID: 'ana', custom: { kelvoLabsUser: true } };
  await client.start();
  await client.prefetch(labs);
  client.switchUser(labs);
  expect(client.gate('today_screen')).toBe(true);
  await whenQuiet();
  await kill();

  const relaunched = createClient('ana', 'today_screen', true);
  await relaunched.start();
  expect(relaunched.gate('today_screen')).toBe(true);
});
