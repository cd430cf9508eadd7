/**
 * All that makes a belt faster or slower, in km/h and milliseconds. Somebody stands on it, so:
 *
 * 1. Slower is told at once, and again until the belt obeys.
 * 2. Faster is told only on the way to `goal`, which a press, the console or an announced step has set, and only to a
 *    belt that does what it was told last.
 * 3. Unless the runner has heard of it, no command is more than `RISE` above what the belt reports, and only a small
 *    one follows another within `RISE_EVERY_MS`. A belt that crawls always gets faster in this way.
 * 4. A belt that has obeyed and then leaves what it was told is in somebody's hand: what they make of it is the new goal.
 *    One that sets off may do so by itself: `control` holds it to the slower speed that somebody has asked for.
 *
 * Whatever is misread, here or by whoever sets the goal, costs one small rise at a time, and any "slower" ends it.
 */
export interface Governor {
  /** What somebody means the belt to do. */
  goal: number;
  /** What the machine was told last: 0 as it comes to rest, nothing since it set off or its link is new. */
  told?: number;
  toldAt: number;
  /** What it reports; 0 while it stands. */
  seen: number;
  seenAt: number;
  /** How close it has come to what it was told, and when. */
  nearest: number;
  nearedAt: number;
  hasObeyed: boolean;
  /** Until then it gets no faster than by a small step. */
  calmUntil: number;
  /** The runner has heard that it gets faster, and expects it until then. */
  expectedUntil: number;
  /** The goal was set at the console. */
  isByHand: boolean;
}

/** As much as one press can add. */
export const RISE = 3;
export const RISE_EVERY_MS = 3000;
/** From here down nobody walks: the belt has just been started, or slowed for somebody who stands on it. */
export const CRAWL = 2;
/** So far a machine may round what it was told, and so much more makes nobody stumble. */
export const SMALL = 1;
/** More than a belt trembles under a runner. */
const HAND = 0.45;
/** A report may be older than the command before it. */
const LAG_MS = 1500;
const SILENT_AFTER_MS = 3000;
export const REPEAT_MS = 2000;
const GIVES_UP_AFTER_MS = 3000;

/** Its link is new. */
export const UNHEARD: Governor = {
  ...{ goal: 0, toldAt: 0, seen: 0, seenAt: 0, nearest: 0, nearedAt: 0 },
  ...{ hasObeyed: false, calmUntil: 0, expectedUntil: 0, isByHand: false },
};

/** It was just started, or comes to rest. */
export const AT_REST: Governor = { ...UNHEARD, told: 0 };

/** Takes the belt as it is, or as somebody makes it at its console. */
export const follow = (belt: Governor, speed: number, now: number, isByHand = false): Governor => ({
  ...belt,
  ...{ goal: speed, told: speed, nearest: Math.abs(belt.seen - speed), nearedAt: now },
  ...{ hasObeyed: true, expectedUntil: 0, isByHand },
});

export function hear(before: Governor, speed: number, now: number): Governor {
  const belt = { ...before, seen: speed, seenAt: now };
  const { told, toldAt } = belt;
  // So slow is one that was only started, or slowed for a pause.
  if (!told && speed <= CRAWL && speed >= before.seen)
    return { ...belt, told: undefined, goal: Math.max(belt.goal, speed) };
  // What was meant before its first report counts up to that speed.
  if (told === undefined)
    return { ...follow(belt, speed, now, true), goal: Math.min(speed, (!before.seen && belt.goal) || speed) };

  const off = Math.abs(speed - told);
  // After Resume it may still slow down for the pause.
  const isTurning = speed < told && speed < before.seen && now - toldAt < GIVES_UP_AFTER_MS;
  if (off < belt.nearest || isTurning) Object.assign(belt, { nearest: off, nearedAt: now });
  if (belt.hasObeyed && off >= belt.nearest + HAND) return follow(belt, speed, now, true);
  const arrives = off < SMALL && off <= Math.abs(before.seen - told);
  belt.hasObeyed ||= arrives && now - toldAt >= LAG_MS;

  const staysBehind = speed <= told - SMALL && now - belt.nearedAt >= GIVES_UP_AFTER_MS;
  return staysBehind ? follow(belt, speed, now) : belt;
}

/** What the machine is to be told now, if anything. */
export function dueSpeed(belt: Governor, now: number): number | undefined {
  const { goal, seen, told = seen } = belt;
  if (goal < told) return Math.min(goal, (seen || Infinity) + RISE);
  if (goal === told) return seen >= told + SMALL && now - belt.nearedAt >= REPEAT_MS ? told : undefined;
  const follows = seen > 0 && seen > told - SMALL && now - belt.seenAt < SILENT_AFTER_MS;
  const crawls = told <= CRAWL;
  const isCalm = now >= belt.calmUntil || (!crawls && goal <= seen + SMALL);
  if (!follows || !isCalm) return undefined;
  return now < belt.expectedUntil && !crawls ? goal : Math.min(goal, seen + RISE);
}

export const tell = (belt: Governor, speed: number, now: number): Governor => ({
  ...belt,
  ...{ told: speed, toldAt: now, nearest: Math.abs(belt.seen - speed), nearedAt: now },
  ...{ hasObeyed: false, expectedUntil: 0, isByHand: false },
  calmUntil: speed > belt.seen ? Math.max(belt.calmUntil, now + RISE_EVERY_MS) : belt.calmUntil,
});
