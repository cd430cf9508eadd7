import assert from 'node:assert/strict';
import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { test } from 'node:test';

import type { EquipmentType } from '../../src/api/enums.ts';
import { CLASSES, classOfTurn } from './classes.ts';
import { type Exercise, EXERCISES } from './exercises.ts';
import { ROUTINES } from './routines.ts';
import { type Part, type Person, secondsOf, strengthSession, type Wanted } from './strengthSession.ts';

const ABILITIES = ['BEGINNER', 'INTERMEDIATE', 'ADVANCED'] as const;
const GOALS = ['RUNNING_FOCUS', 'ALL_ROUND_STRENGTH'] as const;
const FOCUSES = ['FULL_BODY', 'LEGS_AND_CORE', 'UPPER_AND_CORE'] as const;
const GYM: EquipmentType[] = ['DB', 'KB', 'BAND', 'BARBELL', 'BENCH', 'BOX', 'PUB', 'SWISSBALL'];
const KITS: EquipmentType[][] = [
  [],
  ...GYM.map((type) => [type]),
  ...(['DB', 'KB', 'BARBELL', 'BAND'] as const).map((type): EquipmentType[] => [type, 'BENCH']),
  ['DB', 'BOX'],
  ['BARBELL', 'BOX'],
  GYM,
];

interface Case {
  wanted: Wanted;
  person: Person;
  parts: Part[];
}

/** Every kind of person, in every week and with every focus. */
function* sessions(change: Partial<Wanted> & { weeks: number }, abilities: readonly Person['ability'][] = ABILITIES) {
  const { weeks, ...rest } = change;
  for (const ability of abilities)
    for (const goal of GOALS)
      for (const equipment of KITS)
        for (const minutes of rest.minutes ? [rest.minutes] : [30, 45, 60])
          for (let week = 1; week <= weeks; week++)
            for (const focus of FOCUSES) {
              const phase = week > weeks / 2 ? 'STRENGTH' : 'ENDURANCE';
              const wanted: Wanted = { focus, phase, week, ...rest, minutes };
              const person = { ability, goal, equipment };
              yield { wanted, person, parts: strengthSession(wanted, person) } satisfies Case;
            }
}

const exercisesOf = (parts: Part[]): Exercise[] => parts.flatMap((part) => part.exercises.map((each) => each.exercise));
const namesOf = (parts: Part[]) => exercisesOf(parts).map(({ title }) => title);
const describe = ({ wanted, person, parts }: Case) => JSON.stringify([wanted, person, namesOf(parts)]);

const JUMPS = /jump|hop|skip|burpee|jog|run on the spot|drill|fast feet|ankling/i;
const PRESSES =
  /plank|press.?up|crunch|twist|superman|deadbug|leg raise$|mountain|extension|barbell|overhead|cobra|dog/i;
const GENTLE_RAISES = ['Abductor side leg raise', 'Lateral leg raise'];
const isHarsh = ({ title, description }: Pick<Exercise, 'title' | 'description'>) =>
  JUMPS.test(`${title} ${description}`) || (PRESSES.test(title) && !GENTLE_RAISES.includes(title));

test('after a birth or an injury nobody jumps, and nothing presses on the belly', () => {
  for (const each of sessions({ weeks: 16, careful: true })) {
    assert.deepEqual(exercisesOf(each.parts).filter(isHarsh), [], describe(each));
    assert.ok(exercisesOf(each.parts.slice(1)).length >= 3, `too little to do: ${describe(each)}`);
  }
  const named = (id: string) => EXERCISES.find((exercise) => exercise.id === id)!;
  for (const type of ['GENTLE_WARM_UP', 'GENTLE_COOL_DOWN'] as const) {
    assert.deepEqual(ROUTINES[type].map(([id]) => named(id)).filter(isHarsh), []);
  }
  for (const type of ['MOBILITY', 'PILATES'] as const) {
    const classes = [0, 1, 2, 3].map((turn) => CLASSES[type][classOfTurn(type, turn, true)]!);
    assert.deepEqual(classes.flatMap(({ exercises }) => exercises.map(named)).filter(isHarsh), []);
  }
});

test('a beginner learns at most eight movements in the first month, and warms up with the same four', () => {
  for (const goal of GOALS)
    for (const equipment of KITS)
      for (const minutes of [30, 45, 60]) {
        const month = [1, 2, 3, 4].flatMap((week) =>
          FOCUSES.map((focus) =>
            strengthSession({ focus, phase: 'ENDURANCE', minutes, week }, { ability: 'BEGINNER', goal, equipment }),
          ),
        );
        assert.equal(new Set(month.flatMap(([warmUp]) => namesOf([warmUp!]))).size, 4);
        const learnt = new Set(month.flatMap(([, ...parts]) => namesOf(parts)));
        assert.ok(learnt.size <= 8, `${goal} ${equipment}: ${[...learnt]}`);
      }
});

test('a beginner never jumps, and lifts no barbell', () => {
  for (const each of sessions({ weeks: 26 }, ['BEGINNER'])) {
    const wrong = exercisesOf(each.parts).filter(({ jumps, needs }) => jumps || needs.includes('BARBELL'));
    assert.deepEqual(wrong, [], describe(each));
  }
});

