/** Each function speaks one cue and gives its text. Which cue is due is decided in `feedback`. */
import type { RunType, UnitOfMeasurementV2 } from '@/api/enums';
import { fireDefaultHaptic, speak, stopSpeaking } from '@/running/speech';
import { type FlattenedStep, stepIsOpenStepCountdown } from '@/running/workout/steps';
import { bluetooth } from '@/text/table/bluetooth';
import { feedback } from '@/text/table/feedback';
import { recordFeedback as words } from '@/text/table/recordFeedback';

import type { LocationLoss } from '../location/lossWatch';
import {
  closed,
  generateAverageSentence,
  generateCompleteInSentence,
  generateCompleteStepSentence,
  generateNextStepSentence,
  generatePaceSentance,
  generateTimeSentance,
  getRunTypeToSpeak,
  getStepTypeToSpeak,
  isWalk,
  join,
  type LapWording,
  type SpokenLap,
} from './sentences';

type Step = FlattenedStep | undefined;

/**
 * Doesn't silence earlier speech. A cue that must be heard at once calls `stopSpeaking` before it.
 */
function speakWithHaptic(text: string): string {
  speak(text);
  fireDefaultHaptic();
  return text;
}

export const feedbackPrepStart = (): string => speak(words.speakPrepStart);

export const feedbackStartOnMotion = (): string => speak(words.speakStartOnMotion);

/**
 * A first step that is a walk gets the same opening as a start on motion, which doesn't tell the
 * runner to run. The false words the step as the one beginning now.
 */
export const feedbackStart = (firstStep: Step, startOnMotion: boolean): string =>
  speakWithHaptic(
    `${startOnMotion || isWalk(firstStep) ? words.speakMotionStart : words.speakStart} ${generateNextStepSentence(firstStep, false)}`,
  );

/**
 * Whatever is still being spoken is cut off first, so the pause is announced right away.
 */
export function feedbackPause(): string {
  stopSpeaking();
  return speakWithHaptic(words.speakPausing);
}

export function feedbackResume(): string {
  stopSpeaking();
  return speakWithHaptic(words.speakResuming);
}

export function feedbackStop(movingTime: number, name: string): string {
  // `Math.random` stays below 1, so the index runs from 0 to the last phrase. The assertion relies
  // on the list having at least one.
  const praise = feedback.basicPhrases[Math.floor(Math.random() * feedback.basicPhrases.length)]!;
  const lines = [
    `${words.speakWorkoutCompleteIn} ${generateTimeSentance(movingTime)}.`,
    closed(words.speakCompletePhrase(name, praise).trim()),
    `${words.speakThanks}.`,
  ];
  return speakWithHaptic(lines.join('\n'));
}

interface StepEnd extends LapWording {
  /** How many laps have been closed. */
  lapIndex: number;
  /**
   * Undefined when no lap was closed; then at most the step that begins is announced.
   */
  lap: SpokenLap | undefined;
  /**
   * Takes the place of the lap number, as in "REP 2 of 6 complete".
   */
  repInfo?: string;
  /** The one that begins; none in a free run. */
  step?: Step;
  /**
   * Has no effect in a free run, where the lap is named by its number.
   */
  prevStep?: Step;
  /**
   * Asks for the description of the step that begins. Some endings contain it even without this,
   * such as a rest before the cool-down.
   */
  includeStepDesc?: boolean;
}

/**
 * Builds the text without speaking it. What remains in `rest` is the wording options, handed on
 * unchanged to the sentence builders.
 */
