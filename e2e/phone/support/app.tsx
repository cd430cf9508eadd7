import { cleanup, configure, render, screen, userEvent } from '@testing-library/react-native/pure';
import type { ComponentType } from 'react';
import { AppRegistry, DeviceEventEmitter } from 'react-native';

import type { LogLine } from '@/services/logger';

import type { ScreenEntry, Target } from '../../screens/entry.ts';
import { accountOf, createWorld as createWorldAt, type World } from '../../support/world.ts';
import { network } from '../native/expoFetch';
import { appState } from '../native/reactNative';
import { complain } from './complaints';
import { resetClock, setClock } from './engine';
import { inspectViews } from './inspectViews';
import { layOutNewViews } from './layout';
import { dropListeners, eraseHalves } from './nativeHalf';

export { ask, tell, type World } from '../../support/world.ts';
export { expectComplaint } from './complaints';
export { screen };

/** Where the backend under test answers; the runner starts it and says so. */
export const ADDRESS = process.env.E2E_ADDRESS!;
export const createWorld = (wishes?: object): Promise<World> => createWorldAt(ADDRESS, wishes);

const TOKENS = 'CognitoIdentityServiceProvider.local-web-client';
const LOOK_EVERY_MS = 20;
const LONGEST_WAIT_MS = 20_000;

configure({ asyncUtilTimeout: LONGEST_WAIT_MS });
const errorTexts = require('@testing-library/react-native/dist/helpers/format-element');
const { formatJson } = errorTexts;
/** While a finger rests on a button, time goes by on the phone only: it would be a tenth of the tests'. */
const user = userEvent.setup({ advanceTimers: outside.pass });
const { fetch } = globalThis;
let stopHearingLog = () => {};
/** What the native shell starts by its name. */
let Root: ComponentType;

type Options = Pick<ScreenEntry, 'as' | 'flags'> & {
  /** As when the system starts the app for a message or a location: nothing is drawn yet, and on Android nothing will be. */
  isHeadless?: boolean;
  /** As a moment later on iOS: the app runs behind others, and nobody has opened it. */
  isUnseen?: boolean;
};

let staysOpen = false;
/** The next test goes on in this app. */
export const leaveOpen = (): void => void (staysOpen = true);

export async function endTest(): Promise<void> {
  if (staysOpen) {
    inspectViews();
    staysOpen = false;
  } else {
    await kill();
    resetClock();
  }
}

/** Ends the app's process. What it has stored stays. */
export async function kill(): Promise<void> {
  inspectViews();
  // Taking the views down aborts their requests, which a killed app would never hear of.
  stopHearingLog();
  outside.endTimers();
  await cleanup();
  outside.endTimers();
  dropListeners();
  DeviceEventEmitter.removeAllListeners();
  globalThis.fetch = fetch;
  // These would keep every app that ever ran: the calls that the preset notes, the clients for Apollo's tools, and the
  // styles that follow an animation.
  jest.clearAllMocks();
  Reflect.deleteProperty(globalThis, Symbol.for('apollo.devtools'));
  Reflect.deleteProperty(globalThis, '__mapperRegistry');
  jest.resetModules();
}

/** Kills the app and starts it again from its entry file, as the native shell does. */
export async function relaunch({ flags, isHeadless, isUnseen }: Omit<Options, 'as'> = {}): Promise<void> {
  await kill();
  appState.answer('getConstants', () => ({ initialAppState: isUnseen ? 'background' : 'active' }));
  Object.assign(require('@/platform/flags/localGates').localGates, flags);
  stopHearingLog = require('@/services/logger').addLogSink(({ level, text, detail }: LogLine) => {
    if (level === 'error') complain('The app logged:', text, detail ?? '');
  });
  AppRegistry.registerComponent = (name, provide) => {
    Root = provide();
    return name;
  };
  require('@/app/index');
  await render(isHeadless ? <></> : <Root />);
}

/** Android has closed the window, as after a change of the font size, and opens another. The app's process lives on. */
export async function renewWindow(meanwhile?: () => Promise<void>): Promise<void> {
  inspectViews();
  await cleanup();
  await meanwhile?.();
  await render(<Root />);
}

/** Starts the app on a new phone in this world, signed in `as` one of its runners. */
export async function launch(world: World, { as, ...options }: Options = {}): Promise<void> {
  await kill();
  eraseHalves();
  network.world = world.address;
  setClock(world.now);
  if (as) {
    const account = accountOf(world, as);
    const { secureStore } = require('@/platform/secureStore');
    await secureStore.write(`${TOKENS}.LastAuthUser`, account.id);
    for (const name of ['idToken', 'accessToken', 'refreshToken'] as const) {
      await secureStore.write(`${TOKENS}.${account.id}.${name}`, account[name]);
    }
  }
  await relaunch(options);
}

/** Waits until `read` doesn't throw, and gives its answer. */
export async function until<T>(read: () => T | Promise<T>): Promise<T> {
  const limit = performance.now() + LONGEST_WAIT_MS;
  for (;;) {
    layOutNewViews();
    const isLastLook = performance.now() > limit;
    // Otherwise each look that finds nothing would write out the whole screen.
    errorTexts.formatJson = isLastLook ? formatJson : () => '';
    try {
      return await read();
    } catch (error) {
      if (isLastLook) throw error;
    } finally {
      errorTexts.formatJson = formatJson;
    }
    await outside.wait(LOOK_EVERY_MS);
  }
}

function query(target: Target) {
  // What the native side would fade in never gets there.
  const anywhere = { includeHiddenElements: true };
  const all = (options?: object) =>
    'testID' in target
      ? screen.queryAllByTestId(target.testID, options)
      : 'text' in target
        ? screen.queryAllByText(target.text, options)
        : screen.queryAllByRole('button', { name: target.button, ...options });
  return all()[0] ?? all(anywhere)[0];
}

/** The first view that fits, once there is one. */
export const find = (target: Target) =>
  until(() => {
    const view = query(target);
    if (!view) throw new Error(`Nothing on the screen fits ${Object.entries(target).flat().join(' ')}`);
    return view;
  });

export async function press(target: Target): Promise<void> {
  const view = await find(target);
  inspectViews();
  await user.press(view);
}

/** As a tap in the browser does, it waits until the control can be used. */
export async function pressWhenEnabled(target: Target): Promise<void> {
  await until(() => {
    const view = query(target);
    if (!view || view.props.accessibilityState?.disabled) {
      throw new Error(`${Object.values(target)} ${view ? 'stays disabled' : "isn't on the screen"}`);
    }
  });
  await press(target);
}

export const hold = async (target: Target): Promise<void> => user.longPress(await find(target), { duration: 1100 });

export const type = async (text: string, into: Target): Promise<void> => user.paste(await find(into), text);

/** A request that a fault holds back never ends. */
const LONGEST_REQUEST_MS = 2000;

/** Waits until the app has had its answers, and asks for nothing more. */
export async function whenQuiet(): Promise<void> {
  const limit = performance.now() + LONGEST_REQUEST_MS;
  for (let quiet = 0; quiet < 2 && performance.now() < limit; quiet = network.open.size > 0 ? 0 : quiet + 1) {
    layOutNewViews();
    await outside.wait(LOOK_EVERY_MS);
  }
}
