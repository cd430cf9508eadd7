import { z } from 'zod';

import {
  Ability,
  DaysOfWeek,
  EquipmentType,
  RaceTerrain,
  StrengthAbility,
  StrengthGoal,
  TrainingMode,
  UnitOfMeasurementV2,
} from '../../src/api/enums.ts';
import { addDays, daysBetween, mondayOf } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import { between, raceTime } from '../input.ts';
import { planById } from '../order/catalogue.ts';
import { createOrder, finishChanges } from '../order/changes.ts';
import { type Order, orders, planAnswers } from '../order/orders.ts';
import { weekdayNumber, WEEKDAYS } from '../plan/index.ts';
import { Refusal } from '../refusal.ts';
import { completeWeek, workoutsOfWeek } from '../workout/changes.ts';
import { isWorkout, weeks, type Workout } from '../workout/workouts.ts';
import type { Person } from './people.ts';
import { followWorkout } from './runs.ts';

const weekday = z.enum(DaysOfWeek);

/** A plan in a few words. What is left out is as in a flat half marathon of twelve weeks that began on Monday. */
export const planSketch = z.strictObject({
  weeks: between(1, 52).int().optional(),
  /** Since the Monday on which it began; negative when it is still to come. */
  weeksAgo: between(-26, 104).int().default(0),
  km: between(1, 250).optional(),
  /** A plan of the catalogue, in the older model and with its own length and distance. */
  planId: z.string().optional(),
  ability: z.enum(Ability).default('INTERMEDIATE'),
  days: z.array(weekday).min(1).default(['MONDAY', 'TUESDAY', 'THURSDAY', 'SATURDAY', 'SUNDAY']),
  /** One on each of the days when missing. */
  runsPerWeek: between(1, 7).int().optional(),
  /** The last of the days when missing. */
  longRun: weekday.optional(),
  raceDay: weekday.optional(),
  raceTime: raceTime.default('25:00'),
  raceTimeType: z.enum(['Mile', '5km', '10km', 'Half Marathon', 'Marathon']).default('5km'),
  raceName: z.string().optional(),
  raceId: z.string().optional(),
  terrain: z.enum(RaceTerrain).optional(),
  trainingMode: z.enum(TrainingMode).default('OPTIMAL'),
  weeklyKm: between(0, 500).optional(),
  longestKm: between(0, 300).optional(),
  baseUOM: z.enum(UnitOfMeasurementV2).default('KILOMETERS'),
  strength: z
    .strictObject({
      ability: z.enum(StrengthAbility).default('BEGINNER'),
      goal: z.enum(StrengthGoal).default('RUNNING_FOCUS'),
      /** One session on each. */
      days: z.array(weekday).min(1).max(7).default(['WEDNESDAY']),
      minutes: z.literal([30, 45, 60]).default(30),
      equipment: z.array(z.enum(EquipmentType)).default(['BW', 'DB', 'BAND']),
    })
    .optional(),
  mobilityDay: weekday.optional(),
  pilatesDay: weekday.optional(),
  customPlanName: z.string().optional(),
  /** An upgrade is recommended below the newest. */
  planVersion: between(1, 99).int().optional(),
  /** Such as "8.2.0". Below the newest, weeks don't say what may be changed. */
  engineVersion: z.string().optional(),
});

/** Orders a plan on a day before it begins; the former one joins the past plans. Nothing of it is done yet. */
export function startPlan(person: Person, sketch: z.input<typeof planSketch> = {}): Order {
  const {
    weeks: length,
    weeksAgo,
    km,
    planId,
    days,
    runsPerWeek,
    weeklyKm,
    longestKm,
    ...rest
  } = planSketch.parse(sketch);
  const { strength, customPlanName = null, planVersion, engineVersion, ...told } = rest;
  const catalogued = planId === undefined ? undefined : planById(planId);
  if (planId !== undefined && !catalogued) throw new Refusal(`No plan "${planId}"`);
  if (catalogued && (km || length)) throw new Refusal('A plan of the catalogue has its own length and distance');

  const start = addDays(mondayOf(person.today), -7 * weeksAgo);
  const lastWeek = addDays(start, 7 * ((catalogued?.planLength ?? length ?? 12) - 1));
  const before = person.on(Math.min(0, daysBetween(person.today, start)) - 1);
  const context = { ...before, settings: { ...before.settings, planSeconds: 0, plansFail: false } };
  const { id } = createOrder(context, {
    planId: planId ?? 'TWELVE_WEEK_HALF',
    model: catalogued ? 'V1' : 'V2',
    answers: {
      longRun: WEEKDAYS.findLast((day) => days.includes(day))!,
      terrain: catalogued?.terrain ?? 'Flat',
      ...told,
      days: JSON.stringify(days),
      numberOfDays: String(runsPerWeek ?? days.length),
      planStartDate: start,
      // The app asks for no day where there is no race.
      raceDate:
        catalogued && !catalogued.hasRace && !told.raceName
          ? null
          : addDays(lastWeek, weekdayNumber(told.raceDay) ?? 6),
      planDistance: catalogued ? null : (km ?? 21.1).toFixed(2),
      currentWeeklyMileage: weeklyKm?.toFixed(2) ?? '',
      currentLongestRun: longestKm?.toFixed(2) ?? '',
      strength: strength && {
        ...strength,
        sessionsPerWeek: strength.days.length,
        days: strength.days.map((day) => weekdayNumber(day)!),
      },
    },
  });
  finishChanges(context);
  return orders(context).change(id, { customPlanName, engineVersion, ...(planVersion && { planVersion }) });
}

/** Counts from 1. */
export function weekOf(context: RunnerContext, order: Order, index: number) {
  const week = weeks(context)
    .ofParent(order.id)
    .find((each) => each.index === index);
  if (!week) throw new Refusal(`The plan has no week ${index}`);
  return week;
}

export const workoutsIn = (context: RunnerContext, order: Order, index: number) =>
  workoutsOfWeek(context, weekOf(context, order, index)).filter(isWorkout);

/** Runs a workout on the morning of its day; a pace of 0.95 is a little faster than planned. */
export function runWorkout(person: Person, order: Order, workout: Workout, pace = 1, shoeId?: string) {
  const morning = person.on(daysBetween(person.today, workout.date!), 8);
  followWorkout(morning, workout, planAnswers(order).fiveKSeconds, pace, { shoeId });
}

/** Does the workouts of a week that lie in the past. */
export function followWeek(person: Person, order: Order, index: number, pace = 1, shoeId?: string) {
  for (const workout of workoutsIn(person.now, order, index)) {
    if (workout.date! < person.today) runWorkout(person, order, workout, pace, shoeId);
  }
}

/** Ticks off the first weeks, without any activity, and opens all others. */
export function tickWeeks(context: RunnerContext, order: Order, count: number) {
  for (const { id, index } of weeks(context).ofParent(order.id)) {
    completeWeek(context, weeks(context).change(id, { skipped: false }), index <= count);
  }
}
