import { act, fireEvent, screen } from '@testing-library/react';

import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_ACCOUNT_UNITS_EDIT, ROUTE_COMMUNITY_POST, ROUTE_PLAN_EDIT_UNITS } from '@/services/routes';
import { openRouteNames, pass, press, renderScreen, server, settle, toast } from '@/testing';
import { AppButton } from '@/ui/AppButton';

import { PlanEditUpdateScreen } from './PlanEditUpdateScreen';
import { usePlanUpdate } from './usePlanUpdate';

function Edit() {
  const planUpdate = usePlanUpdate();
  const twice = () => [1, 2].forEach(() => void planUpdate.update({ baseUOM: 'MILES' }));
  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <AppButton onPress={twice}>{planUpdate.error ? 'Again' : 'Update'}</AppButton>
    </PlanEditUpdateScreen>
  );
}

const options = { as: 'friend', world: { config: { planSeconds: 0 } } };

test.each([
  [ROUTE_PLAN_EDIT_UNITS, true],
  [ROUTE_ACCOUNT_UNITS_EDIT, false],
] as const)('a double press on %s sends once; it ends on the plan’s settings: %s', async (name, isOnSettings) => {
  await renderScreen(name, Edit, options);
  await press('Update');
  expect(server.sent('UpdateParameters')).toEqual([{ input: { baseUOM: 'MILES' } }]);
  await pass(5500, 500);
  expect(openRouteNames().at(-1)).not.toBe(name);
  expect(openRouteNames().includes('PlanEditOverview')).toBe(isOnSettings);
});

test('what a link has opened during the wait stays open', async () => {
  await renderScreen(ROUTE_PLAN_EDIT_UNITS, Edit, options);
  await press('Update');
  act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId: 'post' }));
  await settle();
  await pass(5500, 500);
  expect(openRouteNames()).toEqual([ROUTE_PLAN_EDIT_UNITS, ROUTE_COMMUNITY_POST]);
  expect(screen.queryByTestId('order-loading-screen')).toBeNull();
});

const refusal = { __typename: 'UpdateOrderTimeLimit', message: '' };

test.each([
  ['a failure', { status: 500 }],
  ['a refusal', { data: { updateParameters: refusal } }],
])('whoever leaves before the answer is told that it was %s', async (_, answer) => {
  await renderScreen(ROUTE_PLAN_EDIT_UNITS, Edit, options);
  let fail = () => {};
  server.on('UpdateParameters', () => new Promise((resolve) => (fail = () => resolve(answer))));
  fireEvent.click(screen.getByText('Update'));
  await act(async () => navigationRef.goBack());
  fail();
  await settle();
  expect([openRouteNames(), toast()]).toEqual([[], 'Something went wrong, please try again']);
});

test('after a failure and after each refusal the button works again', async () => {
  await renderScreen(ROUTE_PLAN_EDIT_UNITS, Edit, options);
  server.on('UpdateParameters', { status: 500 });
  await press('Update');

  server.on('UpdateParameters', { data: { updateParameters: refusal } });
  for (const button of ['Again', 'Update']) {
    await press(button);
    screen.getByText(/already finished/);
    await press('Close');
    await pass(500);
  }
});
