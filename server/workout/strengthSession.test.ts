/*
 * Runs the strength training generator through many made-up plans and asserts rules about the
 * sessions that come out. A plan starts a fresh generator, asks it for one dated session after the
 * other, and keeps each request beside its answer, with the work listed apart from the warm-up.
 * Broad rules are then checked over combinations of ability, goal, equipment and week shape, while
 * rules about breaks, missed days and tapers replay a short, hand-picked list of days. The
 * generator remembers what was trained, so requests have to come in date order, and one generator
 * must serve one person.
 */
import assert from 'node:assert/strict';
import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { test } from 'node:test';

import type { EquipmentType } from '../../src/api/enums.ts';
import { addDays, parseDay } from '../../src/services/calendarDay.ts';
import { CLASSES, classOfTurn } from './classes.ts';
import { type Exercise, EXERCISES, WORKS } from './exercises.ts';
import { ROUTINES } from './routines.ts';
import {
  createTraining,
  type Entry,
  hasWeight,
  isForLegs,
  isQuick,
  loadOf,
  nameOf,
  type Part,
  type Person,
  secondsOf,
  type Wanted,
} from './strengthSession.ts';

/**
 * This date is a Monday, so an offset of 7 * week + day falls in the same calendar week that the
 * generator counts by. From another weekday, the sessions of one plan week could fall into two
 * weeks of its count.
 */
const MONDAY = parseDay('2026-01-05')!;
const ABILITIES = ['BEGINNER', 'INTERMEDIATE', 'ADVANCED'] as const;
const GOALS = ['RUNNING_FOCUS', 'ALL_ROUND_STRENGTH'] as const;
const GYM: EquipmentType[] = ['DB', 'KB', 'BAND', 'BARBELL', 'BENCH', 'BOX', 'PUB', 'SWISSBALL'];
/**
 * Seventeen kits, from nothing at all to the whole gym. Single items show whether a rule holds
 * with little choice; the pairs matter because some exercises need two things at once.
 */
const KITS: EquipmentType[][] = [
  [],
  ...GYM.map((type) => [type]),
  ...(['DB', 'KB', 'BARBELL', 'BAND'] as const).map((type): EquipmentType[] => [type, 'BENCH']),
  ['KB', 'BAND'],
  ['DB', 'BOX'],
  ['BARBELL', 'BOX'],
  GYM,
];

/** Ways to spread sessions over a week, and what they ask of the legs. */
const WEEKS: [day: number, Pick<Wanted, 'focus' | 'lightLegs'>][][] = [
  [[4, { focus: 'FULL_BODY' }]],
  [
    [0, { focus: 'FULL_BODY', lightLegs: true }],
    [4, { focus: 'FULL_BODY' }],
  ],
  [
    [0, { focus: 'FULL_BODY' }],
    [2, { focus: 'UPPER_AND_CORE' }],
    [4, { focus: 'LEGS_AND_CORE' }],
  ],
  [
    [0, { focus: 'FULL_BODY' }],
    [3, { focus: 'FULL_BODY' }],
  ],
];

interface Session {
  week: number;
  wanted: Wanted;
  parts: Part[];
  /** Without the warm-up. */
  work: Entry[];
}
interface Plan {
  person: Person;
  sessions: Session[];
}

