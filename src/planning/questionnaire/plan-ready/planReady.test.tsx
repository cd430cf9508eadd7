import { act, fireEvent, screen } from '@testing-library/react';

import { GetPlanReadyOnboardingScreenDocument } from '@/api';
import { answerTo } from '@/api/testing/answers';
import { attribution } from '@/platform/attribution';
import { simulatedDevice } from '@/platform/simulator';
import type { OnboardingParams, OnboardingParamsV1, SharePlanParams } from '@/running/questions/answers';
import { saveUnits } from '@/running/questions/saveSettings';
import { asDay } from '@/services/calendarDay';
import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_COMMUNITY_POST, ROUTE_PLAN_READY_ONBOARDING, ROUTE_YOUR_PLAN_IS_READY_V2 } from '@/services/routes';
import { calls, openRouteNames, pass, press, renderScreen, server, settle, toast } from '@/testing';

import { ask } from '../../../../e2e/support/world.ts';
import { appendCopiedShareBullets, catalogueBullets, generateAdvancedPlanBullets, generateBullets } from './bullets';
import { PlanReadyOnboardingScreen } from './PlanReadyOnboardingScreen';
import { YourPlanIsReadyScreenV2 } from './YourPlanIsReadyScreenV2';

const world = { now: '2027-03-10T12:00:00Z' };

const schedule = {
  ability: 'ADVANCED',
  runsPerWeek: 3,
  daysAvailable: ['TUESDAY', 'THURSDAY', 'SUNDAY'],
  currentRaceTime: '45:00',
  currentRaceTimeType: '10km',
  uom: 'MILES',
} satisfies OnboardingParams;
const marathon = {
  ...schedule,
  distanceGoal: 42.195,
  terrain: 'Hilly',
  longRunDay: 'SUNDAY',
  startDate: asDay('2027-03-15'),
  endDate: asDay('2027-07-04'),
} satisfies OnboardingParams;
const sent = {
  ability: 'ADVANCED',
  days: '["TUESDAY","THURSDAY","SUNDAY"]',
  longRun: 'SUNDAY',
  name: 'New',
  numberOfDays: '3',
  raceTime: '45:00',
  raceTimeType: '10km',
};

const setAuthState = jest.fn();
beforeEach(() => setAuthState.mockClear());
afterEach(() => jest.restoreAllMocks());

const options = { as: 'new', world, auth: { setAuthState } };
const show = (params: OnboardingParams) =>
  renderScreen(ROUTE_PLAN_READY_ONBOARDING, PlanReadyOnboardingScreen, { ...options, params });
const showCatalogue = (params: OnboardingParamsV1) =>
  renderScreen(ROUTE_YOUR_PLAN_IS_READY_V2, YourPlanIsReadyScreenV2, { ...options, params });

test('every answer is sent, once, and the introduction follows the attribution', async () => {
  simulatedDevice.locale.set({ tags: ['de-AT'] });
  const raceId = 'race_capital-marathon-london_marathon_2027-07-04';
  await show({
    ...marathon,
    raceId,
    raceName: 'Capital Marathon',
    weeklyMileage: 0,
    engineVersion: 9,
    overrideStartDay: true,
  });
  screen.getByText('Capital Marathon Plan');
  screen.getByText('16 weeks • 26.22mi');
  expect(server.sent('GetAdvancedSettingsDefaults')).toHaveLength(1);

  const button = screen.getByTestId('continue-button');
  fireEvent.click(button);
  await press(button);
  expect(server.sent('CreateSubOrder')).toEqual([
    {
      input: {
        ...sent,
        planId: expect.stringMatching(/^V2_42/),
        runningModelVersion: 'V2',
        raceId,
        raceName: 'Capital Marathon',
        raceDate: '2027-07-04',
        planStartDate: '2027-03-15',
        planDistance: '42.20',
        terrain: 'Hilly',
        currentWeeklyMileage: '0.00',
        currentLongestRun: '',
        trainingMode: 'OPTIMAL',
        engineVersion: 9,
        overrideStartDay: true,
        baseUOM: 'MILES',
        countryCode: 'AT',
        userLocale: 'de-AT',
      },
    },
  ]);
  expect(calls('attribution', 'logEvent').map(([name]) => name)).toEqual([
    'mw_registered_for_race',
    'mw_user_value',
    'mw_advanced_running_ability',
    'mw_user_value',
  ]);
  expect(setAuthState.mock.calls).toEqual([['INTRODUCTION']]);
});

