import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addDays, parseDay } from '../../src/services/calendarDay.ts';
import { CATALOGUE, planById } from '../order/catalogue.ts';
import { allowedWeeks, defaultMileages, type Range } from './bounds.ts';
import { BREAK_DAYS, reachedAfterBreak } from './breaks.ts';
import { buildPlan } from './buildPlan.ts';
import { canForetell, runDuration } from './estimates.ts';
import { sum } from './numbers.ts';
import { fiveKSecondsAfter, paceSecondsPerKm } from './paces.ts';
import { CAREFUL_PLANS, type OrderAnswers, readAnswers, WEEKDAYS } from './readAnswers.ts';
import { runLength, type Step, stepsOf } from './steps.ts';
import { runComment, runDescription, runTitle, weekComment } from './texts.ts';
import type { Ability, PlanAnswers, PlannedWeek, RunRecipe, StrengthRecipe, TrainingMode } from './types.ts';
import { reachedAsTold } from './volume.ts';
import { withWalks } from './walkRuns.ts';

const MONDAY = parseDay('2026-01-05')!;
const DAY = 86_400_000;

/** What the questionnaire lets each level choose. */
const LEVELS: [Ability, mostRuns: number, TrainingMode[], fiveKSeconds: number[]][] = [
  ['BEGINNER', 4, ['OPTIMAL'], [1700, 2100, 2700, 3640]],
  ['INTERMEDIATE', 5, ['OPTIMAL', 'BALANCED'], [1400, 1600, 2400]],
  ['ADVANCED', 6, ['OPTIMAL', 'BALANCED', 'LIFESTYLE'], [1150, 1300, 1800]],
  ['ELITE', 7, ['OPTIMAL', 'BALANCED', 'LIFESTYLE'], [950, 1050, 1400]],
  ['ELITE_PLUS', 7, ['OPTIMAL', 'BALANCED', 'LIFESTYLE'], [820, 900, 1200]],
];
const DAYS_BY_PREFERENCE = [6, 3, 1, 5, 0, 2, 4];

/** Answers as the app sends them for a plan id, with the long run on Sunday. */
function ordered(planId: string, ability: Ability, runs: number, more: Partial<OrderAnswers> = {}): PlanAnswers {
  const days = JSON.stringify(DAYS_BY_PREFERENCE.slice(0, runs).map((day) => WEEKDAYS[day]));
  const raceTime = `0:${LEVELS.find(([level]) => level === ability)![3][1]}`;
  const answers = { ability, days, longRun: 'SUNDAY', numberOfDays: String(runs), raceTime, raceTimeType: '5km' };
  return readAnswers({ ...answers, ...more }, planById(planId)!, MONDAY);
}

type Run = RunRecipe & { date: string };
const runsOf = (...weeks: PlannedWeek[]): Run[] =>
  weeks.flatMap(({ days }) => days.flatMap(({ recipe, date }) => (recipe.type === 'RUN' ? [{ ...recipe, date }] : [])));
const isFinish = ({ run }: Run) => run === 'RACE' || run === 'TIME_TRIAL';
const trainingOf = (...weeks: PlannedWeek[]) => runsOf(...weeks).filter((run) => !isFinish(run));
const kmOf = (...weeks: PlannedWeek[]) => sum(trainingOf(...weeks).map(({ km }) => km));
const longestOf = (...weeks: PlannedWeek[]) => Math.max(0, ...trainingOf(...weeks).map(({ km }) => km));
const hardKmOf = ({ repeats, tempoKm, marathonKm }: Run) =>
  tempoKm ?? marathonKm ?? (repeats ? (repeats.sets * repeats.repeats * repeats.metres) / 1000 : 0);
const isFast = (run: Run) => run.run !== 'LONG_RUN' && hardKmOf(run) > 0;
const hardOf = (...weeks: PlannedWeek[]) => runsOf(...weeks).filter(hardKmOf);
const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY;
const pairsOf = <T>(items: T[]) => items.slice(1).map((item, i) => [items[i]!, item] as const);

/** Every goal, level, mode and number of runs with the edges of what the bounds allow; the rest is drawn by lot. */
function* allowedAnswers(): Generator<PlanAnswers> {
  let seed = 7;
  const pick = <T>(items: readonly T[]): T => items[(seed = (seed * 48271) % 2147483647) % items.length]!;
  const within = ({ min, max }: Range<number>) => pick(Array.from({ length: max - min + 1 }, (_, i) => min + i));

  for (const raceKm of [3, 5, 8, 10, 16.09, 21.1, 30, 42.2, 50]) {
    for (const [ability, mostRuns, modes, times] of LEVELS) {
      // The length is chosen before mode and distances are known.
      const length = allowedWeeks({ raceKm, ability });
      for (let runsPerWeek = 2; runsPerWeek <= mostRuns; runsPerWeek++) {
        for (const weeks of [length.min, within(length), length.max]) {
          const known = { raceKm, ability, runsPerWeek };
          const { totalWeekly: week, longRun: long } = defaultMileages({ ...known, mode: pick(modes) }, weeks);
          for (const weeklyKm of [null, week.min, within(week), week.max]) {
            for (const longestKm of [null, long.min, within(long), long.max]) {
              const days = new Set<number>();
              for (const count = within({ min: runsPerWeek, max: 7 }); days.size < count;) {
                days.add(pick(DAYS_BY_PREFERENCE));
              }
              yield {
                ...ordered('V2_5_8', ability, runsPerWeek),
                ...{ raceKm, weeklyKm, longestKm },
                mode: pick(modes),
                runDays: [...days],
                longRunDay: pick([...days]),
                startDate: addDays(MONDAY, pick([0, 0, 1, 2])),
                endDate: addDays(MONDAY, 7 * (weeks - 1) + pick(DAYS_BY_PREFERENCE)),
                hasNamedRace: pick([true, false]),
                runOnStartDay: pick([true, false, false]),
                fiveKSeconds: pick(times),
                terrain: pick(['FLAT', 'ROLLING', 'MODERATE', 'HILLY'] as const),
              };
            }
          }
        }
      }
    }
  }
}

