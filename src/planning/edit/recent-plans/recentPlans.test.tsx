import { fireEvent, screen, waitFor } from '@testing-library/react';

import { planOf } from '@/api';
import { ROUTE_CURRENT_PLAN } from '@/services/routes';
import { pass, press, renderScreen, server, settle, toast } from '@/testing';

import { PlanEditRecentPlansScreen } from './PlanEditRecentPlansScreen';

const show = (as = 'veteran') => renderScreen(ROUTE_CURRENT_PLAN, PlanEditRecentPlansScreen, { as });
const names = (testID: string) =>
  screen.queryAllByTestId(testID).map(({ textContent }) => /(Summer 10k|First 5k|10km|5km)6-26/.exec(textContent)?.[1]);
const ERROR = 'Something went wrong, please try again';

async function switchTo(name: RegExp) {
  await press(name);
  await press(await screen.findByText('Confirm change'));
  await pass(400);
}

test('plans are grouped, and only unfinished ones can be deleted', async () => {
  await show();
  expect(['active-plan', 'incomplete-plan', 'completed-plan'].map(names)).toEqual([
    ['10km'],
    ['Summer 10k', '5km'],
    ['10km', 'First 5k'],
  ]);
  expect(screen.getAllByTestId('incomplete-plan-delete-button')).toHaveLength(2);
});

test('a switch moves both plans, and brings the new one into the cache', async () => {
  const { client } = await show();
  await switchTo(/Summer 10k/);
  expect(toast()).toBe('Plan changed');
  expect(['active-plan', 'incomplete-plan'].map(names)).toEqual([['Summer 10k'], ['10km', '5km']]);
  expect(planOf(client).current().data?.getActiveOrderV2?.customPlanName).toBe('Summer 10k');
});

test.each([
  ['GetWeekDetail', 'Plan changed'],
  ['AllOrders', 'Plan changed'],
  ['SwitchOrder', ERROR],
])('when %s fails, a switch ends in "%s"', async (operation, message) => {
  await show();
  server.on(operation, { status: 500 });
  await switchTo(/First 5k/);
  expect(toast()).toBe(message);
  screen.getByText('Your completed plans');
});

test('a plan pressed during a slow switch is not shown as the one being switched to', async () => {
  await show();
  let answer = () => {};
  server.on('SwitchOrder', () => new Promise((resolve) => (answer = () => resolve({ status: 500 }))));
  await press(/First 5k/);
  fireEvent.click(await screen.findByText('Confirm change'));
  fireEvent.click(screen.getByText('Summer 10k'));
  expect(screen.getByTestId('confirm-switch-bottom-sheet').textContent).toMatch(/First 5k/);
  await waitFor(() => expect(server.sent('SwitchOrder')).toHaveLength(1));
  answer();
  await settle();
  await pass(400);
  expect(toast()).toBe(ERROR);
});

test('a failed deletion can be tried again; the card goes with the answer', async () => {
  await show();
  server.on('disableOrder', { status: 500 });
  await press(screen.getAllByTestId('incomplete-plan-delete-button')[0]!);
  await press('Delete plan');
  screen.getByText(ERROR);

  server.answer = undefined;
  server.on('AllOrders', { status: 500 });
  await press('Delete plan');
  expect(names('incomplete-plan')).toEqual(['5km']);
});

test.each([undefined, { status: 500 }])('a late answer (%j) leaves another plan’s question alone', async (late) => {
  await show();
  let answer = () => {};
  server.on('disableOrder', () => new Promise((resolve) => (answer = () => resolve(late))));
  const [first, second] = screen.getAllByTestId('incomplete-plan-delete-button');
  await press(first!);
  await press('Delete plan');
  await press('Not now');
  await press(second!);
  answer();
  await settle();
  await pass(400);
  screen.getByText('Delete plan');
  expect(screen.queryByText(ERROR)).toBeNull();
});

test('a list that fails to load can be asked for again', async () => {
  server.on('AllOrders', { status: 500 });
  await show('friend');
  server.answer = undefined;
  await press('Refresh');
  expect(screen.getAllByRole('heading').map(({ textContent }) => textContent)).toEqual(['Your active plan']);
});
