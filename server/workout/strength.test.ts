import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { startTestServer } from '../testing/index.ts';
import { strengthFields } from './strengthView.ts';
import type { Workout } from './workouts.ts';

const { newWorld, ask } = await startTestServer();

interface Entry {
  exerciseId: string;
  exerciseTitle: string;
  exerciseIsUnilateral: boolean;
  exerciseGrades?: { gradeType: string; gradesV2: number[] };
  timer: number | null;
}
interface Session {
  strengthTitle: string;
  duration: number[];
  parts: { partSets: number; exercises: Entry[] }[];
}

async function planOf(runner: string, plan?: object) {
  const world = await newWorld(plan ? { accounts: { [runner]: { plan } } } : {});
  const { weeks } = (await ask(world, runner, 'GetWeekDetail')).getActiveOrderV2.plan;
  const days: { __typename: string; id: string }[] = weeks.flatMap((week: { days: object[] }) => week.days);
  const ids = (type: string) => days.filter(({ __typename }) => __typename === type).map(({ id }) => id);
  const sessions: Session[] = [];
  for (const workoutId of ids('DayStrength')) {
    const { getWorkout } = await ask(world, runner, 'GetStrengthPartsOverview', { workoutId });
    sessions.push({ ...getWorkout, ...days.find(({ id }) => id === workoutId) });
  }
  return { days, sessions };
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

test('whoever comes back after a birth gets gentle sessions, classes and warm-ups from the first to the last week', async () => {
  const strength = { ability: 'ADVANCED', days: ['MONDAY', 'FRIDAY'], minutes: 45 };
  const plan = { planId: 'POST_NATAL_PLAN', strength, mobilityDay: 'WEDNESDAY', pilatesDay: 'SATURDAY' };
  const { days, sessions } = await planOf('zoe', plan);
  assert.ok(sessions.length >= 20);
  assert.deepEqual([...new Set(sessions.map(({ strengthTitle }) => strengthTitle))], ['Gentle Strength']);
  const rest = JSON.stringify(days);
  assert.match(rest, /hip flexor/i);
  assert.doesNotMatch(rest, /plank|superman|deadbug|downward dog|cobra/i);
});

test('so does whoever ordered the plan before its sessions told that they are careful', () => {
  const recipe: StrengthRecipe = { type: 'STRENGTH', focus: 'FULL_BODY', phase: 'STRENGTH', minutes: 45, turn: 0 };
  const strength = { ability: 'ADVANCED', goal: 'RUNNING_FOCUS', equipment: ['BOX'] } as unknown as StrengthAnswers;
  const workout = { id: 'day', recipe, firstWeek: 9 } as Workout;
  const sessionOf = (isReturning: boolean) =>
    JSON.stringify(strengthFields(workout, { strength, isReturning, noteOf: () => null }).parts());
  assert.match(sessionOf(false), /jump/i);
  assert.doesNotMatch(sessionOf(true), /jump/i);
});