/** Every catalogue plan for every level that it admits, ending on a Sunday and on a Monday. */
function* catalogueAnswers(): Generator<PlanAnswers> {
  for (const { id, excludedAbilities } of CATALOGUE) {
    for (const [ability, mostRuns] of LEVELS.filter(([level]) => !excludedAbilities.includes(level))) {
      for (let runs = id === 'NEW_YEAR_FIT_PLAN' ? 1 : 2; runs <= mostRuns; runs++) {
        for (const raceDay of ['SUNDAY', 'MONDAY']) yield ordered(id, ability, runs, { raceDay });
      }
    }
  }
}

const PLANS = [...allowedAnswers(), ...catalogueAnswers()].map((answers) => ({ answers, weeks: buildPlan(answers) }));

/** A share of them, each joined on its way by a runner who has done nothing of it. */
const JOINED = PLANS.filter((_, i) => i % 5 === 0).map(({ answers, weeks }, i) => {
  const joined = { ...answers, runOnStartDay: false, firstWeek: 2 + (i % (weeks.length - 1)) };
  return { answers: joined, weeks: buildPlan(joined).slice(joined.firstWeek - 1) };
});

/** Whole weeks of full load; the plan's first day and the days before its race may cut one short. */
const loadWeeks = (weeks: PlannedWeek[], { startDate, endDate, raceKm, returns }: PlanAnswers) =>
  weeks.filter(
    ({ kind, monday, index, days }) =>
      kind === 'BUILD' &&
      !(returns && days.some(isWalkRun)) &&
      (index > 1 || (monday === startDate && trainingOf(weeks[0]!).length === trainingOf(weeks[1]!).length)) &&
      addDays(monday, 6 + (raceKm > 0 ? 7 : 0)) <= endDate,
  );

const isWalkRun = ({ recipe }: PlannedWeek['days'][number]) => recipe.type === 'RUN' && recipe.run === 'WALK_RUN';

type Rule = (weeks: PlannedWeek[], answers: PlanAnswers) => boolean;

