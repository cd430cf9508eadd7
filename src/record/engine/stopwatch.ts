import { clock, type TimerId } from '@/platform/clock';
import { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';
import { NEVER } from '@/text/units';

/** Where a stopwatch stood at one moment: all that is needed to take it up again. */
export interface StopwatchRecord {
  startTimestamp: number;
  latestMovingTime: number;
  latestTotalTime: number;
  lapStartTimestamp: number;
  latestLapMovingTime: number;
  latestLapTotalTime: number;
  /** When the pause in progress began. The times above don't know of it. */
  pauseTimestamp?: number;
  /** By how much the phone's clock has been set back since the start. */
  setBack?: number;
}

interface StopwatchOptions {
  /** Milliseconds between its own ticks; 0 for none. */
  interval?: number;
  /** After each of its own ticks. */
  onTick?: () => void;
}

/** Calls back at a period that can be changed; none, or 0, stops it. */
export function createInterval(callback: () => void): (period?: number | null) => void {
  let timer: TimerId | undefined;
  let current = 0;
  return (period) => {
    if ((period ?? 0) === current) return;
    if (timer !== undefined) {
      logger.info('useStopwatchInterval: clearing interval');
      clock.clearInterval(timer);
    }
    current = period ?? 0;
    timer = current ? clock.setInterval(callback, current) : undefined;
  };
}

const CLEARED = {
  startTimestamp: NEVER,
  elapsedTotalTime: NEVER,
  elapsedMovingTime: NEVER,
  elapsedPauseTime: 0,
  pauseStartTimestamp: undefined as number | undefined,
  lapStartTimestamp: NEVER,
  lapTotalTime: NEVER,
  lapMovingTime: NEVER,
  lapPauseTime: 0,
};

export type Stopwatch = ReturnType<typeof createStopwatch>;

/** Every time is a difference of two moments on the wall clock, so a late or missed tick loses nothing. */
export function createStopwatch({ interval = 100, onTick }: StopwatchOptions = {}) {
  const times = { ...CLEARED, elapsedTotalTime: 0 };
  let isStarted = false;
  let period = interval;
  let setBack = 0;
  let latestMoment = -Infinity;

  const setPeriod = createInterval(() => {
    tick();
    onTick?.();
  });

  const isRunning = () => isStarted && times.pauseStartTimestamp === undefined;
  const note = (operation: string) => logger.info(`Stopwatch: ${operation}() called`);

  /** The wall clock, except that it never runs backwards. A leap forward can't be told from a sleep, and counts. */
  function now(): number {
    const wall = clock.now();
    // The phone's clock has been put right again.
    if (wall >= latestMoment) setBack = 0;
    setBack = Math.max(setBack, latestMoment - wall);
    return (latestMoment = wall + setBack);
  }

  function setStarted(value: boolean) {
    isStarted = value;
    setPeriod(isStarted ? period : 0);
  }

  /** Gives the moving time. */
  function tick(): number {
    if (!isStarted) return times.elapsedMovingTime;
    const moment = now();
    times.elapsedTotalTime = moment - times.startTimestamp;
    times.lapTotalTime = moment - times.lapStartTimestamp;
    if (isRunning()) {
      times.elapsedMovingTime = times.elapsedTotalTime - times.elapsedPauseTime;
      times.lapMovingTime = times.lapTotalTime - times.lapPauseTime;
    }
    return times.elapsedMovingTime;
  }

  /** What it read at a moment since its last pause or resume: a fix may be taken in later than it was measured. */
  function timesAt(moment: number) {
    const movedUntil = times.pauseStartTimestamp ?? moment;
    return {
      elapsedTotalTime: moment - times.startTimestamp,
      elapsedMovingTime: movedUntil - times.startTimestamp - times.elapsedPauseTime,
      lapTotalTime: moment - times.lapStartTimestamp,
      lapMovingTime: movedUntil - times.lapStartTimestamp - times.lapPauseTime,
    };
  }

  return {
    /** As of the last tick. */
    times: times as Readonly<typeof times>,
    tick,
    timesAt,
    now,
    /** When the moving times would have read zero, by the phone's clock. Nothing while they stand still. */
    countsFrom: () =>
      isRunning()
        ? {
            run: times.startTimestamp + times.elapsedPauseTime - setBack,
            lap: times.lapStartTimestamp + times.lapPauseTime - setBack,
          }
        : undefined,
    /** A time that the phone has just given, as this stopwatch counts. */
    momentOf: (wallTime: number) => wallTime + setBack,

    start({ startTime = clock.now() }: { startTime?: number } = {}) {
      note('start');
      [setBack, latestMoment] = [0, startTime];
      Object.assign(times, CLEARED, { startTimestamp: startTime, lapStartTimestamp: startTime });
      Object.assign(times, timesAt(startTime));
      setStarted(true);
    },

    /** The times stay those of the last tick. */
    stop() {
      note('stop');
      setStarted(false);
    },

    reset() {
      note('reset');
      Object.assign(times, CLEARED);
      setStarted(false);
    },

    pause(moment = now()) {
      note('pause');
      if (!isRunning()) return;
      times.pauseStartTimestamp = moment;
      Object.assign(times, timesAt(times.pauseStartTimestamp));
    },

    resume(moment = now()) {
      note('resume');
      if (!isStarted || times.pauseStartTimestamp === undefined) return;
      const pause = moment - times.pauseStartTimestamp;
      times.elapsedPauseTime += pause;
      times.lapPauseTime += pause;
      times.pauseStartTimestamp = undefined;
    },

    /** The next lap begins now, or where the last one is found to have ended. */
    lap(moment = now()) {
      note('lap');
      if (!isRunning()) return;
      times.lapStartTimestamp = moment;
      times.lapPauseTime = 0;
      times.lapMovingTime = 0;
    },

    record: (): StopwatchRecord => ({
      startTimestamp: times.startTimestamp,
      latestMovingTime: times.elapsedTotalTime - times.elapsedPauseTime,
      latestTotalTime: times.elapsedTotalTime,
      lapStartTimestamp: times.lapStartTimestamp,
      latestLapMovingTime: times.lapTotalTime - times.lapPauseTime,
      latestLapTotalTime: times.lapTotalTime,
      pauseTimestamp: times.pauseStartTimestamp,
      setBack,
    }),

    /** The time since the record counts as moving time, unless it was paused. Only a recording that goes on starts it. */
    restore(record: StopwatchRecord & { activityStatus: ActivityStatus | undefined }, asOf?: number) {
      const { pauseTimestamp, activityStatus } = record;
      [setBack, latestMoment] = [record.setBack ?? 0, record.startTimestamp + record.latestTotalTime];
      const moment = asOf ?? now();
      const pauseSoFar = pauseTimestamp === undefined ? 0 : moment - pauseTimestamp;
      times.startTimestamp = record.startTimestamp;
      times.lapStartTimestamp = record.lapStartTimestamp;
      times.elapsedPauseTime = record.latestTotalTime - record.latestMovingTime + pauseSoFar;
      times.lapPauseTime = record.latestLapTotalTime - record.latestLapMovingTime + pauseSoFar;
      times.pauseStartTimestamp = pauseTimestamp === undefined ? undefined : moment;
      Object.assign(times, timesAt(moment));
      setStarted(activityStatus === ActivityStatus.ACTIVE || activityStatus === ActivityStatus.PAUSED);
    },

    setTimerInterval(ms: number) {
      period = ms;
      setStarted(isStarted);
    },
  };
}
