import { ApolloProvider, useFragment } from '@apollo/client/react';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { GetWeekDetailDocument, type GetWeekDetailQuery, PlanOverviewFragmentDoc } from '@/api';
import { createAppClient } from '@/api/client/createAppClient';
import { answerTo } from '@/api/testing/answers';
import { type ServerRequest, startServer } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';
import { readShownToast, Toast } from '@/ui/Toast/requests';

import { type OverviewWeek, WeekOverviewCard } from './WeekOverviewCard';

jest.mock('@/platform/animation', () => ({ PlayedAnimation: () => null }));
jest.mock('@/ui/feedback', () => ({ triggerFeedback: () => {} }));

type Answer = { data?: unknown; errors?: { message: string }[] };

const UNLOCKED = { __typename: 'LockedV3', isLocked: false, lockedType: 'NOT_LOCKED', unlockedInDays: null };
const opened: string[] = [];
const navigation = {
  getState: () => undefined,
  getParent: () => undefined,
  dispatch: ({ payload }: { payload: { name: string } }) => void opened.push(payload.name),
} as never;

let server: ReturnType<typeof startServer>;
let answer: (reply: Answer) => Promise<void>;

/** The card of a plan's only week, as the cache holds it. */
function show(changes: object, planLengthWeeks = 12) {
  const { client } = createAppClient();
  const data = answerTo(GetWeekDetailDocument) as GetWeekDetailQuery;
  const week = data.getActiveOrderV2!.plan!.weeks![0]!;
  Object.assign(week, { id: 'week', weekIndex: 5, completed: false, skipped: false, lockedV3: UNLOCKED }, changes);
  Object.assign(week.days![0]!, { day: 'SUNDAY', runType: 'RACE', completed: false, skipped: false });
  client.writeFragment({ id: 'ROOT_QUERY', fragment: PlanOverviewFragmentDoc, data });

  function Card() {
    const { data } = useFragment({ fragment: PlanOverviewFragmentDoc, from: 'ROOT_QUERY' });
    const [activeWeekIndex = 4, setActiveWeekIndex] = useState<number>();
    return (
      <>
        <output>{activeWeekIndex}</output>
        <WeekOverviewCard
          week={data.getActiveOrderV2!.plan!.weeks![0] as OverviewWeek}
          activeWeekIndex={activeWeekIndex}
          setActiveWeekIndex={setActiveWeekIndex}
          onPressWeek={() => opened.push('week')}
          onWeekLocked={() => opened.push('lock')}
          navigation={navigation}
          planLengthWeeks={planLengthWeeks}
        />
      </>
    );
  }
  render(
    <ApolloProvider client={client}>
      <Card />
    </ApolloProvider>,
  );
}

const tick = () => act(async () => void fireEvent.click(screen.getByRole('checkbox')));
const isTicked = () => screen.getByRole('checkbox').getAttribute('aria-checked') === 'true';
const currentWeek = () => screen.getByRole('status').textContent;
const toast = () => readShownToast()?.text1;
const week = (fields: object) => ({
  data: { updateWeekWorkoutsV2: { __typename: 'Week', id: 'week', lockedV3: UNLOCKED, days: [], ...fields } },
});

beforeEach(() => {
  simulatedDevice.reset();
  opened.length = 0;
  while (readShownToast()) Toast.hide();
  server = startServer();
  // What is asked for afterwards stays without an answer.
  server.answer = ({ operationName }: ServerRequest) =>
    new Promise((resolve) => {
      if (operationName === 'UpdateWeekWorkouts') answer = (reply) => act(async () => resolve(reply as never));
    });
});

test('a week is ticked off at once, and celebrated once the server has agreed', async () => {
  show({}, 9);
  await tick();
  expect([isTicked(), currentWeek(), toast()]).toEqual([true, '5', '🎉 Week 5 complete!']);
  expect(opened).toEqual([]);
  await tick();
  expect(server.asked().filter((name) => name === 'UpdateWeekWorkouts')).toHaveLength(1);

  await answer(week({ completed: true, skipped: false }));
  expect([isTicked(), currentWeek()]).toEqual([true, '5']);
  expect(opened).toEqual(['PlanMilestone', 'SecureOnboardingStackRoot']);
});

test.each<[string, Answer]>([
  ['refused', { data: { updateWeekWorkoutsV2: { __typename: 'UpdateWeekWorkoutLocked', message: 'Locked' } } }],
  ['lost', { errors: [{ message: 'Out of order' }] }],
])('a tick that was %s is taken back, with a word about it', async (_, reply) => {
  show({}, 9);
  await tick();
  await answer(reply);
  expect([isTicked(), currentWeek(), toast()]).toEqual([false, '4', 'Something went wrong, please try again']);
  expect(opened).toEqual([]);
});

test('taking a skip back celebrates nothing', async () => {
  show({ skipped: true });
  await tick();
  expect(server.requests.at(-1)!.variables).toEqual({ input: { weekId: 'week', completed: true } });
  await answer(week({ completed: false, skipped: false }));
  expect(isTicked()).toBe(false);
  expect(opened).toEqual([]);
});

test('a locked week explains itself, and without a connection nothing is sent', async () => {
  show({ lockedV3: { ...UNLOCKED, isLocked: true, lockedType: 'PAST_WEEK_LOCKED' } });
  await tick();
  expect(opened).toEqual(['lock']);
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await tick();
  expect(toast()).toBe('No internet connection');
  expect(server.asked()).toEqual([]);
});