/** A plan that gets heavy in its second half, with every fourth week an easier one. */
function plan(person: Person, way: number, { weeks, ...change }: Partial<Wanted> & { weeks: number }): Plan {
  // The generator holds the runner's progress in its closure. Sharing one between plans would let
  // one person start with the repetitions and weeks of another.
  const next = createTraining();
  const all = Array.from({ length: weeks }, (_, i) =>
    WEEKS[way]!.map(([day, kind]): Session => {
      // The order of the spreads matters: `change` comes last and so wins over phase, minutes and
      // date. With 16 weeks, i = 8 is the first STRENGTH week, and weeks 4, 8, 12 and 16 are easy.
      // In the others `easy` stays absent instead of false, because the generator falls back on
      // the phase TAPER by `??`, and false would switch that off.
      const wanted: Wanted = {
        ...kind,
        phase: i >= weeks / 2 ? 'STRENGTH' : 'ENDURANCE',
        minutes: 45,
        date: addDays(MONDAY, 7 * i + day),
        ...(i % 4 === 3 && { easy: true }),
        ...change,
      };
      const { parts } = next(wanted, person);
      // Weeks count from 1 here, while i counts from 0. The warm-up is always the first part, so
      // slicing it off leaves the work.
      return { week: i + 1, wanted, parts, work: parts.slice(1).flatMap(({ exercises }) => exercises) };
    }),
  );
  return { person, sessions: all.flat() };
}

/** Every kind of person, with every kind of week. */
const plans = (change: Partial<Wanted> & { weeks: number }, abilities: readonly Person['ability'][] = ABILITIES) =>
  abilities.flatMap((ability) =>
    GOALS.flatMap((goal) =>
      KITS.flatMap((equipment) => WEEKS.map((_, way) => plan({ ability, goal, equipment }, way, change))),
    ),
  );

const titles = (work: Entry[]) => work.map(({ exercise }) => exercise.title);
const describe = ({ person }: Plan, { week, wanted, parts }: Session) =>
  JSON.stringify([person, week, wanted, parts.map(({ sets, exercises }) => [sets, ...titles(exercises)])]);

/**
 * Stops at the first session that breaks the rule and prints the person, the request and the
 * titles, which is enough to replay it. A plan without sessions passes, so a rule that filters
 * sessions or uses `every` needs its own lower bound to mean anything.
 */
function everySession(all: Plan[], holds: (session: Session, plan: Plan) => boolean) {
  for (const each of all) {
    const wrong = each.sessions.find((session) => !holds(session, each));
    if (wrong) assert.fail(describe(each, wrong));
  }
}

/**
 * Mirrors what the generator treats as light. In light sessions nobody gets further and
 * repetitions start low, so rules about growth or length must leave them out.
 */
const isUsual = ({ wanted }: Session) => !wanted.easy && wanted.phase !== 'TAPER';

/**
 * Built once and read by several tests: 3 abilities, 2 goals, 17 kits and 4 week shapes make 408
 * plans. Tests must not change these sessions, or later tests would see the change.
 */
const PLANS = plans({ weeks: 16 });

const JUMPS = /jump|hop|skip|burpee|jog|run on the spot|drill|fast feet|ankling/i;
const PRESSES =
  /plank|press.?up|\bcrunch|twist|superman|deadbug|leg raise$|mountain|extension|barbell|overhead|cobra|dog/i;
const GENTLE = ['Abductor side leg raise', 'Lateral leg raise', 'Deadbug'];
/**
 * Jumping words count in title and description, pressing words in the title alone. The GENTLE
 * titles would match the pressing words, as "Lateral leg raise" ends in "leg raise", and are
 * excused from those, but not from the jumping ones.
 */
const isHarsh = ({ title, description }: Pick<Exercise, 'title' | 'description'>) =>
  JUMPS.test(`${title} ${description}`) || (PRESSES.test(title) && !GENTLE.includes(title));