const RULES: Record<string, Rule> = {
  'the longest run prepares for the race': (weeks, { raceKm }) =>
    longestOf(...weeks) >= (raceKm >= 100 ? 36 : raceKm >= 42 ? 26 : raceKm >= 21 ? 16 : 0.7 * raceKm),
  'whoever follows the plan can be told a time for its race, if that is no longer than 100 km': (weeks, { raceKm }) =>
    raceKm === 0 || canForetell(longestOf(...weeks), raceKm) === raceKm <= 100,
  'the longest run stays in reason': (weeks, { raceKm }) =>
    longestOf(...weeks) <= (raceKm > 50 ? 55 : raceKm > 43 ? 36 : 34),
  'the first long run is none that the runner has not done': (weeks, { longestKm }) =>
    longestKm === null || longestOf(weeks[0]!) <= Math.max(3, longestKm),
  'the first week is no more than the runner does': (weeks, { weeklyKm, runsPerWeek, runOnStartDay }) =>
    weeklyKm === null || runOnStartDay || kmOf(weeks[0]!) <= Math.max(weeklyKm, 1 + 2 * runsPerWeek),
  'the long run grows by a kilometre or about a sixth at most, and never shrinks': (weeks, answers) =>
    pairsOf(loadWeeks(weeks, answers).map((week) => longestOf(week))).every(
      ([a, b]) => answers.couchToFiveK || (b >= a && b - a <= Math.min(Math.max(1, 0.18 * a), Math.max(3, 0.13 * a))),
    ),
  'a week grows by a kilometre or 15 % at most': (weeks, answers) =>
    pairsOf(loadWeeks(weeks, answers).map((week) => kmOf(week))).every(
      ([a, b]) => answers.couchToFiveK || b - a <= Math.max(1, 0.15 * a),
    ),
  'a lighter week comes after four hard ones at the latest': (weeks) =>
    !weeks.some((_, i) => i >= 4 && weeks.slice(i - 4, i + 1).every(({ kind }) => kind === 'BUILD')) &&
    pairsOf(weeks).every(([a, b]) => b.kind !== 'CUT_BACK' || b.days.some(isWalkRun) || kmOf(b) < kmOf(a)),
  'a week that is called lighter is': (weeks) =>
    pairsOf(weeks).every(
      ([a, b]) =>
        !/lighter week/.test(
          weekComment(
            b.kind,
            b.index,
            b.days.map(({ recipe }) => recipe),
          ),
        ) || kmOf(b) < kmOf(a),
    ),
  'the coach never says the same two weeks running': (weeks) =>
    pairsOf(weeks).every(([a, b]) => {
      const [before, now] = [a, b].map((week) =>
        weekComment(
          week.kind,
          week.index,
          week.days.map(({ recipe }) => recipe),
        ),
      );
      return before !== now;
    }),
  'the coach says something else of each run of a week': (weeks) =>
    weeks.every(({ index, days }) => {
      const said = days.flatMap(({ recipe, weekday }) =>
        recipe.type === 'RUN' ? runComment(recipe, index, weekday) : [],
      );
      return new Set(said).size === said.length;
    }),
  'no title says the kind or the length of its run again': (weeks) =>
    runsOf(...weeks).every((run) => {
      const title = runTitle(run, 'KILOMETERS');
      return !new RegExp(`\\b${run.run.split('_')[0]}\\b`, 'i').test(title) && !title.includes(` ${run.km}km`);
    }),
  'the last week before the race is well below the peak': (weeks, { raceKm, endDate }) => {
    const last = trainingOf(...weeks).filter(({ date }) => daysBetween(date, endDate) < 7);
    const peak = Math.max(...weeks.map((week) => kmOf(week)));
    return raceKm === 0 || sum(last.map(({ km }) => km)) <= Math.max(0.75 * peak, 3 * last.length);
  },
  'the race ends the plan, after short runs, one sharpener at most and a day off': (weeks, { raceKm, endDate }) => {
    const runs = runsOf(...weeks);
    const within = (days: number) => runs.filter((run) => !isFinish(run) && daysBetween(run.date, endDate) <= days);
    if (raceKm === 0) return !runs.some(isFinish);
    return (
      runs.findIndex(isFinish) === runs.length - 1 &&
      runs.at(-1)!.date === endDate &&
      within(6).every(({ km, run }) => km <= 10 && (run === 'EASY_RUN' || run === 'TAPER_INTERVALS')) &&
      within(6).filter(hardKmOf).length <= 1 &&
      !within(2).some(hardKmOf) &&
      within(1).length === 0
    );
  },
  'runs fall on the chosen days, within the plan': (weeks, answers) =>
    answers.couchToFiveK ||
    weeks.every((week) => {
      const runs = trainingOf(week).filter(({ date }) => !answers.runOnStartDay || date !== answers.startDate);
      const isChosen = ({ date }: Run) => answers.runDays.includes(daysBetween(week.monday, date));
      const isInPlan = ({ date }: Run) => date >= answers.startDate && date <= answers.endDate;
      return runs.length <= answers.runsPerWeek && runs.every((run) => run.km >= 2 && isChosen(run) && isInPlan(run));
    }),
  'most running is easy, and hard runs have room to warm up': (weeks, answers) =>
    hardOf(...weeks).every((run) => hardKmOf(run) <= 0.6 * run.km + 0.001) &&
    loadWeeks(weeks, answers).every((week) => sum(hardOf(week).map(hardKmOf)) <= 0.3 * kmOf(week)),
  'nobody runs fast before ten minutes of easy running': (weeks, answers) =>
    weeks.every((week) =>
      hardOf(week).every((run) => {
        const steps = ownSteps(run, week.index, answers, 'TREADMILL');
        const before = steps.slice(
          0,
          steps.findIndex(({ speedDesc }) => speedDesc === 'FAST'),
        );
        return run.run === 'LONG_RUN' || sum(before.map(minutesOf)) >= 10;
      }),
    ),
  'once the work is done, neither the longest run nor any other is longer than before': (weeks) =>
    weeks.every((week, i) => {
      const longestFirst = (of: PlannedWeek) =>
        trainingOf(of)
          .map(({ km }) => km)
          .toSorted((a, b) => b - a);
      const former = weeks.slice(0, i).map(longestFirst);
      return week.kind !== 'TAPER' || longestFirst(week).every((km, at) => former.some((kms) => km <= (kms[at] ?? 0)));
    }),
  'from one walk-run to the next, running on grows by less than as much again, and by eight minutes at most': (
    weeks,
    { couchToFiveK },
  ) =>
    !couchToFiveK ||
    pairsOf(trainingOf(...weeks).map(({ walkRun }) => walkRun!.runSeconds)).every(
      ([a, b]) => b < 2 * a && b - a <= 480,
    ),
  'hard runs never follow each other, and beginners have one a week': (weeks, { ability }) =>
    weeks.every((week) => hardOf(week).length <= (ability === 'BEGINNER' ? 1 : 2)) &&
    pairsOf(hardOf(...weeks)).every(([a, b]) => daysBetween(a.date, b.date) > 1),
  'a run next to a long one is easy': (weeks) =>
    pairsOf(trainingOf(...weeks)).every(
      ([a, b]) =>
        daysBetween(a.date, b.date) > 1 || ![a, b].some(({ run }) => run === 'LONG_RUN') || ![a, b].some(isFast),
    ),
  'who runs only next to the long run has a tempo in every other one of these, and only they have': (
    weeks,
    { raceKm, runDays, longRunDay, fiveKSeconds },
  ) => {
    const isNext = (day: number) => [1, 6].includes((day - longRunDay + 7) % 7);
    const isCrowded = runDays.length > 1 && runDays.every((day) => day === longRunDay || isNext(day));
    const needsTempo = isCrowded && raceKm > 0 && raceKm < 42 && fiveKSeconds < 2400;
    return weeks.every((week) => {
      const hasTempo = trainingOf(week).some(({ run, tempoKm }) => run === 'LONG_RUN' && tempoKm);
      const isTime = needsTempo && week.kind === 'BUILD' && week.index % 2 === 1;
      // The first weeks may have to be easy ones.
      return hasTempo ? isTime && week.index > 2 : !isTime || week.index < 5;
    });
  },
  'who hardly runs begins with four easy weeks': (weeks, { weeklyKm, longestKm }) =>
    (weeklyKm !== 0 && longestKm !== 0) || hardOf(...weeks.slice(0, 4)).length === 0,
  'hills are trained where the race has them, and only there': (weeks, { terrain }) => {
    const kinds = hardOf(...weeks).map(({ run }) => run);
    if (terrain === 'FLAT') return !kinds.includes('HILLS');
    return kinds.includes('HILLS') || kinds.filter((kind) => kind === 'INTERVALS').length < 2;
  },
  'a marathon plan holds some running at marathon pace, except for those who run easily at that pace': (
    weeks,
    { raceKm, fiveKSeconds },
  ) =>
    raceKm !== 42.2 ||
    paceSecondsPerKm(fiveKSeconds, 'RACE', 42.2) >= paceSecondsPerKm(fiveKSeconds, 'EASY') ||
    runsOf(...weeks).filter(({ marathonKm }) => marathonKm).length >= 2,
  'the weeks grow, unless the runner begins with 20 km or 90 minutes in one run': (weeks, answers) => {
    const load = loadWeeks(weeks, answers);
    if (answers.recovers) return true;
    const firstSeconds = longestOf(load[0]!) * paceSecondsPerKm(answers.fiveKSeconds, 'EASY');
    return (
      weeks.some((week) => week.index > load[0]!.index && kmOf(week) > kmOf(load[0]!)) ||
      longestOf(load[0]!) >= 20 ||
      firstSeconds >= 90 * 60
    );
  },
};

