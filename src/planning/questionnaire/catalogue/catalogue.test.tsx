import { screen } from '@testing-library/react';

import { madeUpAnswer, type ServerRequest } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';
import type { OnboardingParamsV1 } from '@/running/questions/answers';
import { addDays } from '@/services/calendarDay';
import * as route from '@/services/routes';
import { today } from '@/services/today';
import { openRoutes, press, renderScreen, server } from '@/testing';

import { AllPlansScreen } from './AllPlansScreen';
import { generateFilteredPlans, generateFilters, getFilterText, planIsDisabled } from './catalogueRules';
import { CongratulationsScreen } from './CongratulationsScreen';
import { PlanDetailsModalScreen } from './PlanDetailsModalScreen';
import { PlanLearnMoreModalScreen } from './PlanLearnMoreModalScreen';
import { PlanRecommendationScreen } from './PlanRecommendationScreen';

const opened = () => openRoutes().at(-1);
const race = { raceId: 'race', raceName: 'Skyline Ultra', raceDate: addDays(today(), 900) };

describe('the catalogue', () => {
  const plans = Object.entries({
    fit: 0,
    hundred: 100,
    ten: 10,
    TWELVE_WEEK_FULL: 42.2,
    five: 5,
    odd: 15,
    fifty: 50,
  }).map(([id, raceDistance]) => ({ id, raceDistance }));

  test('has a chip for each kind of distance, the plans without one last', () => {
    expect(generateFilters(plans).map(getFilterText)).toEqual(['5/10 km', '15km', 'Marathon', 'Ultra', 'Other']);
  });

  test.each([
    [undefined, ['five', 'ten', 'odd', 'fifty', 'hundred', 'fit']],
    [10, ['five', 'ten']],
    [50, ['fifty', 'hundred']],
    [0, ['fit']],
    [42.2, []],
  ])('lists under %s: %j', (filter, ids) => {
    expect(generateFilteredPlans(filter, plans)?.map(({ id }) => id)).toEqual(ids);
  });

  test.each([
    [undefined, true, true],
    ['RETURNING_TO_RUNNING', false, true],
    ['BEGINNER', false, true],
    ['INTERMEDIATE', true, true],
    ['ADVANCED', false, false],
  ] as const)('for %s, disables couch to 5K: %s, and another plan: %s', (ability, ...disabled) => {
    const excludedAbilities = ['BEGINNER', 'INTERMEDIATE'] as const;
    expect(['NEW_TO_RUNNING', 'HILLY_HALF'].map((id) => planIsDisabled({ id, excludedAbilities }, ability))).toEqual(
      disabled,
    );
  });

  test('hands the race on with a plan that suits', async () => {
    await renderScreen(route.ROUTE_ALL_PLANS, AllPlansScreen, { as: 'new', params: { ...race, ability: 'ADVANCED' } });
    await press(screen.getByRole('radio', { name: 'Ultra' }));
    expect(screen.queryByText('5K Improvement')).toBeNull();
    await press(/100K Ultra/);
    expect(opened()?.params).toMatchObject({ ...race, ability: 'ADVANCED', plan: { id: 'SIXTEEN_WEEK_100K' } });
  });

  test('that can’t be loaded says so, and can be asked for again', async () => {
    server.answer = () => Promise.reject(new TypeError('Failed to fetch'));
    await renderScreen(route.ROUTE_ALL_PLANS, AllPlansScreen, { as: 'new', params: { ability: 'BEGINNER' } });
    server.answer = undefined;
    await press('Refresh');
    screen.getByText('5K Improvement');
  });
});

