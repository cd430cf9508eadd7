import { ROUTE_RECORD_STACK } from '../../src/services/routes/names.ts';
import type { ScreenEntry } from './entry.ts';

/** What one start has asked for and kept costs a little at each screen. */
const MOST = 12;

const situationOf = ({ as, world, flags, platform, stored, authState }: ScreenEntry) =>
  JSON.stringify([as, world, flags, platform, stored, authState]);

/** What the app has asked for before, a failure or a change behind its back wouldn't show any more. */
const mustBeFirst = ({ faults, params }: ScreenEntry) => !!faults || String(params).includes('mutation');

/** A run that is being recorded lets nobody leave. */
const mustBeLast = ({ stacks, steps }: ScreenEntry) => !!steps && !!stacks?.includes(ROUTE_RECORD_STACK);

/**
 * Which entries one start of the app can show, one after the other: a start costs more than all that is looked at. The
 * longest starts come first. What fails in one that others have used may be their doing, and deserves a start of its own.
 */
export function shareStarts<Entry extends ScreenEntry>(entries: Entry[]): Entry[][] {
  const situations = Map.groupBy(entries, situationOf).values();
  const starts = [...situations].flatMap((alike) => {
    const first = alike.filter(mustBeFirst);
    const last = alike.filter((entry) => !mustBeFirst(entry) && mustBeLast(entry));
    const others = alike.filter((entry) => !mustBeFirst(entry) && !mustBeLast(entry));
    const count = Math.max(first.length, last.length, Math.ceil(alike.length / MOST));
    // Dealt out in turn, so that screens that are alike don't follow each other.
    return Array.from({ length: count }, (_, start) => [
      ...first.slice(start, start + 1),
      ...others.filter((_, place) => place % count === start),
      ...last.slice(start, start + 1),
    ]);
  });
  return starts.sort((one, other) => other.length - one.length);
}
