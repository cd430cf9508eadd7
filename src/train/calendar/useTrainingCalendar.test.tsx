import { act } from '@testing-library/react';

import { DeleteInstantWorkoutDocument } from '@/api';
import { setPhoneWorkoutToMkkvStorage } from '@/services/store';
import { renderHookInApp, server, settle, toast } from '@/testing';

import { keptRun } from '../../../e2e/screens/activities.ts';
import { secondsOf } from '../workout/schedule/scheduledWorkout';
import { encodeDropzoneIdentifier, encodeWorkoutIdentifier } from './model/identifiers';
import { useTrainingCalendar } from './useTrainingCalendar';

const world = { now: '2026-06-10T16:00:00Z' };

async function open(as: string) {
  const { result, client } = await renderHookInApp(useTrainingCalendar, { as, world });
  const weeks = () => Object.keys(result.current.calendar);
  async function loadMore(direction: -1 | 1) {
    act(() => result.current.loadMore(direction));
    await settle();
  }
  return { result, client, weeks, loadMore };
}

test('other weeks cost one request; when that fails the runner hears of it, and the shown ones stay and can be paged again', async () => {
  const { result, client, weeks, loadMore } = await open('ana');
  const first = weeks();
  await loadMore(1);
  const later = weeks();
  expect(later.slice(0, 3)).toEqual(first.slice(2));
  expect(server.sent('GetTrainingCalendar')).toHaveLength(2);

  server.on('GetTrainingCalendar', { errors: [{ message: 'Out of order' }] });
  await act(() => client.refetchQueries({ include: ['GetTrainingCalendar'] }).catch(() => {}));
  await settle();
  expect(toast()).toBeUndefined();
  await loadMore(1);
  expect(toast()).toBe('Something went wrong, please try again');
  expect([weeks(), result.current.isLoadingMore, result.current.hasFailed]).toEqual([later, false, false]);

  server.on('GetTrainingCalendar', undefined);
  await loadMore(1);
  expect(weeks().slice(0, 3)).toEqual(later.slice(2));
});

test('moved workouts stay in sight when their own week leaves, and a deleted one is not saved', async () => {
  const { result, client, weeks, loadMore } = await open('ana');
  const [, , current, , last] = weeks() as [string, string, string, string, string];
  const oneOff = result.current.calendar[current]!.WEDNESDAY.instantWorkouts[0]!;
  const run = result.current.calendar[weeks()[3]!]!.SUNDAY.plannedWorkouts[0]!;
  const target = encodeDropzoneIdentifier(last, 'FRIDAY');
  act(() => result.current.move(oneOff, encodeWorkoutIdentifier(oneOff.id, 'WEDNESDAY', current), target));
  act(() => result.current.move(run, encodeWorkoutIdentifier(run.id, 'SUNDAY', weeks()[3]!), target));

  await loadMore(1);
  await loadMore(1);
  expect(weeks()[0]).toBe(last);
  const { plannedWorkouts, instantWorkouts } = result.current.calendar[last]!.FRIDAY;
  expect([...plannedWorkouts, ...instantWorkouts].map(({ id }) => id)).toEqual(
    expect.arrayContaining([run.id, oneOff.id]),
  );

  const variables = { input: { id: oneOff.id } };
  void client.mutate({ mutation: DeleteInstantWorkoutDocument, variables, refetchQueries: ['GetTrainingCalendar'] });
  await settle();
  expect(result.current.rearrangements.map(({ id }) => id)).toEqual([run.id]);
});

test('a run without a date stands on its weekday', async () => {
  const runsOf = ({ calendar }: ReturnType<typeof useTrainingCalendar>) =>
    Object.entries(calendar).flatMap(([week, days]) =>
      Object.entries(days).flatMap(([day, { plannedWorkouts }]) => plannedWorkouts.map(({ id }) => [week, day, id])),
    );
  const { result, client } = await open('ana');
  const dated = runsOf(result.current);
  const undated = { date: null, scheduleDate: null };
  server.change = (_, value) =>
    (value as { __typename?: string } | null)?.__typename === 'Day' ? { ...(value as object), ...undated } : value;
  await act(() => client.refetchQueries({ include: ['GetTrainingCalendar'] }));
  await settle();
  expect(result.current.workouts.some(({ scheduleDate }) => scheduleDate === null)).toBe(true);
  expect(runsOf(result.current)).toEqual(dated);
});

test('the schedule sheet is told how long a run takes', async () => {
  const { result } = await open('ana');
  const longRun = result.current.workouts.find(({ runType }) => runType === 'LONG_RUN')!;
  expect(secondsOf(longRun)).toBeGreaterThan(45 * 60);
});

test.each([
  ['', {}],
  [', also without its number', { weekIndex: null }],
])('a week whose workouts have all been moved away is still a week of the plan%s', async (_, unlike) => {
  server.change = (key, value) => (key in unlike ? null : value);
  const { result, weeks } = await open('busy');
  const emptied = weeks()[4]!;
  expect(Object.values(result.current.calendar[emptied]!).flatMap((day) => day.plannedWorkouts)).toEqual([]);
  expect(result.current.weekIndexMap[emptied]).toBe(4);
});

test('what waits on the phone for its upload stands as done on its day', async () => {
  const { result, weeks } = await open('ana');
  const read = (calendar: typeof result.current.calendar) => [
    calendar[weeks()[3]!]!.SUNDAY.plannedWorkouts[0]!,
    calendar[weeks()[2]!]!.WEDNESDAY.instantWorkouts[0]!,
  ];
  const before = read(result.current.calendar);
  expect(before.some(({ completed }) => completed)).toBe(false);
  act(() =>
    before.forEach(({ id }) => setPhoneWorkoutToMkkvStorage({ ...keptRun(id, 'Canal', 0), workoutId: id } as never)),
  );
  const { result: next } = await renderHookInApp(useTrainingCalendar, { as: 'ana', world });
  expect(read(next.current.calendar).every(({ completed }) => completed)).toBe(true);
});