test('after a birth or an injury nobody jumps, and nothing presses on the belly', () => {
  // The lower bound of three keeps an almost empty session from passing just because it holds
  // nothing harsh. All parts are searched, so the warm-up has to obey as well.
  everySession(
    plans({ weeks: 16, careful: true }),
    ({ parts, work }) =>
      work.length >= 3 && !parts.some(({ exercises }) => exercises.some(({ exercise }) => isHarsh(exercise))),
  );
  // Whatever was injured: a heel below a step pulls at its tendon.
  everySession(plans({ weeks: 16, careful: true }), ({ work }) => !titles(work).some((title) => /step/i.test(title)));
  // An id that is not in EXERCISES gives undefined, and isHarsh then throws while taking it apart,
  // so a misspelt id fails the test instead of slipping through.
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
  for (const { person, sessions } of plans({ weeks: 4 }, ['BEGINNER'])) {
    const learnt = new Set(sessions.flatMap(({ work }) => titles(work)));
    assert.ok(learnt.size <= 8, `${JSON.stringify(person)}: ${[...learnt]}`);
    // The warm-up changes with every four weeks trained. Weeks 1 to 4 have 0 to 3 weeks before
    // them, which all round down to month 0, so four titles in total means that light days and
    // easy weeks don't alter it either.
    assert.equal(new Set(sessions.flatMap(({ parts }) => titles(parts[0]!.exercises))).size, 4);
  }
});

test('a beginner never jumps, and lifts no barbell', () => {
  everySession(plans({ weeks: 26 }, ['BEGINNER']), ({ parts }) =>
    parts.every(({ exercises }) =>
      exercises.every(({ exercise, isHeavy }) => !exercise.jumps && !isHeavy && !exercise.needs.includes('BARBELL')),
    ),
  );
});

test('after the first week at most three movements a week are new', () => {
  for (const { person, sessions } of PLANS) {
    const times = Map.groupBy(
      sessions.flatMap(({ week, work }) => titles(work).map((title) => ({ title, week }))),
      ({ title }) => title,
    );
    // Sessions are in date order and groupBy keeps that order, so the first entry of a title tells
    // the week in which it was met. In the first week everything is new, hence the exception
    // below.
    const firstWeeks = [...times].map(([title, all]) => ({ title, week: all[0]!.week }));
    for (const [week, met] of Map.groupBy(firstWeeks, (first) => first.week)) {
      assert.ok(week === 1 || met.length <= 3, `${JSON.stringify(person)} ${week}: ${met.map(({ title }) => title)}`);
    }
  }
});

test('a movement never gets easier: neither lighter, nor fewer repetitions before the weight is heavy', () => {
  for (const each of PLANS) {
    const before = new Map<string, Entry>();
    for (const session of each.sessions.filter(isUsual)) {
      for (const entry of session.work) {
        const { exercise, amount, isHeavy } = entry;
        // Calm days have a ladder of their own with fewer repetitions, so they are compared among
        // themselves and not with full days. The week shapes have no sessions on consecutive days,
        // so the rule that calms legs on the day after hard work needs no place in this key.
        const isSpared =
          isForLegs(exercise.pattern) && (session.wanted.lightLegs ?? session.wanted.focus === 'UPPER_AND_CORE');
        const key = `${exercise.pattern} ${isSpared}`;
        const last = before.get(key);
        before.set(key, entry);
        if (!last) continue;
        // For the same exercise the repetitions may fall just when the weight turns heavy, for
        // example from 10 to 6. A different exercise starts its repetitions over, so there the
        // load must be greater or the level no lower.
        const isHarder =
          nameOf(last.exercise) === nameOf(exercise)
            ? amount >= last.amount || (isHeavy && !last.isHeavy)
            : loadOf(exercise) > loadOf(last.exercise) || exercise.level >= last.exercise.level;
        if (!isHarder) assert.fail(`${last.exercise.title} ${last.amount}, then ${describe(each, session)}`);
      }
    }
  }
});

test('whatever is new begins with few repetitions, and no weight is heavy at first', () => {
  for (const each of PLANS) {
    const met = new Set<string>();
    for (const session of each.sessions) {
      for (const { exercise, amount, isHeavy } of session.work) {
        const isNew = !met.has(nameOf(exercise));
        met.add(nameOf(exercise));
        // The limits are what an exercise gets when it has been done 0 times: 20 seconds or 8
        // repetitions. A movement done with a greater load has another name and counts as new
        // again.
        if (isNew && (isHeavy || amount > (exercise.seconds ? 20 : 8))) assert.fail(describe(each, session));
      }
    }
  }
});

