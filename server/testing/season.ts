import { type DocumentNode, parse } from 'graphql';

import { addDays, asDay, type CalendarDay, daysBetween, mondayOf, weekdayOf } from '../../src/services/calendarDay.ts';
import { setProfile, zoneOffsetAt } from '../account/profiles.ts';
import { receiveRun, upload } from '../activity/upload.ts';
import type { RunnerContext } from '../context.ts';
import { readSettings } from '../dev/settings.ts';
import { loadSchema, run } from '../http/graphql.ts';
import { addLogin } from '../identity/logins.ts';
import { type Ability, clockText, scaleRaceTime, WEEKDAYS } from '../plan/index.ts';
import { Store } from '../store.ts';
import { documentText } from './documents.ts';

const HOUR = 3_600_000;

export interface SeenDay {
  id: string;
  runType?: string;
  runTitle?: string;
  date: CalendarDay;
  distance: number;
  completed: boolean;
  skipped: boolean;
  lockedV3: { isLocked: boolean };
}

interface SeenWeek {
  id: string;
  weekIndex: number;
  completed: boolean;
  skipped: boolean;
  totalDistance: number;
  days: SeenDay[];
}

/** What the runner's phone shows at one moment, as far as rules ask for it. */
export interface Sight {
  day: CalendarDay;
  isMorning: boolean;
  order: {
    id: string;
    raceDate: CalendarDay | null;
    raceName: string | null;
    planV2: { planLength: number; raceDistance: number };
    plan: { completed: boolean; activeWeekIndex: number; weeks: SeenWeek[] };
  };
  /** The range of times for the plan's race; none where nobody can tell. */
  expected: string[];
  /** Seconds that the plan expects of the runner now, by distance. */
  estimates: Record<string, number>;
  /** The race time that each next plan promises; none before the end of this one. */
  promises: Record<string, string>;
  totals: { totalDistance: number; totalActivities: number; longestRun: number; completedPlans: number };
  trophies: string[];
  /** Milliseconds by distance. */
  bests: Record<string, number>;
}

export interface Run {
  day: CalendarDay;
  km: number;
  seconds: number;
  workout: string | null;
  isRace: boolean;
}

interface Goal {
  km: number;
  day: CalendarDay;
  name?: string;
  terrain?: string;
}

const LEVELS: [Ability, fiveK: [number, number], runs: [number, number]][] = [
  ['BEGINNER', [1650, 2700], [2, 4]],
  ['INTERMEDIATE', [1380, 1800], [3, 5]],
  ['ADVANCED', [1140, 1440], [4, 6]],
  ['ELITE', [930, 1140], [5, 7]],
];
const RACES = [5, 10, 21.1, 42.2];
const ZONES = ['Europe/Berlin', 'America/Los_Angeles', 'Pacific/Auckland', 'UTC'];
const DAYS_BY_PREFERENCE = [6, 1, 3, 5, 0, 2, 4];
const FINISHES = ['RACE', 'TIME_TRIAL'];
const FIRST_DAY = asDay('2027-01-04');
/** What runners change in a running plan. */
const EDITS = [
  { longRun: 'SATURDAY' },
  { terrain: 'Hilly' },
  { runningAbility: 'ADVANCED' },
  { trainingMode: 'BALANCED' },
];

/** The same numbers for the same seed, on every machine. */
function lotOf(seed: number) {
  let state = seed + 1;
  const draw = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const between = (least: number, most: number) => least + Math.floor(draw() * (most - least + 1));
  return {
    between,
    happens: (share: number) => draw() < share,
    pick: <T>(items: readonly T[]) => items[between(0, items.length - 1)]!,
  };
}

const documents = new Map<string, DocumentNode>();

function documentOf(operation: string): DocumentNode {
  const document = documents.get(operation) ?? parse(documentText(operation), { noLocation: true });
  documents.set(operation, document);
  return document;
}

/**
 * One runner's season in quick time: from the questionnaire's answers over runs done, missed and moved, an illness and
 * an absence to the race and into the next plan. All goes through the operations that the app sends.
 */
