import { Intensity, type UnitOfMeasurementV2 } from '@/api/enums';
import { clock, type TimerId } from '@/platform/clock';
import type { LiveStep } from '@/platform/runStatus';
import type { FlattenedStep } from '@/running/workout/steps';
import { appState } from '@/services/appState';
import { shallowEqual } from '@/services/shallowEqual';
import { recordActivity as texts } from '@/text/table/recordActivity';
import { ONE_MIN_MS } from '@/text/time';
import {
  convertMeters,
  convertMsToDigitDisplay,
  convertSpeedToPace,
  formatDistanceString,
  formatSpeed,
  RECORD_UNIT_MAP_SHORT,
} from '@/text/units';
import { COLORS_V2 } from '@/ui/theme';

import { LONGEST_ABSENCE_MS } from '../engine/status';
import { endAllLiveActivities, startLiveActivity, updateLiveActivity } from './bridge';

const RESTART_AFTER_MS = 1000;

export interface LiveFigures {
  /** None in a free run. */
  runTitle?: string | null;
  flatSteps: readonly FlattenedStep[];
  currentStepIndex: number;
  lapCompletePercentage: number;
  distance: number;
  movingTime: number;
  averageSpeed: number;
  lapDistance: number;
  lapMovingTime: number;
  lapAverageSpeed: number;
  isAutoPaused: boolean;
  unit: UnitOfMeasurementV2;
  /** When the two moving times would have read zero, while they count. */
  countsFrom?: { run: number; lap: number };
}

const toLiveStep = ({ intensity, description }: FlattenedStep): LiveStep => ({
  color: intensity === Intensity.Rest ? COLORS_V2.secondary.oceanBlue : COLORS_V2.secondary.forestGreen,
  description: description ?? '',
});

/** A recorder's run on the lock screen of iOS. A treadmill's shows the speed in place of the pace. */
export function createLiveActivity(read: () => LiveFigures, recorder: 'ROD' | 'ROT' = 'ROD') {
  const showsSpeed = recorder === 'ROT';
  let id = '';
  let sent: object | undefined;
  let restartTimer: TimerId | undefined;
  let stopWaiting: (() => void) | undefined;
  let lastChange = Promise.resolve();

  /** One after the other: an end that overtook a start would leave the run on the lock screen. */
  const inTurn = (change: () => Promise<void>) => (lastChange = lastChange.then(change, change));

  function commonTexts({ unit, countsFrom, ...figures }: LiveFigures) {
    const rate = (speed: number) =>
      showsSpeed
        ? formatSpeed(speed, unit)
        : `${convertSpeedToPace({ speed, toUnit: unit })}/${RECORD_UNIT_MAP_SHORT[unit]}`;
    return {
      currentStepIndex: String(figures.currentStepIndex),
      distance: formatDistanceString(figures.distance, unit),
      movingTime: convertMsToDigitDisplay(figures.movingTime),
      avgPace: rate(figures.averageSpeed),
      lapDistance: convertMeters(figures.lapDistance, unit),
      lapMovingTime: convertMsToDigitDisplay(figures.lapMovingTime),
      lapPace: rate(figures.lapAverageSpeed),
      countsFrom: countsFrom?.run,
      lapCountsFrom: countsFrom?.lap,
      // Whoever takes up a run after so long finds it paused.
      countsUntil: countsFrom && clock.now() - (clock.now() % ONE_MIN_MS) + LONGEST_ABSENCE_MS[recorder],
    };
  }

  async function startAnew() {
    id = '';
    sent = undefined;
    await endAllLiveActivities();
    const figures = read();
    id = await startLiveActivity(
      {
        ...commonTexts(figures),
        title: figures.runTitle || texts.freeRun,
        steps: JSON.stringify(figures.flatSteps.map(toLiveStep)),
      },
      {
        distance: texts.distance,
        time: texts.time,
        average: (showsSpeed ? texts.averageSpeedShort : texts.averagePaceShort).toUpperCase(),
        lap: showsSpeed ? texts.lapSpeed : texts.lapPace,
        autoPaused: texts.autoPaused,
      },
    );
  }

  function release() {
    clock.clearTimeout(restartTimer);
    stopWaiting?.();
  }

  function restartSoon() {
    release();
    restartTimer = clock.setTimeout(() => {
      if (appState.current() !== 'background') return void inTurn(startAnew);
      stopWaiting = appState.subscribe(({ state }) => state === 'active' && restartSoon());
    }, RESTART_AFTER_MS);
  }

  return {
    /** Starts one, unless this recorder has one. */
    configure: (): Promise<void> => inTurn(async () => (id ? undefined : startAnew())),
    refresh(): void {
      if (!id) return;
      const figures = read();
      const update = {
        ...commonTexts(figures),
        id,
        currentStepProgress: String(Math.round(figures.lapCompletePercentage)),
        lapSet: figures.flatSteps[figures.currentStepIndex]?.repInfo ?? '',
        autoPaused: figures.isAutoPaused,
      };
      // What counts by itself needs a drawing once a minute only, for its end and its width.
      const news = figures.countsFrom ? { ...update, movingTime: '', lapMovingTime: '' } : update;
      if (shallowEqual(news, sent)) return;
      sent = news;
      updateLiveActivity(update);
    },
    /** Without one of its own too: a run that is discarded at a launch has left one behind. */
    end(): Promise<void> {
      release();
      return inTurn(() => {
        id = '';
        return endAllLiveActivities();
      });
    },
    /**
     * After a restore. The one of the last launch still shows, but can't be updated. When iOS has started the app behind
     * others, it waits for the runner: none can start there.
     */
    restartSoon,
    release,
  };
}