/** These hold wherever a runner begins. */
const RULES_OF_BEGINNINGS: Record<string, Rule> = {
  'whoever hardly runs faster than they walk does both in turn, more slowly than in a race, and nothing fast': (
    weeks,
    { fiveKSeconds },
  ) =>
    fiveKSeconds < 2700 ||
    trainingOf(...weeks).every((run) => {
      if (run.run === 'WALK_RUN') return true;
      const own = withWalks(run, fiveKSeconds);
      const [seconds] = runDuration(own, fiveKSeconds);
      return hardKmOf(run) === 0 && own.walkRun!.runSeconds <= 300 && seconds / run.km >= fiveKSeconds / 5;
    }),
  'no beginner runs fast in their first seven days': (weeks, { ability, startDate }) => {
    const { monday } = weeks[0]!;
    const begin = monday > startDate ? monday : startDate;
    return ability !== 'BEGINNER' || hardOf(...weeks).every(({ date }) => daysBetween(begin, date) >= 7);
  },
  'whoever comes back from a birth or an injury walks and runs for six weeks, and runs nothing fast before the tenth': (
    weeks,
    { returns },
  ) =>
    !returns ||
    (runsOf(...weeks.slice(0, 6)).every(({ run }) => run === 'WALK_RUN') &&
      hardOf(...weeks.slice(0, 9)).length === 0 &&
      pairsOf(weeks.slice(5, 7)).every(([a, b]) => kmOf(b) <= 1.25 * kmOf(a))),
};

const RULES_OF_JOINED: Record<string, Rule> = {
  ...RULES_OF_BEGINNINGS,
  'the first long run is none that the runner has not done, and a beginner’s is short': (
    weeks,
    { ability, weeklyKm, longestKm },
  ) =>
    longestOf(weeks[0]!) <=
    Math.max(
      3,
      longestKm ?? (ability === 'BEGINNER' && weeklyKm === null && !weeks[0]!.days.some(isWalkRun) ? 6 : Infinity),
    ),
  'the long run grows by a kilometre or about a sixth at most': (weeks) =>
    pairsOf(weeks.filter(({ kind, days }) => kind === 'BUILD' && !days.some(isWalkRun))).every(
      ([{ level: a }, { level: b }]) => b.longKm - a.longKm <= Math.max(1, 0.18 * a.longKm),
    ),
  'nobody has earned a lighter week in the first three, and one comes after four hard ones at the latest': (weeks) =>
    weeks.slice(0, 3).every(({ kind }) => kind !== 'CUT_BACK') &&
    !weeks.some((_, i) => i >= 4 && weeks.slice(i - 4, i + 1).every(({ kind }) => kind === 'BUILD')),
};

/** Of runners who walk on the way, and of those who come back from a birth or an injury at any pace. */
const WALKING = PLANS.filter(
  ({ answers }, i) => answers.returns || (answers.ability === 'BEGINNER' && i % 3 === 0),
).map(({ answers }, i) => {
  const slow = { ...answers, fiveKSeconds: answers.returns && i % 2 ? answers.fiveKSeconds : 2375 + ((i * 37) % 1200) };
  return { answers: slow, weeks: buildPlan(slow) };
});

/** The run's steps as its runner gets them in that week, with every repeat written out. */
function ownSteps(planned: RunRecipe, week: number, answers: PlanAnswers, surface: 'OUTDOOR' | 'TREADMILL'): Step[] {
  const fiveKSeconds = fiveKSecondsAfter(answers, week - 1);
  const settings = { openWarmup: false, trackIntervals: false, paceTargetsEasyRun: false, fiveKSeconds, surface };
  const run = withWalks(planned, fiveKSeconds, answers.fiveKSeconds);
  const flat = (steps: Step[]): Step[] =>
    steps.flatMap((step) =>
      Array.from({ length: step.repeatValue ?? 0 }, () => flat(step.steps))
        .flat()
        .concat(step.repeatValue ? [] : step),
    );
  return flat(stepsOf(run, { ...settings, unit: 'KILOMETERS', speedTarget: 'PACE' }, 'day'));
}

