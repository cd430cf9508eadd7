import { screen } from '@testing-library/react';
import { parse } from 'graphql';

import { answerTo } from '@/api/testing/answers';
import { simulatedDevice } from '@/platform/simulator';
import { pass, press, renderInApp, server } from '@/testing';

import { OrderStatusScreen, useOrderWait } from '.';

function PlanEdit() {
  const orderWait = useOrderWait();
  const { placeOrder } = orderWait;
  return (
    <OrderStatusScreen {...orderWait} modal={false}>
      <button onClick={() => placeOrder(async () => ({ __typename: 'Order', id: 'order' }))}>Order</button>
      <button onClick={() => placeOrder(async () => ({ __typename: 'UpdateOrderEditLimit' }))}>Refuse</button>
    </OrderStatusScreen>
  );
}

beforeEach(async () => {
  simulatedDevice.clock.stop();
  server.answer = ({ query }) => {
    const data = answerTo(parse(query));
    for (const order of [data.getOrderInfo, data.getActiveOrderV2])
      if (order) Object.assign(order, { status: 'COMPLETE' });
    return { data };
  };
  await renderInApp(<PlanEdit />);
});

test('a plan can be changed again and again, though its order keeps its id', async () => {
  const change = async () => {
    await press('Order');
    await pass(4900, 100);
    expect(screen.queryByText('Order')).toBeNull();
    expect(screen.getByTestId('order-loading-screen')).toBeTruthy();
    await pass(400, 100);
    expect(screen.queryByTestId('order-loading-screen')).toBeNull();
  };
  await change();
  await change();
});

test('a second refusal is shown as well', async () => {
  const refuse = async () => {
    await press('Refuse');
    expect(screen.getByText('Contact us')).toBeTruthy();
    await press('Close');
    expect(screen.queryByText('Contact us')).toBeNull();
  };
  await refuse();
  await refuse();
});