test('whoever begins in mid-plan begins gently: six weeks without jumps and heavy weights, and two sets at first', () => {
  // The given phase replaces the usual split, so heavy training is asked for from the first day.
  // Hard work needs six trained weeks before it, which makes week 7 the earliest; the first four
  // sessions stay at two sets.
  for (const each of plans({ weeks: 10, phase: 'STRENGTH' })) {
    for (const [i, session] of each.sessions.entries()) {
      const isGentle = session.work.every(({ exercise, isHeavy }) => !isHeavy && !exercise.jumps && !isQuick(exercise));
      const isShort = session.parts.every(({ sets }) => sets === 2);
      if ((session.week <= 6 && !isGentle) || (i < 4 && !isShort)) assert.fail(describe(each, session));
    }
  }
  // The counterpart to the gentle start: without it, a generator that never gave heavy weights
  // would pass.
  const strong = plans({ weeks: 16 }, ['INTERMEDIATE', 'ADVANCED']);
  const hasHeavy = ({ sessions }: Plan) => sessions.some(({ work }) => work.some(({ isHeavy }) => isHeavy));
  assert.ok(strong.filter(({ person }) => person.equipment.includes('DB')).every(hasHeavy));
});

test('a runner who has trained before comes to jump, and begins with the easiest way', () => {
  for (const { person, sessions } of PLANS) {
    const jumps = sessions.flatMap(({ work }) => work).filter(({ exercise }) => exercise.pattern === 'JUMP');
    // Undefined here means that no jump may appear in the whole plan, since the first one is
    // looked up with `?.`. Those who train all-round get POWER in that place, and beginners get no
    // quick work.
    const wanted = person.goal === 'RUNNING_FOCUS' && person.ability !== 'BEGINNER' ? 'Pogo jumps' : undefined;
    assert.equal(jumps[0]?.exercise.title, wanted, JSON.stringify(person));
  }
});

/** Trains on some days of a plan that is in its heavy half, and returns the last session. */
function lastOf(person: Person, days: readonly number[], wanted: Partial<Wanted> = {}) {
  // Each call replays the whole history with a new generator, so asking about one day can't
  // influence the answer for another. The days must ascend and there must be at least one.
  const next = createTraining();
  const all = days.map((day) =>
    next({ focus: 'FULL_BODY', phase: 'STRENGTH', minutes: 45, date: addDays(MONDAY, day), ...wanted }, person),
  );
  return all.at(-1)!;
}
const weeksOf = (count: number) => Array.from({ length: count }, (_, week) => [7 * week, 7 * week + 4]).flat();

test('sessions that were missed make nobody stronger', () => {
  const person: Person = { ability: 'INTERMEDIATE', goal: 'RUNNING_FOCUS', equipment: ['DB'] };
  // Day 14 is exactly 14 days after day 0 and not yet a break, so it must equal a second session
  // on day 7. Day 56 is far beyond it: repetitions and sets start again, as in a very first
  // session.
  for (const [weeksLater, asOn] of [
    [2, [0, 7]],
    [8, [0]],
  ] as const) {
    const next = createTraining();
    const wanted: Wanted = { focus: 'FULL_BODY', phase: 'STRENGTH', minutes: 45, date: MONDAY };
    next(wanted, person);
    for (let week = 1; week < weeksLater; week++) {
      next({ ...wanted, date: addDays(MONDAY, 7 * week), isMissed: true }, person);
    }
    const back = next({ ...wanted, date: addDays(MONDAY, 7 * weeksLater) }, person);
    assert.deepEqual(back.parts, lastOf(person, asOn).parts);
  }
});

