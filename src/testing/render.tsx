import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { render, waitFor } from '@testing-library/react';
import { type ComponentType, type ReactNode, useLayoutEffect } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { ManualActivityProvider } from '@/activities/ManualActivityProvider';
import type { AppClient } from '@/api/client/AppClient';
import { useAppClient } from '@/api/client/useAppClient';
import { withTheme } from '@/app/createStack';
import { Outbox } from '@/app/Outbox';
import { Providers } from '@/app/Providers';
import { withHeaderFeed } from '@/app/withHeaderFeed';
import { withSheets } from '@/app/withSheets';
import { identityServiceConfig } from '@/auth/identityServiceConfig';
import { clock } from '@/platform/clock';
import { identity } from '@/platform/identity';
import { secureStore } from '@/platform/secureStore';
import { simulatedDevice } from '@/platform/simulator';
import { INSETS } from '@/platform/simulator/insets';
import { AuthContext, useAuthSelector } from '@/services/authContext';
import { type AuthContextValue, AuthRef } from '@/services/authRef';
import type { RouteName, RouteParams } from '@/services/routes';
import { setStringToMkkvStorage } from '@/services/store';

import type { ScreenEntry } from '../../e2e/screens/entry.ts';
import { accountOf, type World } from '../../e2e/support/world.ts';
import { settle } from './actions';
import { enterWorld, server } from './backend';
import { type TestScreen, TestStack } from './TestStack';

export interface AppOptions extends Pick<ScreenEntry, 'world' | 'flags'> {
  /**
   * A ready-made runner, or one of `world.accounts`: the local backend then answers. Without it somebody is signed in
   * whose answers are made up from the schema; null is nobody.
   */
  as?: ScreenEntry['as'] | null;
  /** Stands in for a part of the session, such as signing in. */
  auth?: Partial<AuthContextValue>;
}

const MADE_UP_RUNNER = {
  id: 'runner',
  idToken: `header.${btoa(JSON.stringify({ preferred_username: 'runner', email: 'runner@example.com' }))}.signature`,
};

/** Leaves the token where a sign-in would have put it. */
async function storeToken({ id, idToken }: typeof MADE_UP_RUNNER) {
  const prefix = `CognitoIdentityServiceProvider.${identityServiceConfig.clientId}`;
  await secureStore.write(`${prefix}.LastAuthUser`, id);
  await secureStore.write(`${prefix}.${id}.idToken`, idToken);
}

const Content = ({ children }: { children?: ReactNode }) => children;
const SignedIn = withTheme(withSheets(withHeaderFeed(ManualActivityProvider)));
const SignedOut = withTheme(withSheets(Content));

/** What the top-level navigators put around their screens. */
function Surroundings({ as, auth, children }: AppOptions & { children?: ReactNode }) {
  const session = useAuthSelector((value) => value);
  const Frame = as === null ? SignedOut : SignedIn;
  return (
    <AuthContext value={{ ...session, ...auth }}>
      <SafeAreaInsetsContext value={INSETS}>
        {session.authState && as !== null && <Outbox />}
        {session.authState && <Frame>{children}</Frame>}
      </SafeAreaInsetsContext>
    </AuthContext>
  );
}

/** Calls a hook for somebody outside the tree. */
function Probe<T>({ read, onValue }: { read: () => T; onValue: (value: T) => void }) {
  'use no memo';
  const value = read();
  useLayoutEffect(() => onValue(value));
  return null;
}

async function startApp(first: TestScreen, options: AppOptions) {
  const { as, flags = {} } = options;
  let world: World | undefined;
  if (as || options.world) {
    world = await enterWorld(options.world);
    simulatedDevice.clock.set(world.now);
  }
  for (const [name, isOn] of Object.entries(flags)) simulatedDevice.flags.setGate(name, isOn);
  identity.configure(identityServiceConfig);
  if (as !== null) await storeToken(world && as ? accountOf(world, as) : MADE_UP_RUNNER);
  // The phone has been in use: nothing is loaded again because of where it is.
  setStringToMkkvStorage('TIME_ZONE_SENT', clock.timeZone());

  let client!: AppClient;
  const app = (screen?: TestScreen) => (
    <Providers>
      <Probe read={useAppClient} onValue={(found) => void (client = found)} />
      <Surroundings {...options}>{screen && <TestStack {...screen} />}</Surroundings>
    </Providers>
  );

  // What the app asks and reports at its start is none of the test's business.
  const { answer } = server;
  server.answer = undefined;
  AuthRef.current = null;
  const { rerender, unmount } = render(app());
  await waitFor(() => expect(AuthRef.current?.authState).toBeDefined());
  await settle();
  Object.assign(server, { answer }).requests.length = 0;
  simulatedDevice.calls.length = 0;

  async function show(screen: TestScreen) {
    rerender(app(screen));
    await settle();
  }
  await show(first);
  return { client, world, unmount, show };
}

/** Shows a control or a part of a screen in the app: with its providers, theme, sheets, toasts and a navigator. */
export async function renderInApp(content: ReactNode, options: AppOptions = {}) {
  const screenWith = (shown: ReactNode) => ({ name: 'Test', draw: () => shown });
  const { show, ...app } = await startApp(screenWith(content), options);
  return { ...app, rerender: (next: ReactNode) => show(screenWith(next)) };
}

type ScreenOptions<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [options?: AppOptions & { params?: RouteParams[Name] }]
  : [options: AppOptions & { params: RouteParams[Name] }];

/** Opens a screen as its route, with a real `navigation`; `openRoutes()` tells where it has led. */
export async function renderScreen<Name extends RouteName>(
  name: Name,
  Screen: ComponentType<NativeStackScreenProps<RouteParams, NoInfer<Name>>>,
  ...[options]: ScreenOptions<NoInfer<Name>>
) {
  const draw = (props: NativeStackScreenProps<RouteParams, Name>) => <Screen {...props} />;
  const { show: _, ...app } = await startApp({ name, params: options?.params, draw }, options ?? {});
  return app;
}

/** Runs a hook on a screen of the app; `result.current` is what it last gave. */
export async function renderHookInApp<T>(useHook: () => T, options?: AppOptions) {
  const result = {} as { current: T };
  const { rerender: _, ...app } = await renderInApp(
    <Probe read={useHook} onValue={(value) => void (result.current = value)} />,
    options,
  );
  return { ...app, result };
}
