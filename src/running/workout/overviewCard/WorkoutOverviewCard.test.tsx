import { act, screen } from '@testing-library/react';

import { GetWarmCoolRoutineDocument } from '@/api';
import { navigationRef } from '@/services/navigation';
import { ROUTE_RECORD_STACK } from '@/services/routes';
import { RECORD_ACTIVITY_STATUS, setStringToMkkvStorage } from '@/services/store';
import { openRoutes, press, renderInApp, server, settle, toast } from '@/testing';

import { describeWorkout } from './describeWorkout';
import type { ListedWorkout, WorkoutOverviewCardProps } from './types';
import { WorkoutOverviewCard } from './WorkoutOverviewCard';

const run = (changes: object = {}) =>
  ({
    __typename: 'Day',
    id: 'run',
    day: 'THURSDAY',
    date: '2026-03-05T00:00:00.000Z',
    weekIndex: 5,
    runType: 'LONG_RUN',
    runTitle: 'Steady',
    distanceFormatted: '18 km',
    ...changes,
  }) as ListedWorkout;

test.each([
  [{ scheduled24HourTime: '07:00', duration: [2400, 2700, 9000] }, { when: 'Mar 5 · 7:00 AM - 7:45 AM' }],
  [{ scheduled24HourTime: '7:00', duration: [2700] }, { when: 'Mar 5' }],
  [{ scheduled24HourTime: '07:00', duration: [] }, { when: 'Mar 5' }],
  [{ scheduled24HourTime: '07:00', duration: [2700], date: null }, { when: undefined }],
  [{ terrain: 'HILLY' }, { subtitle: 'Long Run • 18 km • Hilly' }],
  [{ terrain: 'HILLY', runType: 'TEMPO' }, { subtitle: 'Tempo • 18 km' }],
])('%j reads %j', (day, texts) => expect(describeWorkout(run(day))).toMatchObject(texts));

async function show(card: Partial<WorkoutOverviewCardProps>) {
  const navigation = { ...navigationRef, getParent: () => undefined, getState: () => undefined };
  const { client } = await renderInApp(
    <WorkoutOverviewCard day={run()} onPressViewRun={jest.fn()} navigation={navigation as never} {...card} />,
  );
  const updateWorkoutV2 = { ...run({ completed: true, skipped: false }), warmUpRoutine: null, coolDownRoutine: null };
  server.on('UpdateWorkout', { data: { updateWorkoutV2 } });
  return client;
}

const tick = () => press(screen.getByRole('checkbox'));
const opened = () => openRoutes().slice(1);

const lastOfWeek5 = { isFinalWorkoutOfWeek: true };
const race = run({ runType: 'RACE' });

test.each([
  ['halfway', { ...lastOfWeek5, planLength: 9 }, [{ name: 'PlanMilestone', params: { isPlanHalfway: true } }]],
  ['the end', { ...lastOfWeek5, planLength: 5, day: race }, [{ params: { isPlanHalfway: false } }]],
  ['another week', { ...lastOfWeek5, planLength: 10, day: run({ weekIndex: 4 }) }, []],
  ['an untick', { ...lastOfWeek5, planLength: 10, day: run({ completed: true }) }, []],
  ['a first week', { ...lastOfWeek5, planLength: 2, day: run({ weekIndex: 1 }) }, []],
  ['a race before the end', { day: race }, [{ params: { screen: 'Congratulations' } }]],
])('what %s leads to', async (_, card, routes) => {
  await show(card);
  await tick();
  expect(opened()).toMatchObject(routes);
});

test.each([[{ status: 500 }], [{ data: { updateWorkoutV2: { __typename: 'UpdateWorkoutLocked', message: 'No' } } }]])(
  'after %j nothing is celebrated',
  async (answer) => {
    await show({ ...lastOfWeek5, planLength: 10, day: race });
    server.on('UpdateWorkout', answer);
    await tick();
    expect(toast()).toBe('Something went wrong, please try again');
    expect(opened()).toEqual([]);
  },
);

test('a celebration whose answer comes late does not cover a run', async () => {
  await show({ day: race });
  let answer!: () => void;
  const updateWorkoutV2 = { ...race, completed: true, skipped: false, warmUpRoutine: null, coolDownRoutine: null };
  server.on('UpdateWorkout', () => new Promise((resolve) => (answer = () => resolve({ data: { updateWorkoutV2 } }))));
  await tick();
  act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'active'));
  act(() => navigationRef.navigate(ROUTE_RECORD_STACK));
  answer();
  await settle();
  expect(opened()).toMatchObject([{ name: ROUTE_RECORD_STACK }]);

  act(() => navigationRef.goBack());
  await settle();
  expect(opened()).toMatchObject([{ params: { screen: 'Congratulations' } }]);
});

test('the stretches can be opened while the tick has no answer yet', async () => {
  const stretches = { query: GetWarmCoolRoutineDocument, variables: { workoutId: 'run' } };
  const client = await show({});
  const routine = { coach: null, completed: false, type: 'COOL_DOWN', videoId: 'video', exercises: [] };
  const coolDownRoutine = { __typename: 'WarmCoolRoutine', id: 'stretch', ...routine };
  const getWorkout = { ...run(), warmUpRoutine: null, coolDownRoutine };
  client.writeQuery({ ...stretches, data: { getWorkout } as never });
  server.on('UpdateWorkout', () => new Promise(() => {}));
  await tick();
  expect(client.readQuery(stretches, true)).toMatchObject({ getWorkout: { coolDownRoutine: { id: 'stretch' } } });
});

test.each([
  ['PAST_WEEK_LOCKED', 1],
  [null, 0],
])('a day locked as %s sends nothing', async (lockedType, told) => {
  const onWeekLocked = jest.fn();
  await show({ day: run({ lockedV3: { isLocked: true, lockedType } }), onWeekLocked });
  await tick();
  expect(onWeekLocked).toHaveBeenCalledTimes(told);
  expect(server.sent('UpdateWorkout')).toEqual([]);
});

test('a bin takes the place of a hidden box, and does not open the workout', async () => {
  const [deleteWorkout, onPressViewRun] = [jest.fn(), jest.fn()];
  await show({ disableCompletion: true, deleteWorkout, onPressViewRun });
  expect(screen.queryByRole('checkbox')).toBeNull();
  await press('Delete workout');
  expect(deleteWorkout).toHaveBeenCalledWith('run');
  await press(screen.getByTestId('workout-overview-card-LONG_RUN'));
  expect(onPressViewRun.mock.calls).toEqual([['run', false, 'Mar 5']]);
});
