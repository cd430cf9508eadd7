import { fireEvent, screen } from '@testing-library/react';

import { locale } from '@/platform/locale';
import type { SharePlanParams } from '@/running/questions/answers';
import * as route from '@/services/routes';
import { openRoutes, press, renderScreen, settle } from '@/testing';
import { choose, isBlocked } from '@/testing/questions';

import { TerrainOnboardingScreen } from '../profile/terrain/TerrainOnboardingScreen';
import { customDistanceGoal } from './distanceGoal';
import { HelpSelectGoalScreen } from './HelpSelectGoalScreen';
import { stepAfterC25kLevel } from './stepAfterC25kLevel';
import { WhatDistanceGoalScreen } from './WhatDistanceGoalScreen';
import { WhatsYourGoalScreen } from './WhatsYourGoalScreen';
import { WhatUltraGoalScreen } from './WhatUltraGoalScreen';

const opened = () => openRoutes().at(-1);
const engine = (isNew: boolean) => ({ as: 'new', flags: { running_model_v2: isNew } });

test.each([
  ['race', route.ROUTE_FIND_YOUR_RACE, { countryCode: expect.stringMatching(/^[A-Z]{2}$/) }],
  ['distance', route.ROUTE_WHAT_DISTANCE_GOAL, undefined],
  ['c2k5', route.ROUTE_PLAN_RECOMMENDATION, { goal: 'COUCH_TO_FIVE_K', ability: 'NEW_TO_RUNNING' }],
  ['maintenance', route.ROUTE_WHATS_YOUR_RUNNING_ABILITY, { goal: 'MAINTENANCE' }],
  ['post-injury-recovery', route.ROUTE_WHATS_YOUR_RUNNING_ABILITY, { goal: 'INJURY_RECOVERY' }],
])('the goal "%s" leads to %s', async (card, name, params) => {
  await renderScreen(route.ROUTE_WHATS_YOUR_GOAL, WhatsYourGoalScreen, { as: 'new' });
  await choose(card);
  expect(opened()).toEqual({ name, params });
});

test('the help page links its two marked phrases, and each button has its own goal', async () => {
  await renderScreen(route.ROUTE_HELP_SELECT_GOAL, HelpSelectGoalScreen, { as: 'ana' });
  expect(screen.getAllByRole('link').map((link) => link.textContent)).toEqual(['Let’s Do This', 'free monthly events']);
  await press(screen.getAllByRole('button', { name: 'See recommended plans' })[2]!);
  expect(opened()).toEqual({ name: route.ROUTE_WHATS_YOUR_RUNNING_ABILITY, params: { goal: 'SPEED' } });
});

