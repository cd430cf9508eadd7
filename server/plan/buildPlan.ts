import { addDays, type CalendarDay, mondayOf, weekdayOf, weeksBetween } from '../../src/services/calendarDay.ts';
import { createHardRuns } from './hardRuns.ts';
import type { PlanAnswers, PlannedDay, PlannedWeek, Recipe, RunRecipe, StrengthRecipe, Weekday } from './types.ts';
import { type WeekLoad, weeklyLoads } from './volume.ts';
import { walkRunOfWeek } from './walkRuns.ts';
import { spreadRuns } from './weekdays.ts';

const STRENGTH_TURNS = ['FULL_BODY', 'LEGS_AND_CORE', 'UPPER_AND_CORE'] as const;

/** The whole plan as facts, week by week. Same answers, same plan. */
export function buildPlan(answers: PlanAnswers): PlannedWeek[] {
  const firstMonday = mondayOf(answers.startDate);
  const weekCount = Math.max(1, weeksBetween(answers.startDate, answers.endDate) + 1);
  const loads = weeklyLoads(answers, weekCount);
  const hardRuns = createHardRuns(answers.raceKm, answers.terrain);
  const extras = createExtras(answers, weekCount);

  return loads.map((load, i) => {
    const index = i + 1;
    const monday = addDays(firstMonday, 7 * i);
    const runs = answers.couchToFiveK
      ? walkRuns(answers, index, weekCount)
      : weekRuns(answers, load, index === weekCount, hardRuns);
    const dated = withinPlan(runs, monday, answers);
    if (index === 1 && answers.runOnStartDay) addStartDayRun(dated, answers, load);
    return { index, monday, kind: load.kind, days: fillWeek(dated, extras(index), monday, answers) };
  });
}

type WeekRuns = Map<Weekday, RunRecipe>;

function walkRuns(answers: PlanAnswers, week: number, weeks: number): WeekRuns {
  const { easy } = spreadRuns(answers.runDays, answers.longRunDay, answers.runsPerWeek - 1, 0);
  const run = walkRunOfWeek(week, weeks, answers.fiveKSeconds);
  return new Map([...easy, answers.longRunDay].map((day) => [day, run]));
}

function weekRuns(
  answers: PlanAnswers,
  load: WeekLoad,
  isLast: boolean,
  hardRuns: ReturnType<typeof createHardRuns>,
): WeekRuns {
  const hasFinish = isLast && answers.raceKm > 0;
  const mainDay = hasFinish ? weekdayOf(answers.endDate) : answers.longRunDay;
  // Nothing after the race, and the day before it stays free.
  const candidates = hasFinish ? answers.runDays.filter((day) => day < mainDay - 1) : answers.runDays;
  const { hard, easy } = spreadRuns(candidates, mainDay, answers.runsPerWeek - 1, hardRunsPerWeek(answers));
  const weekKm = load.longKm + load.otherKm * (answers.runsPerWeek - 1);
  const tapers = load.kind === 'TAPER' || load.kind === 'RACE';

  const runs: WeekRuns = new Map([[mainDay, hasFinish ? finish(answers) : longRun(load)]]);
  for (const day of easy) runs.set(day, { type: 'RUN', run: 'EASY_RUN', km: load.otherKm });
  for (const day of hard) runs.set(day, tapers ? hardRuns.taper(load.otherKm) : hardRuns.next(load.otherKm, weekKm));
  return runs;
}

function hardRunsPerWeek({ ability, runsPerWeek }: PlanAnswers): number {
  if (runsPerWeek < 2) return 0;
  const isBeginner = ability === 'BEGINNER' || ability === 'NEW_TO_RUNNING' || ability === 'RETURNING_TO_RUNNING';
  return isBeginner || runsPerWeek <= 3 ? 1 : 2;
}

const longRun = (load: WeekLoad): RunRecipe => ({ type: 'RUN', run: 'LONG_RUN', km: load.longKm });

function finish(answers: PlanAnswers): RunRecipe {
  const isRace = answers.hasNamedRace || answers.raceKm > 10;
  return { type: 'RUN', run: isRace ? 'RACE' : 'TIME_TRIAL', km: answers.raceKm };
}

function withinPlan(runs: WeekRuns, monday: CalendarDay, answers: PlanAnswers): WeekRuns {
  return new Map(
    [...runs].filter(([day]) => {
      const date = addDays(monday, day);
      return date >= answers.startDate && date <= answers.endDate;
    }),
  );
}

function addStartDayRun(runs: WeekRuns, answers: PlanAnswers, load: WeekLoad) {
  const day = weekdayOf(answers.startDate);
  if (!runs.has(day)) runs.set(day, { type: 'RUN', run: 'EASY_RUN', km: load.otherKm });
}

/** Strength sessions and video classes by weekday. */
function createExtras(answers: PlanAnswers, weekCount: number) {
  let strengthTurn = 0;
  const { strength } = answers;

  function strengthRecipe(week: number, minutes: number): StrengthRecipe {
    const turn = strengthTurn++;
    const phase = week > weekCount - 2 ? 'TAPER' : week <= weekCount / 2 ? 'ENDURANCE' : 'STRENGTH';
    return { type: 'STRENGTH', focus: STRENGTH_TURNS[turn % STRENGTH_TURNS.length]!, phase, minutes, turn };
  }

  return (week: number): [Weekday, Recipe][] => {
    const extras: [Weekday, Recipe][] = [];
    for (const day of strength?.days.slice(0, strength.sessionsPerWeek) ?? []) {
      extras.push([day, strengthRecipe(week, strength!.minutes)]);
    }
    if (answers.mobilityDay !== null) extras.push([answers.mobilityDay, { type: 'MOBILITY', turn: week - 1 }]);
    if (answers.pilatesDay !== null) extras.push([answers.pilatesDay, { type: 'PILATES', turn: week - 1 }]);
    return extras;
  };
}

/** Runs first on their day, then the rest; a day without anything is a rest day. */
function fillWeek(
  runs: WeekRuns,
  extras: [Weekday, Recipe][],
  monday: CalendarDay,
  answers: PlanAnswers,
): PlannedDay[] {
  const days: PlannedDay[] = [];
  for (let weekday = 0; weekday < 7; weekday++) {
    const date = addDays(monday, weekday);
    const run = runs.get(weekday);
    const isInPlan = date >= answers.startDate && date <= answers.endDate && run?.run !== 'RACE';
    const others = isInPlan ? extras.filter(([day]) => day === weekday).map(([, recipe]) => recipe) : [];
    const recipes: Recipe[] = run ? [run, ...others] : others.length > 0 ? others : [{ type: 'REST' }];
    for (const recipe of recipes) days.push({ weekday, date, recipe });
  }
  return days;
}
