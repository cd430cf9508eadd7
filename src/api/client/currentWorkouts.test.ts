/*
 * Checks what becomes of a change to a workout whose id the server no longer knows because the
 * plan was rebuilt. The variable planned is the server's present list of workouts: plan turns it
 * into the answer to GetWeekDetail, and answerFor refuses changes that name an old or new id
 * missing from it. The client loads the old plan before each test; most tests then replace planned
 * and tick by the old id. The ids sent, in their order, show where the change went.
 */
import { simulatedDevice } from '@/platform/simulator';

import {
  type GetWeekDetailQuery,
  LinkActivityDocument,
  OrderStatus,
  UpdateWeekWorkoutsDocument,
  UpdateWorkoutDaysDocument,
  UpdateWorkoutDocument,
} from '..';
import type { AppCache } from '../cache';
import { madeUpAnswer, type ServerAnswer, type ServerRequest, startServer } from '../testing/server';
import type { AppClient } from './AppClient';
import { createAppClient } from './createAppClient';
import { currentWorkoutsOf } from './currentWorkouts';

interface Planned {
  id: string;
  date?: string;
  __typename?: string;
  [field: string]: unknown;
}

const TUESDAY = '2026-03-03';
const WEDNESDAY = '2026-03-04';
const RUN = {
  ...{ __typename: 'Day', date: TUESDAY, runType: 'EASY_RUN', completed: false, skipped: false },
  ...{ weekIndex: 1, originalWeekIndex: 1 },
};

let server: ReturnType<typeof startServer>;
let client: AppClient;
let planned: Planned[];
let status: OrderStatus;
const tellOfNewPlan = jest.fn();

/** A week of made-up days, each like the first one of its type. */
function plan(request: ServerRequest): ServerAnswer {
  const answer = madeUpAnswer(request) as { data: GetWeekDetailQuery };
  const [week] = answer.data.getActiveOrderV2!.plan!.weeks!;
  const like = ({ __typename = 'Day' }: Planned) => week!.days!.find((day) => day.__typename === __typename);
  // Later spreads win: the made-up day, then the defaults of RUN, then what the test set. So a
  // strength session must name its __typename in planned, and isLinked keeps the made-up
  // activities by leaving their list alone.
  const days = planned.map((day) => ({
    ...like(day),
    ...RUN,
    originalDay: day.date === WEDNESDAY ? 'WEDNESDAY' : 'TUESDAY',
    ...(!day.isLinked && { linkedActivitiesV2: [] }),
    ...day,
  }));
  answer.data.getActiveOrderV2!.status = status;
  // The reviver replaces every field named days, so each week of the answer lists the same
  // workouts.
  return JSON.parse(JSON.stringify(answer), (field, value) => (field === 'days' ? days : value));
}

/** Like a server that knows only its present workouts. */
function answerFor(request: ServerRequest): ServerAnswer | undefined {
  if (request.operationName === 'GetWeekDetail') return plan(request);
  // Finds ids anywhere in the variables by their prefix. Without one the list is empty, for which
  // every is true, and undefined then leaves the answer to the server.
  const wanted = JSON.stringify(request.variables).match(/(old|new)-\w+/g) ?? [];
  if (wanted.every((id) => planned.some((day) => day.id === id))) return undefined;
  return { data: null, errors: [{ message: 'Oh dear' }] };
}

beforeEach(async () => {
  simulatedDevice.reset();
  server = startServer();
  server.answer = answerFor;
  ({ client } = createAppClient(tellOfNewPlan));
  tellOfNewPlan.mockClear();
  status = OrderStatus.Complete;
  planned = [{ id: 'old-a' }, { id: 'old-b', date: WEDNESDAY }];
  await client.loadPlan();
});

const tick = (id: string, completed = true) =>
  client.mutate({
    mutation: UpdateWorkoutDocument,
    variables: { input: { id, completed } },
    optimisticResponse: {
      updateWorkoutV2: {
        __typename: 'Day',
        id,
        completed,
        skipped: false,
        warmUpRoutine: null,
        coolDownRoutine: null,
      },
    },
  });

const sentIds = () => server.sent('UpdateWorkout').map(({ input }) => (input as { id: string }).id);

