import assert from 'node:assert/strict';
import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();

interface Entry {
  exerciseId: string;
  exerciseTitle: string;
  exerciseRequires?: string;
  exerciseLottie?: string;
  timer: number | null;
}

async function sessionsOf(runner: string, wishes = {}): Promise<Entry[][][]> {
  const world = await newWorld(wishes);
  const { plan } = (await ask(world, runner, 'GetWeekDetail')).getActiveOrderV2;
  const days = plan.weeks.flatMap((week: { days: { __typename: string; id: string }[] }) => week.days);
  const sessions = [];
  for (const { __typename, id } of days) {
    if (__typename !== 'DayStrength') continue;
    const { parts } = (await ask(world, runner, 'GetStrengthPartsOverview', { workoutId: id })).getWorkout;
    sessions.push(parts.map(({ exercises }: { exercises: Entry[] }) => exercises));
  }
  return sessions;
}

test('a season in a gym shows every exercise that the app has an animation for', async () => {
  const sessions = await sessionsOf('miles');
  const drawn = globSync('assets/exerciseLotties/*.lottie').map((file) => basename(file, '.lottie'));
  const shown = new Set(sessions.flat(2).map(({ exerciseLottie }) => exerciseLottie));
  assert.deepEqual(
    drawn.filter((id) => !shown.has(id)),
    [],
  );

  const titles = new Set(sessions.flat(2).map(({ exerciseTitle }) => exerciseTitle));
  const expected = ['Hurdle hops', 'Staggered Romanian deadlifts', 'YWT raise', 'Plank on Swiss ball'];
  assert.deepEqual(
    expected.filter((title) => !titles.has(title)),
    [],
  );

  const [warmUp, lift, superset] = sessions[0]!;
  assert.equal(
    warmUp!.some(({ timer }) => timer),
    false,
  );
  assert.deepEqual(
    [lift, superset].map((part) => part!.map(({ timer }) => timer)),
    [
      [null, 90],
      [null, null, 60],
    ],
  );
});

test('nobody needs what they don’t have, or does an exercise twice in a session', async () => {
  const strength = { equipment: ['DB'], days: ['TUESDAY', 'FRIDAY'] };
  for (const session of await sessionsOf('zoe', { accounts: { zoe: { plan: { strength } } } })) {
    const exercises = session.flat().filter(({ exerciseId }) => exerciseId !== 'TIMED_REST');
    assert.deepEqual(
      exercises.filter(({ exerciseRequires: type }) => type !== 'BW' && type !== 'DB'),
      [],
    );
    assert.equal(new Set(exercises.map(({ exerciseTitle }) => exerciseTitle)).size, exercises.length);
  }
});
