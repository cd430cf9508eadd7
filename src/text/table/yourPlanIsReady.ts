/*
 * Builds the texts that sum up a plan: a title, fixed labels, and sentences about the runner's
 * choices. Where a choice may be missing, its sentence is written as `value && text` and the
 * candidates go through one filter, so an unknown value costs its own sentence and not the whole
 * list. Days, dates, modes and units become words through the imported maps and formatters, and no
 * state is kept.
 */
import type { DaysOfWeek, Terrain, TrainingMode, UnitOfMeasurementV2 } from '@/api/enums';

import { DAYS_OF_WEEK_MAP, DAYS_OF_WEEK_SHORT_MAP } from '../constants/days';
import { formatAppDateTimeStringUTC, type Moment } from '../dates';
import { getTrainingModeShortDescription, TRAINING_MODE_MAP } from '../trainingModes';
import { RECORD_UNIT_MAP_SHORT } from '../units';
import { openingName } from '../words';

type Maybe<T> = T | null | undefined;

/** Leaves out the lines whose value is missing. */
const lines = (...items: Maybe<string | number | false>[]) =>
  items.filter((item) => typeof item === 'string' && item !== '') as string[];

/**
 * The days keep the order they are given in; nothing sorts them here.
 */
const shortDays = (days: readonly DaysOfWeek[]) => days.map((day) => DAYS_OF_WEEK_SHORT_MAP[day]).join(', ');

export const yourPlanIsReady = {
  // The plan name shows only beside a first name; without one the general title is used even if
  // planName is set. An empty plan name falls back to 'plan'.
  title: (firstName?: Maybe<string>, planName?: Maybe<string>) =>
    firstName ? `${openingName(firstName)}, your ${planName || 'plan'} is ready` : 'Your plan is ready',
  tagline: 'Your plan is customized based on these details',
  plan: 'Plan',
  getStartedBtn: 'Get started',
  advancedOptions: 'Advanced settings',
  // The order of the arguments to lines is the order of the sentences. The race sentence needs
  // both the type and the time. The length of days is tested because an empty array is truthy and
  // would leave a sentence without days.
  bullets: (
    raceTimeType: Maybe<string>,
    raceTime: Maybe<string>,
    days?: Maybe<readonly DaysOfWeek[]>,
    longRun?: Maybe<DaysOfWeek>,
    startDate?: Maybe<Moment>,
    terrain?: Maybe<Terrain | string>,
    mode?: Maybe<TrainingMode>,
  ) =>
    lines(
      raceTimeType && raceTime && `Your estimated current ${raceTimeType} time is ${raceTime}`,
      days && days.length > 0 && `You are available to run on ${shortDays(days)}`,
      longRun && `You'd like your long run to be on ${DAYS_OF_WEEK_MAP[longRun]}`,
      startDate && `Your plan starts on ${formatAppDateTimeStringUTC(startDate, 'FULL')}`,
      terrain && `You are training for a ${terrain} terrain race`,
      mode &&
        `You have selected the ${TRAINING_MODE_MAP(mode)} training mode. ${getTrainingModeShortDescription(mode)}`,
    ),
  advancedBulletsTitle: "We've assumed these things",
  // A distance of 0 counts as unknown, and without a unit neither sentence appears. For example,
  // (40, null, 'KILOMETERS') gives a single sentence ending in '40km'.
  advancedBullets: (weeklyMileage: Maybe<number>, longestRun: Maybe<number>, unit: Maybe<UnitOfMeasurementV2>) =>
    lines(
      !!weeklyMileage && unit && `Your current weekly mileage is ${weeklyMileage}${RECORD_UNIT_MAP_SHORT[unit]}`,
      !!longestRun && unit && `Your current longest run is ${longestRun}${RECORD_UNIT_MAP_SHORT[unit]}`,
    ),
  parametersError: 'Something went wrong, please try again or contact us if this problem persists',
  copiedPlanTitle: (owner: string) =>
    `We'll copy these details from ${owner}'s plan but you can edit these later if you'd like`,
  // Both values are required here, so the result has two entries and needs no filter.
  copiedPlanBullets: (ability: string, runsPerWeek: string) => [
    `Current running ability: ${ability}`,
    `Number of runs per week: ${runsPerWeek}`,
  ],
  copiedPlanBulletDays: (days: readonly DaysOfWeek[]) => `Running on ${shortDays(days)}`,
  copiedPlanBulletLongRun: (day: DaysOfWeek) => `Long run on ${DAYS_OF_WEEK_MAP[day]}`,
  // Nothing known gives an empty array, so a caller can test its length.
  copiedPlanV2Bullets: (startDate: Maybe<Moment>, terrain?: Maybe<Terrain | string>, mode?: Maybe<TrainingMode>) =>
    lines(
      startDate && `Plan starts on ${formatAppDateTimeStringUTC(startDate, 'FULL')}`,
      terrain && `Training for a ${terrain} terrain race`,
      mode && `Selected the ${TRAINING_MODE_MAP(mode)} training mode`,
    ),
};
