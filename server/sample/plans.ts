import { addDays, mondayOf } from '../../src/services/calendarDay.ts';
import { setProfile } from '../account/profiles.ts';
import { addBest } from '../activity/bests.ts';
import { saveActivity, saveBasicActivity } from '../activity/save.ts';
import { createShoe } from '../activity/shoes.ts';
import type { RunnerContext } from '../context.ts';
import { suggest, suggestedWorkout } from '../instant/suggestions.ts';
import { createOrder, finishChanges } from '../order/changes.ts';
import { type Answers, type Order, orders, planAnswers } from '../order/orders.ts';
import { raceById } from '../race/races.ts';
import { connect } from '../service/connections.ts';
import { completeWeek, moveWorkout } from '../workout/changes.ts';
import { isWorkout, type PlanWeek, weeks, type Workout, workouts } from '../workout/workouts.ts';
import type { When } from './people.ts';
import { followWorkout, recordRun } from './runs.ts';

const FOUR_DAYS = '["MONDAY","TUESDAY","THURSDAY","SATURDAY","SUNDAY"]';

const HALF: Answers = {
  ability: 'INTERMEDIATE',
  days: FOUR_DAYS,
  longRun: 'SUNDAY',
  numberOfDays: '5',
  raceTime: '25:00',
  raceTimeType: '5km',
  terrain: 'Flat',
  planDistance: '21.10',
  trainingMode: 'OPTIMAL',
  currentWeeklyMileage: '',
  currentLongestRun: '',
  baseUOM: 'KILOMETERS',
};

/** A plan that began some weeks ago and runs for a number of weeks. */
function planSince(
  when: When,
  today: string,
  weeksAgo: number,
  length: number,
  answers: Partial<Answers> = {},
  planId?: string,
): Order {
  const start = addDays(mondayOf(today), -7 * weeksAgo);
  const end = addDays(start, 7 * length - 1);
  const context = when(-Math.max(0, 7 * weeksAgo) - 1);
  const { id } = createOrder(context, {
    answers: { ...HALF, planStartDate: start, raceDate: end, ...answers },
    planId: planId ?? 'TWELVE_WEEK_HALF',
    model: planId ? 'V1' : 'V2',
  });
  finishChanges({ ...context, now: () => context.now() + 60_000 });
  return orders(context).get(id)!;
}

const weeksOf = (context: RunnerContext, order: Order) => weeks(context).ofParent(order.id);
const inWeek = (context: RunnerContext, { parent, index }: PlanWeek) =>
  workouts(context)
    .ofParent(parent)
    .filter((workout) => workout.week === index && isWorkout(workout));

const dayNumber = (today: string, { date }: Workout) =>
  Math.round((Date.parse(date!) - Date.parse(today)) / 86_400_000);

/** Does the workouts of a week that lie in the past. */
function followWeek(when: When, today: string, order: Order, index: number, pace = 1, shoeId?: string) {
  const { fiveKSeconds } = planAnswers(order);
  const context = when(0, 0);
  for (const workout of inWeek(context, weeksOf(context, order)[index - 1]!)) {
    const day = dayNumber(today, workout);
    if (day < 0) followWorkout(when(day, 8), workout, fiveKSeconds, pace, { shoeId });
  }
}

const tickWeeks = (context: RunnerContext, order: Order, count: number) =>
  weeksOf(context, order)
    .slice(0, count)
    .forEach((week) => completeWeek(context, week, true));

export function ana(when: When, today: string) {
  const now = when(0, 0);
  const raceDate = addDays(mondayOf(today), 7 * 10 - 1);
  const race = raceById(now, `race_riverside-run-london_half-marathon_${raceDate}`)!;
  const shoe = createShoe(when(-60), {
    brand: 'Swift',
    model: 'Road 4',
    color: '#30D1B9',
    name: 'Daily shoe',
    distance: 182_000,
    targetDistance: 800_000,
    active: true,
  });
  createShoe(when(-40), {
    brand: 'Swift',
    model: 'Race 2',
    color: '#FF4444',
    name: 'Race day',
    targetDistance: 400_000,
  });

  const order = planSince(when, today, 2, 12, {
    raceName: race.name,
    raceId: race.id,
    strength: {
      ability: 'BEGINNER',
      goal: 'RUNNING_FOCUS',
      sessionsPerWeek: 1,
      days: [2],
      minutes: 30,
      equipment: ['BW', 'DB', 'BAND'],
    },
    mobilityDay: 'FRIDAY',
  });
  // A little faster than planned, which brings the offer of faster paces.
  followWeek(when, today, order, 1, 0.95, shoe.id);
  const [, second, third] = weeksOf(now, order);
  const { fiveKSeconds } = planAnswers(order);
  const hard = inWeek(now, second!).find(({ recipe }) => recipe.type === 'RUN' && (recipe.repeats ?? recipe.tempoKm))!;
  followWorkout(when(dayNumber(today, hard), 8), hard, fiveKSeconds, 0.95, { shoeId: shoe.id });
  weeks(now).change(second!.id, { skipped: true });
  const easy = inWeek(now, third!).find(({ recipe }) => recipe.type === 'RUN' && recipe.run === 'EASY_RUN');
  if (easy) moveWorkout(now, { id: easy.id, weekday: 4 });

  addBest(when(-200), 'FIVEKM', 1_530_000, when(-200).now());
  addBest(when(-5), 'FIVEKM', 1_440_000, when(-5).now());
  recordRun(when(-20, 18), { km: 10, secondsPerKm: 330, name: 'Evening Run', shoeId: shoe.id });
  saveBasicActivity(when(-9, 19), {
    type: 'MOBILITY',
    name: 'Mobility',
    createdOn: when(-9, 19).now(),
    duration: 1200,
  });

  for (const [i, day] of [-2, 0].entries()) {
    const [id] = suggest({
      runType: i ? 'EASY_RUN' : 'INTERVALS',
      goalType: 'DISTANCE',
      goalValue: 6,
      benchmarkTime: fiveKSeconds,
      benchmarkDistance: 5,
    });
    workouts(now).put({
      ...suggestedWorkout(id!, now.runner),
      id: `instant_${now.newId()}`,
      date: addDays(today, day),
    });
  }
  connect(when(-14), 'garmin', ['ACTIVITY_EXPORT', 'WORKOUT_IMPORT']);
  connect(when(-14), 'strava', ['read', 'activity:write']);
}

