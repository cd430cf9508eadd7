import type { StrengthExercise } from '../parts';

/** An entry of a part's list, and the set in which it is done; both count from 0. */
export interface Place {
  set: number;
  entry: number;
}

type Entries = readonly (Pick<StrengthExercise, 'timer'> | null | undefined)[];

/** Rests, which carry a timer, run beside the exercises: nobody is led through them. */
const stepsOf = (entries: Entries) => entries.flatMap((entry, index) => (entry && !entry.timer ? index : []));

const firstPlace = (entries: Entries): Place => ({ set: 0, entry: stepsOf(entries)[0] ?? 0 });

/** The next exercise, through all sets. After the last one it lies in a set that doesn't exist. */
function nextPlace(entries: Entries, { set, entry }: Place): Place {
  const next = stepsOf(entries).find((step) => step > entry);
  return next === undefined ? { ...firstPlace(entries), set: set + 1 } : { set, entry: next };
}

/** What the runner wants to see next: the rest, where one follows. */
function placeBelow(entries: Entries, { set, entry }: Place): Place {
  const below = entries.findIndex((each, index) => each && index > entry);
  return below < 0 ? { set: set + 1, entry: entries.findIndex(Boolean) } : { set, entry: below };
}

/** How far the runner is with a part. */
export interface Progress {
  current: Place;
  /** What comes into sight; nothing as long as the page stands at its top. */
  below?: Place;
}

export const begin = (entries: Entries): Progress => ({ current: firstPlace(entries) });

export const advance = (entries: Entries, { current }: Progress): Progress => ({
  current: nextPlace(entries, current),
  below: placeBelow(entries, current),
});

export const isBefore = (a: Place, b: Place): boolean => a.set < b.set || (a.set === b.set && a.entry < b.entry);

export const isSame = (a: Place, b: Place | undefined): boolean => a.set === b?.set && a.entry === b.entry;
