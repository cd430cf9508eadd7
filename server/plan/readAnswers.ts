import { addDays, type CalendarDay, mondayOf, parseDay, weeksBetween } from '../../src/services/calendarDay.ts';
import { isPossibleTime, possibleTimes } from '../../src/text/constants/raceTimes.ts';
import { ESTIMATE_DISTANCES, type EstimateKey, scaleRaceTime } from './paces.ts';
import type { Ability, PlanAnswers, StrengthAnswers, Terrain, TrainingMode, Weekday } from './types.ts';
import { MOST_WALK_RUNS } from './walkRuns.ts';
import { nearestDay } from './weekdays.ts';

export const WEEKDAYS = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'] as const;
type WeekdayName = (typeof WEEKDAYS)[number];

/** The order's answers in the form in which the app sends them. */
export interface OrderAnswers {
  ability: string;
  /** JSON text of weekday names. */
  days: string;
  longRun: string;
  numberOfDays: string;
  raceTime: string;
  raceTimeType: string;
  raceDate?: string | null;
  raceDay?: string | null;
  raceName?: string | null;
  raceId?: string | null;
  terrain?: string | null;
  planStartDate?: string | null;
  planDistance?: string | null;
  currentWeeklyMileage?: string | null;
  currentLongestRun?: string | null;
  trainingMode?: string | null;
  overrideStartDay?: boolean | null;
  strength?: StrengthAnswers | null;
  mobilityDay?: string | null;
  pilatesDay?: string | null;
}

/** The catalogue's plan, for orders that pick one instead of a distance. */
export interface CataloguePlan {
  id: string;
  planLength: number;
  raceDistance: number;
  /** For plans that are written for one kind of ground. */
  terrain?: 'Hilly';
}

const TIME_TYPES: Record<string, EstimateKey> = {
  Mile: 'MILE',
  '5km': 'FIVE_K',
  '10km': 'TEN_K',
  'Half Marathon': 'HALF',
  Marathon: 'MARATHON',
};

const COUCH_PLANS = ['NEW_TO_RUNNING', 'RETURNING_TO_RUNNING'];
const RECOVERY_PLAN = 'POST_MARATHON_RECOVERY_PLAN';
const RETURN_PLANS = ['POST_NATAL_PLAN', 'POST_INJURY_PLAN'];
/** These are proposed after a birth or an injury, too. */
export const CAREFUL_PLANS = [...RETURN_PLANS, 'RETURNING_TO_RUNNING'];
const MOST_RUNS_ON_RETURN = 4;

/** "10km" and "TEN_K" both name ten kilometres. */
export const estimateKeyOf = (type: string): EstimateKey =>
  TIME_TYPES[type] ?? (type in ESTIMATE_DISTANCES ? (type as EstimateKey) : 'FIVE_K');

/** "25:00" and "1:45:00" as seconds. */
const parseClock = (text: string): number =>
  text.split(':').reduce((total, part) => total * 60 + (Number(part) || 0), 0);

export const weekdayNumber = (name: string | null | undefined): Weekday | null => {
  const index = WEEKDAYS.indexOf(name?.toUpperCase() as WeekdayName);
  return index < 0 ? null : index;
};

const kmOf = (raceTimeType: string) => ESTIMATE_DISTANCES[estimateKeyOf(raceTimeType)];

export const isPossibleRaceTime = (raceTime: string, raceTimeType: string) =>
  isPossibleTime(kmOf(raceTimeType), parseClock(raceTime));

/** Of a runner who has told no time, or one that nobody can run. */
export const ASSUMED_FIVE_K = 1800;

/** Who wrote 51 seconds instead of minutes gets safe paces, until the time is put right. */
export const believedFiveK = (seconds: number) => (seconds < possibleTimes(5)[0] ? ASSUMED_FIVE_K : seconds);

/** What a time over any distance means for 5 km. The world's best half marathon would mean more than anybody can run. */
export const asFiveK = (seconds: number, km: number) => Math.max(possibleTimes(5)[0], scaleRaceTime(seconds, km, 5));

export function fiveKSecondsOf(raceTime: string, raceTimeType: string): number {
  const [seconds, km] = [parseClock(raceTime), kmOf(raceTimeType)];
  return seconds < possibleTimes(km)[0] ? ASSUMED_FIVE_K : asFiveK(seconds, km);
}

