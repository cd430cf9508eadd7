import type { CreateSubOrderInputV2 } from '@/api';
import { RunningModelVersion } from '@/api/enums';
import { locale } from '@/platform/locale';
import type { OnboardingParams, OnboardingParamsV1 } from '@/running/questions/answers';
import type { CalendarDay } from '@/services/calendarDay';
import { getUserLanguageLocale } from '@/text/locale';
import { roundToDecimalPlace } from '@/text/numbers';

import { later } from '../dates/days';
import { ADVANCED_OPTIONS_DEFAULT_VALUES } from '../planModel';

const DEFAULT_COUNTRY = 'GLOBAL';
const DEFAULT_USER_NAME = 'Runner';
/** The race id to ask for when there is no race. */
export const NO_RACE = '-';

const twoDecimals = (km: number | undefined) => (km === undefined ? '' : roundToDecimalPlace(km, 2).toFixed(2));

const sharedInput = (answers: OnboardingParams, planId: string, name: string | undefined): CreateSubOrderInputV2 => ({
  planId,
  name: name || DEFAULT_USER_NAME,
  ability: answers.ability,
  days: answers.daysAvailable && JSON.stringify(answers.daysAvailable),
  numberOfDays: answers.runsPerWeek?.toString(),
  raceTime: answers.currentRaceTime,
  raceTimeType: answers.currentRaceTimeType,
  raceId: answers.raceId,
  raceName: answers.raceName,
  orderSeed: answers.sharePlan?.orderId,
  countryCode: locale.region() || DEFAULT_COUNTRY,
  userLocale: getUserLanguageLocale(),
});

/** Who has chosen to start now and orders the next morning starts then, and not the day before. */
export const withPresentStart = (answers: OnboardingParams, today: CalendarDay): OnboardingParams =>
  answers.startsAhead && answers.startDate ? { ...answers, startDate: later(answers.startDate, today) } : answers;

/** Orders a plan that the server builds from the answers. */
export const orderInputV2 = (answers: OnboardingParams, planId: string, name?: string): CreateSubOrderInputV2 => ({
  ...sharedInput(answers, planId, name),
  runningModelVersion: RunningModelVersion.V2,
  longRun: answers.longRunDay,
  // The plan's last day, with or without a race on it.
  raceDate: answers.endDate,
  terrain: answers.terrain,
  planStartDate: answers.startDate,
  planDistance: twoDecimals(answers.distanceGoal),
  currentWeeklyMileage: twoDecimals(answers.weeklyMileage),
  currentLongestRun: twoDecimals(answers.longestRun),
  trainingMode: answers.trainingMode ?? ADVANCED_OPTIONS_DEFAULT_VALUES.trainingMode,
  engineVersion: answers.engineVersion,
  overrideStartDay: answers.overrideStartDay,
  baseUOM: answers.uom,
});

/** Orders a plan of the catalogue. */
export const orderInputV1 = (answers: OnboardingParamsV1, planId: string, name?: string): CreateSubOrderInputV2 => ({
  ...sharedInput(answers, planId, name),
  runningModelVersion: RunningModelVersion.V1,
  longRun: answers.longRun,
  raceDay: answers.raceDay,
  raceDate: answers.raceDate,
});
