import assert from 'node:assert/strict';
import { test } from 'node:test';

import { parseDay } from '../../src/services/calendarDay.ts';
import { planById, plansForGoal } from '../order/catalogue.ts';
import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { startTestServer } from '../testing/index.ts';
import { strengthFields, strengthSessions } from './strengthView.ts';
import type { Workout } from './workouts.ts';

const { newWorld, ask } = await startTestServer();

interface Entry {
  exerciseId: string;
  exerciseTitle: string;
  exerciseIsUnilateral: boolean;
  exerciseRequiresDisplay: string;
  exerciseWeight: string;
  exerciseGrades?: { gradeType: string; gradesV2: number[] };
  timer: number | null;
}
interface Session {
  strengthTitle: string;
  duration: number[];
  parts: { partSets: number; partComment: string; exercises: Entry[] }[];
}

/** Later in the week some of a new plan's sessions would have been missed. */
const MONDAY = '2027-01-04T08:00Z';

async function planOf(runner: string, plan?: object) {
  const world = await newWorld({ now: MONDAY, accounts: plan ? { [runner]: { plan } } : {} });
  const { weeks, introComments } = (await ask(world, runner, 'GetWeekDetail')).getActiveOrderV2.plan;
  const days: { __typename: string; id: string }[] = weeks.flatMap((week: { days: object[] }) => week.days);
  const firstWords: string[] = [introComments[0].comment, weeks[0].weeklyComment];
  const ids = (type: string) => days.filter(({ __typename }) => __typename === type).map(({ id }) => id);
  const sessions: Session[] = [];
  for (const workoutId of ids('DayStrength')) {
    const { getWorkout } = await ask(world, runner, 'GetStrengthPartsOverview', { workoutId });
    sessions.push({ ...getWorkout, ...days.find(({ id }) => id === workoutId) });
  }
  return { days, sessions, firstWords };
}

const REPETITION = 3;

test('a session takes about as long as it tells', async () => {
  for (const { duration, parts, strengthTitle } of (await planOf('miles')).sessions) {
    const seconds = parts.flatMap(({ partSets, exercises }) =>
      exercises.map(({ timer, exerciseGrades, exerciseIsUnilateral }) => {
        if (timer) return partSets * timer;
        const { gradeType, gradesV2 } = exerciseGrades!;
        assert.equal(gradesV2.length, partSets);
        const once = gradesV2.reduce((sum, amount) => sum + amount, 0) * (gradeType === 'REPS' ? REPETITION : 1);
        return exerciseIsUnilateral ? 2 * once : once;
      }),
    );
    const share = seconds.reduce((sum, each) => sum + each, 0) / duration[0]!;
    assert.ok(share > 0.6 && share <= 1, `${strengthTitle}: ${share} of ${duration[0]} seconds`);
  }
});

test('whatever somebody learns in a plan, they do at least three times', async () => {
  for (const days of [['FRIDAY'], ['MONDAY', 'FRIDAY'], ['MONDAY', 'WEDNESDAY', 'SATURDAY']]) {
    for (const ability of ['BEGINNER', 'ADVANCED']) {
      const strength = { ability, days, minutes: 45, equipment: ['DB', 'BARBELL', 'BOX'] };
      const { sessions } = await planOf('zoe', { weeks: 12, days: ['TUESDAY', 'THURSDAY', 'SUNDAY'], strength });
      const times = new Map<string, number>();
      for (const { exerciseTitle } of sessions.flatMap(({ parts }) => parts.slice(1).flatMap((part) => part.exercises)))
        times.set(exerciseTitle, (times.get(exerciseTitle) ?? 0) + 1);
      assert.ok(times.size > 6);
      const seldom = [...times].filter(([, count]) => count < 3);
      assert.deepEqual(seldom, [], `${ability} ${days}`);
    }
  }
});

