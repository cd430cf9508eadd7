import { clock } from '@/platform/clock';

/** Machines round a speed to steps of their own, perhaps of miles. */
const NEAR_KMH = 0.2;
const SAME_KMH = 0.04;
/** A belt that has come no nearer for so long, as its reports tell, isn't on its way any more. */
const GIVES_UP_AFTER_MS = 3000;
const ISNT_SLOWING_AFTER_MS = 2000;
/** A belt that has kept its speed for so long is where somebody wants it. */
const STEADY_AFTER_MS = 1500;
/** A belt that has just been started goes no faster by itself. */
export const FASTEST_START = 2;
/** A silence says nothing of the belt. */
const LONGEST_GAP_MS = 1000;
/** A machine repeats the speed that it was given within this time, however late its reports come. */
const ECHOES_WITHIN_MS = 30_000;

const isNear = (one: number, other: number) => Math.abs(one - other) < NEAR_KMH + SAME_KMH;

/**
 * A belt's way to the speed that it was given last, in km/h. Only its reports end it, never the clock: a slower speed
 * counts as taken once the machine has reported it. Whether it has to slow down is judged anew at each report, since the
 * one before the command may have been an old one.
 */
export function createCourse() {
  let to = 0;
  let reported = 0;
  let heardAt = 0;
  let isOn = false;
  /** Somebody chose the speed at the console, which needs no repeats. */
  let isByHand = false;
  let hasMoved = false;
  let standsFor = 0;
  let steadyFor = 0;
  /** At which a belt that was only started goes by itself. */
  let startSpeed = 0;
  let isStarted = false;
  let isFalling = false;
  /** What it may still get to before it slows down. Beyond that, somebody works the console. */
  let top = 0;
  /** Not repeated by the machine yet. */
  let told: { speed: number; at: number }[] = [];

  const isHandled = (speed: number) => !!startSpeed && !isNear(speed, startSpeed);

  const aim = () => (isOn ? to : reported || to);

  function go(speed: number, now: number) {
    top = Math.max(now, isOn ? Math.max(to, top) : 0);
    isOn = Math.abs(speed - now) > SAME_KMH || speed < top;
    hasMoved = !isOn;
    standsFor = 0;
    isStarted = false;
    to = speed;
  }

  const isRecent = ({ at }: (typeof told)[number]) => clock.now() - at < ECHOES_WITHIN_MS;
  const isSlowing = () => isOn && !isByHand && top > to;

  return {
    to: () => to,
    isSlowing,
    headsFor: () => (isOn || (reported && isNear(reported, to)) ? to : undefined),
    /** From here a belt gets faster. */
    aim,
    /** Whether it is so fast, or will be. */
    getsTo: (speed: number) => aim() > speed || isNear(aim(), speed),
    /** From here it gets slower. */
    slowest: () => Math.min(reported || Infinity, ((isOn || !reported || isNear(reported, to)) && to) || Infinity),
    /** It stays at its speed. */
    isSteady: () => reported > 0 && steadyFor >= STEADY_AFTER_MS,
    /** What somebody makes of it at its console, whether or not it has got there. */
    byHand() {
      const isHurried = reported > FASTEST_START && !isFalling;
      const isLeft = isStarted || !to ? isHurried || isHandled(reported) : reported > to || to > FASTEST_START;
      return !isOn && isLeft && !isNear(reported, to) ? reported : undefined;
    },
    /** Whether a belt that was only started doesn't do this by itself. */
    isHandled,
    start() {
      startSpeed = steadyFor = 0;
      isStarted = true;
    },
    /** Somebody slows it at a console that doesn't tell how far. */
    isFalling: () => !isOn && isFalling && reported < to - NEAR_KMH,
    /** Where somebody has slowed it at the console, since it got to where it was sent. */
    slowedTo: () => (!isOn && hasMoved && reported && reported < to - NEAR_KMH ? reported : undefined),

    /** `mustSlow`: also a belt of which nothing is known yet. */
    begin(speed: number, mustSlow: boolean) {
      const wasOn = isOn;
      go(speed, reported || to || (mustSlow ? Infinity : 0));
      // Told to go elsewhere before, it may have left the speed that was reported last.
      isOn ||= wasOn;
      isByHand = false;
      told = [...told.filter(isRecent), { speed, at: clock.now() }];
    },

    /** The machine has refused. A slower speed is told again. */
    refuse() {
      if (!isSlowing()) isOn = false;
    },

    /** Whoever starts it sets out from there. */
    stand() {
      to = reported = startSpeed = 0;
      isOn = hasMoved = isFalling = false;
    },

    /** It has run like this while nobody listened. */
    assume(speed: number) {
      [to, isOn, hasMoved] = [speed, false, true];
    },

    /** The machine tells where it is going. Says what somebody has made of the belt at its console, if that was it. */
    hearTarget(speed: number): 'faster' | 'slower' | undefined {
      const isOff = (each: (typeof told)[number]) => Math.abs(each.speed - speed);
      const [echoed] = told.filter(isRecent).sort((one, other) => isOff(one) - isOff(other));
      if (echoed && isNear(echoed.speed, speed)) {
        told = told.slice(told.indexOf(echoed) + 1);
        // Whoever has changed it since may have brought it back to that.
        if (!isByHand) return undefined;
      }
      // Still faster than what it has been told again and again: that goes on.
      if (isOn && !isByHand && speed > to && speed < reported) return 'slower';
      const change = speed > (isOn ? to : reported) ? 'faster' : 'slower';
      go(speed, reported);
      isByHand = true;
      return change;
    },

    /** True when the belt doesn't slow down as it was told. `isOld`: perhaps from before it was. */
    hear(speed: number, isOld: boolean): boolean {
      const [before, now] = [reported, clock.now()];
      const passed = Math.min(now - heardAt, LONGEST_GAP_MS);
      [reported, heardAt] = [speed, now];
      steadyFor = Math.abs(speed - before) <= SAME_KMH ? steadyFor + passed : 0;
      if (steadyFor >= STEADY_AFTER_MS) startSpeed ||= speed;
      isFalling = speed < before - SAME_KMH;
      if (!isOn) return false;
      const isNearer = Math.abs(speed - to) < Math.abs(before - to);
      hasMoved ||= isNearer;
      standsFor = isNearer ? 0 : standsFor + passed;
      const isThere = !isOld && Math.abs(speed - to) <= (hasMoved && speed > to ? NEAR_KMH : SAME_KMH);
      if (speed < to || isByHand) {
        isOn = !isThere && standsFor < GIVES_UP_AFTER_MS;
        return false;
      }
      const isRaised = speed > top + NEAR_KMH;
      if (isFalling) top = speed;
      isOn = !isThere && !isRaised;
      if (!isOn || standsFor < ISNT_SLOWING_AFTER_MS) return false;
      standsFor = 0;
      return true;
    },
  };
}
