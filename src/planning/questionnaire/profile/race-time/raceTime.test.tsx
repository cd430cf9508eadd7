import { fireEvent, screen } from '@testing-library/react';

import type { SharePlanParams } from '@/running/questions/answers';
import { ROUTE_CURRENT_RACE_TIME_ONBOARDING, ROUTE_WHATS_YOUR_RACE_TIME } from '@/services/routes';
import { openRoutes, press, renderScreen } from '@/testing';

import { afterRaceTime, afterRaceTimeV1 } from './afterRaceTime';
import { CurrentRaceTimeOnboardingScreen, WhatsYourRaceTimeScreen } from './RaceTimeScreens';

async function show(raceTime: string, raceTimeType: 'Mile' | '5km' | 'Half Marathon') {
  await renderScreen(ROUTE_CURRENT_RACE_TIME_ONBOARDING, CurrentRaceTimeOnboardingScreen, {
    as: 'zoe',
    world: { accounts: { zoe: { plan: { km: 10, raceTime, raceTimeType } } } },
    params: { distanceGoal: 10 },
  });
  await screen.findByTestId('hour-picker');
}

const turn = (wheel: string, value: number) =>
  fireEvent.change(screen.getByTestId(`${wheel}-picker`), { target: { value } });
const statement = () => screen.getByTestId('i-run-text').textContent;

test('the earlier time goes on with its distance’s label', async () => {
  await show('1:45:00', 'Half Marathon');
  expect(statement()).toBe('I can currently run a Half Marathon in 1:45:00');
  await press('Continue');
  const params = { distanceGoal: 10, currentRaceTime: '1:45:00', currentRaceTimeType: 'Half Marathon' };
  expect(openRoutes()[1]).toEqual({ name: 'HowManyDaysOnboarding', params });
});

test('hours that a shorter distance can’t have go, on the wheel too; a time out of range is refused', async () => {
  await show('2:00:00', 'Half Marathon');
  await press(screen.getByText('5km'));
  expect(statement()).toBe('I can currently run 5km in 00:00');
  await press('Continue');
  expect(screen.queryByText('Race time not supported')).toBeNull();

  turn('minute', 13);
  expect(statement()).toBe('I can currently run 5km in 13:00');
  await press('Continue');
  await screen.findByText(/between 00:13:40 - 01:00:40$/);
  expect(openRoutes()).toHaveLength(1);
});

test('a mile time waits for a distance', async () => {
  await show('07:00', 'Mile');
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  await press('Continue');
  expect(screen.queryByText('Race time not supported')).toBeNull();
  expect(openRoutes()).toHaveLength(1);
});

test.each([
  ['TEN_WEEK_10K_IMPROVEMENT', 3, /^I can currently run 5km/],
  ['TWELVE_WEEK_HALF', 4, /^I can currently run 5km/],
  ['NEW_TO_RUNNING', 0, /^I’m aiming to run 5km/],
])('%s offers %i distances', async (planId, count, words) => {
  await renderScreen(ROUTE_WHATS_YOUR_RACE_TIME, WhatsYourRaceTimeScreen, { as: 'new', params: { planId } });
  expect(screen.queryAllByRole('radio')).toHaveLength(count);
  expect(statement()).toMatch(words);
});

test('a beginner who copies an elite friend’s plan stays a beginner, with as many runs as that allows', () => {
  const sharePlan: SharePlanParams = {
    orderOwnerName: 'Ana',
    ability: 'BEGINNER',
    runsPerWeek: 6,
    daysAvailable: [],
    longRunDay: 'SUNDAY',
  };
  const answers = { sharePlan, planId: 'TWELVE_WEEK_HALF', ability: 'ELITE' } as const;
  expect(afterRaceTime(answers)).toMatchObject({ route: 'DaysAvailableOnboarding', params: { runsPerWeek: 4 } });
  expect(afterRaceTimeV1(answers)).toMatchObject({
    route: 'WhatDays',
    params: { ability: 'BEGINNER', runsPerWeek: 4 },
  });
  expect(afterRaceTimeV1(answers, 2)).toMatchObject({ params: { runsPerWeek: 2 } });
});
