import { clock } from '@/platform/clock';

/** Machines round a speed to steps of their own, perhaps of miles. */
const NEAR_KMH = 0.2;
const SAME_KMH = 0.04;
/** A belt that has come no nearer for so long, as its reports tell, isn't on its way any more. */
const GIVES_UP_AFTER_MS = 3000;
const ISNT_SLOWING_AFTER_MS = 2000;
/** A silence says nothing of the belt. */
const LONGEST_GAP_MS = 1000;

export type Course = ReturnType<typeof createCourse>;

/**
 * A belt's way to the speed that it was told last, in km/h. Only its reports end it, never the clock: a slower speed
 * counts as taken once the machine has reported it.
 */
export function createCourse() {
  let to = 0;
  let reported = 0;
  let heardAt = 0;
  let isOn = false;
  let isFaster = false;
  let hasMoved = false;
  let standsFor = 0;
  /** What it may still get to before it slows down. Beyond that, somebody works the console. */
  let top = 0;

  return {
    to: () => to,
    isSlowing: () => isOn && !isFaster,
    headsFor: () => (isOn ? to : undefined),
    /** From here a belt gets faster. */
    aim: () => (isOn ? to : reported || to),
    /** From here it gets slower. */
    slowest: () => Math.min(reported || Infinity, ((isOn || !reported) && to) || Infinity),
    /** Where somebody has slowed it at the console, since it got to where it was sent. */
    slowedTo: () => (!isOn && hasMoved && reported && reported < to - NEAR_KMH ? reported : undefined),

    /** `mustSlow`: also a belt of which nothing is known yet. */
    begin(speed: number, mustSlow: boolean) {
      const now = reported || to || (mustSlow ? Infinity : 0);
      top = Math.max(now, isOn && isFaster ? to : 0);
      isFaster = speed > now;
      isOn = Math.abs(speed - now) > SAME_KMH || speed < top;
      hasMoved = !isOn;
      standsFor = 0;
      to = speed;
    },

    /** True when the belt doesn't slow down as it was told. */
    hear(speed: number): boolean {
      const [before, now] = [reported, clock.now()];
      const passed = Math.min(now - heardAt, LONGEST_GAP_MS);
      [reported, heardAt] = [speed, now];
      if (!isOn) return false;
      const isNearer = isFaster ? speed > before : speed < before;
      hasMoved ||= isNearer;
      standsFor = isNearer ? 0 : standsFor + passed;
      if (isFaster) {
        isOn = speed < to && standsFor < GIVES_UP_AFTER_MS;
        return false;
      }
      if (isNearer) top = speed;
      isOn = speed > to + (hasMoved ? NEAR_KMH : SAME_KMH) && speed <= top + NEAR_KMH;
      if (!isOn || standsFor < ISNT_SLOWING_AFTER_MS) return false;
      standsFor = 0;
      return true;
    },
  };
}
