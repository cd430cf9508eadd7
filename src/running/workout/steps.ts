import {
  DurationType,
  type DurationValueType,
  Intensity,
  SpeedDesc,
  StepType,
  TargetType,
  UnitOfMeasurementV2,
} from '@/api/enums';
import type { StepV2 } from '@/api/generated/types';
import { recordActivity } from '@/text/table/recordActivity';
import { METERS_PER_KM, METERS_PER_MILE } from '@/text/units';

type Maybe<T> = T | null | undefined;
type AnyStep = Maybe<Partial<StepV2>>;

/** A step as a recorder meets it, with every repeat written out. */
export interface FlattenedStep extends StepV2 {
  /** "REP 2/5", or "REP 2/3 · SET 1/4". Only inside a repeat block. */
  repInfo?: string;
  /** "REP 2 of 5". Only in sets mode. */
  repInfoAudioFeedback?: string;
}

/** The `stepOrder` by which the countdown after an open step is known. */
export const OPEN_STEP_COUNTDOWN_REFERENCE = 9999;

const COUNTDOWN_SECONDS = 10;

/** The longest run with breaks has fewer. A count that makes no sense must not fill the phone's memory. */
const MOST_STEPS = 1000;

interface Repetition {
  /** From 1. */
  number: number;
  total: number;
}

/**
 * The steps in the order in which they are run. In sets mode a block of several active steps counts as a set, and they
 * as its reps. A countdown gives the runner time to put the phone away after ending an open step.
 */
export function flattenWorkoutSteps(
  steps: readonly StepV2[],
  setsMode = false,
  withCountdowns = false,
): FlattenedStep[] {
  const flatten = (siblings: readonly StepV2[], repetition?: Repetition): FlattenedStep[] =>
    siblings.flatMap((planned, index) => {
      const step = endedByRunner(planned);
      const children = step.type === StepType.WorkoutRepeatStep ? step.steps : undefined;
      if (children?.length) {
        const total = repeatsOf(step);
        return Array.from({ length: total }, (_, done) => flatten(children, { number: done + 1, total })).flat();
      }
      const copy = { ...step, ...(repetition && describeRepetition(repetition, siblings, index, setsMode)) };
      return withCountdowns && needsCountdown(step, siblings[index + 1]) ? [copy, countdownAfter(step, index)] : [copy];
    });
  return flatten(steps);
}

/** How often a block is run: as often as planned, while that gives no absurd number of steps. */
export function repeatsOf({ repeatValue, steps }: StepV2): number {
  const most = Math.max(1, Math.floor(MOST_STEPS / (countSteps(steps) || 1)));
  return Math.max(0, Math.min(repeatValue ?? 0, most));
}

const countSteps = (steps: Maybe<readonly StepV2[]>): number =>
  (steps ?? []).reduce((sum, step) => sum + (step.steps?.length ? repeatsOf(step) * countSteps(step.steps) : 1), 0);

function describeRepetition(
  { number, total }: Repetition,
  siblings: readonly StepV2[],
  index: number,
  setsMode: boolean,
) {
  const rep = recordActivity.repeatsInfo(number, total);
  if (!setsMode) return { repInfo: rep };

  const repsInSet = siblings.filter(stepIsActiveStep).length;
  if (repsInSet <= 1) return { repInfo: rep, repInfoAudioFeedback: spoken(rep) };

  // A rest keeps the number of the effort before it; one that opens the set belongs to the first.
  const repsSoFar = siblings.slice(0, index + 1).filter(stepIsActiveStep).length;
  const repInSet = recordActivity.repeatsInfo(Math.max(1, repsSoFar), repsInSet);
  return { repInfo: `${repInSet} · ${recordActivity.setsInfo(number, total)}`, repInfoAudioFeedback: spoken(repInSet) };
}

/** A step whose end the recorders can't tell, by a heart rate or by nothing at all, is over when the runner says so. */
const endedByRunner = (step: StepV2): StepV2 =>
  step.type === StepType.WorkoutRepeatStep ||
  stepIsTimeStep(step) ||
  (stepIsDistanceStep(step) && stepDistanceInMeters(step))
    ? step
    : { ...step, durationType: DurationType.Open };

const spoken = (rep: string) => rep.replace('/', ' of ');