// The second column is the rebuilt plan, the third what takes the tick for old-a, a Tuesday run of
// week 1. In the last row new-b now lies on that Tuesday but belonged to Wednesday, while new-a
// has moved to week 2 but began in old-a's place, so new-a is taken.
test.each<[string, Planned[], string | undefined]>([
  ['the run of that day', [{ id: 'new-b', date: WEDNESDAY }, { id: 'new-a' }], 'new-a'],
  ['the one of its type', [{ id: 'new-b', runType: 'HILLS' }, { id: 'new-a' }], 'new-a'],
  ['any run', [{ id: 'new-a', runType: 'HILLS' }], 'new-a'],
  ['no strength session', [{ id: 'new-a', __typename: 'DayStrength' }], undefined],
  ['none that is skipped', [{ id: 'new-a', skipped: true }], undefined],
  ['none with an activity', [{ id: 'new-a', isLinked: true }], undefined],
  ['none of another day', [{ id: 'new-b', date: WEDNESDAY }], undefined],
  ['the one that was moved, too', [{ id: 'new-a', date: WEDNESDAY, originalDay: 'TUESDAY' }], 'new-a'],
  [
    'the one that was moved, and not to another in its place',
    [
      { id: 'new-b', originalDay: 'WEDNESDAY' },
      { id: 'new-a', date: '2026-03-12', weekIndex: 2, originalDay: 'TUESDAY' },
    ],
    'new-a',
  ],
])('on a rebuilt plan, a tick goes to %s', async (_, days, taker) => {
  planned = days;
  const outcome = await tick('old-a').then(
    () => sentIds().at(-1),
    (error: Error) => error.name,
  );
  // The old id is sent first and refused; a second request follows if there is a taker. The two
  // plan queries are the one in beforeEach and one after the refusal.
  expect([outcome, sentIds()]).toEqual(taker ? [taker, ['old-a', taker]] : ['PlanChangedError', ['old-a']]);
  expect(server.sent('GetWeekDetail')).toHaveLength(2);
  expect(currentWorkoutsOf(client).find('old-a')).toBe(taker);
});

test('a tick stays to be seen while it is made anew on a rebuilt plan, and goes if that is refused', async () => {
  const isTicked = () => (client.cache as AppCache).lookUpShown('Day:new-a')?.completed;
  const seen: unknown[] = [];
  planned = [{ id: 'new-a' }];
  server.answer = (request) => {
    // Looks when a request arrives, before its answer. At old-a the client hasn't heard of new-a
    // yet; at new-a the tick already shows.
    if (request.operationName === 'UpdateWorkout') seen.push(isTicked());
    return answerFor(request);
  };
  await tick('old-a');
  expect(seen).toEqual([undefined, true]);

  planned = [{ id: 'new-a' }];
  await client.loadPlan();
  server.answer = (request) =>
    request.operationName === 'UpdateWorkout' ? { data: null, errors: [{ message: 'Oh dear' }] } : answerFor(request);
  await tick('old-a').catch(() => {});
  expect(isTicked()).toBe(false);
});

test('the runner reads once that another device has rebuilt the plan, and nothing of what was ordered here', async () => {
  const rebuildAs = (name: string) => {
    planned = [{ id: `new-${name}` }, { id: `new-${name}${name}`, date: WEDNESDAY }];
  };
  rebuildAs('a');
  await Promise.all([tick('old-a'), tick('old-b')]);
  await tick('old-a', false);
  expect(tellOfNewPlan).toHaveBeenCalledTimes(1);

  rebuildAs('c');
  await tick('new-a');
  expect(tellOfNewPlan).toHaveBeenCalledTimes(2);

  // Once the client has seen the order pending, the next rebuild counts as ordered here: the tick
  // still moves on to new-d, but the count stays at 2.
  status = OrderStatus.Pending;
  await client.loadPlan();
  status = OrderStatus.Complete;
  rebuildAs('d');
  await tick('new-c');
  expect([sentIds().at(-1), tellOfNewPlan.mock.calls.length]).toEqual(['new-d', 2]);
});

test('a second press reaches the workout that the first has ticked, also after one more rebuild', async () => {
  planned = [{ id: 'new-a' }];
  await tick('old-a');
  planned = [{ id: 'new-a', completed: true }];
  await client.loadPlan();
  await tick('old-a', false);
  planned = [{ id: 'new-c' }];
  await tick('old-a');
  // Each press sends old-a first, then its counterpart. The second reaches new-a although that is
  // completed by then; the third goes to new-c, since new-a has left the plan.
  expect(sentIds()).toEqual(['old-a', 'new-a', 'old-a', 'new-a', 'old-a', 'new-c']);
});

