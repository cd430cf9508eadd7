import { useFragment } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { act, screen } from '@testing-library/react';
import { useState } from 'react';

import { GetWeekDetailDocument, type GetWeekDetailQuery, PlanOverviewFragmentDoc } from '@/api';
import { answerTo } from '@/api/testing/answers';
import type { ServerAnswer } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';
import type { PlanWeek } from '@/running/plan/data/usePlan';
import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_RECORD_STACK } from '@/services/routes';
import { RECORD_ACTIVITY_STATUS, setStringToMkkvStorage } from '@/services/store';
import { openRouteNames, press, renderInApp, server, settle, toast } from '@/testing';

import { WeekOverviewCard } from './WeekOverviewCard';

const UNLOCKED = { __typename: 'LockedV3', isLocked: false, lockedType: 'NOT_LOCKED', unlockedInDays: null };
const onWeekLocked = jest.fn();
let reply: (answer: ServerAnswer) => void;

/** The card of a plan's only week, as the cache holds it. */
async function show(changes: object, planLengthWeeks = 12, date?: string) {
  const { client, rerender } = await renderInApp(null);
  const data = answerTo(GetWeekDetailDocument) as GetWeekDetailQuery;
  const week = data.getActiveOrderV2!.plan!.weeks![0]!;
  Object.assign(week, { id: 'week', weekIndex: 5, completed: false, skipped: false, lockedV3: UNLOCKED }, changes);
  Object.assign(week.days![0]!, { day: 'SUNDAY', runType: 'RACE', completed: week.completed, skipped: false, date });
  act(() => void client.writeFragment({ id: 'ROOT_QUERY', fragment: PlanOverviewFragmentDoc, data }));

  function Card() {
    const navigation = useNavigation();
    const { data } = useFragment({ fragment: PlanOverviewFragmentDoc, from: 'ROOT_QUERY' });
    const [activeWeekIndex = 4, setActiveWeekIndex] = useState<number>();
    return (
      <>
        <output>{activeWeekIndex}</output>
        <WeekOverviewCard
          week={data.getActiveOrderV2!.plan!.weeks![0] as PlanWeek}
          isActive={activeWeekIndex === 4}
          setActiveWeekIndex={setActiveWeekIndex}
          onPressWeek={() => {}}
          onWeekLocked={onWeekLocked}
          navigation={navigation}
          planLengthWeeks={planLengthWeeks}
        />
      </>
    );
  }
  await rerender(<Card />);
}

const tick = () => press(screen.getByRole('checkbox'));
const isTicked = () => screen.getByRole('checkbox', { hidden: true }).getAttribute('aria-checked') === 'true';
const currentWeek = () => screen.getByRole('status', { hidden: true }).textContent;
const opened = () => openRouteNames().slice(1);
const week = (fields: object) => ({
  data: { updateWeekWorkoutsV2: { __typename: 'Week', id: 'week', lockedV3: UNLOCKED, days: [], ...fields } },
});

async function answer(given: ServerAnswer) {
  reply(given);
  await settle();
}

beforeEach(() => {
  // What is asked for afterwards stays without an answer.
  server.answer = () => new Promise(() => {});
  server.on('UpdateWeekWorkouts', () => new Promise((resolve) => (reply = resolve)));
});

test('a week is ticked off at once, and celebrated once the server has agreed', async () => {
  await show({}, 9);
  await tick();
  expect([isTicked(), currentWeek(), toast()]).toEqual([true, '5', '🎉 Week 5 complete!']);
  expect(opened()).toEqual([]);
  await tick();
  expect(server.sent('UpdateWeekWorkouts')).toHaveLength(1);

  await answer(week({ completed: true, skipped: false }));
  expect([isTicked(), currentWeek()]).toEqual([true, '5']);
  expect(opened()).toEqual(['PlanMilestone', 'SecureOnboardingStackRoot']);
});

test('the tick is painted before anything follows from it', async () => {
  await show({});
  const frames: FrameRequestCallback[] = [];
  const hold = jest.spyOn(window, 'requestAnimationFrame').mockImplementation((draw) => frames.push(draw));
  await tick();
  expect([isTicked(), currentWeek(), server.sent('UpdateWeekWorkouts')]).toEqual([true, '4', []]);
  hold.mockRestore();
  await act(async () => frames.forEach((draw) => draw(0)));
  await settle();
  expect([isTicked(), currentWeek(), server.sent('UpdateWeekWorkouts').length]).toEqual([true, '5', 1]);
});

test('the celebration waits for a run that has begun meanwhile', async () => {
  await show({}, 9);
  await tick();
  await act(async () => {
    setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'active');
    navigateTo(navigationRef, ROUTE_RECORD_STACK);
  });
  await answer(week({ completed: true, skipped: false }));
  expect(opened()).toEqual([ROUTE_RECORD_STACK]);
  await act(async () => navigationRef.goBack());
  expect(opened()).toEqual(['PlanMilestone', 'SecureOnboardingStackRoot']);
});

test.each<[string, ServerAnswer]>([
  ['refused', { data: { updateWeekWorkoutsV2: { __typename: 'UpdateWeekWorkoutLocked', message: 'Locked' } } }],
  ['lost', { errors: [{ message: 'Out of order' }] }],
])('a tick that was %s is taken back, with a word about it', async (_, refusal) => {
  server.on('GetWeekDetail', { status: 503 });
  await show({}, 9);
  await tick();
  await answer(refusal);
  expect([isTicked(), currentWeek(), toast()]).toEqual([false, '4', 'Something went wrong, please try again']);
  expect(opened()).toEqual([]);
});

test('what is made up for in a week that is over doesn’t make the one after it current', async () => {
  await show({ weekIndex: 2 }, 12, '2020-03-01');
  await tick();
  expect([isTicked(), currentWeek()]).toEqual([true, '4']);
});

test('a week that was run opens again, without a word', async () => {
  await show({ completed: true });
  await tick();
  expect(server.sent('UpdateWeekWorkouts')).toEqual([{ input: { weekId: 'week', completed: false } }]);
  expect([isTicked(), currentWeek(), toast()]).toEqual([false, '4', undefined]);
  await answer(week({ completed: false, skipped: false }));
  expect([isTicked(), opened()]).toEqual([false, []]);
});

test('taking a skip back celebrates nothing', async () => {
  await show({ skipped: true });
  await tick();
  expect(server.requests.at(-1)!.variables).toEqual({ input: { weekId: 'week', completed: true } });
  await answer(week({ completed: false, skipped: false }));
  expect(isTicked()).toBe(false);
  expect(opened()).toEqual([]);
});

test('a locked week explains itself, and without a connection nothing is sent', async () => {
  await show({ lockedV3: { ...UNLOCKED, isLocked: true, lockedType: 'PAST_WEEK_LOCKED' } });
  await tick();
  expect(onWeekLocked).toHaveBeenCalledTimes(1);
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await tick();
  expect(toast()).toBe('No internet connection');
  expect(server.sent('UpdateWeekWorkouts')).toEqual([]);
});
