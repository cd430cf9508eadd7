/** Words figures and steps so that a speech engine reads them naturally: "5 minutes 30 seconds", never "5:30". */
import { DurationType, Intensity, RunType, SpeedDesc, type UnitOfMeasurementV2 } from '@/api/enums';
import type { ActivityLap } from '@/running/recording/model';
import {
  type FlattenedStep,
  stepDistanceInMeters,
  stepIsDistanceStep,
  stepIsOpenStep,
  stepIsOpenStepCountdown,
  stepIsTimeStep,
} from '@/running/workout/steps';
import { recordActivity } from '@/text/table/recordActivity';
import { recordFeedback as words } from '@/text/table/recordFeedback';
import {
  convertSpeedToMilesOrKilometersPerHour,
  metersPerUnit,
  RECORD_SPEED_UNIT_MAP_SHORT,
  ROUNDING_SLACK_SECONDS,
} from '@/text/units';

/** Metres per second; no slower pace is spoken. */
export const MIN_SPEED_FOR_FEEDBACK = 0.37;

/** A time or speed that nobody measured is 0, and not spoken. */
export type SpokenLap = Pick<ActivityLap, 'movingTime' | 'averageSpeed' | 'distance'>;

export interface LapWording {
  unit: UnitOfMeasurementV2;
  /** In place of the pace, as on a treadmill. */
  speakSpeed?: boolean;
}

/** Leaves the empty ones out. */
export const join = (...parts: (string | false | undefined)[]): string => parts.filter(Boolean).join(' ');

/** With one full stop at its end. */
export const closed = (sentence: string): string => sentence && `${sentence.replace(/\.$/, '')}.`;

export function generateTimeSentance(ms = 0): string {
  const seconds = Math.floor(ms / 1000);
  return words.speakHoursMinsSecs(Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60);
}

/** "Lap 3 complete in 4 minutes.", or without a time "Lap 3 complete." */
export function generateCompleteInSentence(completeIn: string, ms: number | undefined): string {
  const time = generateTimeSentance(ms);
  return time ? `${completeIn} ${time}.` : `${completeIn.replace(/ in$/, '')}.`;
}

export function generatePaceSentance(speed: number | null | undefined, unit: UnitOfMeasurementV2): string {
  if (!speed) return '';
  const seconds = Math.floor(metersPerUnit(unit) / speed + ROUNDING_SLACK_SECONDS);
  return words.speakHoursMinsSecs(0, Math.floor(seconds / 60), seconds % 60);
}

const STEP_LABELS: Partial<Record<Intensity, string>> = {
  [Intensity.Warmup]: words.speakWarmup,
  [Intensity.Cooldown]: words.speakCooldown,
  [Intensity.Rest]: words.speakRest,
};

const RUN_LABELS: Partial<Record<RunType, string>> = {
  [RunType.EasyRun]: words.speakEasyRun,
  [RunType.LongRun]: words.speakLongRun,
};

export const getStepTypeToSpeak = (step: FlattenedStep | undefined): string | undefined =>
  step?.intensity ? STEP_LABELS[step.intensity] : undefined;

export const getRunTypeToSpeak = (runType: RunType | undefined): string | undefined => runType && RUN_LABELS[runType];

export const isWalk = (step: FlattenedStep | undefined): boolean => step?.speedDesc === SpeedDesc.Walk;

/** Told to start running, a beginner would run a walk, and anybody a cool-down too fast. */
const isForRunning = (step: FlattenedStep | undefined): boolean =>
  !isWalk(step) && step?.intensity !== Intensity.Rest && step?.intensity !== Intensity.Cooldown;

/** The speed takes the place of what follows "@", up to a comma, or comes last where a step names none. */
export const nameSpeed = (description: string, speed: number, unit: UnitOfMeasurementV2): string =>
  description.replace(
    /\s*@[^,]*|\.?$/,
    ` @ ${Number(convertSpeedToMilesOrKilometersPerHour(speed, unit).toFixed(1))}${RECORD_SPEED_UNIT_MAP_SHORT[unit]}`,
  );