function stepEndSentence({ lapIndex, lap, step, prevStep, includeStepDesc, ...rest }: StepEnd): string {
  const next = includeStepDesc ? generateNextStepSentence(step, false) : '';
  // Nothing has been completed yet, so only the coming step is left to say, or an empty string if
  // its description wasn't asked for.
  if (!lap || lapIndex === 0) return next;
  if (!step) {
    const time = generateCompleteInSentence(words.speakStepCompleteIn(lapIndex), lap.movingTime);
    return join(time, generateAverageSentence(lap.averageSpeed, rest));
  }
  // After 3 closed laps, a countdown that begins gives "Lap 4 complete", since its own lap is
  // still open. The result may end with the next step's sentence, which is then not added again.
  // With no description asked for, `next` is empty, every string ends with it, and nothing is
  // added.
  const complete = generateCompleteStepSentence({
    completeStep: prevStep,
    nextStep: step,
    // The lap of an open step is only closed after its countdown.
    lapIndex: stepIsOpenStepCountdown(step) ? lapIndex + 1 : lapIndex,
    lap,
    ...rest,
  });
  // The end of a rest or countdown may have announced it already.
  return join(complete, !complete.endsWith(next) && next);
}

/**
 * Stops and vibrates before the sentence is built, so both happen even when there turns out to be
 * nothing to say.
 */
export function feedbackStepEnd(end: StepEnd): string {
  stopSpeaking();
  fireDefaultHaptic();
  const text = stepEndSentence(end);
  // An empty sentence is returned without being passed to `speak`.
  return text && speak(text);
}

interface FinalStep extends LapWording {
  runType: RunType | undefined;
  lap: SpokenLap | undefined;
  step: Step;
  totalSteps: number;
}

/**
 * Speaks without a haptic of its own, unlike `feedbackStepEnd`. A missing lap leaves time and
 * speed undefined, which the sentence builders accept.
 */
export function feedbackFinalStep({ runType, lap, step, totalSteps, ...wording }: FinalStep): string {
  stopSpeaking();
  // The time is the last lap's: with several steps it isn't that of the run.
  const runLabel = totalSteps > 1 ? undefined : getRunTypeToSpeak(runType);
  // A step with a label of its own is named by it, ahead of the type of run.
  const stepLabel = getStepTypeToSpeak(step);
  const named = stepLabel ? words.speakStepCompleteIn(totalSteps, stepLabel) : words.speakFinalStepIn(runLabel);
  // With several steps the step is always named: 3 steps of a long run end with "Final lap". A
  // single step is named only when the run's type has a spoken name, as in "Long run"; otherwise
  // the whole workout is called complete, even if the step has a label.
  const head = totalSteps > 1 || runLabel ? named : words.speakSingleStepWorkoutComplete;
  return speak(
    join(generateCompleteInSentence(head, lap?.movingTime), generateAverageSentence(lap?.averageSpeed, wording)),
  );
}

/**
 * The true words the next step as still to come, since the current one is not over yet.
 */
export const feedbackStepNearEnd = (isTime: boolean, next: Step): string =>
  speak(join(`${isTime ? words.speakNearlyThereTime : words.speakNearlyThere}.`, generateNextStepSentence(next, true)));

interface Split {
  /** Kilometres or miles so far. */
  count: number;
  /** The length of one split, in the same unit. */
  distanceFraction: number;
  time: number;
  unit: UnitOfMeasurementV2;
  hasMultipleStepOrLaps: boolean;
  /**
   * Leaves out the second sentence, so only the distance reached is spoken.
   */
  excludeTime: boolean;
}

/**
 * Any unit other than 'MILES' is worded in kilometres. The unit only picks the phrases: `count`
 * and `distanceFraction` are spoken as given, so the caller must have converted them.
 */
export function feedbackSplits({ count, distanceFraction, time, unit, hasMultipleStepOrLaps, excludeTime }: Split) {
  const [reached, previous] =
    unit === 'MILES'
      ? [words.speakBaseLapMile, words.speakPreviousSplitMile]
      : [words.speakBaseLapKM, words.speakPreviousSplitKM];
  return speakWithHaptic(
    join(
      `${reached(hasMultipleStepOrLaps, count)}.`,
      !excludeTime && `${previous(distanceFraction)} ${generateTimeSentance(time)}.`,
    ),
  );
}