test('whoever misses a leg day trains legs the next time', () => {
  for (const ability of ABILITIES) {
    const next = createTraining();
    const person: Person = { ability, goal: 'RUNNING_FOCUS', equipment: ['DB'] };
    const legsOn = (day: number, change: Partial<Wanted>) => {
      const date = addDays(MONDAY, day);
      const { parts } = next({ focus: 'FULL_BODY', phase: 'ENDURANCE', minutes: 45, date, ...change }, person);
      const work = parts.slice(1).flatMap(({ exercises }) => exercises);
      return titles(work.filter(({ exercise }) => isForLegs(exercise.pattern)));
    };
    legsOn(0, { lightLegs: true });
    const missed = legsOn(4, { isMissed: true });
    legsOn(7, { lightLegs: true });
    // A missed request returns before any progress is stored, so the next full day must offer the
    // same leg exercises. Two empty lists would be equal too, which is why the count is checked as
    // well.
    assert.deepEqual(legsOn(11, {}), missed);
    assert.ok(missed.length >= 3);
  }
});

const hasHardWork = ({ parts }: { parts: Part[] }) =>
  parts.some(({ exercises }) => exercises.some((each) => each.isHeavy || isQuick(each.exercise)));

test('whoever has missed every leg day doesn’t begin with jumps', () => {
  const next = createTraining();
  const person: Person = { ability: 'INTERMEDIATE', goal: 'RUNNING_FOCUS', equipment: ['DB'] };
  const usual: Wanted = { focus: 'FULL_BODY', phase: 'STRENGTH', minutes: 45, date: MONDAY };
  for (let week = 0; week < 8; week++) next({ ...usual, date: addDays(MONDAY, 7 * week), lightLegs: true }, person);
  const jumpsIn = (week: number) =>
    next({ ...usual, date: addDays(MONDAY, 7 * week) }, person).parts.some(({ exercises }) =>
      exercises.some(({ exercise }) => exercise.jumps),
    );
  // Calm days add trained weeks but no leg days. The first real leg days are 56, 63 and 70, and
  // hard work needs three of them with the oldest at least 21 days back: on day 77 that is just
  // reached, on day 70 there are only two. The calls must run in this order, as each one also
  // trains.
  assert.deepEqual([8, 9, 10, 11].map(jumpsIn), [false, false, false, true]);
});

test('after three weeks without strength the first sessions are small, and nothing is heavy or jumps for three weeks', () => {
  for (const ability of ['INTERMEDIATE', 'ADVANCED'] as const) {
    const person: Person = { ability, goal: 'RUNNING_FOCUS', equipment: GYM };
    const isSmall = ({ parts }: { parts: Part[] }) => parts.every(({ sets }) => sets === 2);
    const trained = weeksOf(10);
    // The last session was on day 67.
    const isHardOn = (day: number) => hasHardWork(lastOf(person, [...trained, day]));
    assert.ok(!isSmall(lastOf(person, [...trained, 70])));
    // A break begins after more than 14 days. Day 81 is exactly 14 days after day 67 and still
    // hard; day 82 is the first that is not.
    assert.deepEqual([70, 81, 82, 83].map(isHardOn), [true, true, false, false]);
    // The break lowers the session count to 2, so two small sessions follow before it reaches 4.
    // Leg days start over at day 91, and 112 - 21 = 91 makes day 112 the first hard one.
    const back = [91, 95, 98, 102, 105, 109, 112];
    const sessions = back.map((_, i) => lastOf(person, [...trained, ...back.slice(0, i + 1)]));
    assert.deepEqual(sessions.map(isSmall), [true, true, false, false, false, false, false]);
    assert.deepEqual(sessions.map(hasHardWork), [false, false, false, false, false, false, true]);
  }
});

