import { fireEvent, screen } from '@testing-library/react';

import { planOf } from '@/api';
import { ROUTE_PLAN_EDIT_OVERVIEW } from '@/services/routes';
import { openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';
import type { AppOptions } from '@/testing/render';

import { PlanEditOverviewScreen } from './PlanEditOverviewScreen';

async function show(options: AppOptions & { params?: { action: 'strength' | 'shareYourPlan' } }) {
  const app = await renderScreen(ROUTE_PLAN_EDIT_OVERVIEW, PlanEditOverviewScreen, options);
  await screen.findByText('Units of measure');
  return app;
}

const shown = (pattern: RegExp) => screen.queryAllByText(pattern).map(({ textContent }) => textContent);
const KINDS = /^(Set Up \w+|(Strength|Mobility|Pilates) plan|Add Additional Workouts)$/;
const ERROR = 'Something went wrong, please try again';

test.each([
  ['veteran', true, ['Strength plan', 'Mobility plan', 'Pilates plan']],
  ['veteran', false, ['Strength plan']],
  ['friend', true, ['Add Additional Workouts', 'Set Up Strength', 'Set Up Mobility', 'Set Up Pilates']],
  ['friend', false, ['Add Additional Workouts', 'Set Up Strength']],
])('%s, with classes %s, sees %j', async (as, mobility_pilates, kinds) => {
  await show({ as, flags: { mobility_pilates } });
  expect(shown(KINDS)).toEqual(kinds);
});

test('a card introduces its kind, and leads to its question', async () => {
  await show({ as: 'friend' });
  await press(screen.getByText('Set Up Pilates'));
  await press(await screen.findByText('Get started'));
  expect(openRoutes().at(-1)).toMatchObject({
    name: 'MobilityPilatesOnboardingStack',
    params: { screen: 'WhatMobilityPilatesDays', params: { workoutType: 'PILATES' } },
  });
});

test.each([
  ['limited', /trouble selecting/, true],
  ['late', /already finished/, false],
])('%s is told why a setting stays shut', async (as, message, hasLimitOfPlans) => {
  await show({ as });
  expect(screen.getByTestId('start-new-plan-button').hasAttribute('disabled')).toBe(hasLimitOfPlans);
  await press(screen.getByTestId('runs-per-week'));
  screen.getByText(message);
  expect(!!screen.queryByText('Contact us')).toBe(as === 'limited');
  expect(openRoutes()).toHaveLength(1);
});

test('a link to share a plan leads a runner without one to a new plan', async () => {
  await renderScreen(ROUTE_PLAN_EDIT_OVERVIEW, PlanEditOverviewScreen, {
    as: 'new',
    params: { action: 'shareYourPlan' },
  });
  await press(await screen.findByTestId('start-new-plan-button'));
  expect(openRoutes().at(-1)).toMatchObject({ params: { screen: 'WhatsYourGoal' } });
  expect(openRoutes()).toHaveLength(2);
});

describe('deleting a kind', () => {
  const QUESTION = 'Delete strength plan?';
  async function deleteStrength(config: object) {
    await show({ as: 'veteran', world: { config: { planSeconds: 0, ...config } } });
    server.on('PollOrderStatus', { data: { getOrderInfo: { __typename: 'Order', id: 'order', status: 'PENDING' } } });
    await press(screen.getByLabelText('Delete Strength plan'));
    await press(screen.getByText('Delete strength'));
    await pass(100);
  }

  test('the question stays until the plan is built', async () => {
    await deleteStrength({});
    expect(server.sent('UpdateStrengthV2')).toEqual([{ input: { sessionsPerWeek: 0 } }]);
    expect(server.sent('PollOrderStatus')).toHaveLength(1);
    expect(screen.getByText('Not now').closest('button')?.disabled).toBe(true);

    server.answer = undefined;
    await pass(6000, 2000);
    await pass(1000, 250);
    expect(screen.queryByText(QUESTION)).toBeNull();
    screen.getByText('Set Up Strength');
  });

  test('a failed build says so, and the settings are back', async () => {
    await deleteStrength({ plansFail: true });
    server.answer = undefined;
    await pass(6000, 2000);
    screen.getByText(QUESTION);
    screen.getByText(ERROR);
    screen.getByText('Strength plan');
  });

  test('it also says so when the question was closed meanwhile', async () => {
    await deleteStrength({ plansFail: true });
    await press(screen.getByLabelText('Close'));
    server.answer = undefined;
    await pass(6000, 2000);
    expect(toast()).toMatch(/when building your plan/);
  });

  test('so does a request that fails after that', async () => {
    await show({ as: 'veteran' });
    let answer = (_: object) => {};
    server.on('UpdateStrengthV2', () => new Promise((resolve) => (answer = resolve)));
    await press(screen.getByLabelText('Delete Strength plan'));
    await press(screen.getByText('Delete strength'));
    await press(screen.getByLabelText('Close'));
    answer({ status: 500 });
    await settle();
    expect(toast()).toBe(ERROR);
  });

  test('another kind’s button leads back to the deletion that is under way', async () => {
    await deleteStrength({});
    await press(screen.getByLabelText('Close'));
    await press(screen.getByLabelText('Delete Pilates plan'));
    screen.getByText(QUESTION);
  });

  test('a failed request can be sent again', async () => {
    await show({ as: 'veteran' });
    server.on('UpdateMobilityPilates', { status: 500 });
    await press(screen.getByLabelText('Delete Pilates plan'));
    await press(screen.getByText('Delete pilates'));
    screen.getByText(ERROR);
    await press(screen.getByText('Delete pilates'));
    const input = { workoutType: 'PILATES', dayOfWeek: null };
    expect(server.sent('UpdateMobilityPilates')).toEqual([{ input }, { input }]);
    expect(server.sent('PollOrderStatus')).toEqual([]);
  });
});

describe('renaming', () => {
  async function submit(name: string) {
    const field = await screen.findByPlaceholderText('Plan name');
    fireEvent.change(field, { target: { value: name } });
    fireEvent.keyDown(field, { key: 'Enter' });
    await settle();
  }

  beforeEach(async () => {
    await show({ as: 'friend' });
    await press(screen.getByLabelText('Edit your plan name'));
  });

  test('names that are empty, too long or the same are not sent', async () => {
    await submit('   ');
    screen.getByText('Please enter 1 or more characters');
    await submit('x'.repeat(31));
    screen.getByText('Plan name must be 30 characters or less');
    await submit('half Marathon ');
    expect(server.sent('UpdateCustomPlanName')).toEqual([]);
  });

  test('a failure keeps the name for another try, which the heading then shows', async () => {
    server.on('UpdateCustomPlanName', { status: 500 });
    await submit('  spring HM ');
    screen.getByText(ERROR);
    server.answer = undefined;
    await press(screen.getByText('Update'));
    expect(screen.getAllByText('Spring HM')).toHaveLength(2);
  });
});

test('a link to share waits for the plan, and acts once', async () => {
  const { client } = await show({ as: 'friend', params: { action: 'shareYourPlan' } });
  const orderId = planOf(client).current().data?.getActiveOrderV2?.id;
  const [overview, ...above] = openRoutes();
  expect(overview?.params).toEqual({ action: undefined });
  expect(above).toMatchObject([{ params: { params: { orderId, affiliateCode: expect.any(String) } } }]);
});

test('a link to strength opens its introduction', async () => {
  await show({ as: 'friend', params: { action: 'strength' } });
  await screen.findByText('Kelvo Strength');
});
