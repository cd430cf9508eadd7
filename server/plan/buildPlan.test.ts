import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addDays, asDay, weekdayOf } from '../../src/services/calendarDay.ts';
import { buildPlan } from './buildPlan.ts';
import type { Ability, PlanAnswers, PlannedWeek, RunRecipe } from './types.ts';

const marathon: PlanAnswers = {
  ability: 'INTERMEDIATE',
  raceKm: 42.195,
  runsPerWeek: 4,
  runDays: [0, 2, 4, 6],
  longRunDay: 6,
  startDate: asDay('2026-01-05'),
  endDate: asDay('2026-05-24'),
  hasNamedRace: true,
  runOnStartDay: false,
  fiveKSeconds: 1500,
  terrain: 'FLAT',
  mode: 'OPTIMAL',
  weeklyKm: null,
  longestKm: null,
  couchToFiveK: false,
  strength: null,
  mobilityDay: null,
  pilatesDay: null,
};

const runsOf = (week: PlannedWeek) =>
  week.days.flatMap(({ recipe }) => (recipe.type === 'RUN' ? [recipe as RunRecipe] : []));
const kmOf = (week: PlannedWeek) => runsOf(week).reduce((sum, run) => sum + run.km, 0);
const longest = (week: PlannedWeek) => Math.max(...runsOf(week).map((run) => run.km));

test('a marathon plan builds up in waves, tapers and ends with the race', () => {
  const weeks = buildPlan(marathon);
  assert.deepEqual(
    weeks.slice(0, 19).map(longest),
    [10.5, 12.5, 14.5, 11.5, 16.5, 18.5, 20.5, 16.5, 22.5, 24.5, 26.5, 21, 28.5, 30.5, 32, 25.5, 32, 25.5, 19],
  );
  assert.equal(kmOf(weeks[0]!), 28.5);
  assert.equal(kmOf(weeks[16]!), 65);
  const lastWeek = weeks[19]!;
  assert.equal(runsOf(lastWeek).at(-1)?.run, 'RACE');
  assert.equal(lastWeek.days.find((day) => day.recipe.type === 'RUN' && day.recipe.run === 'RACE')?.date, '2026-05-24');
});

/** A small generator of answers, the same in every run. */
function* someAnswers(count: number): Generator<PlanAnswers> {
  let seed = 7;
  const pick = <T>(items: readonly T[]): T => {
    seed = (seed * 48271) % 2147483647;
    return items[seed % items.length]!;
  };
  const runsFor: Record<string, number[]> = {
    BEGINNER: [2, 3, 4],
    INTERMEDIATE: [2, 3, 4, 5],
    ADVANCED: [2, 3, 4, 5, 6],
    ELITE: [2, 3, 4, 5, 6, 7],
    ELITE_PLUS: [2, 3, 4, 5, 6, 7],
  };
  const fiveK: Record<string, number[]> = {
    BEGINNER: [1700, 2100, 2700, 3600],
    INTERMEDIATE: [1400, 1600, 1900],
    ADVANCED: [1150, 1300, 1450],
    ELITE: [950, 1050, 1150],
    ELITE_PLUS: [830, 900, 980],
  };
  for (let i = 0; i < count; i++) {
    const ability = pick(Object.keys(runsFor)) as Ability;
    const runsPerWeek = pick(runsFor[ability]!);
    const raceKm = pick([5, 8, 10, 16.1, 21.1, 30, 42.195, 50]);
    const fewestWeeks = raceKm <= 8 ? 6 : raceKm <= 15 ? 8 : raceKm <= 30 ? 10 : raceKm < 45 ? 12 : 14;
    const runDays = [0, 1, 2, 3, 4, 5, 6].filter((day) => day < runsPerWeek || pick([true, false]));
    const startDate = addDays(asDay('2026-01-01'), pick([0, 3, 11, 40, 80]));
    yield {
      ...marathon,
      ability,
      runsPerWeek,
      raceKm,
      runDays,
      longRunDay: pick(runDays),
      startDate,
      endDate: addDays(startDate, 7 * pick([fewestWeeks, 16, 20, 25]) - pick([1, 2, 3])),
      hasNamedRace: pick([true, false]),
      runOnStartDay: pick([true, false]),
      fiveKSeconds: pick(fiveK[ability]!),
      terrain: pick(['FLAT', 'ROLLING', 'MODERATE', 'HILLY'] as const),
      mode: pick(['OPTIMAL', 'BALANCED', 'LIFESTYLE'] as const),
    };
  }
}

test('every sensible answer gives a sane plan', () => {
  for (const answers of someAnswers(5_000)) {
    const weeks = buildPlan(answers);
    const check = (ok: boolean, what: string) => ok || assert.fail(`${what}: ${JSON.stringify(answers)}`);
    let lastLoad = 0;
    for (const week of weeks) {
      const runs = runsOf(week);
      const isWhole = week.monday >= answers.startDate;
      check(runs.length <= answers.runsPerWeek + 1, 'too many runs');
      if (week.kind === 'BUILD' && isWhole) {
        check(lastLoad === 0 || kmOf(week) <= lastLoad * 1.2, `${kmOf(week)} km after ${lastLoad}`);
        lastLoad = kmOf(week);
      }
      for (const { weekday, date, recipe } of week.days) {
        assert.equal(weekdayOf(date), weekday);
        if (recipe.type !== 'RUN') continue;
        check(date >= answers.startDate && date <= answers.endDate, `run on ${date}`);
        check(recipe.km >= 2, 'run too short');
        const hardKm =
          ((recipe.repeats?.sets ?? 0) * (recipe.repeats?.repeats ?? 0) * (recipe.repeats?.metres ?? 0)) / 1000;
        check(Math.max(hardKm, recipe.tempoKm ?? 0) <= recipe.km * 0.6 + 0.001, JSON.stringify(recipe));
      }
    }
    check(
      weeks.at(-1)!.days.some((day) => day.date === answers.endDate && day.recipe.type === 'RUN'),
      'no finish',
    );
    const peak = Math.max(...weeks.filter((week) => week.kind === 'BUILD').map(kmOf));
    const raceWeek = kmOf(weeks.at(-1)!) - answers.raceKm;
    check(raceWeek < peak * 0.7, `race week ${raceWeek} of ${peak}`);
  }
});

test('a plan is built in a moment', () => {
  const start = performance.now();
  for (let i = 0; i < 20; i++) buildPlan(marathon);
  assert.ok((performance.now() - start) / 20 < 50);
});