test('whoever has had only calm days for weeks comes back to their legs as gently', () => {
  const person: Person = { ability: 'ADVANCED', goal: 'RUNNING_FOCUS', equipment: GYM };
  const next = createTraining();
  const train = (day: number, lightLegs?: true) =>
    next({ focus: 'FULL_BODY', phase: 'STRENGTH', minutes: 45, date: addDays(MONDAY, day), lightLegs }, person);
  const hasManySets = ({ parts }: { parts: Part[] }) => parts.some(({ sets }) => sets > 2);
  const trained = weeksOf(10).map((day) => train(day, day % 7 === 0 || undefined));
  assert.ok(hasHardWork(trained.at(-1)!));
  // These calm days keep the general break from starting, yet day 84 is more than 16 days after
  // the last leg day, 67. So the leg history alone is cleared, and leg days count again from day
  // 91.
  for (const week of [10, 11, 12]) train(7 * week, true);
  const back = [91, 95, 98, 102, 105].map((day) => train(day));
  assert.deepEqual(back.map(hasManySets), [false, false, true, true, true]);
  assert.ok(!back.some(hasHardWork));
});

test('after a birth or an injury every movement goes on growing, also once hard runs are near', () => {
  const next = createTraining();
  const person: Person = { ability: 'INTERMEDIATE', goal: 'RUNNING_FOCUS', equipment: ['KB'] };
  const reached = new Map<string, number>();
  for (const day of weeksOf(12)) {
    // From day 42 on light legs are asked for too, but careful work must take precedence.
    // Otherwise the legs would change to the calm ladder, whose limit of 12 repetitions could
    // undercut the 15 that unweighted leg work may reach.
    const wanted: Wanted = {
      focus: 'FULL_BODY',
      phase: 'ENDURANCE',
      minutes: 45,
      date: addDays(MONDAY, day),
      careful: true,
      ...(day > 40 && { lightLegs: true }),
    };
    const { parts } = next(wanted, person);
    for (const { exercise, amount } of parts.slice(1).flatMap(({ exercises }) => exercises)) {
      assert.ok(amount >= (reached.get(exercise.id) ?? 0), `${exercise.title} on day ${day}`);
      reached.set(exercise.id, amount);
    }
  }
});

test('shortly before a taper no weight is heavy for the first time, and legs learn nothing new', () => {
  const person: Person = { ability: 'INTERMEDIATE', goal: 'RUNNING_FOCUS', equipment: GYM };
  const legsOf = ({ parts }: { parts: Part[] }) =>
    parts
      .slice(1)
      .flatMap(({ exercises }) => exercises.map(({ exercise }) => exercise))
      .filter(({ pattern }) => isForLegs(pattern))
      .map(({ id }) => id);
  const next = createTraining();
  const days = weeksOf(10).map((day): Wanted => {
    const isLate = day >= 49;
    return {
      focus: 'FULL_BODY',
      phase: isLate ? 'STRENGTH' : 'ENDURANCE',
      minutes: 45,
      date: addDays(MONDAY, day),
      isLate,
    };
  });
  const sessions = days.map((wanted) => next(wanted, person));
  const [before, late] = [sessions.slice(0, 14), sessions.slice(14)];
  // Day 49 has seven trained weeks and enough leg days behind it, so the STRENGTH phase alone
  // would allow jumps and heavy weights at once. Being late is what holds them back.
  assert.ok(!late.some(hasHardWork));
  assert.deepEqual(new Set(late.flatMap(legsOf)).difference(new Set(before.flatMap(legsOf))), new Set());
});

test('legs rest after a day on which they worked hard, also when the plan has changed in between', () => {
  const person: Person = { ability: 'INTERMEDIATE', goal: 'RUNNING_FOCUS', equipment: ['DB'] };
  const hasLoadedLegs = ({ parts }: { parts: Part[] }) =>
    parts.some(({ exercises }) => exercises.some(({ exercise }) => isForLegs(exercise.pattern) && hasWeight(exercise)));
  for (const focus of ['FULL_BODY', 'LEGS_AND_CORE'] as const) {
    // The middle case trains on the day right after a leg day and must have no weights for the
    // legs; one day of rest is enough to bring them back.
    assert.deepEqual(
      [[0], [0, 1], [0, 2]].map((days) => hasLoadedLegs(lastOf(person, days, { focus }))),
      [true, false, true],
    );
  }
});

