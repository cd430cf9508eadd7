import type { CreateSubOrderInputV2, UpdateParametersInput } from '../../src/api/generated/types.ts';
import { addDays, type CalendarDay, mondayOf } from '../../src/services/calendarDay.ts';
import { given } from '../input.ts';
import { isPossibleRaceTime, WEEKDAYS } from '../plan/index.ts';
import { Refusal } from '../refusal.ts';
import { type Answers, latestAnswers, type Order, planAnswers } from './orders.ts';

/** All paces follow from it, also those of a treadmill. */
export function checkRaceTime(time: string, type: string) {
  if (!isPossibleRaceTime(time, type)) throw new Refusal(`The race time ${time} is not possible`);
}

export function answersOf(input: CreateSubOrderInputV2): Answers {
  const answers = {
    ability: input.ability ?? 'INTERMEDIATE',
    days: input.days ?? '[]',
    longRun: input.longRun ?? 'SUNDAY',
    numberOfDays: input.numberOfDays ?? '',
    raceTime: input.raceTime ?? '30:00',
    raceTimeType: (input.raceTime && input.raceTimeType) || '5km',
    raceDate: input.raceDate,
    raceDay: input.raceDay,
    raceName: input.raceName,
    raceId: input.raceId,
    terrain: input.terrain,
    planStartDate: input.planStartDate,
    planDistance: input.planDistance,
    currentWeeklyMileage: input.currentWeeklyMileage,
    currentLongestRun: input.currentLongestRun,
    trainingMode: input.trainingMode,
    overrideStartDay: input.overrideStartDay,
    baseUOM: input.baseUOM,
  };
  checkRaceTime(answers.raceTime, answers.raceTimeType);
  return answers;
}

/**
 * The weeks that lie behind the runner stay where they are, whatever happens to the end of the plan. But a catalogue
 * plan that waits for a far race is counted back from the new one, or begins next week without any.
 */
function startAfter(order: Order, { raceDate, raceDay }: UpdateParametersInput, today: CalendarDay) {
  const { startDate } = planAnswers({ ...order, answers: latestAnswers(order) });
  if (order.model === 'V2' || startDate <= today) return startDate;
  return raceDate ? null : raceDay ? addDays(mondayOf(today), 7) : startDate;
}

/** Only what a request carries changes. A race day without a date takes date and name away. */
export function changedAnswers(order: Order, input: UpdateParametersInput, today: CalendarDay): Answers {
  const latest = latestAnswers(order);
  const answers = {
    ...latest,
    // As the runner sees it: a day that wasn't free doesn't come back by itself.
    longRun: WEEKDAYS[planAnswers({ ...order, answers: latest }).longRunDay]!,
    planStartDate: startAfter(order, input, today),
    ...given({
      ability: input.runningAbility,
      raceTime: input.estimatedRaceTime,
      raceTimeType: input.estimatedRaceTimeType,
      numberOfDays: input.runsPerWeek?.toString(),
      days: input.daysOfWeekRun && JSON.stringify(input.daysOfWeekRun),
      longRun: input.longRun,
      raceDay: input.raceDay,
      raceDate: input.raceDate,
      raceName: input.raceName,
      planStartDate: input.startDate,
      terrain: input.terrain,
      currentWeeklyMileage: input.currentWeeklyMileage,
      currentLongestRun: input.currentLongestRun,
      trainingMode: input.trainingMode,
      baseUOM: input.baseUOM,
    }),
    // The race of a catalogue plan is always sent whole, so a name that is left out was cleared.
    ...(input.raceDay && order.model === 'V1' && !input.raceName && { raceName: null }),
    ...(input.raceDay && !input.raceDate && { raceDate: null, raceName: null, raceId: null }),
  };
  if (input.estimatedRaceTime ?? input.estimatedRaceTimeType) checkRaceTime(answers.raceTime, answers.raceTimeType);
  return answers;
}

/** Edits that have no limit of their own end when all the others have. */
export function isEditLimited(order: Order, input: UpdateParametersInput): boolean {
  const { runningAbility, schedule, raceTime } = order.limits ?? {};
  const { runsPerWeek, daysOfWeekRun, longRun, raceDay, raceDate, startDate } = input;
  // Earlier versions of the app repeat the ability with the long run's day.
  const isOtherAbility = input.runningAbility && input.runningAbility !== latestAnswers(order).ability;
  return Boolean(
    (runningAbility && schedule && raceTime) ||
    (runningAbility && isOtherAbility) ||
    (raceTime && input.estimatedRaceTime) ||
    (schedule && (runsPerWeek ?? daysOfWeekRun ?? longRun ?? raceDay ?? raceDate ?? startDate)),
  );
}
