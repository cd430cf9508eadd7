import { type DaysOfWeek, UnitOfMeasurementV2 } from '@/api/enums';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import type { OnboardingParams, OnboardingParamsV1 } from '@/running/questions/answers';
import type { CalendarDay } from '@/services/calendarDay';
import { strings } from '@/text';
import { ABILITY_MAP } from '@/text/constants/profile';
import { MILE_PER_KM } from '@/text/units';

import { later } from '../dates/days';

// With a friend's plan, what the runner kept is listed as copied, and what they changed as their own answer.

const texts = strings.yourPlanIsReady;

type Answer = string | number | DaysOfWeek[] | undefined;

const isSame = (own: Answer, friends: Answer) => String(own) === String(friends);
const ifChanged = <T extends Answer>(own: T, friends: Answer) => (isSame(own, friends) ? undefined : own);
const ifKept = <T extends Answer>(own: T, friends: Answer) => (isSame(own, friends) ? own : undefined);

const inUnit = (km: number | undefined, uom: UnitOfMeasurementV2 | undefined) =>
  km === undefined ? undefined : Math.round(km * (uom === UnitOfMeasurementV2.Miles ? MILE_PER_KM : 1));

/** A plan that is counted back from a near race has begun already: its runner starts today. */
const firstDay = (start: CalendarDay | undefined, today: CalendarDay | undefined) =>
  start && today ? later(start, today) : start;

export const generateBullets = ({ sharePlan, ...answers }: OnboardingParams, today?: CalendarDay): string[] =>
  texts.bullets(
    answers.currentRaceTimeType,
    answers.currentRaceTime,
    ifChanged(answers.daysAvailable, sharePlan?.daysAvailable),
    ifChanged(answers.longRunDay, sharePlan?.longRunDay),
    firstDay(ifChanged(answers.startDate, sharePlan?.startDate), today),
    ifChanged(answers.terrain, sharePlan?.terrain),
    ifChanged(answers.trainingMode, sharePlan?.trainingMode),
  );

export const generateAdvancedPlanBullets = ({ weeklyMileage, longestRun, uom }: OnboardingParams): string[] =>
  texts.advancedBullets(inUnit(weeklyMileage, uom), inUnit(longestRun, uom), uom);

/** Of what both kinds of plan can copy. */
function copiedBullets({ ability, runsPerWeek, daysAvailable, longRunDay, sharePlan }: OnboardingParams): string[] {
  const days = ifKept(daysAvailable, sharePlan?.daysAvailable);
  const longRun = ifKept(longRunDay, sharePlan?.longRunDay);
  return [
    ...(ability && runsPerWeek ? texts.copiedPlanBullets(ABILITY_MAP(ability), String(runsPerWeek)) : []),
    ...(days ? [texts.copiedPlanBulletDays(days)] : []),
    ...(longRun ? [texts.copiedPlanBulletLongRun(longRun)] : []),
  ];
}

export function appendCopiedShareBullets(answers: OnboardingParams): string[] {
  const { sharePlan } = answers;
  if (!sharePlan) return copiedBullets(answers);
  return [
    ...copiedBullets(answers),
    ...texts.copiedPlanV2Bullets(
      sharePlan.startDate && answers.startDate,
      answers.terrain,
      ifKept(answers.trainingMode, sharePlan.trainingMode),
    ),
  ];
}

/** For a plan of the catalogue. A couch to 5K rests on a time that was only assumed, so that isn't shown. */
export function catalogueBullets(answers: OnboardingParamsV1) {
  const { currentRaceTime, currentRaceTimeType, daysAvailable, longRun: longRunDay, sharePlan } = answers;
  const time = isC25KPlan(answers.planId) ? {} : { currentRaceTime, currentRaceTimeType };
  return {
    own: generateBullets({ ...time, daysAvailable, longRunDay, sharePlan }),
    copied: copiedBullets({ ...answers, longRunDay }),
  };
}
