import type { RunType } from '@/api/enums';
import { clock } from '@/platform/clock';
import { LAP_MINIMUM_TIME } from '@/running/recording/constants';
import type { ActivityLap } from '@/running/recording/model';
import {
  type FlattenedStep,
  stepIsDistanceStep,
  stepIsOpenStep,
  stepIsOpenStepCountdown,
  stepIsOpenWarmupWithDistance,
  stepIsTimeStep,
} from '@/running/workout/steps';
import { logger } from '@/services/logger';
import { getDefaultUom } from '@/text/units';

import { type RecordProfile, recordSettingsOf } from '../settings/recordSettings';
import * as cues from './cues';
import { createHalfwayWatch, stepLength } from './halfway';
import { createCueMemory } from './memory';
import { createPaceCoach, type PaceProgress } from './pace';
import { createSplitCounter } from './splits';

const NEARLY_THERE_METRES = 40;
const NEARLY_THERE_MS = 10_000;
/** A step of a mile has splits, one of 1600 m has none. */
const LONGEST_WITHOUT_SPLITS = 1600;

export interface StepEnd {
  /** Of the step that begins; the number of steps when the last has ended. */
  stepIndex: number;
  /** The one just closed comes last. */
  laps: readonly ActivityLap[];
  steps: readonly FlattenedStep[];
  /** Of the recording. */
  movingTime: number;
  /** In place of the pace, as on a treadmill. */
  speakSpeed: boolean;
  /** The belt gets faster with the step that begins, which is said even while cues are switched off. */
  speedsUp?: boolean;
  /** What "Nearly there" has said of the step that begins lies before a pause. */
  isForgotten?: boolean;
}

export interface StepProgress {
  currentStepIndex: number;
  flatSteps: readonly FlattenedStep[];
  laps: readonly ActivityLap[];
  /** The lap's moving time in a time step, else its distance. */
  currentLapDuration: number;
  /** Of the recording. */
  movingTime: number;
  isFreeRun: boolean;
  allStepsComplete: boolean;
  /** The same for the next step. */
  speedsUp?: boolean;
}

export type Feedback = ReturnType<typeof createFeedback>;

const isMeasured = (step: FlattenedStep | undefined): step is FlattenedStep =>
  stepIsDistanceStep(step) || stepIsTimeStep(step);

/**
 * Decides which cue is due; each recorder has one of these, and tells it what happens. Every operation gives the text
 * that was spoken, or the empty text.
 *
 * The settings only keep cues from being heard. The run is followed all the same, so that a cue which is switched on
 * halfway through has its facts right.
 */
