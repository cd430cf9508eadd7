import { clock } from '@/platform/clock';
import { logger } from '@/services/logger';
import { convertSpeedToMetersPerSecond } from '@/text/units';

import { STANDS_AFTER_REPORTS } from '../../ble/beltWatch';
import { type BLECommandType, DEFAULT_SPEED_RANGE } from '../../ble/protocol';
import type { TreadmillReport } from '../../ble/treadmillData';
import type { BLE, BLEDevice } from '../../ble/types';
import { createDeadline } from './deadline';
import { AT_REST, CRAWL, dueSpeed, follow, hear, REPEAT_MS, RISE_EVERY_MS, SMALL, tell, UNHEARD } from './governor';
import { getTreadmillIncline } from './inclines';
import { formatTreadmillSpeed } from './units';

// Speeds are km/h here, and inclines tenths of a percent.
export const DEFAULT_FREE_RUN_SPEED = 4;
export const LARGE_SPEED_ADJUSTMENT = 3;
export const SPEED_ADJUSTMENT = 0.1;
export const MAX_INCLINE = 100;
const INCLINE_ADJUSTMENT = 5;
/** The belt slows down in a pause, and doesn't stop. */
export const PAUSE_SPEED = 1;
const INCLINE_REPEAT_MS = 1000;
/** So long after it was announced a runner expects that the belt gets faster. */
export const EXPECTED_MS = 10_000;
/** A belt that was started has set off by then, after its countdown, too. */
const SETS_OFF_MS = 15_000;
/** A belt that was told so often to slow down for a pause is stopped. */
const MOST_REPEATS = 1;

interface Machine {
  ble: BLE;
  /** The one under this run. */
  device(): BLEDevice | null;
  /** Asked for every command, at the moment when it would be sent. */
  allows(command: BLECommandType): boolean;
  maySlow(): boolean;
  /** It doesn't slow down. Says whether it is stopped for that. */
  halt(): boolean;
}

