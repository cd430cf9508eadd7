import { clock } from '@/platform/clock';

/** From its top speed a belt comes to rest within this time. */
const COASTS_FOR_MS = 20_000;
/** A belt that is no slower this long after a STOP hasn't taken it. */
const SLOWS_WITHIN_MS = 8000;
const REPEAT_STOP_MS = 3000;
/** A silence says nothing of the belt. */
const LONGEST_GAP_MS = 1000;
/** In hundredths of km/h. */
const RISES_BY_HAND = 50;
/** Reports in a row: a damaged one holds the next one down, too. */
export const STANDS_AFTER_REPORTS = 3;

/** Whether the belt moves, and whether it obeys a STOP. What a machine reports of its speed counts for more than what it says or answers. */
export function createBeltWatch() {
  let speed: number | undefined;
  let heardAt = 0;
  let standstills = 0;
  /** A machine counts down before its belt moves. */
  let isStarting = false;
  let saidItStoppedAt: number | undefined;
  /** Until the belt stands, or somebody starts it again. */
  let stop: { at: number; first: number; lowest: number; stillFor: number; isTold: boolean } | undefined;

  function checkStop(reported: number, passed: number) {
    if (!stop) return undefined;
    const isByHand = stop.lowest < stop.first && reported > stop.lowest + RISES_BY_HAND;
    if (isByHand || standstills >= STANDS_AFTER_REPORTS) {
      const { isTold } = stop;
      stop = undefined;
      return isTold ? 'obeyed' : undefined;
    }
    const isSlower = reported > 0 && reported < stop.lowest;
    if (isSlower) stop.lowest = reported;
    stop.stillFor = isSlower || !reported ? 0 : stop.stillFor + passed;
    if (stop.stillFor < REPEAT_STOP_MS) return undefined;
    stop.stillFor = 0;
    if (stop.isTold || stop.lowest < stop.first || clock.now() - stop.at < SLOWS_WITHIN_MS) return 'repeat';
    stop.isTold = true;
    return 'ignored';
  }

  return {
    /** It stands, or is coming to rest. */
    stands: () => saidItStoppedAt !== undefined || (speed === 0 && !isStarting),
    isMoving: () => !!speed,

    starts() {
      isStarting = true;
      saidItStoppedAt = stop = undefined;
    },

    pauses() {
      isStarting = false;
    },

    saysItStopped() {
      isStarting = false;
      saidItStoppedAt = clock.now();
    },

    stops() {
      if (speed) stop ??= { at: clock.now(), first: speed, lowest: speed, stillFor: 0, isTold: false };
    },

    /** What a STOP has come to: "repeat" it, warn that it is "ignored", once, or take that back. */
    hearSpeed(reported: number): 'repeat' | 'ignored' | 'obeyed' | undefined {
      const now = clock.now();
      // Some machines say that they have stopped as they start.
      const speedsUp = speed !== undefined && reported > speed;
      if (speedsUp || (reported > 0 && now - (saidItStoppedAt ?? now) > COASTS_FOR_MS)) saidItStoppedAt = undefined;
      if (reported > 0) isStarting = false;
      const passed = Math.min(now - heardAt, LONGEST_GAP_MS);
      [speed, heardAt] = [reported, now];
      standstills = reported ? 0 : standstills + 1;
      return checkStop(reported, passed);
    },
  };
}
