import { clock } from '@/platform/clock';
import { appState } from '@/services/appState';

export const LocalisedDateStyle = {
  MONTH: 'MONTH',
  MONTH_FULL: 'MONTH_FULL',
  MONTH_YEAR: 'MONTH_YEAR',
  MONTH_FULL_YEAR: 'MONTH_FULL_YEAR',
  DAY_MONTH_YEAR: 'DAY_MONTH_YEAR',
  TIME: 'TIME',
  SHORT: 'SHORT',
  MEDIUM: 'MEDIUM',
  LONG: 'LONG',
  FULL: 'FULL',
} as const;
export type LocalisedDateStyle = (typeof LocalisedDateStyle)[keyof typeof LocalisedDateStyle];

/** The fields of each style; their order is the language's own. */
const LocalisedDateOptions: Record<LocalisedDateStyle, Intl.DateTimeFormatOptions> = {
  MONTH: { month: 'short' },
  MONTH_FULL: { month: 'long' },
  MONTH_YEAR: { year: 'numeric', month: 'short' },
  MONTH_FULL_YEAR: { year: 'numeric', month: 'long' },
  DAY_MONTH_YEAR: { day: 'numeric', month: 'short', year: 'numeric' },
  // "hour12: false" would write midnight as 24:00 in US English, and iOS ignores `hourCycle` beside `timeStyle`.
  TIME: { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' },
  SHORT: { month: 'short', day: 'numeric' },
  MEDIUM: { month: '2-digit', day: '2-digit' },
  LONG: { year: 'numeric', month: '2-digit', day: '2-digit' },
  FULL: { weekday: 'short', day: 'numeric', month: 'short', year: 'numeric' },
};

/** Styles with a use of their own. */
const PARTS = {
  /** "6:05" */
  CLOCK_TIME: { hour: 'numeric', minute: '2-digit', hourCycle: 'h23' },
  /** "6:05 pm" */
  CLOCK_TIME_12: { hour: 'numeric', minute: '2-digit', hour12: true },
  DAY_OF_MONTH: { day: 'numeric' },
  /** "March 9, 2025" in US English */
  NAMED_DAY: { month: 'long', day: 'numeric', year: 'numeric' },
  /** "Tue, Mar 4, 2025, 07:05 PM" in US English */
  WHOLE: {
    weekday: 'short',
    month: 'short',
    day: 'numeric',
    year: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
    hour12: true,
  },
} satisfies Record<string, Intl.DateTimeFormatOptions>;

// Asking for the zone is as slow as building a formatter, and it changes only while the app is away.
let deviceZone: string | undefined;
appState.subscribe(({ state }) => {
  if (state === 'active') deviceZone = undefined;
});

/** Weeks, months and years of training are Gregorian, also where the language counts its days otherwise. */
function gregorianFormat(language: string, options: Intl.DateTimeFormatOptions): Intl.DateTimeFormat {
  const format = new Intl.DateTimeFormat(language, { ...options, calendar: 'gregory' });
  if (format.resolvedOptions().calendar === 'gregory') return format;
  // Android's engine takes this calendar for such a language by its other name only, which browsers write differently.
  return new Intl.DateTimeFormat(language, { ...options, calendar: 'iso8601' });
}

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Built once per language, style and zone: lists ask for one in every row. */
export function dateFormatter(
  language: string,
  style: LocalisedDateStyle | keyof typeof PARTS,
  inUTC = false,
): Intl.DateTimeFormat {
  const timeZone = inUTC ? 'UTC' : (deviceZone ??= clock.timeZone());
  const key = `${language} ${style} ${timeZone}`;
  let formatter = formatters.get(key);
  if (!formatter) {
    const options = { ...LocalisedDateOptions, ...PARTS }[style];
    formatter = gregorianFormat(language, { ...options, timeZone });
    formatters.set(key, formatter);
  }
  return formatter;
}