const needsCountdown = (step: StepV2, next: StepV2 | undefined) =>
  stepIsOpenStep(step) && !stepIsActiveStep(step) && next?.intensity !== Intensity.Rest;

const countdownAfter = (step: StepV2, index: number): FlattenedStep => ({
  __typename: 'StepV2',
  id: `${step.id}-countdown-${index}`,
  type: StepType.WorkoutStep,
  intensity: Intensity.Active,
  durationType: DurationType.Time,
  durationValue: COUNTDOWN_SECONDS,
  description: `${COUNTDOWN_SECONDS}s countdown`,
  stepOrder: OPEN_STEP_COUNTDOWN_REFERENCE,
});

/** Without countdowns, and with rests that follow each other added up into the first of them. */
export function flattenWorkoutStepsCombineRest(steps: readonly StepV2[], setsMode = false): FlattenedStep[] {
  const combined: FlattenedStep[] = [];
  for (const step of flattenWorkoutSteps(steps, setsMode)) {
    const last = combined.at(-1);
    if (last?.intensity === Intensity.Rest && step.intensity === Intensity.Rest) {
      // Seconds don't add to a jog's kilometres.
      if (step.durationType === last.durationType) {
        last.durationValue = (last.durationValue ?? 0) + (step.durationValue ?? 0);
      }
    } else {
      combined.push(step);
    }
  }
  return combined;
}

export const stepIsDistanceStep = (step: AnyStep): boolean =>
  (step?.durationValue ?? 0) > 0 && step?.durationType === DurationType.Distance;

export const stepIsTimeStep = (step: AnyStep): boolean =>
  (step?.durationValue ?? 0) > 0 && step?.durationType === DurationType.Time;

/** The runner ends it by pressing Continue. */
export const stepIsOpenStep = (step: AnyStep): boolean => step?.durationType === DurationType.Open;

export const stepIsOpenWarmupStep = (step: AnyStep): boolean =>
  stepIsOpenStep(step) && step?.intensity === Intensity.Warmup;

export const stepIsOpenWarmupWithDistance = (step: AnyStep): boolean =>
  stepIsOpenWarmupStep(step) && stepDistanceInMeters(step) !== 0;

export const stepIsOpenStepCountdown = (step: AnyStep): boolean => step?.stepOrder === OPEN_STEP_COUNTDOWN_REFERENCE;

export const stepIsActiveStep = (step: AnyStep): boolean => step?.intensity === Intensity.Active;

export const stepIsPacedStep = (step: AnyStep): boolean => step?.targetType === TargetType.Pace;

export const stepIsOpenAndPaced = (step: AnyStep): boolean => stepIsOpenStep(step) && stepIsPacedStep(step);

export const stepIsLowIntensity = (intensity: Maybe<Intensity>, speedDesc?: Maybe<SpeedDesc>): boolean =>
  intensity === Intensity.Recovery || intensity === Intensity.Rest || speedDesc === SpeedDesc.Walk;

export const stepsContainActiveDistance = (steps: readonly AnyStep[]): boolean =>
  steps.some((step) => stepIsDistanceStep(step) && stepIsActiveStep(step));

/** Older plans describe a run in one text; newer ones give each step its own. */
export const stepsAreV2DescriptionCompatible = (steps: Maybe<readonly AnyStep[]>): boolean =>
  !!steps?.some((step) => step?.primaryText || step?.joinString || step?.secondaryText);

const METERS_PER: Partial<Record<DurationValueType, number>> = {
  METER: 1,
  YARD: 0.9144,
  KILOMETER: METERS_PER_KM,
  MILE: METERS_PER_MILE,
};

/** Whatever ends the step: an open warm-up may name a distance too. */
export function stepDistanceInMeters(step: AnyStep): number {
  if (!step?.durationValue || !step.durationValueType) return 0;
  return step.durationValue * (METERS_PER[step.durationValueType] ?? 0);
}

/** 0 unless a distance ends the step. */
export const convertDurationTypeToMeters = (
  step: Pick<StepV2, 'durationType' | 'durationValue' | 'durationValueType'>,
): number => (stepIsDistanceStep(step) ? stepDistanceInMeters(step) : 0);

export const convertDistanceToMeters = (value: number, unit: Maybe<UnitOfMeasurementV2>): number =>
  value * (unit === UnitOfMeasurementV2.Miles ? METERS_PER_MILE : METERS_PER_KM);