test('before a race and in easy weeks a session is light, however long the usual ones are', () => {
  for (const change of [{ phase: 'TAPER' }, { easy: true }] as const) {
    for (const each of sessions({ weeks: 12, ...change })) {
      const [, ...work] = each.parts;
      const sets = work.reduce((sum, part) => sum + part.sets * part.exercises.length, 0);
      assert.ok(secondsOf(each.parts) <= 20 * 60 && sets <= 8, describe(each));
      assert.deepEqual(
        exercisesOf(each.parts).filter(({ jumps, level, pattern }) => jumps || level > 1 || pattern === 'LUNGE'),
        [],
        describe(each),
      );
    }
  }
});

test('a session takes no longer than was asked for, and fills the time of whoever has trained before', () => {
  for (const each of sessions({ weeks: 12 })) {
    const share = secondsOf(each.parts) / 60 / each.wanted.minutes;
    assert.ok(share <= 1 && (each.person.ability === 'BEGINNER' || share > 0.65), `${share} ${describe(each)}`);
    assert.equal(
      new Set(namesOf(each.parts)).size,
      namesOf(each.parts).length,
      `twice in a session: ${describe(each)}`,
    );
  }
});

test('a movement gets harder from week to week, and never easier while it stays', () => {
  for (const ability of ABILITIES) {
    const before = new Map<string, number>();
    for (let week = 1; week <= 12; week++) {
      const person: Person = { ability, goal: 'RUNNING_FOCUS', equipment: ['DB'] };
      const parts = strengthSession({ focus: 'FULL_BODY', phase: 'ENDURANCE', minutes: 45, week }, person);
      for (const { exercise, amount } of parts.flatMap((part) => part.exercises)) {
        assert.ok(amount >= (before.get(exercise.id) ?? 0), `${ability} week ${week}: ${exercise.title} ${amount}`);
        before.set(exercise.id, amount);
      }
    }
  }
});

test('whoever trains for running does less for the upper body than whoever wants all-round strength', () => {
  const shareOf = (goal: Person['goal'], ability: Person['ability']) => {
    const all = FOCUSES.flatMap((focus) =>
      exercisesOf(
        strengthSession({ focus, phase: 'ENDURANCE', minutes: 45, week: 5 }, { ability, goal, equipment: ['DB'] }),
      ),
    );
    return all.filter(({ pattern }) => pattern === 'PUSH' || pattern === 'PULL').length / all.length;
  };
  for (const ability of ['INTERMEDIATE', 'ADVANCED'] as const) {
    assert.ok(shareOf('RUNNING_FOCUS', ability) < 0.75 * shareOf('ALL_ROUND_STRENGTH', ability), ability);
  }
});

test('whoever has weights pulls as often as they push', () => {
  for (const each of sessions({ weeks: 12 }).filter(({ person }) => person.equipment.includes('DB'))) {
    const count = (pattern: Exercise['pattern']) =>
      exercisesOf(each.parts).filter((exercise) => exercise.pattern === pattern).length;
    assert.ok(count('PUSH') <= count('PULL') + 1, describe(each));
  }
});

test('nobody needs what they don’t have', () => {
  for (const each of sessions({ weeks: 12, minutes: 60 })) {
    // A low box is a step.
    const owned = ['BW', ...each.person.equipment, ...(each.person.equipment.includes('BOX') ? ['STEP'] : [])];
    const wrong = exercisesOf(each.parts).filter(({ needs }) => !needs.every((type) => owned.includes(type)));
    assert.deepEqual(wrong, [], describe(each));
  }

  const words: Partial<Record<EquipmentType, RegExp>> = {
    BENCH: /bench/i,
    BARBELL: /barbell/i,
    BOX: /\bbox\b/i,
    DB: /dumbbell/i,
    KB: /kettlebell/i,
    BAND: /\bband/i,
    SWISSBALL: /swiss ball/i,
    STEP: /(on|onto|below) (a|the) step\b/i,
  };
  for (const { title, description, needs } of EXERCISES) {
    const named = Object.entries(words).filter(([, word]) => word.test(`${title} ${description}`));
    const missing = named.filter(([type]) => !needs.includes(type as EquipmentType));
    assert.deepEqual(missing, [], `${title}: ${description}`);
  }
});

test('every exercise has a drawing, and comes to somebody within a year', () => {
  const drawn = new Set(globSync('assets/exerciseLotties/*.lottie').map((file) => basename(file, '.lottie')));
  assert.deepEqual(
    EXERCISES.filter(({ id }) => !drawn.has(id)),
    [],
  );
  const met = new Set<string>();
  for (const phase of ['ENDURANCE', 'STRENGTH'] as const) {
    for (const { parts } of sessions({ weeks: 52, minutes: 60, phase })) {
      for (const { id } of exercisesOf(parts)) met.add(id);
    }
  }
  // No physiotherapist would give it to a runner.
  assert.deepEqual(
    [...drawn].filter((id) => !met.has(id)),
    ['BARBELL_BEHIND_THE_HEAD_SHOULDER_PRESS'],
  );
});
