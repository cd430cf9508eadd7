import { screen } from '@testing-library/react';

import * as route from '@/services/routes';
import { openRouteNames, openRoutes, pass, press, renderScreen, server } from '@/testing';
import { choose } from '@/testing/questions';

import { ask } from '../../../e2e/support/world.ts';
import {
  HowLongStrengthSessions,
  HowManyStrengthDaysScreen,
  WhatEquipmentScreen,
  WhatsStrengthGoalScreen,
  WhatStrengthDaysScreen,
  WhatsYourStrengthAbilityScreen,
} from './StrengthEditScreens';
import { StrengthDaysAvailableOnboardingScreen, StrengthEquipmentOnboardingScreen } from './StrengthOnboardingScreens';
import { WhatMobilityPilatesDaysScreen } from './WhatMobilityPilatesDaysScreen';

const friend = { as: 'friend', world: { config: { planSeconds: 0 } } };
const chooseAll = async (testIDs: string[]) => {
  for (const testID of testIDs) await choose(testID);
};
const isDisabled = (testID: string) => screen.getByTestId(testID).getAttribute('aria-disabled') === 'true';

const week = { timeAvailable: '45', sessionsPerWeek: 2, daysAvailable: ['TUESDAY', 'THURSDAY'] } as const;
const params = { ...week, daysAvailable: [...week.daysAvailable] };
const zoe = {
  as: 'zoe',
  world: {
    config: { planSeconds: 0 },
    accounts: { zoe: { plan: { strength: { days: params.daysAvailable, minutes: 45 } } } },
  },
} as const;

describe('"Update" sends', () => {
  const edits = {
    ability: () =>
      renderScreen(route.ROUTE_PLAN_EDIT_STRENGTH_ABILITY, WhatsYourStrengthAbilityScreen, {
        ...zoe,
        params: { ability: 'BEGINNER' },
      }),
    goal: () =>
      renderScreen(route.ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL, WhatsStrengthGoalScreen, {
        ...zoe,
        params: { goal: 'RUNNING_FOCUS' },
      }),
    length: () =>
      renderScreen(route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS, HowLongStrengthSessions, { ...zoe, params }),
    sessions: () =>
      renderScreen(route.ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS, HowManyStrengthDaysScreen, { ...zoe, params }),
    days: () => renderScreen(route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS, WhatStrengthDaysScreen, { ...zoe, params }),
    equipment: () =>
      renderScreen(route.ROUTE_PLAN_EDIT_WHAT_EQUIPMENT, WhatEquipmentScreen, {
        ...zoe,
        params: { equipmentAvailable: ['BW', 'DB'] },
      }),
  };

  test.each<[keyof typeof edits, string[], object | undefined]>([
    ['ability', ['strength-ability-abilities-advanced'], { ability: 'ADVANCED' }],
    ['ability', [], undefined],
    ['goal', ['strength-goals-all-round-strength'], { goal: 'ALL_ROUND_STRENGTH' }],
    ['goal', [], undefined],
    ['length', ['how-long-strength-strength-sessions-duration-60-mins'], { ...week, timeAvailable: '60' }],
    ['length', [], undefined],
    ['sessions', ['how-many-strength-days-1'], { ...week, sessionsPerWeek: 1 }],
    ['sessions', [], week],
    [
      'days',
      ['strength-day-tuesday', 'strength-day-sunday', 'strength-day-monday'],
      { ...week, daysAvailable: ['MONDAY', 'THURSDAY', 'SUNDAY'] },
    ],
    ['equipment', [], { equipmentAvailable: ['BW', 'DB'] }],
    [
      'equipment',
      ['equipment-db', 'equipment-swissball', 'equipment-band'],
      { equipmentAvailable: ['BW', 'SWISSBALL', 'BAND'] },
    ],
  ])('of the %s, with %j pressed: %j', async (edit, choices, input) => {
    await edits[edit]();
    await chooseAll(choices);
    await press('Update');
    expect(server.sent('UpdateStrengthV2')).toEqual(input ? [{ input }] : []);
    if (input) await pass(5500, 500);
    expect(openRouteNames()).toContain(route.ROUTE_PLAN_EDIT_OVERVIEW);
  });

  test('nothing for more sessions than days: those are asked for first', async () => {
    await edits.sessions();
    await choose('how-many-strength-days-3');
    await press('Continue');
    expect(server.sent('UpdateStrengthV2')).toEqual([]);
    expect(openRoutes()[1]).toEqual({
      name: route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS,
      params: { ...week, sessionsPerWeek: 3 },
    });
  });

  test('nothing while the days are too few', async () => {
    await edits.days();
    await choose('strength-day-tuesday');
    expect(isDisabled('what-strength-days-continue')).toBe(true);
  });
});