test('a failed order is sent again as it was, and a silent attribution holds nobody up', async () => {
  simulatedDevice.locale.set({ tags: ['en'] });
  await showCatalogue({ ...schedule, planId: 'TWELVE_WEEK_HALF', longRun: 'SUNDAY', raceDay: 'SATURDAY' });
  jest.spyOn(attribution, 'logEvent').mockReturnValue(new Promise(() => {}));
  server.on('CreateSubOrder', { status: 500 });
  await press('Get started');
  // Only the answer may have been lost.
  expect(server.sent('GetWeekDetail')).toHaveLength(1);
  server.answer = undefined;
  await press('Refresh');
  const input = {
    ...sent,
    planId: 'TWELVE_WEEK_HALF',
    runningModelVersion: 'V1',
    raceDay: 'SATURDAY',
    countryCode: 'GLOBAL',
    userLocale: 'en',
  };
  expect(server.sent('CreateSubOrder')).toEqual([{ input }, { input }]);
  expect(setAuthState).not.toHaveBeenCalled();
  await pass(3000);
  expect(setAuthState).toHaveBeenCalledWith('INTRODUCTION');
});

test('an order that was sent without a signal goes on by itself once that is back', async () => {
  await show(marathon);
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await press('Get started');
  screen.getByText(/^We lost you for a second/);
  await act(async () => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  expect(setAuthState).toHaveBeenCalledWith('INTRODUCTION');
  expect(screen.queryByText(/contact us/)).toBeNull();
});

test('coming back to an order that has failed doesn’t order a plan', async () => {
  await show(marathon);
  server.on('CreateSubOrder', { status: 500 });
  await press('Get started');
  act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId: 'post' }));
  act(() => navigationRef.goBack());
  await settle();
  expect(server.sent('CreateSubOrder')).toHaveLength(1);
});

test.each([
  ['was chosen as “now” the evening before', true, '2027-03-10'],
  ['had to lie in the past for a near race', false, '2027-03-08'],
])('a start that %s', async (_, startsAhead, planStartDate) => {
  await show({ ...marathon, startDate: asDay('2027-03-08'), startsAhead });
  screen.getByText('Your plan starts on Wed, Mar 10, 2027', { exact: false });
  await press('Get started');
  expect(server.sent('CreateSubOrder')).toMatchObject([{ input: { planStartDate } }]);
});

test('while an order is on its way no answer can be changed, and it takes nobody away from another screen', async () => {
  await show(marathon);
  let answer = () => {};
  server.on('CreateSubOrder', () => new Promise((resolve) => (answer = () => resolve(undefined))));
  await press('Get started');
  act(() => navigationRef.goBack());
  await press('Advanced settings');
  expect(openRouteNames()).toEqual([ROUTE_PLAN_READY_ONBOARDING]);

  act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId: 'post' }));
  answer();
  await settle();
  expect(setAuthState).not.toHaveBeenCalled();
  expect(server.sent('GetWeekDetail')).toHaveLength(1);
  act(() => navigationRef.goBack());
  expect(setAuthState).toHaveBeenCalledWith('INTRODUCTION');
});

