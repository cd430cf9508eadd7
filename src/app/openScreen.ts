import { CommonActions, StackActions } from '@react-navigation/native';

import { clock } from '@/platform/clock';
import { AuthRef, type AuthState } from '@/services/authRef';
import { navigationRef } from '@/services/navigation';
import { keepRecord, ROUTE_STACK_ROOT, type RouteName } from '@/services/routes';
import { MkkvStorage } from '@/services/store';

export interface ScreenAddress {
  /** The state whose stack holds the screen, where the app doesn't come to it by itself. */
  authState?: AuthState;
  /** Written to the device store first; objects as JSON. */
  stored?: object;
  /** The tabs and stacks that lead to the screen, then its own name. */
  path: RouteName[];
  /** A value `{ keepRecord: … }` arrives as the key of that record. */
  params?: object;
}

const LOOK_EVERY_MS = 20;
const LIMIT_MS = 20_000;

async function waitUntil(what: string, isSo: () => unknown) {
  for (let waited = 0; !isSo(); waited += LOOK_EVERY_MS) {
    if (waited > LIMIT_MS) throw new Error(`Waited in vain for ${what}`);
    await new Promise((resolve) => clock.setTimeout(() => resolve(undefined), LOOK_EVERY_MS));
  }
}

const withRecords = (params: object) =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, value?.keepRecord ? keepRecord(value.keepRecord) : value]),
  );

let lastOpened: RouteName | undefined;

/** Closes what an earlier call has opened, so that nothing of it is seen or goes on beneath the next screen. */
function closeLast() {
  const stackNow = () => navigationRef.getRootState()?.routes[0]?.state;
  const stack = stackNow();
  const home = stack?.routes[0];
  if (!lastOpened || !home) return;
  const isHome = lastOpened === home.name;
  const close = isHome ? CommonActions.reset({ routes: [{ name: home.name }] }) : StackActions.popToTop();
  navigationRef.dispatch({ ...close, target: stack.key });
  // The next screen would wait in vain under the question.
  const isOpen = isHome ? stackNow()?.routes[0]?.key === home.key : stackNow()?.routes[1];
  if (isOpen) throw new Error(`${lastOpened} asks before it closes`);
}

/** Takes the app, which may still be starting, to any of its screens, whether or not a link leads there. For tests and pictures. */
export async function openScreen({ authState, stored = {}, path, params }: ScreenAddress): Promise<void> {
  await waitUntil('the start', () => AuthRef.current?.authState && navigationRef.isReady());
  for (const [key, value] of Object.entries(stored)) {
    MkkvStorage.set(key, typeof value === 'object' ? JSON.stringify(value) : value);
  }
  if (authState) AuthRef.current?.setAuthState(authState);
  const [first] = path;
  if (!first || first === ROUTE_STACK_ROOT) return;

  const namesOfStack = () => navigationRef.getRootState()?.routes[0]?.state?.routeNames;
  await waitUntil(`a stack with ${first}`, () => namesOfStack()?.includes(first));
  closeLast();
  lastOpened = first;
  const nested = path.reduceRight<object | undefined>(
    (inner, screen) => ({ screen, params: inner, pop: true }),
    params && withRecords(params),
  );
  navigationRef.dispatch(CommonActions.navigate(ROUTE_STACK_ROOT, nested));
  await waitUntil(`the screen ${path.join(' > ')}`, () => navigationRef.getCurrentRoute()?.name === path.at(-1));
}
