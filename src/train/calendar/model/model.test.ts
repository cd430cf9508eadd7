import type { DaysOfWeek } from '@/api/enums';
import { addDays, asDay } from '@/services/calendarDay';
import { dateToDaysOfWeek } from '@/text/calendar';

import { NO_EDITS, placeWorkouts } from '../listEditor/weekEdit';
import { byWeekday, createDaysMap, updateDaysMap } from './daysMap';
import { dropzoneHasWorkoutType, getDropzoneStatus } from './dropzoneStatus';
import {
  dateInWeek,
  decodeWorkoutIdentifier,
  encodeDropzoneIdentifier,
  encodeWorkoutIdentifier,
  weekStartOf,
} from './identifiers';
import type { Rearrangement } from './rearrangements';
import {
  type CalendarWeeks,
  createTrainingCalendar,
  outlineOfCalendar,
  updateTrainingCalendar,
} from './trainingCalendar';
import { type CalendarWorkout, outlineOf, type RecordedActivity } from './workouts';

/** Plan week 5 begins on this Monday, and in New York ends with a change of the clocks. */
const MONDAY = asDay('2026-03-02');
const week = (index: number) => weekStartOf(addDays(MONDAY, 7 * (index - 5)));
const weekIndexMap = Object.fromEntries([4, 5, 6, 7].map((index) => [week(index), index]));

function workout(id: string, daysOn: number, fields: Partial<CalendarWorkout> = {}): CalendarWorkout {
  const date = addDays(MONDAY, daysOn);
  return { __typename: 'Day', id, date, day: dateToDaysOfWeek(date), originalWeekIndex: 5, ...fields };
}

const run = workout('run_1', 0);
const oneOff = workout('instant_1', 4, { isInstant: true, date: null, scheduleDate: '2026-03-06T00:00:00.000Z' });
const planned = [
  run,
  workout('done', 1, { completed: true }),
  workout('tempo', 1),
  workout('skipped', 2, { skipped: true }),
  workout('legs', 3, { __typename: 'DayStrength', day: null }),
  workout('recorded', 5, { day: 'SOME_DAY' as never, completed: true, linkedActivitiesV2: [{}] }),
  workout('moved', 7),
  workout('early', 9, { originalWeekIndex: 7 }),
];

const build = (rearrangements: Rearrangement[] = [], activities: RecordedActivity[] | null = []) =>
  createTrainingCalendar({
    date: addDays(MONDAY, 6),
    workouts: planned,
    instantWorkouts: [oneOff],
    activities,
    rearrangements,
    orderInfo: [{ id: 'order', plan: { iconText: 'HM' } } as never],
  });

const idsOn = (calendar: CalendarWeeks, index: number, day: DaysOfWeek) => {
  const { plannedWorkouts, instantWorkouts } = calendar[week(index)]![day];
  return [...plannedWorkouts, ...instantWorkouts].map(({ id }) => id);
};

test('a workout’s id may hold the identifier’s own separator', () => {
  expect(decodeWorkoutIdentifier(encodeWorkoutIdentifier('abc_12', 'MONDAY', week(5)))).toEqual({
    weekStart: week(5),
    dayOfWeek: 'MONDAY',
    workoutId: 'abc_12',
  });
});

test.each([-19, 0, 19])('after a flight over %d hours a week keeps its days', (hours) => {
  const weekStart = new Date(Date.parse(weekStartOf(asDay('2026-03-04'))) + hours * 3_600_000).toISOString();
  expect(dateInWeek(weekStart, 'TUESDAY')).toEqual(new Date(2026, 2, 3));
});

test('workouts lie on their calendar day, and an activity takes its workout’s place on its local day', () => {
  const lateOnSunday = { id: 'a', createdOn: new Date(2026, 2, 8, 23, 30).getTime(), workoutId: 'order_week_5' };
  const abroad = { id: 'b', createdOn: Date.UTC(2026, 2, 4, 20), tzOffset: 13 * 3_600_000 };
  const calendar = build([], [lateOnSunday, abroad] as never[]);
  expect(Object.keys(calendar)).toEqual([3, 4, 5, 6, 7].map(week));
  expect([idsOn(calendar, 5, 'MONDAY'), idsOn(calendar, 5, 'FRIDAY')]).toEqual([['run_1'], ['instant_1']]);
  expect(idsOn(calendar, 5, 'SATURDAY')).toEqual([]);
  expect(calendar[week(5)]!.SUNDAY.activities).toMatchObject([{ id: 'a', linkedPlan: { iconText: 'HM' } }]);
  expect(calendar[week(5)]!.THURSDAY.activities).toMatchObject([{ id: 'b' }]);
  expect(idsOn(calendar, 5, 'THURSDAY')).toEqual(['legs']);
  const undated = [{ id: 'c', createdOn: null, workoutId: 'recorded' }] as never[];
  for (const activities of [undated, null]) expect(idsOn(build([], activities), 5, 'SATURDAY')).toEqual(['recorded']);
});