test('within 14 weeks a beginner with a gym learns a hinge and single-leg work, also with one leg day a week', () => {
  for (const goal of GOALS) {
    for (const [way] of WEEKS.entries()) {
      // Beginners go up a rung from week 5 at the earliest, not in easy weeks, and with one leg
      // movement a week. That leaves at most eight such steps in 14 weeks.
      const { sessions } = plan({ ability: 'BEGINNER', goal, equipment: GYM }, way, { weeks: 14 });
      const learnt = titles(sessions.flatMap(({ work }) => work)).join();
      for (const wanted of [/deadlift/i, /lunge/i, /single leg/i, /goblet/i]) assert.match(learnt, wanted);
    }
  }
});

test('around a hard run the legs work calmly: a few movements without weights, jumps or lunges', () => {
  everySession(
    PLANS.map((each) => ({ ...each, sessions: each.sessions.filter(({ wanted }) => wanted.lightLegs) })),
    ({ parts, work }) => {
      const legs = work.filter(({ exercise }) => isForLegs(exercise.pattern));
      // In an easy week two parts remain, led by SQUAT and HINGE, which gives the lower bound of
      // two. It also keeps the checks with `every` from passing on a session without legs.
      return (
        legs.length >= 2 &&
        legs.length <= 5 &&
        parts[0]!.exercises.every(({ exercise }) => !hasWeight(exercise) && !exercise.jumps) &&
        legs.every(
          ({ exercise, amount }) =>
            !hasWeight(exercise) && !exercise.jumps && exercise.pattern !== 'LUNGE' && amount <= 12,
        )
      );
    },
  );
});

test('before a race and in easy weeks a session is light, however long the usual ones are', () => {
  for (const change of [{ phase: 'TAPER' }, { easy: true }] as const) {
    everySession(plans({ weeks: 12, minutes: 60, ...change }), ({ parts, work }) => {
      // Counts sets per exercise: two parts of two exercises with two sets each make 8, the most a
      // light session may hold.
      const sets = parts.slice(1).reduce((sum, part) => sum + part.sets * part.exercises.length, 0);
      return (
        secondsOf(parts) <= 20 * 60 &&
        sets <= 8 &&
        work.every(({ exercise, isHeavy }) => !exercise.jumps && !isQuick(exercise) && !isHeavy)
      );
    });
  }
});

test('a session takes no longer than was asked for, and soon fills the time of whoever has trained before', () => {
  for (const minutes of [15, 30, 45, 60]) {
    for (const each of plans({ weeks: 12, minutes })) {
      for (const [i, session] of each.sessions.entries()) {
        // A share of 1 is exactly the time asked for. Sessions with few sets by design are excused
        // from the lower limit of 0.6, but not from the upper one.
        const share = secondsOf(session.parts) / 60 / minutes;
        const isShort = i < 4 || !isUsual(session) || each.person.ability === 'BEGINNER';
        const isTwice = new Set(titles(session.work)).size < session.work.length;
        if (share > 1 || (!isShort && share < 0.6) || isTwice) assert.fail(`${share} ${describe(each, session)}`);
      }
    }
  }
});

test('what is done in turn never loads the same muscles', () => {
  everySession(PLANS, ({ parts }) =>
    parts.slice(1).every(({ exercises: [one, other] }) => {
      // Two are enough to compare: the only list with three in turn is the careful one, which
      // these plans don't use, and the partners left over from barbell squats and hinges are two
      // at most.
      const muscles = WORKS[one!.exercise.pattern];
      return !other || !WORKS[other.exercise.pattern].some((muscle) => muscles.includes(muscle));
    }),
  );
});