describe('a recommended plan', () => {
  const recommend = (params: OnboardingParamsV1, as = 'new') =>
    renderScreen(route.ROUTE_PLAN_RECOMMENDATION, PlanRecommendationScreen, { as, params });

  test('of the newer engine goes on as a distance in the runner’s unit, with the race', async () => {
    await recommend({ ...race, goal: 'HALF', ability: 'ADVANCED' }, 'miles');
    await press('Next');
    await press('Select plan');
    expect(opened()).toEqual({
      name: route.ROUTE_CURRENT_RACE_TIME_ONBOARDING,
      params: { ...race, ability: 'ADVANCED', distanceGoal: 21.1, distanceGoalUnit: 'MILES', terrain: 'Hilly' },
    });
  });

  test.each([
    ['new', route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1, { nextScreen: route.ROUTE_WHATS_YOUR_RACE_TIME }],
    ['ana', route.ROUTE_WHATS_YOUR_RACE_TIME, {}],
  ])('of the older one leads "%s" to %s', async (as, name, more) => {
    simulatedDevice.phone.set({ platform: 'ios' });
    simulatedDevice.flags.set({ layers: { onboarding: { showTestimonial: true } } });
    await recommend({ ...race, goal: 'ULTRA', ability: 'ADVANCED' }, as);
    await press('Next');
    await press('Select plan');
    expect(opened()).toEqual({ name, params: { ...race, ...more, ability: 'ADVANCED', planId: 'SIXTEEN_WEEK_100K' } });
  });

  test.each([
    ['100K Ultra', { raceKm: 100, goal: 'ULTRA' }, { planId: 'SIXTEEN_WEEK_100K', raceName: race.raceName }],
    ['110K Ultra', { planId: 'SIXTEEN_WEEK_110K', goal: 'ULTRA' }, { planId: 'SIXTEEN_WEEK_110K' }],
    ['Hilly Half Marathon', { raceKm: 21.097, raceTerrain: 'Hilly', goal: 'HALF' }, { terrain: 'Hilly' }],
    ['Half Marathon', { raceKm: 21.097, raceTerrain: 'Rolling', goal: 'HALF' }, { terrain: 'Rolling' }],
  ] as const)('that stands first is the %s for %j', async (_, wanted, params) => {
    await recommend({ ...race, ...wanted, ability: 'ADVANCED' });
    await press('Select plan');
    expect(opened()?.params).toMatchObject(params);
  });

  test('for another distance than the race’s doesn’t bear its name', async () => {
    await recommend({ ...race, raceKm: 100, goal: 'ULTRA', ability: 'ADVANCED' });
    await press('Next');
    await press('Select plan');
    expect(opened()?.params).toMatchObject({ distanceGoal: 50 });
    expect(opened()?.params).not.toHaveProperty('raceName');
  });

  test('isn’t the marathon’s base where the race is too near for both', async () => {
    await recommend({ goal: 'FULL', ability: 'ADVANCED', raceDate: addDays(today(), -900) });
    screen.getByText('Hilly Marathon');
    expect(screen.queryByText('Pre-Marathon Base')).toBeNull();
  });
});

test.each([
  [
    'HILLY_FULL',
    route.ROUTE_CURRENT_RACE_TIME_ONBOARDING,
    { ability: 'BEGINNER', distanceGoal: 42.2, distanceGoalUnit: 'KILOMETERS', terrain: 'Hilly' },
  ],
  ['SIXTEEN_WEEK_100K', route.ROUTE_WHATS_YOUR_RACE_TIME, { ability: 'BEGINNER', planId: 'SIXTEEN_WEEK_100K' }],
  ['NEW_TO_RUNNING', route.ROUTE_C25K_LEVEL, { isReturningToRunning: false, planId: 'NEW_TO_RUNNING' }],
])('the details of %s lead to %s, with the race', async (id, name, params) => {
  await renderScreen(route.ROUTE_PLAN_DETAILS_MODAL, PlanDetailsModalScreen, {
    params: { ...race, ability: 'BEGINNER', plan: { id } as route.RouteParams['PlanDetailsModal']['plan'] },
  });
  await press('Create this plan');
  expect(opened()).toEqual({ name, params: { ...race, ...params } });
});

test.each([
  ['SIXTEEN_WEEK_50K', route.ROUTE_ABILITY_ONBOARDING],
  ['NEW_TO_RUNNING', route.ROUTE_C25K_LEVEL],
])('without an ability, "Learn more" starts %s at %s', async (id, first) => {
  await renderScreen(route.ROUTE_PLAN_LEARN_MORE_MODAL, PlanLearnMoreModalScreen, {
    params: { id, showStartPlanButton: true },
  });
  await press('Continue');
  expect(opened()).toMatchObject({ name: route.ROUTE_SECURE_ONBOARDING_STACK_ROOT, params: { screen: first } });
});

test.each([
  ['View All Plans', route.ROUTE_ALL_PLANS],
  ['START PLAN', route.ROUTE_WHATS_YOUR_RACE_TIME],
])('after a plan that names no ability reached, "%s" takes the one it was made for', async (button, name) => {
  const withoutAbilityReached = (request: ServerRequest) =>
    JSON.parse(JSON.stringify(madeUpAnswer(request)), (key, value) => {
      if (key === 'finishingAbilityV2') return null;
      if (key === 'plansV2') return [{ ...value[0], id: 'POST_MARATHON_RECOVERY_PLAN' }];
      return key === 'runningAbility' ? 'ADVANCED' : value;
    });
  server.answer = withoutAbilityReached;
  await renderScreen(route.ROUTE_CONGRATULATIONS, CongratulationsScreen);
  await press(button);
  expect(opened()).toMatchObject({ name, params: { ability: 'ADVANCED' } });
});