export function createFeedback(readProfile: () => RecordProfile) {
  logger.info('FEEDBACK: configuring feedback engine.');
  const memory = createCueMemory();
  const splits = createSplitCounter(memory);
  const halfway = createHalfwayWatch(memory);
  const pace = createPaceCoach();
  let runType: RunType | undefined;
  let isEnabled = true;
  let gaveWarmupReminder = false;
  let stepEndSpokenAt = 0;

  const settings = () => recordSettingsOf(readProfile());
  const unit = () => readProfile()?.unitOfMeasurementV2 || getDefaultUom();
  const hears = (kind: 'rodAudioStartStop' | 'rodAudioSplits' | 'rodAudioPace') => isEnabled && settings()[kind];
  const sayOfRun = (cue: () => string) => (hears('rodAudioStartStop') ? cue() : '');
  const sayOfLap = (cue: () => string) => (hears('rodAudioSplits') ? cue() : '');

  function resetLapState(movingTime = 0) {
    gaveWarmupReminder = false;
    memory.set({ gaveNearlyThere: false });
    splits.beginLap(movingTime);
    halfway.beginLap();
    pace.beginLap();
  }

  function speakStepEnd({ stepIndex, laps, steps, speakSpeed }: StepEnd): string {
    const lap = { lap: laps.at(-1), unit: unit(), speakSpeed };
    const [prevStep, step] = [steps[stepIndex - 1], steps[stepIndex]];
    if (steps.length === 0) return cues.feedbackStepEnd({ ...lap, lapIndex: laps.length });
    if (stepIndex === steps.length) {
      return cues.feedbackFinalStep({ ...lap, runType, step: prevStep, totalSteps: steps.length });
    }
    if (!stepIsOpenStep(step) && !isMeasured(step)) return '';
    return cues.feedbackStepEnd({
      ...lap,
      lapIndex: laps.length,
      repInfo: prevStep?.repInfoAudioFeedback,
      step,
      prevStep,
      // "Nearly there" has announced it.
      includeStepDesc: !memory.get().gaveNearlyThere,
    });
  }

  function driveHalfway(progress: Parameters<typeof halfway.advance>[0]): string {
    const passed = halfway.advance(progress);
    return passed ? sayOfLap(() => cues.feedbackHalfway(passed)) : '';
  }

  /** Unlike the others it counts only when heard, since later cues leave out what it says. */
  function driveStepNearEnd(
    step: FlattenedStep,
    next: FlattenedStep | undefined,
    done: number,
    isUrgent = false,
  ): string {
    const isTime = stepIsTimeStep(step);
    const length = stepLength(step);
    const isNear = length > 0 && length - done < (isTime ? NEARLY_THERE_MS : NEARLY_THERE_METRES);
    if (!isNear || memory.get().gaveNearlyThere || !(isUrgent || hears('rodAudioSplits'))) return '';
    memory.set({ gaveNearlyThere: true });
    return cues.feedbackStepNearEnd(isTime, next);
  }

  function driveDistanceSplit({ laps, flatSteps, currentLapDuration, movingTime, isFreeRun }: StepProgress): string {
    const fraction = isFreeRun ? settings().freeRunAudioSplitDistance : 1;
    const split = splits.advance({ lapDistance: currentLapDuration, movingTime, unit: unit(), fraction });
    if (!split) return '';
    const hasMultipleStepOrLaps = laps.length > 0 || flatSteps.length > 0;
    return sayOfLap(() =>
      cues.feedbackSplits({ ...split, distanceFraction: fraction, unit: unit(), hasMultipleStepOrLaps }),
    );
  }

  function driveOpenWarmupDistanceReached({ flatSteps, currentStepIndex, currentLapDuration }: StepProgress): string {
    const [step, ...following] = flatSteps.slice(currentStepIndex);
    if (gaveWarmupReminder || !step || !stepIsOpenWarmupWithDistance(step) || currentLapDuration < stepLength(step)) {
      return '';
    }
    gaveWarmupReminder = true;
    // The countdown only begins once the runner has pressed Continue.
    const next = following.find((each) => !stepIsOpenStepCountdown(each));
    return sayOfLap(() => cues.feedbackOpenWarmupDistanceReached(next));
  }

  function driveStep(progress: StepProgress): string {
    const { flatSteps, currentStepIndex, currentLapDuration: done, isFreeRun, allStepsComplete } = progress;
    const [step, next] = [flatSteps[currentStepIndex], flatSteps[currentStepIndex + 1]];
    if (isFreeRun) return driveDistanceSplit(progress);
    if (!step || allStepsComplete || stepIsOpenStepCountdown(step)) return '';
    if (stepIsOpenStep(step)) return driveDistanceSplit(progress) + driveOpenWarmupDistanceReached(progress);
    if (!isMeasured(step)) return '';
    const length = stepLength(step);
    // The step's own end would cut off a split that falls on it.
    const hasSplits = stepIsDistanceStep(step) && length > LONGEST_WITHOUT_SPLITS && done < length;
    return driveStepNearEnd(step, next, done, progress.speedsUp) + (hasSplits ? driveDistanceSplit(progress) : '');
  }

  return {
    configure({ workoutRunType }: { workoutRunType?: RunType | null }): void {
      logger.debug(`FEEDBACK: updating run type to ${workoutRunType}.`);
      runType = workoutRunType || runType;
    },
    prepStart: () => sayOfRun(settings().startOnMotion ? cues.feedbackStartOnMotion : cues.feedbackPrepStart),
    start(firstStep?: FlattenedStep | null): string {
      resetLapState();
      return sayOfRun(() => cues.feedbackStart(firstStep ?? undefined, settings().startOnMotion));
    },
    pause: () => sayOfRun(cues.feedbackPause),
    resume: () => sayOfRun(cues.feedbackResume),
    stop: (movingTime: number) => sayOfRun(() => cues.feedbackStop(movingTime, readProfile()?.name ?? '')),

    stepEnd(end: StepEnd): string {
      const { stepIndex, steps, laps, movingTime } = end;
      if (end.isForgotten) memory.set({ gaveNearlyThere: false });
      const isUrgent = end.speedsUp && !memory.get().gaveNearlyThere;
      const isSpoken = (isUrgent || hears('rodAudioSplits')) && clock.now() - stepEndSpokenAt > LAP_MINIMUM_TIME;
      if (isSpoken) stepEndSpokenAt = clock.now();
      const text = isSpoken ? speakStepEnd(end) : '';
      resetLapState(movingTime);

      const currentStep = steps[stepIndex - 1];
      const isOver = stepIndex >= steps.length;
      if (!isSpoken || isOver || !isMeasured(currentStep)) return text;
      return (
        text + driveHalfway({ currentStepIndex: stepIndex, currentStep, flatSteps: steps, laps, currentLapDuration: 0 })
      );
    },
    stepProgressFeedback(progress: StepProgress): string {
      const text = driveStep(progress);
      const currentStep = progress.flatSteps[progress.currentStepIndex];
      if (memory.get().gaveNearlyThere || !isMeasured(currentStep)) return text;
      return text + driveHalfway({ ...progress, currentStep });
    },
    stepPaceFeedback: (progress: PaceProgress) =>
      hears('rodAudioPace') && !memory.get().gaveNearlyThere ? pace.advance(progress, unit()) : '',
    /** Heard even while the others are switched off: without it the run is lost. */
    locationChange: cues.feedbackLocationChange,
    /** The same: the belt is about to move under the runner. */
    prepareIncline: cues.feedbackPrepareIncline,
    /** It can't be slowed from here any more. */
    lostMachine: cues.feedbackLostMachine,

    setEnabled(enabled: boolean): void {
      isEnabled = enabled;
    },
    /** For catching up with what happened while the app was dead. */
    silently(catchUp: () => void): void {
      const wasEnabled = isEnabled;
      isEnabled = false;
      try {
        catchUp();
      } finally {
        isEnabled = wasEnabled;
      }
    },
    discard(): void {
      logger.info('FEEDBACK: discarding activity feedback data.');
      memory.discard();
      resetLapState();
    },
  };
}