describe('a distance', () => {
  const terrain = (distanceGoal: number, distanceGoalUnit = 'KILOMETERS') => ({
    name: route.ROUTE_TERRAIN_ONBOARDING,
    params: { engineVersion: expect.any(Number), distanceGoal, distanceGoalUnit },
  });
  const ability = (params: object) => ({ name: route.ROUTE_WHATS_YOUR_RUNNING_ABILITY, params });

  test.each([
    ['5', 'KILOMETERS', 5],
    ['4.96', 'KILOMETERS', 5],
    ['12,5', 'KILOMETERS', 12.5],
    ['4.9', 'KILOMETERS', undefined],
    ['50.1', 'KILOMETERS', undefined],
    ['', 'KILOMETERS', undefined],
    ['3.1', 'MILES', 5],
    ['10', 'MILES', 16.093],
    ['31.1', 'MILES', 50],
    ['31.2', 'MILES', undefined],
  ] as const)('typed as "%s" %s is %s km', (text, unit, kilometers) => {
    expect(customDistanceGoal(text, unit)?.distanceGoal).toBe(kilometers);
  });

  // Whatever unit the distance was typed in.
  test.each([
    ['new', true, 'MILES', /5m\/km/],
    ['new', false, 'KILOMETERS', /26ft\/mi/],
    ['ana', false, 'MILES', /5m\/km/],
  ] as const)(
    'has its hills described in the unit of %s, else the phone’s: metric %s',
    async (as, isMetric, distanceGoalUnit, hills) => {
      jest.spyOn(locale, 'isMetric').mockReturnValue(isMetric);
      const params = { distanceGoal: 10, distanceGoalUnit };
      await renderScreen(route.ROUTE_TERRAIN_ONBOARDING, TerrainOnboardingScreen, { as, params });
      expect(screen.getAllByText(hills)).not.toHaveLength(0);
    },
  );

  test.each([
    [true, 'halfMarathon', terrain(21.097)],
    [true, 'ultra', { name: route.ROUTE_WHAT_ULTRA_GOAL }],
    [false, 'ultra', ability({ goal: 'ULTRA' })],
  ])('with the newer engine %s, "%s" goes on', async (isNew, option, next) => {
    await renderScreen(route.ROUTE_WHAT_DISTANCE_GOAL, WhatDistanceGoalScreen, engine(isNew));
    expect(!!screen.queryByText('Custom')).toBe(isNew);
    await choose(option);
    await press('Continue');
    expect(opened()).toEqual(next);
  });

  test('of one’s own counts only while it is chosen, and is read anew in another unit', async () => {
    await renderScreen(route.ROUTE_WHAT_DISTANCE_GOAL, WhatDistanceGoalScreen, engine(true));
    await choose('RACE');
    expect(document.activeElement).toBe(screen.getByTestId('custom-distance'));
    expect(isBlocked()).toBe(true);
    await choose('tenK');
    fireEvent.change(screen.getByTestId('custom-distance'), { target: { value: '4' } });
    await settle();
    expect(isBlocked()).toBe(true);
    await choose('tenK');
    expect(isBlocked()).toBe(false);

    await choose('RACE');
    await press(/^Units/);
    await press(await screen.findByText('MILES'));
    screen.getByText('3.1mi - 31.1mi');
    await choose('continue-button');
    expect(opened()).toEqual(terrain(6.437, 'MILES'));
  });

  test.each([
    [true, 'SIXTEEN_WEEK_50K', terrain(50)],
    [true, 'SIXTEEN_WEEK_110K', ability({ goal: 'ULTRA', planId: 'SIXTEEN_WEEK_110K' })],
    [false, 'SIXTEEN_WEEK_50K', ability({ goal: 'ULTRA', planId: 'SIXTEEN_WEEK_50K' })],
  ])('with the newer engine %s, the ultra %s goes on', async (isNew, planId, next) => {
    await renderScreen(route.ROUTE_WHAT_ULTRA_GOAL, WhatUltraGoalScreen, engine(isNew));
    await choose(planId);
    await press('Continue');
    expect(opened()).toEqual(next);
  });
});

describe('the couch-to-5K level', () => {
  test('stands for an ability and a time, and keeps the other answers', () => {
    const answers = { planId: 'RETURNING_TO_RUNNING', isReturningToRunning: true, raceName: 'Park run' };
    expect(stepAfterC25kLevel({ ...answers, ability: 'ELITE' }, 'HIGH')).toEqual({
      route: route.ROUTE_HOW_MANY_DAYS,
      params: {
        ...answers,
        ability: 'RETURNING_TO_RUNNING',
        runsPerWeek: 3,
        currentRaceTime: '28:00',
        currentRaceTimeType: '5km',
      },
    });
  });

  test.each([
    [5, 3],
    [2, 2],
  ])('of a copied plan skips the runs per week, where %i become %i', (earlier, runsPerWeek) => {
    const sharePlan = { runsPerWeek: 3 } as SharePlanParams;
    expect(stepAfterC25kLevel({ planId: 'NEW_TO_RUNNING', sharePlan }, 'LOW', earlier)).toMatchObject({
      route: route.ROUTE_WHAT_DAYS,
      params: { sharePlan, runsPerWeek, ability: 'NEW_TO_RUNNING', currentRaceTime: '45:00' },
    });
  });
});
