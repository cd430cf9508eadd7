import { addDays, type CalendarDay, mondayOf, weekdayOf } from '../../src/services/calendarDay.ts';
import { canBeHard, createHardRuns, taperIntervals } from './hardRuns.ts';
import { clamp, toHalf } from './numbers.ts';
import { canHold, fiveKSecondsAfter, paceSecondsPerKm } from './paces.ts';
import { SHORTEST_RUN_KM } from './start.ts';
import type { PlanAnswers, RunRecipe, Weekday } from './types.ts';
import { hasSecondLongRun, longestOtherKm, type WeekLoad } from './volume.ts';
import {
  MOST_WALK_RUNS,
  RETURN_WALK_WEEKS,
  runBeforeLastWeek,
  stretchOfReturn,
  walkRunOfReturn,
  walkRunOfWeek,
} from './walkRuns.ts';
import { nearestDay, spreadRuns } from './weekdays.ts';

export type Runs = Map<CalendarDay, RunRecipe>;
type WeekRuns = [Weekday, RunRecipe][];

/** How the runs beside the long one share their distance. */
const WEIGHTS = { easy: 1, hard: 1.2, secondLong: 1.9 };
/** Who runs less than this in a week gets used to running first, with some weeks of easy runs only. */
const BASE = { weeklyKm: 10, longestKm: 4, weeks: 4 };
/** After a birth or an injury, this many weeks pass before anything is fast. */
const RETURN_EASY_WEEKS = 9;
/** Long runs that end at the pace of the marathon ahead: in every other week, but not in the first ones or the longest. */
const MARATHON_PACE = { raceKm: [42, 43], fromProgress: 0.3, fromWeek: 5, share: 0.3, km: [3, 12] } as const;
/** For races below a marathon, where nothing else can be fast: the middle of every other long run. */
const LONG_TEMPO = { belowKm: 42, fromWeek: 3, share: 0.2, km: [1.5, 4] } as const;
/** The longest run for each of the last days before a race; the day before it stays free. */
const MOST_KM_DAYS_BEFORE = [0, 5, 7, 8, 10, 10];
const LAST_FAST_DAYS_BEFORE = 3;
/** A run on the start day comes on top of the week. */
const MOST_START_DAY_KM = 5;

const easyRun = (km: number): RunRecipe => ({ type: 'RUN', run: 'EASY_RUN', km });
const longRun = (km: number): RunRecipe => ({ type: 'RUN', run: 'LONG_RUN', km });
const isHard = (run?: RunRecipe) => Boolean(run?.repeats ?? run?.tempoKm ?? run?.marathonKm);

/** Whoever hasn't told how far they run may not be used to fast running. */
const beginsEasily = (answers: PlanAnswers) => isBeginner(answers) || answers.longestKm === null;

const isBeginner = ({ ability }: PlanAnswers) =>
  ability === 'BEGINNER' || ability === 'NEW_TO_RUNNING' || ability === 'RETURNING_TO_RUNNING';

/** Counts from 1 in the week in which the runner begins. */
const ownWeekOf = ({ firstWeek }: PlanAnswers, week: number) => Math.max(1, week - firstWeek + 1);

/** Every run of the plan by its date. */
export function planRuns(answers: PlanAnswers, loads: WeekLoad[]): Runs {
  const { startDate, endDate, joinedOn = startDate } = answers;
  // The faster a runner gets, the further they come in a warm-up.
  const fastestFiveK = fiveKSecondsAfter(answers, loads.length);
  const runsOfWeek = answers.couchToFiveK
    ? createWalkRuns(answers, loads.length - (answers.addedWeeks ?? 0))
    : createWeekRuns(answers, fastestFiveK);
  const runs: Runs = new Map();
  loads.forEach((load, i) => {
    for (const [weekday, run] of runsOfWeek(load, i + 1)) {
      const date = addDays(mondayOf(startDate), 7 * i + weekday);
      // Where the hard days move from one week to the next, two could meet over a Sunday.
      const isTooSoon = weekday === 0 && isHard(run) && isHard(runs.get(addDays(date, -1)));
      if (date >= joinedOn && date <= endDate) runs.set(date, isTooSoon ? easyRun(run.km) : run);
    }
  });
  if (answers.runOnStartDay && startDate === joinedOn && !runs.has(startDate)) {
    const week = runsOfWeek(loads[0]!, 1).map(([, run]) => run);
    runs.set(
      startDate,
      answers.couchToFiveK ? week[0]! : easyRun(Math.min(MOST_START_DAY_KM, ...week.map(({ km }) => km))),
    );
  }
  if (answers.raceKm > 0) leadToRace(runs, answers, fastestFiveK);
  return runs;
}

