export const NO_TIME_STRING = '--:--';

/** The stopwatch's time before it has one. */
export const NEVER = Number.MAX_SAFE_INTEGER;

/** "1:05", from an hour on "1:02:05", and on the second day "25:00:00". */
export function convertMsToDigitDisplay(ms: number | null | undefined): string {
  'worklet';
  if (!ms || !Number.isFinite(ms) || ms === NEVER) return '0:00';
  const hours = Math.floor(ms / 3_600_000);
  const minutes = Math.floor((ms % 3_600_000) / 60_000);
  const seconds = String(Math.floor((ms % 60_000) / 1000)).padStart(2, '0');
  return hours > 0 ? `${hours}:${String(minutes).padStart(2, '0')}:${seconds}` : `${minutes}:${seconds}`;
}

/** What isn't known is not 0. */
export const convertKnownMs = (ms: number | null | undefined): string =>
  typeof ms === 'number' ? convertMsToDigitDisplay(ms) : NO_TIME_STRING;

const DIGIT_DISPLAY = /^(?:(?:([01]?\d|2[0-3]):)?([0-5]?\d):)?([0-5]\d)$/;

/** Reads "05", "1:05" or "01:02:03"; nothing for any other text. */
export function convertDigitDisplayToMs(text: string): number | undefined {
  const match = DIGIT_DISPLAY.exec(text);
  if (!match) return undefined;
  const [, hours = 0, minutes = 0, seconds] = match;
  return Number(hours) * 3_600_000 + Number(minutes) * 60_000 + Number(seconds) * 1000;
}