const minutesOf = ({ durationType, durationValue, treadSpeedMPS }: Step) =>
  (durationType === 'TIME' ? durationValue! : (1000 * durationValue!) / treadSpeedMPS!) / 60;

/** The longest time without a walk or a rest, in minutes. */
function longestStretch(run: RunRecipe, week: number, answers: PlanAnswers): number {
  let [now, longest] = [0, 0];
  for (const step of ownSteps(run, week, answers, 'TREADMILL')) {
    const isRunning = step.intensity !== 'REST' && step.speedDesc !== 'WALK';
    now = isRunning ? now + minutesOf(step) : 0;
    longest = Math.max(longest, now);
  }
  return longest;
}

const RULES_OF_WALKS: Record<string, Rule> = {
  'nobody runs on for twice as long as ever before, nor for a quarter of an hour more': (weeks, answers) => {
    const stretches = weeks.map((week) =>
      Math.max(0, ...trainingOf(week).map((run) => longestStretch(run, week.index, answers))),
    );
    return stretches.every((now, i) => {
      const before = Math.max(0, ...stretches.slice(0, i));
      // The first week may be cut short, and walk-runs have a rule of their own.
      return i < 2 || answers.couchToFiveK || (now < 2 * before && now <= before + 15);
    });
  },
  'whoever walks on their long runs does so in a longer race, as often, and has no pace to hold there': (
    weeks,
    answers,
  ) => {
    const race = runsOf(...weeks).find(isFinish);
    if (!race) return true;
    const trained = weeks.slice(-5, -1).flatMap((week) => trainingOf(week).map((run) => ({ run, week: week.index })));
    const practised = Math.max(...trained.map(({ run, week }) => longestStretch(run, week, answers)));
    const steps = ownSteps(race, weeks.length, answers, 'OUTDOOR');
    const hasWalks = steps.some(({ speedDesc }) => speedDesc === 'WALK');
    return (
      longestStretch(race, weeks.length, answers) < 2 * practised &&
      (!hasWalks || steps.every(({ targetType }) => targetType === 'OPEN'))
    );
  },
};

/** A share of all plans with strength, on one to four of the days that the runner has ticked. */
const STRONG = PLANS.filter((_, i) => i % 9 === 0).map(({ answers }, i) => {
  const days = DAYS_BY_PREFERENCE.filter((_, at) => (i >> at) % 2 === 1 || i % 7 === at);
  const kind = { ability: 'BEGINNER', goal: i % 2 ? 'RUNNING_FOCUS' : 'ALL_ROUND_STRENGTH' } as const;
  const strong = { ...answers, strength: { ...kind, days, sessionsPerWeek: 1 + (i % 4), minutes: 45, equipment: [] } };
  return { answers: strong, weeks: buildPlan(strong) };
});

type Session = StrengthRecipe & { date: string };
const sessionsOf = (...weeks: PlannedWeek[]): Session[] =>
  weeks.flatMap(({ days }) =>
    days.flatMap(({ recipe, date }) => (recipe.type === 'STRENGTH' ? [{ ...recipe, date }] : [])),
  );
const legsOf = (...weeks: PlannedWeek[]) => sessionsOf(...weeks).filter(({ focus }) => focus !== 'UPPER_AND_CORE');
const heavyLegsOf = (weeks: PlannedWeek[]) => legsOf(...weeks).filter(({ lightLegs }) => !lightLegs);
const loadedLegsOf = (...weeks: PlannedWeek[]) =>
  legsOf(...weeks).filter(({ lightLegs, isOnlyLegDay }) => isOnlyLegDay || !lightLegs);
/** The only day of its week without any training. */
const isLastRest = ({ days }: PlannedWeek, date: string) => {
  const rest = days.filter(({ recipe }) => recipe.type === 'REST');
  return rest.length === 1 && rest[0]!.date === date;
};
const isTiring = (run: Run) => isFinish(run) || run.run === 'LONG_RUN' || hardKmOf(run) > 0;