function createWalkRuns(answers: PlanAnswers, weeks: number) {
  const { runDays, longRunDay, runsPerWeek, fiveKSeconds, returns } = answers;
  const { easy } = spreadRuns(runDays, longRunDay, Math.min(runsPerWeek, MOST_WALK_RUNS) - 1, 0);
  return (_: WeekLoad, week: number): WeekRuns => {
    const own = ownWeekOf(answers, week);
    const run = returns ? walkRunOfReturn(own, fiveKSeconds) : walkRunOfWeek(own, weeks, fiveKSeconds);
    const days = [...easy, longRunDay].sort();
    const leadsToLast = own === weeks - 1 && days.length > 1;
    return days.map((day) => [day, leadsToLast && day === days.at(-1) ? runBeforeLastWeek(fiveKSeconds) : run]);
  };
}

function createWeekRuns(answers: PlanAnswers, fastestFiveK: number) {
  const nextHardRun = createHardRuns(answers.raceKm, answers.terrain, fastestFiveK);
  const walkRuns = createWalkRuns(answers, 0);
  const firstMonday = mondayOf(answers.startDate);
  // The first days are easy, also where they begin with the last run of a week.
  const fastFrom = addDays(answers.joinedOn ?? answers.startDate, beginsEasily(answers) ? 7 : 0);
  const usualDays = [
    answers.longRunDay,
    ...spreadRuns(answers.runDays, answers.longRunDay, answers.runsPerWeek - 1, 0).easy,
  ];

  return (load: WeekLoad, week: number): WeekRuns => {
    if (answers.returns && ownWeekOf(answers, week) <= RETURN_WALK_WEEKS) return walkRuns(load, week);
    const isRaceWeek = load.kind === 'RACE';
    const mainDay = isRaceWeek ? weekdayOf(answers.endDate) : answers.longRunDay;
    const candidates = isRaceWeek ? usualDays.filter((day) => day < mainDay - 1) : answers.runDays;
    const marathonKm = marathonKmIn(answers, load, week);
    // Such a long run takes the place of a hard one.
    const hardRuns = hardRunsIn(answers, load, week, fastestFiveK) - (marathonKm ? 1 : 0);
    const { hard, easy } = spreadRuns(candidates, mainDay, load.otherRuns, Math.max(0, hardRuns));
    // A run next to the long one is easy. Where that holds for all of them, the long run has the fast part.
    const tempoKm = hardRuns > 0 && hard.length === 0 ? longTempoKmIn(answers, load, week) : 0;
    const tapers = isRaceWeek || load.kind === 'TAPER';
    const secondLong = hasSecondLongRun(answers) && !isRaceWeek ? nearestDay(easy, mainDay) : undefined;

    const days = [...hard, ...easy];
    const weights = days.map((day) =>
      hard.includes(day) ? WEIGHTS.hard : day === secondLong ? WEIGHTS.secondLong : WEIGHTS.easy,
    );
    // Runs that find no day are left out; the others don't make up for them.
    const kms = share((load.otherKm * days.length) / load.otherRuns, weights, longestOtherKm(load.longKm));

    const others = days.map((day, i): WeekRuns[number] => {
      const km = kms[i]!;
      // Days that can't be fast yet must not use up a turn of the hard runs.
      const isTooEarly = addDays(firstMonday, 7 * (week - 1) + day) < fastFrom;
      if (!hard.includes(day) || isTooEarly || !canBeHard(km, fastestFiveK)) return [day, easyRun(km)];
      if (tapers) return [day, taperIntervals(km, fastestFiveK)];
      const progress = answers.returns ? 0 : load.progress;
      return [day, nextHardRun(km, { km: load.longKm + load.otherKm, progress })];
    });
    const isResting = load.kind === 'RECOVERY' && load.progress < 0.5;
    const main = isResting ? easyRun(load.longKm) : longRun(load.longKm);
    const fastPart = { ...(marathonKm && { marathonKm }), ...(tempoKm && { tempoKm }) };
    const runs: WeekRuns = [...others, [mainDay, { ...main, ...fastPart }]];
    if (!answers.returns) return runs;
    const stretch = stretchOfReturn(ownWeekOf(answers, week), answers.fiveKSeconds);
    return runs.map(([day, run]) => [day, { ...run, ...stretch }]);
  };
}