/** Turns the recorder's intentions into commands. Without a machine it does nothing. */
export function createTreadmillControl({ ble, device, allows, maySlow, halt }: Machine) {
  const inclineRepeat = createDeadline();
  let belt = AT_REST;
  let unanswered = 0;
  let repeats = 0;
  /** A slower speed that the machine hasn't taken. */
  let refused: number | undefined;
  /** How the machine has repeated the last command. */
  let echo: number | undefined;
  /** What a belt that hasn't been heard yet, or was slowed as it set off, is held to: it isn't in anybody's hand. */
  let most = Infinity;
  let setsOffUntil = 0;
  let standstills = 0;
  let incline = 0;
  let reportedIncline = 0;

  const setsOff = () => clock.now() < setsOffUntil;
  const stands = () => standstills >= STANDS_AFTER_REPORTS;
  const range = () => ble.read().deviceData?.speedRange ?? DEFAULT_SPEED_RANGE;
  const lowest = () => range().min || PAUSE_SPEED;
  const pauseSpeed = () => Math.max(PAUSE_SPEED, lowest());

  /** At every report, tick and press. Settles once the machine has answered. */
  async function drive(): Promise<void> {
    const [machine, now] = [device(), clock.now()];
    const speed = dueSpeed(belt, now);
    if (!machine || speed === undefined) return;
    const { told } = belt;
    const isFaster = speed > (told ?? belt.seen);
    if (isFaster ? unanswered || !allows('SPEED') : !maySlow()) return;
    const isRepeat = speed === told || speed === refused;
    if (speed === refused && now - belt.toldAt < REPEAT_MS) return;

    repeats = isRepeat ? repeats + 1 : 0;
    belt = tell(belt, speed, now);
    echo = undefined;
    if (repeats > MOST_REPEATS && speed <= pauseSpeed() && halt()) return;
    if (isRepeat) logger.info('ROT: The belt is not slowing down. Telling it again.');
    unanswered++;
    const isDone = await ble.send(machine, 'SPEED', speed, isRepeat);
    unanswered--;
    // Meanwhile it was told another one.
    if (belt.told !== speed) return;
    refused = isDone || isFaster ? undefined : speed;
    if (!isDone && isFaster) belt = { ...follow(belt, belt.seen, clock.now()), goal: Math.min(belt.goal, belt.seen) };
    else if (!isDone) belt = { ...belt, told };
  }

  async function setIncline(value: number): Promise<boolean> {
    inclineRepeat.clear();
    const machine = device();
    if (!machine || !allows('INCLINE')) return false;
    incline = value;
    return ble.send(machine, 'INCLINE', value);
  }

  const configureStepIncline = () => void setIncline(getTreadmillIncline(device()?.name));

  function aim(speed: number, calmMs = 0, isAnnounced = false) {
    const now = clock.now();
    // What comes from m/s misses a tenth by a hair.
    const goal = Math.round(speed * 100) / 100 || belt.goal;
    if (goal > most) most = Infinity;
    const calmUntil = Math.max(belt.calmUntil, now + calmMs);
    const expectedUntil = isAnnounced ? now + EXPECTED_MS : 0;
    belt = { ...belt, goal, calmUntil, expectedUntil };
    return drive();
  }

  function slow(speed: number, calmMs?: number) {
    // One that set off by itself may be on its way to any speed: some go back to the one before their pause.
    const isOnItsOwn = allows('SPEED') && (setsOff() || (belt.seen > 0 && !belt.toldAt));
    if (!isOnItsOwn) return aim(speed, calmMs);
    const slowest = Math.max(speed, range().min);
    // So that this counts as slower, whatever it does now.
    belt = { ...belt, told: slowest + SPEED_ADJUSTMENT };
    // Some take no speed in their countdown.
    if (setsOff()) most = slowest;
    return aim(slowest, calmMs);
  }

  return {
    drive,
    /** Before `calmMs` have passed the belt gets no faster. A speed of 0 is none: it stays as it is. */
    aim,
    stands,
    moves: () => belt.seen > 0,
    configureStepIncline,
    takesTargets: () =>
      !!device() && allows('INCLINE') && belt.seen > 0 && ((belt.told ?? 0) > CRAWL || clock.now() >= belt.calmUntil),
    /** In m/s: what somebody means the belt to do. */
    goal: () => toMPS(belt.goal),
    /** In m/s: the speed that it keeps without the app. */
    headsFor: () => toMPS(belt.told),
    /** In m/s: what the machine can do. */
    fastest: () => toMPS(range().max),
    isByHand: () => belt.isByHand,
    hasPauseSpeed: () => belt.goal <= pauseSpeed(),

    configureIncline(isHill: boolean) {
      if (!isHill) return void setIncline(0);
      configureStepIncline();
      // Some machines miss an incline that comes right after a speed.
      inclineRepeat.set(INCLINE_REPEAT_MS, configureStepIncline);
    },

    /** Another machine, or a new link: the belt may have been started just now. */
    forget(calmMs: number) {
      belt = { ...UNHEARD, calmUntil: clock.now() + calmMs };
      setsOffUntil = 0;
      standstills = 0;
    },

    /** The belt sets off. What is known of one that still turns stays. */
    starts(calmMs: number, isTurning = false) {
      setsOffUntil = clock.now() + SETS_OFF_MS;
      if (isTurning) return;
      belt = { ...AT_REST, calmUntil: clock.now() + calmMs };
      standstills = 0;
    },

    /** While the belt sets off, perhaps to its former speed, it gets no faster than this. */
    holdTo(speed: number) {
      if (setsOff() && speed) most = Math.min(most, speed);
    },

    /** It says that it stops, as some do when they start: whether it moves shows within `ms`. */
    waits(ms: number) {
      belt = { ...belt, calmUntil: clock.now() + ms };
    },

    async pause() {
      logger.info('ROT: Pausing treadmill activity.');
      await slow(Math.min(belt.goal || Infinity, pauseSpeed()));
    },

    /** It says that it comes to rest. */
    rests() {
      belt = tell({ ...belt, goal: 0 }, 0, clock.now());
    },

    /** Up to what somebody has made of the belt meanwhile. Unless it `mayRise`, it gets no faster than it is. */
    resume(speed: number, calmMs: number, mayRise: boolean) {
      const isKept = !mayRise || (belt.told !== undefined && belt.goal > pauseSpeed());
      void aim(isKept ? Math.min(belt.goal, speed) : speed, calmMs);
      if (!belt.goal && speed) most = speed;
    },

    /** Gives the new speed, and when the machine has answered; null when there is none. */
    adjustSpeed(increase: boolean, amount = SPEED_ADJUSTMENT) {
      if (!device() || !maySlow() || (increase && !allows('SPEED')) || !belt.goal) return null;
      logger.info(`Adjusting speed for device. Increase: ${increase}`);
      const { goal, seen, told = seen } = belt;
      const before = increase ? goal : Math.min(goal, Math.max(lowest(), Math.min(told, seen)));
      // Rounded, or a sum of tenths ends a hair beyond the range.
      const wished = Math.round((before + (increase ? amount : -amount)) * 100) / 100;
      if (increase && wished > range().max) return null;
      const speed = increase ? wished : Math.min(before, Math.max(wished, lowest()));
      return { speed, answer: increase ? aim(speed) : slow(speed, RISE_EVERY_MS) };
    },

    async adjustDeviceIncline(increase: boolean, amount = INCLINE_ADJUSTMENT): Promise<void> {
      if (!device()) return;
      logger.info(`Adjusting incline for device. Increase: ${increase}`);
      const wished = Math.max(0, incline + (increase ? amount : -amount));
      if (wished !== incline && wished <= MAX_INCLINE) await setIncline(wished);
    },

    /** Adjustments start from where the machine is. */
    follow({ speed, inclination }: TreadmillReport) {
      if (inclination !== undefined) {
        // Some machines report 0 all along. Only from one that has told of a hill does it mean that the deck is flat.
        if (inclination || reportedIncline) incline = inclination;
        reportedIncline = inclination;
      }
      if (speed === undefined) return;
      standstills = speed ? 0 : standstills + 1;
      if (speed) {
        const kmh = formatTreadmillSpeed(speed);
        belt = hear(belt, kmh, clock.now());
        if (kmh > most) void aim(Math.min(most, belt.goal));
        if (!setsOff()) most = Infinity;
      } else if (stands() && (belt.seen || !setsOff())) belt = { ...AT_REST, calmUntil: belt.calmUntil };
    },

    /** The machine says which speed it was given: nothing new, unless somebody has done that at its console. */
    hearTarget(kmh: number) {
      const { told } = belt;
      // The one that it starts with is nobody's choice.
      if ((!told && kmh <= CRAWL) || kmh > most) return;
      // It repeats what it was told, in steps of its own.
      const isEcho = echo === undefined && !!told && Math.abs(kmh - told) < SMALL;
      if (!isEcho && (unanswered || kmh === echo)) return;
      echo = kmh;
      // A slower goal that the belt hasn't reached yet still counts.
      const goal = kmh < belt.seen ? Math.min(kmh, belt.goal) : kmh;
      if (!isEcho) belt = { ...follow(belt, kmh, clock.now(), true), goal };
    },

    checkClock() {
      inclineRepeat.check();
      void drive();
    },
    release: inclineRepeat.clear,
  };
}

const toMPS = <Speed extends number | undefined>(kmh: Speed) =>
  (kmh && convertSpeedToMetersPerSecond(kmh, 'KILOMETERS')) as Speed;
