/** Makes Node as poor as the phones' engine, Hermes with Expo's additions. tools/checks/phoneEngine.ts lints for the same. */
const LACKING: [owner: object, names: string][] = [
  [Array.prototype, 'toSorted'],
  [Array, 'fromAsync'],
  [Object.getPrototypeOf(Uint8Array.prototype), 'toSorted toReversed with'],
  [RegExp, 'escape'],
  [Intl, 'RelativeTimeFormat PluralRules ListFormat DisplayNames Segmenter Locale DurationFormat supportedValuesOf'],
  [Intl.DateTimeFormat.prototype, 'formatToParts formatRange formatRangeToParts'],
  [Intl.NumberFormat.prototype, 'formatToParts formatRange formatRangeToParts'],
  [globalThis, 'crypto localStorage sessionStorage BroadcastChannel WebAssembly'],
];
for (const [owner, names] of LACKING) for (const name of names.split(' ')) Reflect.deleteProperty(owner, name);

/** ISO dates, and what a date's own `toString` and `toUTCString` write. */
const READABLE_DATE = /^(\d{4}(-\d\d){0,2}([T ]\d\d:\d\d\S*)?|\w{3},? [\w ]{11} \d\d:\d\d:\d\d GMT.*)$/;
const readable = (value: unknown) => (typeof value === 'string' && !READABLE_DATE.test(value) ? NaN : value);

const { now, parse } = Date;
let aheadMs = 0;

/** The phone's clock runs on from this time. */
export const setClock = (time: number): void => void (aheadMs = time - now());
/** Otherwise the next test's world would begin in the time of this one's. */
export const resetClock = (): void => void (aheadMs = 0);

Date.now = () => now() + aheadMs;
Date.parse = (text) => parse(readable(text) as string);
globalThis.Date = new Proxy(Date, {
  construct: (target, args, as) =>
    Reflect.construct(target, args.length > 1 ? args : [args.length === 0 ? Date.now() : readable(args[0])], as),
});

if (process.env.EXPO_OS === 'android') {
  // It asks the system for "gregory", which knows only "gregorian", and goes on with the language's own calendar.
  const CALENDARS: Record<string, string | undefined> = { gregory: undefined, iso8601: 'gregory' };
  Intl.DateTimeFormat = new Proxy(Intl.DateTimeFormat, {
    construct: (target, [language, options], as) =>
      Reflect.construct(target, [language, { ...options, calendar: CALENDARS[options?.calendar] }], as),
  });
}

Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { product: 'ReactNative' } });
// The preset's frames follow each other at once, and its stopwatch keeps every reading.
Object.assign(globalThis, {
  requestAnimationFrame: outside.nextFrame,
  cancelAnimationFrame: outside.cancelFrame,
  performance: { now: outside.stopwatch },
});