/** None for the slowest, whose easy running is at that pace already. */
function marathonKmIn(answers: PlanAnswers, { kind, longKm, progress }: WeekLoad, week: number): number {
  const { raceKm, fromProgress, fromWeek, share, km } = MARATHON_PACE;
  const isMarathon = answers.raceKm >= raceKm[0] && answers.raceKm <= raceKm[1];
  const own = ownWeekOf(answers, week);
  const isTime = own % 2 === 1 && progress >= fromProgress && progress < 1 && own >= fromWeek;
  const [race, easy] = (['RACE', 'EASY'] as const).map((effort) =>
    paceSecondsPerKm(answers.fiveKSeconds, effort, answers.raceKm),
  );
  return isMarathon && kind === 'BUILD' && isTime && race! < easy! ? toHalf(clamp(share * longKm, km[0], km[1])) : 0;
}

/** None for runners who need walks. */
function longTempoKmIn(answers: PlanAnswers, { kind, longKm }: WeekLoad, week: number): number {
  const { belowKm, fromWeek, share, km } = LONG_TEMPO;
  const own = ownWeekOf(answers, week);
  const isTime = kind === 'BUILD' && own % 2 === 1 && own >= fromWeek;
  const suitsRunner = answers.raceKm > 0 && answers.raceKm < belowKm && canHold(answers.fiveKSeconds, 'STEADY');
  return isTime && suitsRunner ? toHalf(clamp(share * longKm, km[0], km[1])) : 0;
}

function hardRunsIn(answers: PlanAnswers, load: WeekLoad, week: number, fastestFiveK: number): number {
  const { kind, isEasy, otherKm, otherRuns } = load;
  const { runsPerWeek, weeklyKm, longestKm, returns, fiveKSeconds } = answers;
  // For those who run and walk in turn, running is hard enough.
  if (!canHold(fiveKSeconds, 'TEMPO')) return 0;
  const lacksBase = (weeklyKm ?? Infinity) < BASE.weeklyKm || (longestKm ?? Infinity) < BASE.longestKm;
  const beginner = isBeginner(answers);
  const own = ownWeekOf(answers, week);
  const easyWeeks = returns ? RETURN_EASY_WEEKS : lacksBase ? BASE.weeks : beginsEasily(answers) ? 1 : 0;
  if (isEasy || kind === 'RECOVERY' || kind === 'COMEBACK' || own <= easyWeeks) return 0;
  // With two runs a week, a beginner would otherwise never have an easy one.
  if (beginner && runsPerWeek === 2 && own % 2 === 0) return 0;
  const tapers = kind === 'TAPER' || kind === 'RACE';
  // Two would be too much of a week whose runs are too short for a tempo.
  const isSmall = !canBeHard(otherKm / otherRuns, fastestFiveK, 'tempo');
  return beginner || returns || lacksBase || tapers || isSmall || runsPerWeek <= 3 || hasSecondLongRun(answers) ? 1 : 2;
}

/** Deals a distance out in half kilometres, each to the run that is furthest behind its weight. */
function share(totalKm: number, weights: number[], mostKm: number): number[] {
  const kms = weights.map(() => SHORTEST_RUN_KM);
  const fill = (i: number) => (kms[i]! < mostKm ? kms[i]! / weights[i]! : Infinity);
  for (let left = totalKm - SHORTEST_RUN_KM * kms.length; left >= 0.5; left -= 0.5) {
    const next = kms.reduce((best, _, i) => (fill(i) < fill(best) ? i : best), 0);
    if (kms[next]! < mostKm) kms[next]! += 0.5;
  }
  return kms;
}

/** The last days hold short runs and one sharpener at most, whichever week they belong to. */
function leadToRace(runs: Runs, { endDate, raceKm, hasNamedRace }: PlanAnswers, fastestFiveK: number) {
  let hasSharpener = false;
  MOST_KM_DAYS_BEFORE.forEach((mostKm, i) => {
    const daysBefore = i + 1;
    const date = addDays(endDate, -daysBefore);
    const run = runs.get(date);
    if (!run) return;
    const km = Math.min(run.km, mostKm);
    const isLate = daysBefore < LAST_FAST_DAYS_BEFORE;
    const sharpens = run.run === 'TAPER_INTERVALS' && !isLate && !hasSharpener && canBeHard(km, fastestFiveK);
    hasSharpener ||= sharpens;
    if (km === 0) runs.delete(date);
    else runs.set(date, sharpens ? taperIntervals(km, fastestFiveK) : easyRun(km));
  });
  runs.set(endDate, { type: 'RUN', run: hasNamedRace || raceKm > 10 ? 'RACE' : 'TIME_TRIAL', km: raceKm });
}