const RULES_OF_STRENGTH: Record<string, Rule> = {
  'no heavy legs or jumps on the day before a hard or long run, on that of a long one, nor on the day after it': (
    weeks,
  ) => {
    const tiring = runsOf(...weeks).filter(isTiring);
    return heavyLegsOf(weeks).every(({ date }) =>
      tiring.every((run) => {
        const days = daysBetween(date, run.date);
        const isLong = run.run === 'LONG_RUN' || isFinish(run);
        return days !== 1 && !(isLong && (days === 0 || days === -1));
      }),
    );
  },
  'legs never work hard on two days running, not in the six days before a race, and not at all in the last two': (
    weeks,
    { raceKm, endDate },
  ) => {
    const legs = heavyLegsOf(weeks);
    return (
      pairsOf(legs).every(([a, b]) => daysBetween(a.date, b.date) > 1) &&
      (raceKm === 0 ||
        (legs.every(({ date }) => daysBetween(date, endDate) > 6) &&
          sessionsOf(...weeks).every(({ date }) => daysBetween(date, endDate) > 2)))
    );
  },
  'everybody trains their legs every week, but for the first ones after a big race': (weeks, { recovers }) =>
    recovers || weeks.every((week) => sessionsOf(week).length === 0 || legsOf(week).length > 0),
  'whoever has a good day for heavy legs uses it': (weeks, { strength, startDate }) =>
    weeks.slice(1, -2).every((week) => {
      const tiring = runsOf(...weeks).filter(isTiring);
      const isGood = (date: string) =>
        !isLastRest(week, date) &&
        !heavyLegsOf(weeks).some((legs) => daysBetween(legs.date, date) === 1) &&
        !runsOf(week).some((run) => run.date === date) &&
        !tiring.some((run) => daysBetween(date, run.date) === 1) &&
        !tiring.some((run) => run.run === 'LONG_RUN' && daysBetween(run.date, date) === 1);
      const good = strength!.days.map((day) => addDays(week.monday, day)).filter(isGood);
      const isOff = week.monday < startDate || ['RECOVERY', 'RACE', 'TAPER'].includes(week.kind);
      return isOff || good.length === 0 || sessionsOf(week).length === 0 || heavyLegsOf([week]).length > 0;
    }),
  'legs meet a weight every week, but never on the day of a long run nor before it': (weeks, { recovers }) => {
    const long = runsOf(...weeks).filter((run) => run.run === 'LONG_RUN' || isFinish(run));
    const loaded = loadedLegsOf(...weeks);
    const isPossible = ({ date }: Session) => !long.some((run) => [0, 1].includes(daysBetween(date, run.date)));
    const isRested = ({ date }: Session) => !loaded.some((legs) => daysBetween(legs.date, date) === 1);
    return (
      loaded.every(isPossible) &&
      weeks.every((week) => {
        const isOff = recovers || ['RECOVERY', 'RACE', 'TAPER'].includes(week.kind);
        const possible = sessionsOf(week).filter((session) => isPossible(session) && isRested(session));
        return isOff || possible.length === 0 || loadedLegsOf(week).length > 0;
      })
    );
  },
  'a day without any training is left, where runs and ticked days allow it': (weeks, { strength }) =>
    weeks.slice(1, -2).every((week) => {
      const runs = runsOf(week);
      const others = strength!.days
        .map((day) => addDays(week.monday, day))
        .filter((date) => !runs.some((run) => run.date === date && run.run === 'LONG_RUN'));
      const couldRest = week.days.some(
        ({ date }) =>
          !runs.some((run) => run.date === date) &&
          others.filter((other) => other !== date).length >= sessionsOf(week).length,
      );
      return !couldRest || week.days.some(({ recipe }) => recipe.type === 'REST');
    }),
  'strength is on the days that were ticked, as often as was asked, and once at most in the week of the race': (
    weeks,
    { strength, startDate, endDate, raceKm },
  ) =>
    weeks.every((week) => {
      const sessions = sessionsOf(week);
      const isWhole = week.monday >= startDate && addDays(week.monday, raceKm > 0 ? 9 : 6) <= endDate;
      return (
        new Set(sessions.map(({ date }) => date)).size === sessions.length &&
        sessions.every(({ date }) => strength!.days.includes(daysBetween(week.monday, date))) &&
        (!isWhole || sessions.length === Math.min(strength!.days.length, strength!.sessionsPerWeek)) &&
        (raceKm === 0 || week.kind !== 'RACE' || sessions.length <= 1)
      );
    }),
  'a day with a run is left alone while there is a free one, around no hard run and beside no other session': (
    weeks,
    { strength, startDate, endDate },
  ) =>
    weeks.slice(1, -2).every((week) => {
      const runs = runsOf(...weeks);
      const hasRun = (date: string) => runs.some((run) => run.date === date);
      const taken = sessionsOf(week).map(({ date }) => date as string);
      const free = strength!.days
        .map((day) => addDays(week.monday, day))
        .filter((date) => date >= startDate && date <= endDate && !hasRun(date) && !isLastRest(week, date))
        .filter((date) => taken.every((other) => Math.abs(daysBetween(date, other)) > 1))
        .filter((date) => !runs.some((run) => isTiring(run) && Math.abs(daysBetween(date, run.date)) === 1));
      return free.length === 0 || !taken.some(hasRun);
    }),
  'a lighter week is one for the muscles, too': (weeks) =>
    weeks.every((week) =>
      sessionsOf(week).every(({ easy = false }) => easy === ['CUT_BACK', 'RECOVERY'].includes(week.kind)),
    ),
};

for (const [where, plans, rules] of [
  ['in every allowed plan', PLANS, { ...RULES, ...RULES_OF_BEGINNINGS }],
  ['in every plan that is joined on its way', JOINED, RULES_OF_JOINED],
  ['in every plan with strength', STRONG, RULES_OF_STRENGTH],
  ['in every plan with walks', WALKING, RULES_OF_WALKS],
] as const) {
  for (const [name, holds] of Object.entries(rules)) {
    test(`${where}, ${name}`, () => {
      const broken = plans.find(({ weeks, answers }) => !holds(weeks, answers));
      const weekText = ({ days }: PlannedWeek) =>
        days.map(({ weekday, recipe }) =>
          [weekday, recipe.type === 'RUN' ? `${recipe.run} ${recipe.km}` : 'focus' in recipe ? recipe.focus : ''].join(
            ' ',
          ),
        );
      if (broken) assert.fail([JSON.stringify(broken.answers), ...broken.weeks.map(weekText)].join('\n'));
    });
  }
}