test('a plan of the catalogue is built in the unit that was chosen without a signal', async () => {
  const { client, world: made } = await showCatalogue({ ...schedule, planId: 'TWELVE_WEEK_HALF', longRun: 'SUNDAY' });
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await saveUnits(client, { unitOfMeasurementV2: 'MILES' });
  await press('Get started');
  await act(async () => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  expect(await ask(made!, 'new', '{ getActiveOrderV2 { baseUOM } }')).toEqual({
    getActiveOrderV2: { baseUOM: 'MILES' },
  });
});

test('a plan doesn’t wait for a unit that the server goes on refusing', async () => {
  const { client } = await showCatalogue({ ...schedule, planId: 'TWELVE_WEEK_HALF', longRun: 'SUNDAY' });
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await saveUnits(client, { unitOfMeasurementV2: 'MILES' });
  server.on('UpdateUomSpeedTarget', { status: 500 });
  await act(async () => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  await press('Get started');
  expect(server.sent('CreateSubOrder')).toHaveLength(1);
});

test('without a distance nothing is ordered', async () => {
  await show({ ...marathon, distanceGoal: 0 });
  await press('Get started');
  expect(toast()).toBe('Something went wrong, please try again');
  screen.getByText(/contact us if this problem persists/);
  expect(server.sent('CreateSubOrder')).toEqual([]);
});

test.each([
  ['GetPlanReadyOnboardingScreen', () => show(marathon)],
  ['GetYourPlanIsReadyScreenData', () => showCatalogue({ ...schedule, planId: 'TWELVE_WEEK_HALF' })],
])('a failed %s can be asked again', async (operation, open) => {
  server.on(operation, { status: 500 });
  await open();
  server.answer = undefined;
  await press('Refresh');
  await settle();
  screen.getByText(/weeks • /);
});

test('a plan can be ordered although the server reports that it finds no race', async () => {
  const data = { ...answerTo(GetPlanReadyOnboardingScreenDocument), getRace: null };
  server.on('GetPlanReadyOnboardingScreen', { data, errors: [{ message: 'No race "-"' }] });
  await show(marathon);
  await press('Get started');
  expect(server.sent('CreateSubOrder')).toHaveLength(1);
});

describe('with a friend’s plan', () => {
  const sharePlan: SharePlanParams = {
    ...marathon,
    orderOwnerName: 'Ana',
    trainingMode: 'BALANCED',
  };

  test('what was kept is listed as copied, what was changed as one’s own', () => {
    const answers = { ...marathon, ...sharePlan, sharePlan, longRunDay: 'TUESDAY', longestRun: 20 } as const;
    expect(appendCopiedShareBullets(answers)).toEqual([
      'Current running ability: Advanced',
      'Number of runs per week: 3',
      'Running on Tue, Thu, Sun',
      expect.stringMatching(/^Plan starts on Mon.*15/),
      'Training for a Hilly terrain race',
      'Selected the Balanced training mode',
    ]);
    expect(generateBullets(answers)).toEqual([
      'Your estimated current 10km time is 45:00',
      "You'd like your long run to be on Tuesday",
    ]);
    expect(generateAdvancedPlanBullets(answers)).toEqual(['Your current longest run is 12mi']);
  });

  test.each([
    [undefined, ['Your current weekly mileage is 25km', 'Your current longest run is 11km'], ''],
    [40, ['Your current weekly mileage is 40km'], '40.00'],
  ])('the load is the runner’s own, told as %s', async (weeklyMileage, shown, currentWeeklyMileage) => {
    const told = weeklyMileage && { weeklyMileage };
    await show({ ...marathon, ...sharePlan, ...told, sharePlan, uom: 'KILOMETERS' });
    await settle();
    expect(screen.getAllByText(/^Your current (weekly|longest)/).map((line) => line.textContent)).toEqual(shown);
    await press('Get started');
    expect(server.sent('CreateSubOrder')).toMatchObject([{ input: { currentWeeklyMileage } }]);
  });

  test('a plan that is counted back from a near race starts today', () => {
    const answers = { ...schedule, startDate: asDay('2027-01-11') };
    expect(generateBullets(answers, asDay('2027-03-11'))).toContain('Your plan starts on Thu, Mar 11, 2027');
  });

  test('a couch to 5K shows no time, and days in another order count as changed', () => {
    const answers: OnboardingParamsV1 = {
      ...schedule,
      sharePlan,
      planId: 'NEW_TO_RUNNING',
      longRun: 'SUNDAY',
      daysAvailable: ['SUNDAY', 'TUESDAY', 'THURSDAY'],
    };
    const { own, copied } = catalogueBullets(answers);
    expect(own).toEqual(['You are available to run on Sun, Tue, Thu']);
    expect(copied.slice(2)).toEqual(['Long run on Sunday']);
  });
});