test('a workout that is gone is not taken for one of a kind that this app doesn’t know', () => {
  const unknown = { __typename: 'DayYoga' } as unknown as { id: string };
  expect(currentWorkoutsOf(client).pick([unknown], 'gone')).toBeUndefined();
});

test('what was ticked on another device may be ticked here too, unless another run stands for it', async () => {
  planned = [{ id: 'new-a', completed: true, isLinked: true }];
  await expect(tick('old-a')).rejects.toMatchObject({ name: 'PlanChangedError' });
  const { find, pick } = currentWorkoutsOf(client);
  expect([find('old-a'), pick(planned, 'old-a')?.id]).toEqual([undefined, 'new-a']);

  planned = [{ id: 'new-a', completed: true }];
  await client.loadPlan();
  // A completed workout isn't taken for the counterpart until a tick has gone to it; from then on
  // find returns new-a.
  expect(find('old-a')).toBeUndefined();
  await tick('old-a');
  expect([sentIds().at(-1), find('old-a')]).toEqual(['new-a', 'new-a']);
});

test.each([
  ['made', true, 'done'],
  ['not made', false, 'Response not successful: Received status code 502'],
])('a tick whose answer was lost is looked up: %s', async (_, completed, outcome) => {
  // The change is made or not before the 502 goes out, and the plan then tells which. With
  // completed true the tick counts as done, with false the 502 reaches the caller; in neither case
  // is it sent twice.
  server.on('UpdateWorkout', () => {
    planned = [{ id: 'old-a', completed, warmUpRoutine: null, coolDownRoutine: null }];
    return { status: 502 };
  });
  const told = tick('old-a').then(
    () => 'done',
    (error: Error) => error.message,
  );
  expect(await told).toBe(outcome);
  expect(sentIds()).toEqual(['old-a']);
  expect(tellOfNewPlan).not.toHaveBeenCalled();
});

test('moves are made anew together or not at all; a link keeps its activity; a week is never another plan’s', async () => {
  const workouts = [
    { id: 'old-a', dayOverride: 'WEDNESDAY' },
    { id: 'old-b', dayOverride: 'TUESDAY' },
  ] as never[];
  const move = () => client.mutate({ mutation: UpdateWorkoutDaysDocument, variables: { input: { workouts } } });
  // old-b has no counterpart on this plan. The error names it, as moving old-a alone would leave
  // the swap half done.
  planned = [{ id: 'new-a' }];
  await expect(move()).rejects.toThrow('old-b');
  planned = [{ id: 'new-a' }, { id: 'new-b', date: WEDNESDAY }];
  await move();
  expect(server.sent('UpdateWorkoutDays').at(-1)).toMatchObject({
    input: { workouts: [{ id: 'new-a', dayOverride: 'WEDNESDAY' }, { id: 'new-b' }] },
  });

  const input = { id: 'run', workoutId: 'old-a' };
  await client.mutate({ mutation: LinkActivityDocument, variables: { input } });
  expect(server.sent('LinkActivity').at(-1)).toEqual({ input: { id: 'run', workoutId: 'new-a' } });

  server.answer = (request) => {
    if (request.operationName === 'UpdateWeekWorkouts') return { status: 500 };
    // Renames the week throughout the answer, so the plan has no week with the id that was sent,
    // and the caller gets PlanChangedError instead of the 500.
    return JSON.parse(JSON.stringify(plan(request)).replaceAll('Week.id', 'another'));
  };
  const week = { input: { weekId: 'Week.id', completed: true } };
  const change = client.mutate({ mutation: UpdateWeekWorkoutsDocument, variables: week });
  await expect(change).rejects.toMatchObject({ name: 'PlanChangedError' });
});

test('a workout that an earlier run of the app knew is found by its place', () => {
  const { find } = currentWorkoutsOf(client);
  // An id from no loaded plan tells nothing by itself. With a type and a date it leads to the run
  // of that Wednesday, old-b.
  expect([find('older'), find('older', { __typename: 'Day', date: WEDNESDAY })]).toEqual([undefined, 'old-b']);
});
