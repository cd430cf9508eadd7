import { act, cleanup, render } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { AuthContext } from '@/services/authContext';
import { type AuthContextValue, AuthRef, AuthState } from '@/services/authRef';
import { navigationRef } from '@/services/navigation';
import { findRecord, keepRecord } from '@/services/routes';
import { MkkvStorage, PERSISTENCE_KEY } from '@/services/store';

import { AppNavigator } from './AppNavigator';
import { linking } from './linking';

/** The signed-in app's shape, without its screens. */
jest.mock('./RootNavigator', () => {
  const { createNativeStackNavigator } = require('@react-navigation/native-stack');
  const Stack = createNativeStackNavigator();
  const stackOf = (screens: Record<string, () => React.ReactNode>) => () => (
    <Stack.Navigator>
      {Object.entries(screens).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
  const Nothing = () => null;
  const ActivityStack = stackOf({ ActivitySummary: Nothing, ActivityMap: Nothing });
  return { RootNavigator: stackOf({ SecureRoot: Nothing, ActivityStack, StrengthStack: Nothing }) };
});

const checkForceAppUpdate = jest.fn(async () => false);

const authOf = (authState?: AuthState) =>
  ({
    authState,
    isLoggedIn: authState === AuthState.AUTHENTICATED,
    checkForceAppUpdate,
  }) as Partial<AuthContextValue> as AuthContextValue;

const appIn = (auth: AuthContextValue) => (
  <AuthContext value={auth}>
    <AppNavigator linking={linking} />
  </AuthContext>
);

const splashCalls = () => simulatedDevice.calls.filter(({ call }) => call === 'hideSplash');
const current = () => navigationRef.getCurrentRoute()?.name;
const settle = () => act(async () => new Promise((resolve) => setTimeout(resolve, 50)));

async function start(authState?: AuthState) {
  AuthRef.current = authOf(authState);
  const { rerender } = render(appIn(AuthRef.current));
  await settle();
  return async (next: AuthState) => {
    AuthRef.current = authOf(next);
    rerender(appIn(AuthRef.current));
    await settle();
  };
}

const savedOn = (screen: string, params?: object) =>
  JSON.stringify({
    routes: [
      {
        name: 'Root',
        state: {
          routes: [{ name: 'SecureRoot' }, { name: 'ActivityStack', state: { routes: [{ name: screen, params }] } }],
        },
      },
    ],
  });

beforeEach(() => {
  simulatedDevice.reset();
  checkForceAppUpdate.mockClear();
  [PERSISTENCE_KEY, 'RECORD_ACTIVITY_STATUS'].forEach((key) => MkkvStorage.delete(key));
});

it('keeps the splash screen until the state is known, and looks for a forced update once', async () => {
  const change = await start();
  expect(splashCalls()).toEqual([]);
  await change(AuthState.UNAUTHORIZED);
  expect(splashCalls()).toHaveLength(1);
  await change(AuthState.ONBOARDING);
  expect(checkForceAppUpdate).toHaveBeenCalledTimes(1);
});

describe('after a restart', () => {
  it.each([
    ['active', 'ActivityMap'],
    ['finished', 'ActivityMap'],
    ['countdown', 'SecureRoot'],
    [undefined, 'SecureRoot'],
  ])('with a recording that is %s the app opens on %s', async (status, expected) => {
    if (status) MkkvStorage.set('RECORD_ACTIVITY_STATUS', status);
    MkkvStorage.set(PERSISTENCE_KEY, savedOn('ActivityMap'));
    await start(AuthState.AUTHENTICATED);
    expect(current()).toBe(expected);
  });

  it('a run comes back however often the app ends, but not on screens that may end it at every start', async () => {
    // On a busy machine all these starts take longer than the screens need to count as standing.
    simulatedDevice.clock.stop();
    MkkvStorage.set('RECORD_ACTIVITY_STATUS', 'active');
    MkkvStorage.set(PERSISTENCE_KEY, savedOn('ActivityMap'));
    const found: (string | undefined)[] = [];
    async function startFor(ms: number) {
      await start(AuthState.AUTHENTICATED);
      found.push(current());
      act(() => simulatedDevice.clock.advance(ms));
      cleanup();
    }
    for (const ms of [0, 0, 1000, 0, 0, 0, 0]) await startFor(ms);
    expect(found).toEqual([...Array(6).fill('ActivityMap'), 'SecureRoot']);
  });

  it.each(['{"half', '{}', '{"routes":[]}', '{"routes":[{"name":"Root","state":{"routes":[null]}}]}', savedOn('Gone')])(
    'opens all the same when %s was stored',
    async (stored) => {
      MkkvStorage.set('RECORD_ACTIVITY_STATUS', 'active');
      MkkvStorage.set(PERSISTENCE_KEY, stored);
      await start(AuthState.AUTHENTICATED);
      expect(splashCalls()).toHaveLength(1);
      expect(current()).toBeTruthy();
    },
  );
});

describe('the saved screens', () => {
  const open = (name: string, params: object) =>
    act(async () => navigationRef.navigate('ActivityStack', { screen: name, params } as never));
  const saved = () => MkkvStorage.getString(PERSISTENCE_KEY) ?? '';
  const leave = () => {
    simulatedDevice.system.set({ appState: 'background' });
    simulatedDevice.system.set({ appState: 'active' });
  };

  it('hold no secrets', async () => {
    await start(AuthState.AUTHENTICATED);
    await open('ActivitySummary', { activityId: 'a', access_token: 'top', access_secret: 'top', code: 'top' });
    leave();
    expect(saved()).toContain('"activityId":"a"');
    expect(saved()).not.toContain('top');
  });

  it('are written when the app leaves the front, and at most once a second before', async () => {
    await start(AuthState.AUTHENTICATED);
    const writes: string[] = [];
    const stop = MkkvStorage.onChange((key) => writes.push(key));
    await open('ActivitySummary', { activityId: 'a' });
    await open('ActivityMap', {});
    expect(writes).toEqual([]);
    act(() => simulatedDevice.clock.advance(1000));
    expect(writes).toEqual([PERSISTENCE_KEY]);
    leave();
    expect(writes.filter((key) => key === PERSISTENCE_KEY)).toHaveLength(2);
    stop();
  });

  it('do not end the app on a phone without any space left', async () => {
    await start(AuthState.AUTHENTICATED);
    jest.spyOn(MkkvStorage, 'set').mockImplementation(() => {
      throw new Error('No space left');
    });
    expect(leave).not.toThrow();
    jest.restoreAllMocks();
  });

  it('are not written while signed out', async () => {
    await start(AuthState.UNAUTHORIZED);
    leave();
    expect(saved()).toBe('');
  });

  it('refer to big records, stored once and until their screen closes', async () => {
    await start(AuthState.AUTHENTICATED);
    const coordinatesKey = keepRecord({ points: 'many' });
    await open('ActivityMap', { coordinatesKey });
    leave();
    expect(saved()).not.toContain('many');
    expect(MkkvStorage.getString(`ROUTE_RECORD.${coordinatesKey}`)).toBe('{"points":"many"}');
    expect(findRecord(coordinatesKey)).toEqual({ points: 'many' });

    await act(async () => navigationRef.goBack());
    leave();
    expect(findRecord(coordinatesKey)).toBeUndefined();
  });
});

it('follows a link to a screen that is open already instead of opening it twice', async () => {
  await start(AuthState.AUTHENTICATED);
  for (const id of ['a', 'b']) {
    await act(async () =>
      simulatedDevice.notifications.press({ link: `com.mosswing.dev://activities?activityId=${id}` }),
    );
  }
  await settle();
  expect(navigationRef.getCurrentRoute()!.params).toEqual({ activityId: 'b' });
  await act(async () => navigationRef.goBack());
  expect(current()).toBe('SecureRoot');
});

it('follows a link that comes while the app still starts as soon as its screens stand', async () => {
  AuthRef.current = authOf(AuthState.AUTHENTICATED);
  render(appIn(AuthRef.current));
  simulatedDevice.notifications.press({ link: 'com.mosswing.dev://activities?activityId=a' });
  expect(navigationRef.isReady()).toBe(false);
  await settle();
  expect(current()).toBe('ActivitySummary');
  await act(async () => navigationRef.goBack());
  expect(current()).toBe('SecureRoot');
});

it('leaves a strength session alone, which would be lost', async () => {
  await start(AuthState.AUTHENTICATED);
  await act(async () => navigationRef.navigate('StrengthStack' as never));
  await act(async () => simulatedDevice.notifications.press({ link: 'com.mosswing.dev://activities?activityId=a' }));
  await settle();
  expect(current()).toBe('StrengthStack');
});