export class Season {
  /** Of the plan that is followed now. */
  goal!: Goal;
  readonly runs: Run[] = [];
  /** What happened, in a few words each. */
  readonly story: string[] = [];
  /** Workouts that were done or ticked and that the server didn't take. */
  readonly refused: string[] = [];
  day: CalendarDay;

  readonly #lot: ReturnType<typeof lotOf>;
  readonly #context: RunnerContext;
  #hour = 7;
  #now = 0;
  /** When the last run ended. Of two on one day, the second comes after the first. */
  #homeAt = 0;
  /** The plan's weeks, until something changes them. */
  #weeks?: SeenWeek[];
  readonly #zone: string;
  readonly #told: { ability: Ability; answers: object };
  /** Over 5 km: nobody is exactly as fast as told. */
  readonly #seconds: number;
  /** Nobody runs until then. */
  #backOn?: CalendarDay;

  constructor(seed: number) {
    const lot = (this.#lot = lotOf(seed));
    this.#zone = lot.pick(ZONES);
    this.day = addDays(FIRST_DAY, lot.between(0, 364));
    this.#turnTo(7);
    this.#context = this.#signUp();

    const [ability, times, runs] = lot.pick(LEVELS);
    const fiveK = lot.between(...times);
    const runsPerWeek = lot.between(...runs);
    const days = DAYS_BY_PREFERENCE.slice(0, runsPerWeek).map((day) => WEEKDAYS[day]);
    const answers = { ability, numberOfDays: String(runsPerWeek), days: JSON.stringify(days), longRun: 'SUNDAY' };
    this.#told = { ability, answers };
    this.#seconds = (fiveK * lot.between(940, 1040)) / 1000;
    this.tell(`${ability}, 5 km in ${clockText(fiveK)}, ${runsPerWeek} runs a week`);
    this.#order({ raceTime: clockText(fiveK), raceTimeType: '5km' });
  }

  tell(event: string) {
    this.story.push(`${this.day} ${event}`);
  }

  /** Lives on from one moment worth a look to the next: a week's first morning and last evening, and around the race. */
  *looks(): Generator<Sight> {
    yield this.#look();
    yield* this.#liveUntil(addDays(this.goal.day, 8));
    // The questions for the next plan begin with what the runner could run now.
    const { FIVE_K: fiveK } = this.#look().estimates;
    this.#order({ raceTime: clockText(fiveK!), raceTimeType: '5km' });
    yield this.#look();
    yield* this.#liveUntil(addDays(this.day, 15));
  }

  *#liveUntil(end: CalendarDay): Generator<Sight> {
    for (; this.day < end; this.day = addDays(this.day, 1)) {
      this.#turnTo(7);
      if (weekdayOf(this.day) === 0 || this.day === this.goal.day) yield this.#look();
      this.#liveToday();
      this.#turnTo(21);
      if (weekdayOf(this.day) === 6 || this.day === this.goal.day) yield this.#look();
    }
    this.#turnTo(7);
  }

  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  ask(operationName: string, variables: Record<string, unknown> = {}): any {
    const result = run(loadSchema(), documentOf(operationName), { operationName, variables }, this.#context);
    if (result.errors) throw new Error(`${operationName}: ${result.errors[0]!.message}\n${this.story.join('\n')}`);
    return result.data;
  }

  #signUp(): RunnerContext {
    const store = new Store(':memory:');
    let ids = 0;
    const settings = { ...readSettings(store), planSeconds: 0, uploadSeconds: 0, runTypeSeconds: 0 };
    const context = { store, now: () => this.#now, newId: () => `id${++ids}`, settings, address: '' };
    const { id } = addLogin(context, { email: 'zoe@example.com', name: 'Zoe', method: 'EMAIL' });
    setProfile({ ...context, runner: id }, { timeZone: this.#zone, unitOfMeasurementV2: 'KILOMETERS' });
    return { ...context, runner: id };
  }

  /** A race as the questionnaire allows it. */
  #order(raceTime: { raceTime: string; raceTimeType: string }) {
    const lot = this.#lot;
    const km = lot.pick(RACES);
    const known = { ability: this.#told.ability, raceDistance: km };
    const { min } = this.ask('GetAllowedNumberOfWeeks', { input: known }).getAllowedNumberOfWeeks;
    const planStartDate = lot.happens(0.4) ? this.day : addDays(mondayOf(this.day), 7);
    const lastMonday = addDays(mondayOf(planStartDate), 7 * (lot.between(min, min + 3) - 1));
    const name = lot.happens(0.8) ? 'Harbour Run' : undefined;
    this.goal = { km, day: addDays(lastMonday, lot.pick([5, 6, 6])), name };
    this.tell(`orders a plan from ${planStartDate} for ${km} km on ${this.goal.day}, from ${raceTime.raceTime}`);
    const input = {
      ...{ planId: 'V2_10_12', runningModelVersion: 'V2', terrain: 'Flat', planDistance: km.toFixed(2) },
      ...{ planStartDate, raceDate: this.goal.day, raceName: name },
      ...this.#told.answers,
      ...raceTime,
    };
    this.ask('CreateSubOrder', { input });
    this.#weeks = undefined;
  }

  /** The runner gets faster by what is run. */
  #form(): number {
    return this.#seconds * (1 - 0.0008 * Math.min(60, this.runs.length));
  }

  /** An hour of the runner's own clock. */
  #turnTo(hour: number) {
    this.#hour = hour;
    const noon = Date.parse(`${this.day}T12:00Z`);
    this.#now = noon - zoneOffsetAt(this.#zone, noon) + (hour - 12) * HOUR;
  }

  #liveToday() {
    const { day } = this;
    const lot = this.#lot;
    const isRaceNear = daysBetween(day, this.goal.day) < 3;
    if (this.#backOn && day < this.#backOn && !isRaceNear) {
      if (lot.happens(0.1)) this.#tryShortRun();
      return;
    }
    if (this.#backOn) {
      this.tell('runs again');
      this.#backOn = this.#weeks = undefined;
    }
    if (!isRaceNear && lot.happens(0.005)) {
      this.tell('restarts the plan');
      this.ask('RestartCurrentPlan');
      // A plan that leads to no race of its own may end later.
      const { raceDate } = this.#look().order;
      if (!this.goal.name && raceDate) this.goal.day = raceDate;
    }
    if (!isRaceNear && lot.happens(0.008)) this.#changePlan(lot.pick(EDITS));
    if (daysBetween(day, this.goal.day) > 21 && lot.happens(0.003)) this.#skipAhead();
    if (!isRaceNear && lot.happens(0.012)) {
      const days = lot.happens(0.5) ? lot.between(4, 9) : lot.between(10, 35);
      this.tell(`${days < 10 ? 'ill' : 'away'} for ${days} days`);
      this.#backOn = addDays(day, days);
      return;
    }
    this.#weeks ??= this.#look().order.plan.weeks;
    if (weekdayOf(day) === 0) this.#tickLastWeek(this.#weeks);
    for (const workout of this.#weeks.flatMap(({ days }) => days)) {
      if (workout.date !== day || !workout.runType || workout.completed || workout.skipped) continue;
      if (FINISHES.includes(workout.runType) || lot.happens(0.8)) this.#do(workout);
      else if (lot.happens(0.3)) this.#change(workout, { skipped: true });
      else if (lot.happens(0.4) && weekdayOf(day) < 6 && addDays(day, 1) !== this.goal.day) this.#move(workout);
      else this.tell(`misses ${workout.runTitle}`);
    }
  }