export function miles(when: When, today: string) {
  setProfile(when(0, 0), { unitOfMeasurementV2: 'MILES', speedTarget: 'RPE' });
  const first = planSince(when, today, 20, 8, { ability: 'ELITE_PLUS', planDistance: '5.00', numberOfDays: '6' });
  tickWeeks(when(-70), first, 4);
  const order = planSince(when, today, 1, 14, {
    ability: 'ELITE_PLUS',
    raceTime: '17:30',
    numberOfDays: '6',
    days: '["MONDAY","TUESDAY","WEDNESDAY","THURSDAY","SATURDAY","SUNDAY"]',
    planDistance: '42.20',
    baseUOM: 'MILES',
  });
  followWeek(when, today, order, 1);
}

export function done(when: When, today: string) {
  const order = planSince(when, today, 11, 11);
  tickWeeks(when(-1), order, 11);
  const race = workouts(when(0, 0))
    .ofParent(order.id)
    .find(({ recipe }) => recipe.type === 'RUN' && recipe.run === 'RACE');
  if (race)
    recordRun(when(dayNumber(today, race), 9), { km: 21.1, secondsPerKm: 312, name: 'Race Day', workoutId: race.id });
}

export function couch(when: When, today: string) {
  const answers = {
    ability: 'NEW_TO_RUNNING',
    days: '["TUESDAY","THURSDAY","SATURDAY"]',
    longRun: 'SATURDAY',
    numberOfDays: '3',
    raceTime: '35:00',
    raceDay: 'SATURDAY',
    planDistance: null,
  };
  const order = planSince(when, today, 1, 9, answers, 'NEW_TO_RUNNING');
  tickWeeks(when(-1), order, 1);
}

export function away(when: When, today: string) {
  const order = planSince(when, today, 6, 12);
  tickWeeks(when(-31), order, 2);
  setProfile(when(0, 0), { lastActive: when(-31).now() });
}

export function classic(when: When, today: string) {
  const order = planSince(
    when,
    today,
    3,
    10,
    { planDistance: null, planStartDate: null, raceDay: 'SUNDAY' },
    'TEN_WEEK_10K_IMPROVEMENT',
  );
  tickWeeks(when(-1), order, 3);
  orders(when(0, 0)).change(order.id, { planVersion: 9 });
}

export function limited(when: When, today: string) {
  const order = planSince(when, today, 4, 12);
  tickWeeks(when(-1), order, 4);
  const now = when(0, 0);
  const locks = [
    'NOT_ACTIVE_WEEK',
    'TIME_LIMIT_REACHED',
    'UNCOMPLETE_TIME_LIMIT_REACHED',
    'LAST_WEEK_SKIPPED',
  ] as const;
  // Weeks 7 and 8 ahead, weeks 1 and 2 behind.
  for (const [i, index] of [7, 8, 1, 2].entries())
    weeks(now).change(weeksOf(now, order)[index - 1]!.id, { lock: locks[i] });
  orders(now).change(order.id, { limit: 'EDIT' });
  setProfile(now, { limits: { workoutsCompleted: true, plansCreated: true } });
}

export function soon(when: When, today: string) {
  planSince(when, today, -1, 12);
}

const HISTORY_START = Date.UTC(2021, 0, 3, 8);
const HISTORY_COUNT = 2000;

/** Two thousand sessions, spread evenly from January 2021 to yesterday. */
export function history(when: When) {
  const context = when(0, 0);
  const gap = (context.now() - 86_400_000 - HISTORY_START) / (HISTORY_COUNT - 1);
  for (let i = 0; i < HISTORY_COUNT; i++) {
    const start = Math.round(HISTORY_START + i * gap);
    const isStrength = i % 9 === 4;
    const km = isStrength ? 0 : 4 + ((i * 7) % 13) + (i % 11 === 0 ? 6 : 0);
    // Slowly faster over the years, with good and bad days.
    const secondsPerKm = 372 - (30 * i) / HISTORY_COUNT + ((i * 37) % 23);
    const totalTime = isStrength ? 1_800_000 : Math.round(km * secondsPerKm * 1000);
    saveActivity(context, {
      type: isStrength ? 'STRENGTH' : i % 17 === 3 ? 'INDOOR_RUN' : 'RUN',
      recordType: i % 3 === 0 ? 'GARMIN' : 'PHONE',
      name: isStrength ? 'Strength' : 'Run',
      createdOn: start,
      fastestTimes: km >= 5 ? [{ type: 'FIVEKM', distance: 5000, time: Math.round(secondsPerKm * 4900) }] : [],
      summary: {
        startTimestamp: start,
        endTimestamp: start + totalTime,
        totalTime,
        movingTime: totalTime,
        distance: km * 1000,
        averageSpeed: isStrength ? 0 : 1000 / secondsPerKm,
      },
    });
  }
}