test('whoever can only train on the day after the long run gets some weight for the legs, but nothing heavy', async () => {
  const strength = { ability: 'INTERMEDIATE', days: ['MONDAY'], minutes: 45, equipment: ['DB'] };
  const { sessions } = await planOf('zoe', { weeks: 16, days: ['TUESDAY', 'THURSDAY', 'SUNDAY'], strength });
  const [first, ...others] = sessions.map(({ parts }) => JSON.stringify(parts.slice(1)));
  assert.doesNotMatch(first!, /goblet|deadlift/i);
  assert.match(others.join(), /goblet.*deadlift/i);
  assert.doesNotMatch(others.join(), /jump|last two reps hard/i);
});

test('whoever lifts a barbell is told how to do it safely, and to take it easy where it could come down on them', async () => {
  const strength = { ability: 'INTERMEDIATE', goal: 'ALL_ROUND_STRENGTH', days: ['MONDAY', 'FRIDAY'], minutes: 60 };
  const plan = { weeks: 20, days: ['TUESDAY', 'THURSDAY', 'SUNDAY'] };
  const { sessions } = await planOf('zoe', { ...plan, strength: { ...strength, equipment: ['BARBELL', 'BENCH'] } });
  const parts = sessions.flatMap((session) => session.parts);
  const withBar = parts.filter(({ exercises }) =>
    exercises.some((each) => /Barbell/.test(each.exerciseRequiresDisplay)),
  );
  assert.ok(withBar.length > 20 && withBar.every(({ partComment }) => /^Alone\? Use safety bars/.test(partComment)));
  const hard = parts
    .flatMap(({ exercises }) => exercises)
    .filter(({ exerciseWeight }) => /reps hard/.test(exerciseWeight));
  const titles = new Set(hard.map(({ exerciseTitle }) => exerciseTitle));
  assert.ok(
    titles.has('Front squat') && ![...titles].some((title) => /press|barbell squat/i.test(title)),
    [...titles].join(),
  );
});

test('whoever may come back from a birth or an injury gets gentle sessions, classes and warm-ups, in whichever plan', async () => {
  const strength = { ability: 'ADVANCED', days: ['MONDAY', 'FRIDAY'], minutes: 45, equipment: ['BOX', 'DB'] };
  const goals = ['POST_NATAL', 'INJURY_RECOVERY'] as const;
  for (const planId of new Set(goals.flatMap(plansForGoal).map(({ id }) => id))) {
    const plan = { planId, strength, mobilityDay: 'WEDNESDAY', pilatesDay: 'SATURDAY' };
    const { days, sessions, firstWords } = await planOf('zoe', plan);
    assert.ok(sessions.length >= 10);
    assert.deepEqual([...new Set(sessions.map(({ strengthTitle }) => strengthTitle))], ['Gentle Strength']);
    const exercises = sessions.flatMap(({ parts }) => parts.flatMap((part) => part.exercises));
    assert.doesNotMatch(exercises.map(({ exerciseTitle }) => exerciseTitle).join(), /jump|plank|press up/i);
    assert.ok(sessions.every(({ parts }) => /deadbug/i.test(JSON.stringify(parts))));
    for (const text of [planById(planId)!.description, ...firstWords]) assert.match(text, /midwife.*leak/);
    const rest = JSON.stringify(days);
    assert.match(rest, /hip flexor/i);
    assert.doesNotMatch(rest, /plank|superman|downward dog|cobra/i);
  }
});

test('so does whoever ordered the plan before its sessions told that they are careful', () => {
  const recipe: StrengthRecipe = { type: 'STRENGTH', focus: 'FULL_BODY', phase: 'STRENGTH', minutes: 45, turn: 0 };
  const strength = { ability: 'ADVANCED', goal: 'RUNNING_FOCUS', equipment: ['DB'] } as unknown as StrengthAnswers;
  const today = parseDay('2026-01-05')!;
  const workout = { id: 'day', recipe, date: today } as Workout;
  const titleOf = (isCareful: boolean) => {
    const sessions = strengthSessions([workout], { strength, isCareful, today });
    const { strengthTitle, parts } = strengthFields(workout, { sessions, isCareful, noteOf: () => null });
    return [strengthTitle, /goblet/i.test(JSON.stringify(parts()))];
  };
  assert.deepEqual(
    [titleOf(false), titleOf(true)],
    [
      ['Lasting Strength', true],
      ['Gentle Strength', false],
    ],
  );
});