test('sessions of another length leave the days that another phone has chosen since', async () => {
  const { world } = await renderScreen(route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS, HowLongStrengthSessions, {
    ...zoe,
    params,
  });
  await ask(world!, 'zoe', 'mutation { updateStrengthV2(input: { daysAvailable: [MONDAY, FRIDAY] }) { id } }');
  await choose('how-long-strength-strength-sessions-duration-60-mins');
  server.on('GetWeekDetail', { status: 500 });
  await press('Update');
  screen.getByText('Something went wrong, please try again');
  expect(server.sent('UpdateStrengthV2')).toEqual([]);
  server.answer = undefined;
  await press('Update');
  const input = { timeAvailable: '60', sessionsPerWeek: 2, daysAvailable: ['MONDAY', 'FRIDAY'] };
  expect(server.sent('UpdateStrengthV2')).toEqual([{ input }]);
  expect(await ask(world!, 'zoe', '{ getActiveOrderV2 { strengthTimeAvailable strengthDaysAvailable } }')).toEqual({
    getActiveOrderV2: { strengthTimeAvailable: '60', strengthDaysAvailable: ['MONDAY', 'FRIDAY'] },
  });
});

const answers = { ability: 'BEGINNER', goal: 'RUNNING_FOCUS', sessionLength: '45', numberOfDays: 2 } as const;

test('the questionnaire hands the days on in their order, once there are enough', async () => {
  await renderScreen(route.ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING, StrengthDaysAvailableOnboardingScreen, {
    ...friend,
    params: answers,
  });
  await choose('strength-day-friday');
  expect(isDisabled('what-strength-days-continue')).toBe(true);
  await choose('strength-day-tuesday');
  await press('Continue');
  expect(openRoutes()[1]?.params).toEqual({ ...answers, daysAvailable: ['TUESDAY', 'FRIDAY'] });
});

test('its answers are sent again after a failure', async () => {
  await renderScreen(route.ROUTE_STRENGTH_EQUIPMENT_ONBOARDING, StrengthEquipmentOnboardingScreen, {
    ...friend,
    params: { ...answers, daysAvailable: ['TUESDAY', 'FRIDAY'] },
  });
  server.on('UpdateStrengthV2', { status: 500 });
  await press('Start plan');
  screen.getByText('Something went wrong, please try again');
  await press('Start plan');
  const input = {
    ability: 'BEGINNER',
    goal: 'RUNNING_FOCUS',
    timeAvailable: '45',
    sessionsPerWeek: 2,
    daysAvailable: ['TUESDAY', 'FRIDAY'],
    equipmentAvailable: [],
  };
  expect(server.sent('UpdateStrengthV2')).toEqual([{ input }, { input }]);
});

describe('the day of a class', () => {
  const workoutType = 'PILATES';

  test('has to be chosen for a new one', async () => {
    await renderScreen(route.ROUTE_WHAT_MOBILITY_PILATES_DAYS, WhatMobilityPilatesDaysScreen, {
      ...friend,
      params: { workoutType },
    });
    screen.getByText('Which day of the week are you free to train pilates on?');
    screen.getByText('Please select a day to continue');
    expect(isDisabled('continue-button')).toBe(true);
    await press(screen.getByRole('radio', { name: 'Fridays' }));
    expect(screen.queryByText('Please select a day to continue')).toBeNull();
    await press('Continue');
    expect(server.sent('UpdateMobilityPilates')).toEqual([{ input: { workoutType, dayOfWeek: 'FRIDAY' } }]);
  });

  test('starts on the plan’s own', async () => {
    await renderScreen(route.ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS, WhatMobilityPilatesDaysScreen, {
      ...friend,
      params: { workoutType, selectedDays: 'MONDAY' },
    });
    expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Mondays');
    screen.getByText(/future workouts will change/);
    await press('Update');
    expect(server.sent('UpdateMobilityPilates')).toEqual([{ input: { workoutType, dayOfWeek: 'MONDAY' } }]);
  });
});
