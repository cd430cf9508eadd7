import { clock } from '@/platform/clock';
import { locale } from '@/platform/locale';

/** The language tag that dates and numbers follow. Read anew each time: the runner may change it in the system settings. */
export const getUserLanguageLocale = (): string => locale.tags()[0] || 'en-GB';

const clockFormats = new Map<string, boolean>();

/** Whether the runner's language writes times as "2:05 pm". */
export function is12HourFormat(): boolean {
  const language = getUserLanguageLocale();
  let answer = clockFormats.get(language);
  if (answer === undefined) {
    const text = new Intl.DateTimeFormat(language, { hour: 'numeric', minute: 'numeric' }).format(clock.now());
    answer = /AM|PM|am|pm|a\.m\.|p\.m\./.test(text);
    clockFormats.set(language, answer);
  }
  return answer;
}

const countFormats = new Map<string, Intl.NumberFormat>();

/** A count with the language's own grouping of digits: 1,234 in English. */
export function formatCount(count: number): string {
  const language = getUserLanguageLocale();
  let format = countFormats.get(language);
  if (!format) countFormats.set(language, (format = new Intl.NumberFormat(language)));
  return format.format(count);
}
