import { ApolloProvider } from '@apollo/client/react';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { parse } from 'graphql';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { createAppClient } from '@/api/client/createAppClient';
import { answerTo } from '@/api/testing/answers';
import { startServer } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';

import { OrderStatusScreen, useOrderWait } from '.';

jest.mock('@/platform/animation', () => ({ PlayedAnimation: () => null }));
jest.mock('@/ui/feedback', () => ({ triggerFeedback: () => {} }));

const time = simulatedDevice.clock!;

async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 100) {
    await act(async () => {
      time.advance(100);
      await new Promise((resolve) => setTimeout(resolve));
    });
  }
}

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

const METRICS = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

const press = (name: string) => act(async () => void fireEvent.click(screen.getByText(name)));

beforeEach(() => {
  simulatedDevice.reset();
  time.stop();
  startServer().answer = ({ query }) => {
    const data = answerTo(parse(query));
    for (const order of [data.getOrderInfo, data.getActiveOrderV2])
      if (order) Object.assign(order, { status: 'COMPLETE' });
    return { data };
  };
  render(
    <ApolloProvider client={createAppClient().client}>
      <SafeAreaProvider initialMetrics={METRICS}>
        <PlanEdit />
      </SafeAreaProvider>
    </ApolloProvider>,
  );
});

test('a plan can be changed again and again, though its order keeps its id', async () => {
  const change = async () => {
    await press('Order');
    await pass(4900);
    expect(screen.queryByText('Order')).toBeNull();
    expect(screen.getByTestId('order-loading-screen')).toBeTruthy();
    await pass(400);
    expect(screen.queryByTestId('order-loading-screen')).toBeNull();
  };
  await change();
  await change();
});

test('a second refusal is shown as well', async () => {
  const refuse = async () => {
    await press('Refuse');
    expect(screen.getByText('Contact us')).toBeTruthy();
    fireEvent.click(screen.getByRole('button', { name: 'Close' }));
    expect(screen.queryByText('Contact us')).toBeNull();
  };
  await refuse();
  await refuse();
});
