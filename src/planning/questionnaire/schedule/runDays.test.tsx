import { screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import type { OnboardingParamsV1, SharePlanParams } from '@/running/questions/answers';
import { asDay } from '@/services/calendarDay';
import * as route from '@/services/routes';
import { PUSH_NOTIFICATION_ASKED_KEY, setBooleanToMkkvStorage } from '@/services/store';
import { openRouteNames, openRoutes, renderScreen, server, settle } from '@/testing';
import { choose } from '@/testing/questions';

import { withDefaults } from '../withDefaults';
import { afterSchedule } from './afterSchedule';
import { getNumberOfDays } from './getNumberOfDays';
import { HowManyDaysOnboardingScreen } from './HowManyDaysScreens';
import { LongRunDayOnboardingScreen, WhenLongRunScreen } from './LongRunDayScreens';
import { WhatUomScreen } from './UomScreens';
import { DaysAvailableOnboardingScreen } from './WhatDaysScreens';

const next = () => choose('continue-button');

const sharePlan: SharePlanParams = {
  orderOwnerName: 'Ana',
  ability: 'BEGINNER',
  runsPerWeek: 5,
  daysAvailable: ['TUESDAY', 'THURSDAY', 'SATURDAY'],
  longRunDay: 'SATURDAY',
  startDate: asDay('2027-03-15'),
};

test.each([
  ['NEW_YEAR_FIT_PLAN', 'NEW_TO_RUNNING', [1, 2, 3]],
  ['SIXTEEN_WEEK_110K', 'RETURNING_TO_RUNNING', [3]],
  ['SIXTEEN_WEEK_50K', 'ADVANCED', [2, 3, 4, 5, 6]],
  ['POST_NATAL_PLAN', 'ELITE', [2, 3]],
  ['POST_NATAL_PLAN', 'INTERMEDIATE', [2, 3, 4]],
  [undefined, undefined, [2, 3, 4, 5, 6, 7]],
] as const)('plan %s allows a runner who is %s %j runs', (planId, ability, counts) => {
  expect(getNumberOfDays({ planId, ability })).toEqual(counts);
});

test.each([
  ['INTERMEDIATE', 5],
  ['BEGINNER', 3],
] as const)('after five runs a week, %s starts on %i', async (ability, runsPerWeek) => {
  const { ROUTE_HOW_MANY_DAYS_ONBOARDING: name } = route;
  const world = { accounts: { zoe: { plan: { km: 10, runsPerWeek: 5 } } } };
  await renderScreen(name, withDefaults(HowManyDaysOnboardingScreen), { as: 'zoe', world, params: { ability } });
  await next();
  expect(openRoutes()[1]?.params).toEqual({ ability, runsPerWeek });
  expect(server.sent('GetAllowedNumberOfWeeks')).toEqual([{ input: { ability, runsPerWeek } }]);
});

test('a copied plan starts on the friend’s days; enough of them go on, in the week’s order', async () => {
  const params = { sharePlan, runsPerWeek: 3 };
  await renderScreen(route.ROUTE_DAYS_AVAILABLE_ONBOARDING, DaysAvailableOnboardingScreen, { as: 'new', params });
  await choose('saturday');
  await next();
  expect(openRoutes()).toHaveLength(1);
  await choose('monday');
  await next();
  expect(openRoutes()[1]?.params).toEqual({ ...params, daysAvailable: ['MONDAY', 'TUESDAY', 'THURSDAY'] });
});

test('a copied plan brings its dates, but not the friend’s week', () => {
  const week: OnboardingParamsV1 = { runsPerWeek: 2, daysAvailable: ['MONDAY', 'SUNDAY'], longRunDay: 'SUNDAY' };
  expect(afterSchedule({ ...week, sharePlan }, { defaultUOM: 'MILES' })).toMatchObject({
    route: 'PlanReadyOnboarding',
    params: { ...week, startDate: '2027-03-15', uom: 'MILES' },
  });
  expect(afterSchedule({ ...week, sharePlan }, { defaultUOM: undefined }).route).toBe('UOMOnboarding');
  const finished = { ...sharePlan, startDate: undefined };
  expect(afterSchedule({ ...week, sharePlan: finished }, { defaultUOM: 'MILES' }).route).toBe(
    'PlanStartDateOnboarding',
  );
});

test.each([
  ['new', 'ios', {}, 'NotificationsOnboarding'],
  ['new', 'ios', { wasAsked: true }, 'PlanStartDateOnboarding'],
  ['ana', 'ios', {}, 'PlanStartDateOnboarding'],
  ['new', 'android', {}, 'PlanStartDateOnboarding'],
  ['new', 'android', { isEnabled: true }, 'NotificationsOnboarding'],
] as const)('runner "%s" on %s with %j goes from the long run to %s', async (as, platform, state, name) => {
  simulatedDevice.phone.set({ platform });
  simulatedDevice.flags.set({ experiments: { onboarding_android_notifications: state } });
  if ('wasAsked' in state) setBooleanToMkkvStorage(PUSH_NOTIFICATION_ASKED_KEY, true);
  await renderScreen(route.ROUTE_LONG_RUN_DAY_ONBOARDING, LongRunDayOnboardingScreen, {
    as,
    params: { daysAvailable: ['MONDAY', 'FRIDAY'] },
  });
  await choose('friday');
  await next();
  expect(openRoutes()[1]).toMatchObject({ name, params: { longRunDay: 'FRIDAY' } });
  expect(server.sent('GetAllowedStartDates')).toEqual([]);
});

describe('the long run of a catalogue plan', () => {
  async function show(as: string, planId: string) {
    const race = { raceId: 'race', raceName: 'City Marathon', raceDate: asDay('2027-09-12') };
    const params: OnboardingParamsV1 = { planId, daysAvailable: ['MONDAY', 'FRIDAY'], raceDay: 'SUNDAY', ...race };
    await renderScreen(route.ROUTE_WHEN_LONG_RUN, WhenLongRunScreen, { as, params });
    await choose('friday');
  }

  const noRace = { raceId: undefined, raceName: undefined, raceDate: undefined };

  test.each([
    ['ana', 'NEW_TO_RUNNING', 'YourPlanIsReadyV2', { ...noRace, raceDay: 'SATURDAY', uom: 'KILOMETERS' }],
    ['ana', 'SIXTEEN_WEEK_FULL', 'WhenRaceDay', { raceId: 'race', raceDay: undefined, planLength: 16 }],
    ['new', 'PRE_MARATHON_BASELINE_PLAN', 'WhatUOM', { ...noRace, raceDay: undefined }],
  ])('leads runner "%s" with %s to %s', async (as, planId, name, params) => {
    await show(as, planId);
    await next();
    expect(openRoutes()[1]).toMatchObject({ name, params: { ...params, longRun: 'FRIDAY' } });
  });

  test('never skips the race day for want of the list of plans', async () => {
    let fail!: () => void;
    const failure = new Promise<{ status: number }>((resolve) => (fail = () => resolve({ status: 500 })));
    server.on('GetPlansHasRace', () => failure);
    await show('new', 'SIXTEEN_WEEK_FULL');
    await next();
    fail();
    await settle();
    screen.getByText('Something went wrong, please try again');
    await next();
    expect(openRoutes()).toHaveLength(1);
    server.answer = undefined;
    await next();
    expect(openRouteNames()[1]).toBe('WhenRaceDay');
  });
});

test('the unit is saved before the way goes on, and targets by effort stay', async () => {
  const world = { accounts: { zoe: { profile: { speedTarget: 'RPE' } } } } as const;
  await renderScreen(route.ROUTE_WHAT_UOM, WhatUomScreen, { as: 'zoe', world, params: {} });
  await choose('miles');
  server.on('UpdateUomSpeedTarget', { status: 500 });
  await next();
  screen.getByText('Something went wrong, please try again');
  expect(openRoutes()).toHaveLength(1);

  server.answer = undefined;
  await next();
  expect(server.sent('UpdateUomSpeedTarget')[1]).toEqual({ input: { uom: 'MILES', speedTarget: 'RPE' } });
  expect(openRoutes()[1]).toEqual({ name: 'NotificationsOnboardingV1', params: { uom: 'MILES' } });
});
