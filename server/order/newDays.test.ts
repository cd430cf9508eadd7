import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addDays, asDay, type CalendarDay, daysBetween, weekdayOf } from '../../src/services/calendarDay.ts';
import { WEEKDAYS } from '../plan/index.ts';
import { startTestServer, type TestWorld } from '../testing/index.ts';

/** EDITS=0-499 tries more of them. */
const { EDITS = '0-24' } = process.env;
const MONDAY = asDay('2027-03-15');

const { newWorld, ask, post } = await startTestServer();

interface Run {
  id: string;
  runType: string;
  date: CalendarDay;
  distance: number;
  completed: boolean;
}

interface Edit {
  today: CalendarDay;
  /** What was run in this week, and what the plan asks for after the change. */
  ran: Run[];
  ahead: Run[];
  /** The same after a later change that has nothing to do with days. */
  later: Run[];
  days: string[];
  runsPerWeek: number;
}

const runsOf = async (world: TestWorld): Promise<Run[]> =>
  (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2.plan.weeks
    .flatMap(({ days }: { days: Run[] }) => days)
    .filter(({ runType, date }: Run) => runType && date >= MONDAY)
    .toSorted((a: Run, b: Run) => a.date.localeCompare(b.date));

/** A watch tells of a run, but not which workout it was. */
async function recordBeside(world: TestWorld, { id, date, distance }: Run) {
  const startTimestamp = Date.parse(`${date}T12:00Z`);
  const totalTime = distance * 360_000;
  const summary = { startTimestamp, totalTime, movingTime: totalTime, distance: distance * 1000 };
  const waypoints = [0, 0.5, 1].map((part) => ({
    timestamp: startTimestamp + part * totalTime,
    distance: part * summary.distance,
  }));
  const workout = { id: `run_${id}`, type: 'RUN', recordType: 'PHONE', tzOffset: 0, summary, waypoints };
  const headers = { authorization: `Bearer ${world.accounts.zoe!.idToken}`, 'content-type': 'application/json' };
  const { status } = await post(`${world.address}/rodWorkoutUpload`, { workoutId: null, workout }, headers);
  assert.equal(status, 200);
}

/** Somebody has run most of this week's runs so far, and takes other running days in the evening. */
async function takeNewDays(seed: number): Promise<Edit> {
  let state = seed + 1;
  const draw = (count: number) => (state = (state * 48_271) % 2_147_483_647) % count;
  const pick = <T>(items: readonly T[]) => items[draw(items.length)]!;
  const someDays = (count: number) => {
    const left = [...WEEKDAYS];
    while (left.length > count) left.splice(draw(left.length), 1);
    return left;
  };
  const today = addDays(MONDAY, draw(7));
  const former = someDays(3 + draw(3));
  const plan = {
    ...{ km: pick([10, 21.1, 42.2]), weeks: 16, weeksAgo: pick([2, 4, 8]), raceName: 'Harbour Run' },
    ...{ days: former, longRun: former.at(-1)! },
  };
  const config = { planSeconds: 0, uploadSeconds: 0, runTypeSeconds: 0 };
  const world = await newWorld({ now: `${today}T20:00:00Z`, config, accounts: { zoe: { plan } } });

  const ran: Run[] = [];
  for (const run of await runsOf(world)) {
    if (run.date > today || draw(5) === 0) continue;
    ran.push(run);
    if (draw(3) === 0) await recordBeside(world, run);
    else await ask(world, 'zoe', 'UpdateWorkout', { input: { id: run.id, completed: true } });
  }
  const days = draw(3) === 0 ? former : someDays(3 + draw(4));
  const runsPerWeek = Math.min(days.length, 3 + draw(3));
  const longRun = pick(days);
  const change = (input: object) => ask(world, 'zoe', 'UpdateParameters', { input });
  const stillAhead = async () =>
    (await runsOf(world)).filter(({ id, date }) => date >= today && ran.every((run) => run.id !== id));
  await change({ daysOfWeekRun: days, runsPerWeek, longRun });
  const ahead = await stillAhead();
  await change({ baseUOM: 'MILES' });
  return { today, ran, ahead, later: await stillAhead(), days, runsPerWeek };
}

const isHard = ({ runType }: Run) => !['EASY_RUN', 'RACE'].includes(runType);
const isLong = ({ runType }: Run) => runType === 'LONG_RUN';
const dayOf = ({ date }: Run) => WEEKDAYS[weekdayOf(date)]!;
const outline = (runs: Run[]) => runs.map(({ date, runType }) => `${date} ${runType}`);

/** Pairs of runs, the second of which is still ahead, with the days between them. */
const pairsOf = ({ ran, ahead }: Edit) =>
  ahead.flatMap((second) =>
    [...ran, ...ahead]
      .filter((first) => first !== second && first.date <= second.date)
      .map((first) => ({ first, second, gap: daysBetween(first.date, second.date) })),
  );

/** What a coach would say. Each answers the runs that contradict it. */
const RULES: Record<string, (edit: Edit) => Run[]> = {
  'whoever has run today runs no more today': (edit) =>
    pairsOf(edit).flatMap(({ first, second, gap }) => (gap === 0 ? [first, second] : [])),
  'two hard days meet only where the new days always bring them together': (edit) => {
    const meeting = pairsOf(edit).filter(({ first, second, gap }) => gap === 1 && isHard(first) && isHard(second));
    const isUsual = ({ second }: { second: Run }) =>
      meeting.some((other) => other.second.date > addDays(edit.today, 14) && dayOf(other.second) === dayOf(second));
    return meeting.filter((pair) => !isUsual(pair)).flatMap(({ first, second }) => [first, second]);
  },
  'a long run needs five days after the last one': (edit) =>
    pairsOf(edit).flatMap(({ first, second, gap }) =>
      gap < 5 && isLong(first) && isLong(second) ? [first, second] : [],
    ),
  'nobody runs on other days than their own': ({ ahead, days }) =>
    ahead.filter((run) => run.runType !== 'RACE' && !days.includes(dayOf(run))),
  'a week holds no more runs than were asked for': ({ ran, ahead, runsPerWeek }) => {
    const ofWeek = [...ran, ...ahead].filter(({ date }) => date < addDays(MONDAY, 7));
    return ofWeek.length > Math.max(runsPerWeek, ran.length) ? ofWeek : [];
  },
  'a later change of something else leaves the runs where they are': ({ ahead, later }) =>
    later.filter((run, i) => outline([run])[0] !== outline(ahead)[i]),
};

const [first = 0, last = first] = EDITS.split('-').map(Number);
const found = new Map<string, string[]>();
for (let seed = first; seed <= last; seed++) {
  const edit = await takeNewDays(seed);
  for (const [sentence, rule] of Object.entries(RULES)) {
    const contradiction = rule(edit);
    if (contradiction.length === 0) continue;
    const { today, ran, ahead, days } = edit;
    const story = `Edit ${seed}, on ${today}: ${outline(contradiction).join(', ')}\nran ${outline(ran).join(', ')}\nnow on ${days.join(', ')}: ${outline(ahead.slice(0, 9)).join(', ')}`;
    found.set(sentence, [...(found.get(sentence) ?? []), story]);
  }
}

for (const sentence of Object.keys(RULES)) {
  test(sentence, () => {
    const stories = found.get(sentence) ?? [];
    assert.equal(
      stories.length,
      0,
      `not so after ${stories.length} of ${last - first + 1} edits.\n${stories.slice(0, 4).join('\n')}`,
    );
  });
}