test('whoever trains for running does less for the upper body than whoever wants all-round strength', () => {
  const shareOf = (goal: Person['goal'], ability: Person['ability'], way: number, change: Partial<Wanted>) => {
    const { sessions } = plan({ ability, goal, equipment: ['DB'] }, way, { weeks: 12, ...change });
    const all = sessions.flatMap(({ work }) => work);
    const ofArms = ['PRESS', 'OVERHEAD', 'ROW', 'ARMS'];
    return all.filter(({ exercise }) => ofArms.includes(exercise.pattern)).length / all.length;
  };
  for (const ability of ABILITIES) {
    for (const way of WEEKS.keys()) {
      // With three days a week, one is for the upper body whatever the goal.
      const most = way === 2 ? 0.95 : 0.82;
      for (const change of [
        { minutes: 30 },
        { minutes: 45 },
        { minutes: 60 },
        { minutes: 30, careful: true as const },
      ]) {
        // With 30 minutes there are three pairs besides the quick work. The runner's hold one
        // upper-body movement in six, the all-round ones two in six, so the ratio is about 0.5 and
        // below the limit.
        const [forRunning, allRound] = GOALS.map((goal) => shareOf(goal, ability, way, change));
        assert.ok(forRunning! < most * allRound!, JSON.stringify([ability, way, change, forRunning, allRound]));
      }
    }
  }
});

test('nobody presses without pulling, nor much more than that', () => {
  for (const all of [PLANS, plans({ weeks: 16, minutes: 15 }), plans({ weeks: 16, minutes: 60, careful: true })]) {
    everySession(all, ({ work }, { person }) => {
      const count = (...patterns: string[]) =>
        work.filter(({ exercise }) => patterns.includes(exercise.pattern)).length;
      const pulls = work.filter(({ exercise }) => /row|pull|fly/i.test(exercise.title)).length;
      const canPull = ['DB', 'KB', 'BAND'].some((type) => person.equipment.includes(type as EquipmentType));
      const presses = count('PRESS', 'OVERHEAD');
      // Two presses need at least one ROW or ARMS movement. With dumbbells, kettlebells or bands a
      // title must also name a real pull; without them the ROW pattern is enough, whatever the
      // exercise is called.
      return presses <= count('ROW', 'ARMS') + 1 && (presses === 0 || (canPull ? pulls > 0 : count('ROW') > 0));
    });
  }
});

test('nobody needs what they don’t have', () => {
  everySession(PLANS, ({ parts }, { person }) => {
    // A low box is a step.
    const owned = ['BW', ...person.equipment, ...(person.equipment.includes('BOX') ? ['STEP'] : [])];
    return parts.every(({ exercises }) =>
      exercises.every(({ exercise }) => exercise.needs.every((type) => owned.includes(type))),
    );
  });

  // Checks the exercise table itself: whatever a text mentions must be listed in `needs`, or
  // people without it would be given the exercise. STEP asks for a preposition, so that a plain
  // "step forward" doesn't count as equipment.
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
  // The path is relative, so the tests have to be started from the directory that contains
  // `assets`.
  const drawn = new Set(globSync('assets/exerciseLotties/*.lottie').map((file) => basename(file, '.lottie')));
  assert.deepEqual(
    EXERCISES.filter(({ id }) => !drawn.has(id)),
    [],
  );
  const met = new Set<string>();
  for (const { sessions } of plans({ weeks: 52, minutes: 60 })) {
    for (const { parts } of sessions) {
      for (const { exercises } of parts) for (const { exercise } of exercises) met.add(exercise.id);
    }
  }
  // No physiotherapist would give these to a runner.
  const risky = /SNATCH|BOX_JUMP_DOWN|SL_BOX_JUMP|BEHIND_THE_HEAD/;
  // Every exercise has a drawing by the check above, so walking through the drawings also finds
  // exercises that no plan ever reaches. Warm-ups count as met, because all parts were collected.
  assert.deepEqual(
    [...drawn].filter((id) => !met.has(id) && !risky.test(id)),
    [],
  );
});