test('every planned run reads well and adds up, in both units', () => {
  const all = PLANS.flatMap(({ weeks }) => weeks.flatMap(({ days }) => days.map(({ recipe }) => recipe)));
  const recipes = new Map(all.flatMap((recipe) => (recipe.type === 'RUN' ? [[JSON.stringify(recipe), recipe]] : [])));
  const settings = { openWarmup: false, trackIntervals: false, paceTargetsEasyRun: true, fiveKSeconds: 1500 };
  const lengthOf = (steps: Step[]): number =>
    sum(
      steps.map((step) =>
        step.repeatValue
          ? step.repeatValue * lengthOf(step.steps)
          : step.durationType === 'TIME'
            ? 0
            : step.durationValue!,
      ),
    );

  for (const recipe of recipes.values()) {
    for (const unit of ['KILOMETERS', 'MILES'] as const) {
      const steps = stepsOf(recipe, { ...settings, unit, speedTarget: 'PACE', surface: 'OUTDOOR' }, 'day');
      const text = [runDescription(recipe, unit), ...steps.map(({ description }) => description)].join('\n');
      assert.doesNotMatch(text, /\b1 ×|\.\d\d|-\d|(^|\s)0(\.[0-2])?(km|mi)|NaN|undefined/);
      assert.doesNotMatch(text, unit === 'MILES' ? /km/ : /mi\b/);
      assert.ok(recipe.walkRun || Math.abs(lengthOf(steps) - runLength(recipe, unit)) < 0.06, text);
    }
  }
});

/** A share of all plans, each with a week in which the runner changes it. */
const ON_THE_WAY = PLANS.filter(({ answers }, i) => i % 7 === 0 && !answers.couchToFiveK).map((plan, i) => {
  const week = 1 + (i % (plan.weeks.length - 1));
  return { ...plan, reached: { ...plan.weeks[week - 1]!.level, week } };
});

test('a plan that is built again on the way stays as it is', () => {
  for (const { answers, weeks, reached } of ON_THE_WAY) {
    assert.deepEqual(buildPlan(answers, reached), weeks, JSON.stringify({ answers, reached }));
  }
});

test('whoever comes back from a break is asked for no more than they would have run without it', () => {
  for (const { answers, weeks, reached } of ON_THE_WAY.filter(({ answers }) => !answers.recovers && !answers.returns)) {
    const planned = weeks[reached.week]!;
    const back = buildPlan(answers, reachedAfterBreak(reached, BREAK_DAYS, reached.week))[reached.week]!;
    // A taper may begin later, so that there is still time for a long run.
    const isInTraining = planned.kind !== 'TAPER' && planned.kind !== 'RACE';
    assert.ok(!isInTraining || kmOf(back) <= kmOf(planned) + 1, JSON.stringify({ answers, reached, back }));
  }
});

test('who has run lately begins a new plan within a safe step of it, and with most of it for a long goal', () => {
  for (const { answers, weeks, reached } of ON_THE_WAY.filter(({ answers }) => answers.raceKm && !answers.returns)) {
    const { longKm, otherKm } = reached;
    const usualKm = otherKm / Math.max(1, answers.runsPerWeek - 1);
    const habits = { weeklyKm: 0.9 * (longKm + otherKm), bestWeekKm: longKm + otherKm, longestKm: longKm, usualKm };
    const { totalWeekly, longRun } = defaultMileages(answers, weeks.length, habits);
    const begun = { weeklyKm: totalWeekly.default, longestKm: longRun.default, runOnStartDay: false, firstWeek: 1 };
    const [first] = buildPlan({ ...answers, ...begun });
    const story = JSON.stringify({ answers, habits, totalWeekly, longRun });
    assert.ok(first!.level.longKm <= Math.max(3, 0.5 + longKm + Math.max(1, 0.15 * longKm)), story);
    assert.ok(kmOf(first!) <= Math.max(1 + 2 * answers.runsPerWeek, habits.bestWeekKm + 1), story);
    assert.ok(answers.raceKm < 21 || longRun.default >= Math.min(0.9 * longKm, 24), story);

    // Whoever runs less often than before doesn't run much further each time.
    const rarely = defaultMileages({ ...answers, runsPerWeek: 2 }, weeks.length, habits);
    const other = rarely.totalWeekly.default - rarely.longRun.default;
    assert.ok(other <= 1 + Math.max(2, 1.15 * usualKm + 1, 0.3 * rarely.longRun.default), story);
  }
});

test('whoever tells on the way that they run less has such a week next, and safe steps after it', () => {
  for (const { answers, reached } of ON_THE_WAY.filter(({ answers }) => !answers.returns && !answers.recovers)) {
    const told = { ...answers, weeklyKm: 0.5 * (reached.longKm + reached.otherKm), longestKm: 0.5 * reached.longKm };
    const standing = reachedAsTold(told, reached, reached.week + 1);
    if (!standing) continue;
    const ahead = buildPlan(told, standing).slice(reached.week);
    const story = JSON.stringify({ told, reached, ahead: ahead.map(({ level }) => level) });
    assert.ok(kmOf(ahead[0]!) <= Math.max(1 + 2.5 * answers.runsPerWeek, told.weeklyKm + 1), story);
    const steps = pairsOf(ahead.map(({ level }) => level.longKm));
    assert.ok(
      steps.every(([a, b]) => b - a <= Math.max(1, 0.18 * a)),
      story,
    );
  }
});

