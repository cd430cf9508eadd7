/**
 * Stand-ins for the native halves of libraries; all JavaScript above them is real. Every file in ../native is loaded
 * before the tests and makes those of one library:
 *
 *   export const speech = expoModule('ExpoSpeech', { getVoices: async () => [] });
 *
 * A test imports it to drive it: `speech.emit('Exponent.speakingDone', { id })`, `speech.calls('speak')`. Native views
 * need none: they are drawn as plain elements, whose props a test can read and whose events it can fire.
 */
import type * as ExpoCore from 'expo-modules-core';
import { NativeModules } from 'react-native';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- Native methods take what their library gives them.
type Method = (...args: any[]) => unknown;
/** A module's constants, classes and methods, as its library's source uses them. */
type Members = Record<string, Method | object | string | number | boolean | null | undefined>;

export interface NativeHalf {
  /** The arguments of each call of this method in this test. */
  calls(method: string): unknown[][];
  /** Answers differently, until the end of this test. */
  answer(method: string, answer: Method): void;
  /** Sends the library an event. */
  emit(event: string, payload?: unknown): void;
}

const core: typeof ExpoCore = require('expo-modules-core');
const registry = { expo: new Map<string, object>(), nitro: new Map<string, object>() };
const afterTest: (() => void)[] = [];
const erasers: (() => void)[] = [];
const afterKill: (() => void)[] = [];

export const forgetCalls = (): void => afterTest.forEach((forget) => forget());
/** For a half that holds on to something of the app, which must go when the app is killed. */
export const whenKilled = (letGo: () => void): void => void afterKill.push(letGo);
/** For a half that stores something, which a new phone doesn't have. */
export const whenErased = (erase: () => void): void => void erasers.push(erase);
export const eraseHalves = (): void => erasers.forEach((erase) => erase());
export const dropListeners = (): void => afterKill.forEach((letGo) => letGo());

/** Classes are named with a capital. */
const isMethod = (name: string, member: unknown) => typeof member === 'function' && !/^[A-Z]/.test(name);

/** Notes every call. A method that `members` lacks answers with nothing, if `takes` says that it exists. */
function createHalf(members: Members, takes: (method: string) => boolean) {
  const calls: [method: string, args: unknown[]][] = [];
  const answers = new Map<string, Method>();
  const listeners = new Set<{ event: string; listener: Method }>();
  afterTest.push(() => {
    calls.length = 0;
    answers.clear();
  });
  whenKilled(() => listeners.clear());

  function listen(event: string, listener: Method) {
    const entry = { event, listener };
    listeners.add(entry);
    return { remove: () => void listeners.delete(entry) };
  }

  const noted =
    (method: string) =>
    (...args: unknown[]) => {
      calls.push([method, args]);
      const answer = answers.get(method) ?? (members[method] as Method | undefined);
      if (answer) return answer(...args);
      // Modules of React Native's new architecture have one such method for each event.
      const isEvent = /^on[A-Z]/.test(method) && args.length === 1 && typeof args[0] === 'function';
      return isEvent ? listen(method, args[0] as Method) : Promise.resolve();
    };

  const module = new Proxy(members, {
    get(_, name) {
      if (typeof name !== 'string' || name === 'then' || name.startsWith('__')) return Reflect.get(members, name);
      const isCall = name in members ? isMethod(name, members[name]) : answers.has(name) || takes(name);
      return isCall ? noted(name) : members[name];
    },
  });

  const half: NativeHalf = {
    calls: (method) => calls.filter(([name]) => name === method).map(([, args]) => args),
    answer: (method, answer) => void answers.set(method, answer),
    emit: (event, payload) => [...listeners].forEach((entry) => entry.event === event && entry.listener(payload)),
  };
  return { module, half, listen, listeners };
}

/** For `requireNativeModule(name)`. Methods that Expo's Jest preset knows, and all named "…Async", exist unasked. */
export function expoModule(name: string, members: Members = {}): NativeHalf {
  const preset: Members = core.NativeModulesProxy[name] ?? {};
  const constants = Object.entries(preset).filter(([, member]) => typeof member !== 'function');
  const drop = (event: string, listener?: Method) =>
    listeners.forEach((entry) => {
      if (entry.event === event && (listener ?? entry.listener) === entry.listener) listeners.delete(entry);
    });
  const { module, half, listen, listeners } = createHalf(
    {
      ...Object.fromEntries(constants),
      __expo_module_name__: name,
      addListener: (event, listener): object => listen(event, listener),
      removeListener: (event, listener): void => drop(event, listener),
      removeAllListeners: (event): void => drop(event),
      ...members,
    },
    (method) => method in preset || method.endsWith('Async'),
  );
  registry.expo.set(name, module);
  return half;
}

/** For `TurboModuleRegistry.get(name)` and `NativeModules[name]`. Takes any call. */
export function turboModule(name: string, members: Members = {}): NativeHalf {
  const { module, half } = createHalf({ getConstants: () => ({}), ...members }, () => true);
  Object.defineProperty(NativeModules, name, { configurable: true, value: module });
  return {
    ...half,
    emit(event, payload) {
      half.emit(event, payload);
      require('react-native').DeviceEventEmitter.emit(event, payload);
    },
  };
}

/** For `NitroModules.createHybridObject(name)`. Takes any call. */
export function nitroModule(name: string, members: Members = {}): NativeHalf {
  const { module, half } = createHalf(members, () => true);
  registry.nitro.set(name, module);
  return half;
}

/** What a library's native classes extend; their objects send events by `emit`. */
export const SharedObject = core.SharedObject;

/** The preset reads the files of whoever asks, at every launch again. */
function askOnce<Answer>(ask: (name: string) => Answer) {
  const answers = new Map<string, Answer>();
  return (name: string) => {
    if (!answers.has(name)) answers.set(name, ask(name));
    return answers.get(name)!;
  };
}

const { requireOptionalNativeModule, requireNativeViewManager } = core;
const presetModule = askOnce((name) => {
  const members = requireOptionalNativeModule<Members>(name);
  if (members) expoModule(name, { ...members });
  return registry.expo.get(name) ?? null;
});
Object.assign(core, {
  requireNativeModule(name: string) {
    const module = registry.expo.get(name) ?? presetModule(name);
    if (!module) throw new Error(`Cannot find native module '${name}'`);
    return module;
  },
  requireOptionalNativeModule: (name: string) => registry.expo.get(name) ?? presetModule(name),
  requireNativeViewManager: askOnce(requireNativeViewManager),
});
jest.doMock('expo-modules-core', () => core);

// A library asks for all of its objects as it loads, also for those that the app never uses.
jest.doMock('react-native-nitro-modules', () => ({
  NitroModules: { createHybridObject: (name: string) => registry.nitro.get(name) ?? createHalf({}, () => true).module },
}));
