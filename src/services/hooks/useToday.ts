import { useSyncExternalStore } from 'react';

import { clock, type TimerId } from '@/platform/clock';

import { appState } from '../appState';
import { addDays, type CalendarDay, startOfDay } from '../calendarDay';
import { today } from '../today';

const readers = new Set<() => void>();
let midnight: TimerId | undefined;

function awaitMidnight() {
  clock.clearTimeout(midnight);
  if (readers.size) midnight = clock.setTimeout(tell, Number(startOfDay(addDays(today(), 1))) - clock.now());
}

function tell() {
  readers.forEach((reader) => reader());
  awaitMidnight();
}

// Timers sleep with the app, and the phone may wake in another zone.
appState.subscribe(({ state }) => state === 'active' && tell());

/** Tells when a new day begins, and whenever the app comes back, until the returned function is called. */
export function onToday(reader: () => void) {
  if (readers.add(reader).size === 1) awaitMidnight();
  return () => {
    readers.delete(reader);
    if (!readers.size) awaitMidnight();
  };
}

/** The runner's own day; the caller is drawn again when the next one begins. */
export const useToday = (): CalendarDay => useSyncExternalStore(onToday, today);

/** The day's first moment, which is another one after a flight. */
export const useStartOfDay = (day: CalendarDay): number => useSyncExternalStore(onToday, () => Number(startOfDay(day)));