test('answers that ask for more on the way lead there by safe steps', () => {
  for (const { answers, reached } of ON_THE_WAY) {
    const raised = { ...answers, ability: 'ELITE_PLUS' as const, weeklyKm: 100, longestKm: 30 };
    const levels = [
      reached,
      ...buildPlan(raised, reached)
        .slice(reached.week)
        .map(({ level }) => level),
    ];
    for (const [a, b] of pairsOf(levels)) {
      const [km, nextKm] = [a.longKm + a.otherKm, b.longKm + b.otherKm];
      const isSafe = b.longKm - a.longKm <= Math.max(1, 0.18 * a.longKm) && nextKm - km <= Math.max(1, 0.15 * km);
      assert.ok(isSafe, JSON.stringify({ answers, reached, a, b }));
    }
  }
});

test('the longest run prepares for the race after any change of runs per week, or to the fewest weeks allowed', () => {
  for (const { answers, weeks, reached } of ON_THE_WAY.filter(({ answers }) => answers.raceKm <= 50)) {
    const fewest = Math.max(reached.week + 1, allowedWeeks({ ...answers, reached }).min);
    const changes: Partial<PlanAnswers>[] = [
      { endDate: addDays(answers.endDate, 7 * (fewest - weeks.length)) },
      ...[2, 4, 7].map((runsPerWeek) => ({ runsPerWeek, runDays: DAYS_BY_PREFERENCE })),
    ];
    for (const change of changes) {
      const ahead = buildPlan({ ...answers, ...change }, reached).slice(reached.week);
      const isReady = RULES['the longest run prepares for the race']!(
        [...weeks.slice(0, reached.week), ...ahead],
        answers,
      );
      assert.ok(isReady, JSON.stringify({ answers, reached, change }));
    }
  }
});

test('a marathon plan builds up in waves and tapers', () => {
  const weeks = buildPlan(ordered('V2_42.2_18', 'BEGINNER', 3));
  assert.deepEqual(
    weeks.map((week) => longestOf(week)),
    [6, 7, 8, 6.5, 9, 10.5, 12, 9.5, 14, 16, 18.5, 15, 21.5, 24, 26, 21, 15.5, 5],
  );
});

test('the first week is what the runner says they run', () => {
  const cases: [Ability, runs: number, weekly: string, longest: string, weekKm: number, longKm: number][] = [
    ['ELITE', 6, '80.00', '', 80, 16.5],
    ['ELITE', 4, '80.00', '', 80, 24.5],
    ['ADVANCED', 5, '80.00', '25.00', 80, 25],
    ['INTERMEDIATE', 3, '', '18.00', 33, 18],
    ['BEGINNER', 3, '0.00', '', 7, 3],
    ['BEGINNER', 3, '', '0.00', 7, 3],
  ];
  for (const [ability, runs, currentWeeklyMileage, currentLongestRun, ...expected] of cases) {
    const [first] = buildPlan(ordered('V2_10_12', ability, runs, { currentWeeklyMileage, currentLongestRun }));
    assert.deepEqual([kmOf(first!), longestOf(first!)], expected);
  }
});

test('catalogue plans keep the promise of their names', () => {
  for (const [ability, runs] of LEVELS.slice(1)) {
    const plan = (id: string) => buildPlan(ordered(id, ability, runs));
    const recovery = plan('POST_MARATHON_RECOVERY_PLAN');
    assert.deepEqual(hardOf(...recovery), []);
    assert.ok(pairsOf(recovery).every(([a, b]) => kmOf(a) < kmOf(b)));
    assert.ok(kmOf(recovery.at(-1)!) < kmOf(plan('WINTER_MAINTENANCE')[0]!));

    for (const id of ['HILLY_HALF', 'HILLY_FULL']) {
      assert.ok(hardOf(...plan(id)).filter(({ run }) => run === 'HILLS').length >= 4, id);
    }

    const ultras = [50, 100, 250].map((km) => plan(`SIXTEEN_WEEK_${km}K`));
    assert.ok(
      pairsOf(ultras).every(([a, b]) => longestOf(...b) > longestOf(...a) && kmOf(...b) > kmOf(...a)),
      ability,
    );

    const fiveK = plan('EIGHT_WEEK_5K_IMPROVEMENT');
    assert.ok(kmOf(fiveK[6]!) > 1.1 * kmOf(fiveK[0]!), ability);
    assert.ok(sum(hardOf(fiveK[6]!).map(hardKmOf)) > 1.3 * sum(hardOf(fiveK[0]!).map(hardKmOf)), ability);
  }
});

test('couch to 5K has the runs and days that the runner asked for', () => {
  const answers = { days: '["TUESDAY","THURSDAY","SUNDAY"]', raceDay: 'SATURDAY' };
  const [first] = buildPlan({ ...ordered('NEW_TO_RUNNING', 'BEGINNER', 2, answers), ability: 'NEW_TO_RUNNING' });
  assert.deepEqual(
    runsOf(first!).map(({ date }) => daysBetween(MONDAY, date)),
    [3, 6],
  );
});

test('no plan for the time after a birth or an injury begins with more than 90 seconds of running on', () => {
  for (const id of CAREFUL_PLANS) {
    const [first] = buildPlan(ordered(id, 'BEGINNER', 3));
    assert.ok(
      runsOf(first!).every(({ walkRun }) => walkRun!.runSeconds <= 90),
      id,
    );
  }
});

test('a plan is built in a moment', () => {
  const answers = ordered('V2_50_26', 'ELITE_PLUS', 7);
  const start = performance.now();
  for (let i = 0; i < 20; i++) buildPlan(answers);
  assert.ok((performance.now() - start) / 20 < 50);
});
