/**
 * On a phone, a worklet that calls an ordinary function ends the app; here and in browsers it would work. So each of our
 * worklets is read as it is made, whether or not a test gets it to run.
 */
import { readFileSync } from 'node:fs';
import { relative } from 'node:path';

import { complain } from './complaints';

interface InitData {
  code: string;
  location: string;
}

/** Gestures that are told to run on the JavaScript thread are made worklets all the same; their files go unread. */
const STAYS_ON_JS = /(runOnJS|disableReanimated)(: |\()true/;

const CALL = /(?<![\w$.])([\w$]+(?:\??\.[\w$]+)*)(?:\?\.)?\(/g;
const CALL_BY_LIST = /\.(?:every|filter|find\w*|flatMap|forEach|map|reduce\w*|some|sort)\(([\w$.]+)[,)]/g;

const callsOf = new WeakMap<InitData, { place: number; path: string[] }[]>();

/** What the code calls of the values that it takes along: `format(…)`, `logger.info(…)`, `laps.map(format)`. */
function readCalls({ code, location }: InitData) {
  if (location.includes('node_modules') || STAYS_ON_JS.test(readFileSync(location, 'utf8'))) return [];
  const captured = /\[([^\]]*)\]=this\.__closure/.exec(code)?.[1]!.split(',') ?? [];
  return [...code.matchAll(CALL), ...code.matchAll(CALL_BY_LIST)]
    .map(([, callee]) => callee!.split(/\??\./))
    .map((path) => ({ place: captured.indexOf(path[0]!), path }))
    .filter(({ place }) => place >= 0);
}

function isCallable(captured: unknown, members: string[]): boolean {
  let value = captured as Record<string, unknown> | undefined;
  for (const member of members) {
    if (value?._isReanimatedSharedValue) return true;
    value = value?.[member] as typeof value;
  }
  if (typeof value !== 'function' || '__workletHash' in value || String(value).includes('[native code]')) return true;
  // Here these libraries run from their browser files, where not all of their functions are worklets.
  const libraries = [require('react-native-reanimated'), require('react-native-worklets')];
  return libraries.some((library) => Object.values(library).includes(value));
}

Object.defineProperty(Function.prototype, '__initData', {
  set(this: { __closure: unknown[] }, data: InitData) {
    Object.defineProperty(this, '__initData', { value: data, enumerable: true, configurable: true, writable: true });
    if (!callsOf.has(data)) callsOf.set(data, readCalls(data));
    for (const { place, path } of callsOf.get(data)!) {
      if (isCallable(this.__closure[place], path.slice(1))) continue;
      complain(`A worklet in ${relative('.', data.location)} calls ${path.join('.')}, which is no worklet`);
    }
  },
});