test.each<[string, string, number, number, DaysOfWeek, string]>([
  ['an open run', 'run_1', 5, 5, 'TUESDAY', 'REPLACE'],
  ['a skipped run', 'run_1', 5, 5, 'WEDNESDAY', 'ALLOWED'],
  ['another kind', 'run_1', 5, 5, 'THURSDAY', 'ALLOWED'],
  ['a one-off run', 'run_1', 5, 5, 'FRIDAY', 'ALLOWED'],
  ['two weeks on', 'run_1', 5, 7, 'MONDAY', 'NOT_ALLOWED'],
  ['two weeks from home, though only one from here', 'moved', 6, 7, 'MONDAY', 'NOT_ALLOWED'],
  ['one week from home, though two from here', 'moved', 6, 4, 'MONDAY', 'ALLOWED'],
  ['a run that would go two weeks from home', 'run_1', 5, 6, 'WEDNESDAY', 'NOT_ALLOWED'],
  ['the same run, from a week nearer to its home', 'moved', 6, 6, 'WEDNESDAY', 'REPLACE'],
  ['no week of the plan', 'run_1', 5, 3, 'MONDAY', 'NOT_ALLOWED'],
  ['no week of the plan, for a one-off run', 'instant_1', 5, 3, 'MONDAY', 'ALLOWED'],
])('a drop on %s', (_, id, from, to, day, status) => {
  const target = {
    activeIdentifier: encodeWorkoutIdentifier(id, 'MONDAY', week(from)),
    activeDropzone: encodeDropzoneIdentifier(week(to), day),
  };
  expect(getDropzoneStatus({ ...target, trainingCalendar: outlineOfCalendar(build()), weekIndexMap })).toBe(status);
});

test('drops move or swap, and a reload with their records gives the same calendar', () => {
  let records: Rearrangement[] = [];
  let calendar = build();
  const drop = (dropped: CalendarWorkout, from: number, oldDay: DaysOfWeek, to: number, newDay: DaysOfWeek) => {
    calendar = updateTrainingCalendar({
      ...{ currentCalendar: calendar, workout: dropped, oldWeek: week(from), oldDay, newWeek: week(to), newDay },
      weekIndexMap,
      setRearrangements: (update) => void (records = update(records)),
    });
  };
  drop(run, 5, 'MONDAY', 5, 'TUESDAY');
  drop(run, 5, 'TUESDAY', 6, 'MONDAY');
  drop(oneOff, 5, 'FRIDAY', 6, 'MONDAY');

  for (const each of [calendar, build(records)]) {
    expect(idsOn(each, 5, 'MONDAY')).toEqual(['tempo']);
    expect(idsOn(each, 5, 'TUESDAY')).toEqual(['done', 'moved']);
    expect(idsOn(each, 6, 'MONDAY')).toEqual(['run_1', 'instant_1']);
  }
  expect(records.map(({ id }) => id)).toEqual(['run_1', 'tempo', 'moved', 'instant_1']);
  const scheduleOverride = new Date(2026, 2, 9).getTime();
  expect(records[0]).toEqual({ id: 'run_1', dayOverride: 'MONDAY', scheduleOverride, weekIndexOverride: 6 });
});

test.each<[DaysOfWeek, string[]]>([
  ['TUESDAY', ['run_1', 'tempo']],
  ['WEDNESDAY', ['run_1']],
  ['THURSDAY', ['run_1']],
  ['FRIDAY', ['run_1']],
])('within a week, a run dropped on %s moves %j, as the indicator has promised', (newDay, moved) => {
  const currentMap = createDaysMap([...planned.slice(0, -1), oneOff], []);
  let records: Rearrangement[] = [];
  const setRearrangements = (update: (prev: Rearrangement[]) => Rearrangement[]) => void (records = update(records));
  updateDaysMap({ currentMap, workout: run, oldDay: 'MONDAY', newDay, setRearrangements });
  expect(records.map(({ id }) => id)).toEqual(moved);

  const swaps = dropzoneHasWorkoutType({
    activeIdentifier: encodeWorkoutIdentifier(run.id, 'MONDAY', week(5)),
    activeDropzone: encodeDropzoneIdentifier(week(5), newDay),
    daysMap: byWeekday((day) => currentMap[day].map(outlineOf)),
  });
  expect(swaps).toBe(moved.length > 1);
});

test.each([null, 'SOME_DAY' as never])(
  'with %s as its weekday, a workout stands on its date when a week is edited',
  (day) => {
    const odd = workout('odd', 2, { day, weekIndex: 5, runTitle: 'Tempo' });
    expect(createDaysMap([odd], []).WEDNESDAY).toEqual([odd]);
    expect(placeWorkouts([odd], NO_EDITS, 5)).toMatchObject([{ dayOfWeek: 'WEDNESDAY' }]);
  },
);