/** Announces a step that is coming ("Next …"), or that begins now. */
export function generateNextStepSentence(step: FlattenedStep | undefined, isNext: boolean): string {
  if (!step?.durationType || !step.description) return '';
  // The mark of an open warm-up is for the screen.
  const description = step.description.replace(/^OWU\s+|\.$/g, '');
  const spoken = description
    .replace(':00', ` ${words.speakMins}`)
    .replace(/\/km\b/, ` ${words.speakPerKm}`)
    .replace(/\/mi\b/, ` ${words.speakPerMile}`);

  if (stepIsOpenStepCountdown(step)) return words.speakOpenLapCountdown;
  if (stepIsOpenStep(step)) return `${closed(distanceStepDescription(step, spoken, isNext))} ${words.speakOpenLap}`;
  // Whoever hears of a rest stands still.
  if (step.intensity === Intensity.Rest && stepIsTimeStep(step) && !isWalk(step)) {
    return words.speakRestStepDescription(step.durationValue!, isNext);
  }
  if (step.durationType === DurationType.Distance) return distanceStepDescription(step, spoken, isNext);
  if (step.durationType !== DurationType.Time) return '';

  const withSeconds = description.replace(/(\d+)s\b/, (_, seconds: string) => words.speakSeconds(Number(seconds)));
  if (withSeconds !== description) return words.speakStepDescription(withSeconds, isNext, false);
  return words.speakStepDescription(spoken, isNext, !!step.treadIncline);
}

function distanceStepDescription(step: FlattenedStep, spoken: string, isNext: boolean): string {
  // After a comma comes more than a pace, and none of it may be dropped.
  const pace = spoken.includes(',') ? null : /@\s(\d+):(\d+)/.exec(spoken);
  const text = pace
    ? `${spoken.split(/\s@/)[0]} @ ${words.speakHoursMinsSecs(0, Number(pace[1]), Number(pace[2]))}`
    : spoken;
  return words.speakStepDescription(text, isNext, !!step.treadIncline);
}

/** "Average Pace: 4 minutes 40 seconds." or "Average Speed: 12.9kph." */
export function generateAverageSentence(speed: number | undefined = 0, { unit, speakSpeed }: LapWording): string {
  if (speakSpeed) {
    const perHour = convertSpeedToMilesOrKilometersPerHour(speed, unit).toFixed(1);
    return `${recordActivity.averageSpeed}: ${perHour}${RECORD_SPEED_UNIT_MAP_SHORT[unit]}.`;
  }
  return speed > MIN_SPEED_FOR_FEEDBACK ? `${recordActivity.averagePace}: ${generatePaceSentance(speed, unit)}.` : '';
}

interface CompleteStep extends LapWording {
  completeStep: FlattenedStep | undefined;
  nextStep: FlattenedStep | undefined;
  /** "REP 2 of 6" */
  repInfo?: string;
  /** From 1. */
  lapIndex: number;
  lap: SpokenLap;
}

export function generateCompleteStepSentence({
  completeStep: step,
  nextStep,
  repInfo,
  lapIndex,
  lap,
  ...wording
}: CompleteStep): string {
  if (!step?.durationType || !step.description) return '';
  const runsNow = isForRunning(nextStep);
  if (stepIsOpenStepCountdown(step)) return runsNow ? words.speakStart : generateNextStepSentence(nextStep, false);
  if (step.intensity === Intensity.Rest) {
    const complete = words.speakRestComplete({ includeStartRunning: runsNow });
    return join(complete, !runsNow && generateNextStepSentence(nextStep, false));
  }

  // The repeat was complete before the way back to its start.
  const label = (step.intensity !== Intensity.Recovery && repInfo) || getStepTypeToSpeak(step);
  if (!stepIsDistanceStep(step) && !stepIsTimeStep(step)) return `${words.speakStepComplete(lapIndex, label)}.`;

  const timeIsPace = stepIsDistanceStep(step) && step.durationValue === 1 && lap.distance >= stepDistanceInMeters(step);
  return join(
    generateCompleteInSentence(words.speakStepCompleteIn(lapIndex, label), lap.movingTime),
    !timeIsPace && lap.averageSpeed > 0 && generateAverageSentence(lap.averageSpeed, wording),
    isWalk(step) && runsNow && words.speakStart,
  );
}