export const HalfwayFeedbackType = { Step: 'step', Workout: 'workout', Rest: 'rest' } as const;
/**
 * Shares its name with the constant, so one import serves as both value and type.
 */
export type HalfwayFeedbackType = (typeof HalfwayFeedbackType)[keyof typeof HalfwayFeedbackType];

/** Without a type, the middles of the step and of the workout have come together. `halfWayValue`: seconds of rest left. */
export function feedbackHalfway({ type, halfWayValue }: { type?: HalfwayFeedbackType; halfWayValue?: number }): string {
  // For a step or a workout alone, `halfWayValue` is ignored.
  if (type === HalfwayFeedbackType.Step) return speak(words.speakHalfwayStep);
  if (type === HalfwayFeedbackType.Workout) return speak(words.speakHalfwayWorkout);
  if (type === HalfwayFeedbackType.Rest && halfWayValue) return speak(words.speakHalfwayRest(halfWayValue));
  // In the combined cue the seconds alone show whether the step is a rest: with 30, the rest
  // phrase with its 30 seconds comes first, then the workout's. Without them, or with 0, the
  // step's phrase is used.
  const ofStep = halfWayValue ? words.speakHalfwayRest(halfWayValue) : words.speakHalfwayStep;
  return speak(`${ofStep}, ${words.speakHalfwayWorkout}`);
}

interface OffPace {
  config: 'SLOW' | 'FAST';
  /**
   * In metres per second: 4 is spoken as 4 minutes 10 seconds per kilometre.
   */
  speed: number;
  step: FlattenedStep;
  unit: UnitOfMeasurementV2;
  slightly: boolean;
  /** The runner has heard the target already. */
  skipPace: boolean;
}

/** Says nothing for a step whose target isn't a pace. */
export function feedbackPace({ config, speed, step, unit, slightly, skipPace }: OffPace): string {
  // The step's own pace comes first; an empty or missing one falls back to the description, where
  // "1km @ 5:05/km" gives "5:05".
  const target = step.paces?.average?.text || /@ (\d+:\d+)/.exec(step.description ?? '')?.[1];
  // A target such as "10.8" is a speed. Returning here skips the haptic as well as the speech.
  if (!target?.includes(':')) return '';
  // "5:05" becomes 5 and 5. `parseInt` ignores text after the digits, and a part that isn't a
  // number counts as 0.
  const [minutes = 0, seconds = 0] = target.split(':').map((part) => parseInt(part, 10) || 0);
  return speakWithHaptic(
    join(
      `${join(config === 'FAST' ? words.speakTooFast : words.speakTooSlow, slightly && words.speakSlightly)}.`,
      !skipPace && `${words.speakTargetPace(words.speakHoursMinsSecs(0, minutes, seconds))}.`,
      `${words.speakCurrentPace(generatePaceSentance(speed, unit))}.`,
    ),
  );
}

/**
 * Good news comes without a haptic, which `feedbackPace` does fire.
 */
export const feedbackOnPace = (speed: number, unit: UnitOfMeasurementV2): string =>
  speak(`${words.speakOnPace}. ${words.speakCurrentPace(generatePaceSentance(speed, unit))}.`);

/**
 * Undefined means that the location has returned; otherwise the kind of loss selects the phrase.
 */
export const feedbackLocationChange = (loss: LocationLoss | undefined): string =>
  speakWithHaptic(loss ? words.speakLocationLost[loss] : words.speakLocationBack);

export const feedbackPrepareIncline = (): string => speakWithHaptic(words.speakPrepareIncline);

export const feedbackLostMachine = (): string => speakWithHaptic(bluetooth.errors.beltMayBeMoving);

/** How an open lap is ended stands at the end of the reminder anyway. */
export const feedbackOpenWarmupDistanceReached = (next: Step): string =>
  speakWithHaptic(
    words.speakOpenWarmupDistanceReached(
      closed(generateNextStepSentence(next, true).replace(` ${words.speakOpenLap}`, '')),
    ),
  );