  #tryShortRun() {
    this.tell('tries 2 km');
    this.#upload({ day: this.day, km: 2, seconds: Math.round(2 * this.#form() * 0.26), workout: null, isRace: false });
    this.#weeks = undefined;
  }

  #changePlan(input: (typeof EDITS)[number]) {
    this.tell(`changes the plan: ${JSON.stringify(input)}`);
    Object.assign(this.goal, 'terrain' in input && input);
    this.ask('UpdateParameters', { input });
    this.#weeks = undefined;
  }

  #skipAhead() {
    const { weeks, activeWeekIndex } = this.#look().order.plan;
    const week = weeks[activeWeekIndex + 1];
    if (!week) return;
    this.tell(`skips to week ${week.weekIndex}`);
    this.ask('SkipToWeek', { input: { weekId: week.id } });
    this.#weeks = undefined;
  }

  /** Some remember on Monday what they forgot to tick. */
  #tickLastWeek(weeks: SeenWeek[]) {
    for (const workout of weeks.flatMap(({ days }) => days)) {
      const isLast = workout.date && workout.date < this.day && workout.date >= addDays(this.day, -7);
      if (!isLast || !workout.runType || workout.completed || workout.skipped || !this.#lot.happens(0.3)) continue;
      this.tell(`ticks last week's ${workout.runTitle}`);
      this.#change(workout, { completed: true });
    }
  }

  #do(workout: SeenDay) {
    const isRace = FINISHES.includes(workout.runType!);
    const km = workout.distance;
    const seconds = isRace
      ? Math.round(scaleRaceTime(this.#form(), 5, km) * (1 + this.#lot.between(-20, 20) / 1000))
      : Math.round(km * this.#form() * 0.26);
    // Some let a watch of their own record the race.
    const isLinked = !isRace || this.#lot.happens(0.7);
    this.#upload({ day: this.day, km, seconds, workout: isLinked ? workout.id : null, isRace });
    if (isRace) this.tell(`runs ${km} km in ${clockText(seconds)}${isLinked ? '' : ', recorded without the plan'}`);
    this.#change(workout, { completed: true });
  }

  #upload(done: Run) {
    const startTimestamp = Math.max(this.#context.now(), this.#homeAt);
    const distance = done.km * 1000;
    const totalTime = done.seconds * 1000;
    this.#homeAt = startTimestamp + totalTime;
    const parts = Array.from({ length: 21 }, (_, i) => i / 20);
    const workout = {
      id: `run${this.runs.length}`,
      type: 'RUN',
      recordType: 'PHONE',
      tzOffset: zoneOffsetAt(this.#zone, startTimestamp),
      summary: { startTimestamp, totalTime, movingTime: totalTime, distance },
      waypoints: parts.map((part) => ({ timestamp: startTimestamp + part * totalTime, distance: part * distance })),
    };
    receiveRun(this.#context, upload.parse({ workoutId: done.workout, workout }));
    this.runs.push(done);
  }

  #change({ id, runTitle }: SeenDay, change: { completed?: boolean; skipped?: boolean }) {
    if (change.skipped) this.tell(`skips ${runTitle}`);
    const { __typename: type } = this.ask('UpdateWorkout', { input: { id, ...change } }).updateWorkoutV2;
    if (type === 'UpdateWorkoutLocked') this.refused.push(`${runTitle} on ${this.day}`);
  }

  #move({ id, runTitle }: SeenDay) {
    this.tell(`moves ${runTitle} to the next day`);
    const workouts = [{ id, dayOverride: WEEKDAYS[weekdayOf(this.day) + 1] }];
    this.ask('UpdateWorkoutDays', { input: { workouts } });
    this.#weeks = undefined;
  }

  #look(): Sight {
    const { getActiveOrderV2: order } = this.ask('GetTodayHomeData');
    this.#weeks = order.plan.weeks;
    const {
      getActiveOrderV2: performance,
      getUserMetrics,
      getUserTrophies,
      getPbs,
    } = this.ask('GetAchievementsAndMetrics');
    const { weeks, activeWeekIndex } = performance.plan;
    const next = order.plan.completed && this.ask('GetPlanCongratulations').getActiveOrderV2.plan.predictedPlanTimes;
    return {
      day: this.day,
      isMorning: this.#hour < 12,
      order,
      expected: performance.plan.estimatedRaceTimes,
      estimates: Object.fromEntries(
        weeks[activeWeekIndex].estCurrentRaceTimesV2.map(({ key, secs }: { key: string; secs: number }) => [key, secs]),
      ),
      promises: Object.fromEntries((next || []).map(({ key, value }: Record<string, string>) => [key, value])),
      totals: getUserMetrics,
      trophies: getUserTrophies
        .filter(({ completed }: { completed: boolean }) => completed)
        .map(({ name }: { name: string }) => name),
      bests: Object.fromEntries(getPbs.map(({ id, time }: { id: string; time: number }) => [id.split('_')[0], time])),
    };
  }
}
