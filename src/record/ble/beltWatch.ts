import { clock } from '@/platform/clock';

/** From its top speed a belt comes to rest within this time. */
const COASTS_FOR_MS = 20_000;
/** A belt that is no slower this long after a STOP hasn't taken it. */
const SLOWS_WITHIN_MS = 8000;

/** Whether the belt moves. What a machine reports of its speed counts for more than what it says or answers. */
export function createBeltWatch() {
  let speed: number | undefined;
  /** A machine counts down before its belt moves. */
  let isStarting = false;
  let saidItStoppedAt: number | undefined;
  let stop: { at: number; speed: number } | undefined;

  return {
    /** It stands, or is coming to rest. */
    stands: () => saidItStoppedAt !== undefined || (speed === 0 && !isStarting),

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

    tookStop() {
      stop = speed ? { at: clock.now(), speed } : undefined;
    },

    /** True, once, when the belt runs on after a STOP that the machine seemed to take. */
    hearSpeed(reported: number): boolean {
      const now = clock.now();
      // Some machines say that they have stopped as they start.
      const speedsUp = speed !== undefined && reported > speed;
      if (speedsUp || (reported > 0 && now - (saidItStoppedAt ?? now) > COASTS_FOR_MS)) saidItStoppedAt = undefined;
      if (reported > 0) isStarting = false;
      speed = reported;

      if (!stop || now - stop.at < SLOWS_WITHIN_MS) return false;
      const runsOn = reported >= stop.speed;
      stop = undefined;
      return runsOn;
    },
  };
}