/** An empty text is no answer; "0.00" is one. */
const numberOrNull = (text: string | null | undefined) => (text && Number(text) >= 0 ? Number(text) : null);

const TERRAINS: Terrain[] = ['FLAT', 'ROLLING', 'MODERATE', 'HILLY'];

/** A race whose course is not known yet counts as flat. */
const terrainOf = (name = '') => TERRAINS.find((terrain) => terrain === name.toUpperCase()) ?? 'FLAT';

function parseDays(text: string): Weekday[] {
  const names = JSON.parse(text || '[]') as string[];
  return names.map(weekdayNumber).filter((day) => day !== null);
}

/** First and last day. A plan without a start is counted back from its race, if it has one. */
function periodOf(answers: OrderAnswers, weeks: number, lastDay: Weekday, usualStart: CalendarDay) {
  const raceDate = parseDay(answers.raceDate);
  const ownStart = parseDay(answers.planStartDate);
  if (raceDate && !ownStart) return { startDate: addDays(mondayOf(raceDate), -7 * (weeks - 1)), endDate: raceDate };
  const startDate = ownStart ?? usualStart;
  return { startDate, endDate: raceDate ?? addDays(mondayOf(startDate), 7 * (weeks - 1) + lastDay) };
}

/** An open start counts from today. A plan that has begun when it is ordered is joined on its way. */
export function readAnswers(
  answers: OrderAnswers,
  plan: CataloguePlan,
  today: CalendarDay,
  orderedOn?: CalendarDay,
): PlanAnswers {
  const isCouch = COUCH_PLANS.includes(plan.id);
  const returns = RETURN_PLANS.includes(plan.id);
  const wantedLongRun = weekdayNumber(answers.longRun) ?? (isCouch ? 5 : 6);
  const told = parseDays(answers.days);
  const runsPerWeek = Number(answers.numberOfDays) || told.length || 3;
  const runDays: Weekday[] = told.length >= (isCouch ? 2 : 1) ? told : [1, 3, isCouch ? 5 : wantedLongRun];
  // Days and long run may have been chosen on two phones. Nobody has to run on a day that isn't free.
  const longRunDay = runDays.includes(wantedLongRun) ? wantedLongRun : nearestDay(runDays, wantedLongRun)!;
  const lastDay = isCouch ? longRunDay : (weekdayNumber(answers.raceDay) ?? longRunDay);
  // Whoever has made up their mind to start running needn't wait for a Monday.
  const period = periodOf(answers, plan.planLength, lastDay, isCouch ? today : mondayOf(addDays(today, 6)));
  const isJoined = orderedOn !== undefined && orderedOn > period.startDate && orderedOn <= period.endDate;
  const firstWeek = orderedOn ? Math.max(1, 1 + weeksBetween(period.startDate, orderedOn)) : 1;

  return {
    ability: answers.ability as Ability,
    raceKm: isCouch ? 0 : numberOrNull(answers.planDistance) || plan.raceDistance,
    runsPerWeek: Math.min(runsPerWeek, isCouch ? MOST_WALK_RUNS : returns ? MOST_RUNS_ON_RETURN : 7),
    runDays,
    longRunDay,
    ...period,
    // Whoever orders in the first week starts in the middle of it.
    ...(isJoined && (firstWeek > 1 ? { joinedOn: orderedOn } : { startDate: orderedOn })),
    firstWeek,
    hasNamedRace: Boolean(answers.raceName || answers.raceId),
    runOnStartDay: Boolean(answers.overrideStartDay),
    fiveKSeconds: fiveKSecondsOf(answers.raceTime, answers.raceTimeType),
    terrain: terrainOf(answers.terrain ?? plan.terrain),
    mode: (answers.trainingMode as TrainingMode | null) ?? 'OPTIMAL',
    weeklyKm: numberOrNull(answers.currentWeeklyMileage),
    longestKm: numberOrNull(answers.currentLongestRun),
    couchToFiveK: isCouch,
    recovers: plan.id === RECOVERY_PLAN,
    returns,
    isCareful: CAREFUL_PLANS.includes(plan.id),
    strength: answers.strength?.sessionsPerWeek ? answers.strength : null,
    mobilityDay: weekdayNumber(answers.mobilityDay),
    pilatesDay: weekdayNumber(answers.pilatesDay),
  };
}
