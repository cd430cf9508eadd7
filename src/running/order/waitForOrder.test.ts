import { parse } from 'graphql';

import { GetWeekDetailDocument, type OrderStatus } from '@/api';
import { createAppClient } from '@/api/client/createAppClient';
import { answerTo } from '@/api/testing/answers';
import { type ServerRequest, startServer } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';

import { waitForOrder, type WaitTimes } from './waitForOrder';

type Reply = OrderStatus | 'no answer';

const time = simulatedDevice.clock!;
let server: ReturnType<typeof startServer>;
let client: ReturnType<typeof createAppClient>['client'];
/** What the server says each time it is asked; the last reply stays. */
let orderReplies: Reply[];
let planReplies: Reply[];

const next = (replies: Reply[]) => (replies.length > 1 ? replies.shift()! : replies[0]!);

function answer({ operationName, query }: ServerRequest) {
  const isOrder = operationName === 'PollOrderStatus';
  if (!isOrder && operationName !== 'GetWeekDetail') return undefined;
  const status = next(isOrder ? orderReplies : planReplies);
  if (status === 'no answer') return Promise.reject<never>(new TypeError('Failed to fetch'));
  const data = answerTo(parse(query));
  Object.assign((isOrder ? data.getOrderInfo : data.getActiveOrderV2) as object, { status });
  return { data };
}

/** Time in steps, so that answers arrive before the next timer. */
async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 100) {
    time.advance(100);
    await new Promise((resolve) => setTimeout(resolve));
  }
}

function start(orderId = 'order', times: WaitTimes = {}) {
  const events = { onReady: jest.fn(), onComplete: jest.fn(), onError: jest.fn() };
  const stop = waitForOrder(client, orderId, { ...events, ...times });
  const told = () => Object.values(events).map((event) => event.mock.calls.length);
  return { stop, told };
}

const NOTHING = [0, 0, 0];
const COMPLETED = [1, 1, 0];
const FAILED = [0, 0, 1];

beforeEach(() => {
  simulatedDevice.reset();
  time.stop();
  server = startServer();
  server.answer = answer;
  ({ client } = createAppClient());
  orderReplies = ['COMPLETE'];
  planReplies = ['COMPLETE'];
});

test('asks after 5 s, loads the plan, and reports once after the bar has filled', async () => {
  const wait = start();
  await pass(4900);
  expect(server.asked()).toEqual([]);
  await pass(100);
  expect(server.asked()).toEqual(['PollOrderStatus', 'GetWeekDetail']);
  expect(wait.told()).toEqual([1, 0, 0]);
  await pass(15_000);
  expect(wait.told()).toEqual(COMPLETED);
  expect(server.asked()).toHaveLength(2);
});

test('a new plan, whose order is not known, is waited for at its own pace, and loaded only once it is there', async () => {
  planReplies = ['PENDING', 'COMPLETE'];
  orderReplies = ['PENDING', 'PENDING', 'COMPLETE'];
  const wait = start('', { firstQuestionMs: 1000, intervalMs: 500 });
  await pass(2400);
  expect(wait.told()).toEqual(NOTHING);
  await pass(300);
  const questions = ['GetWeekDetail', 'PollOrderStatus', 'PollOrderStatus', 'PollOrderStatus', 'GetWeekDetail'];
  expect([wait.told(), server.asked()]).toEqual([COMPLETED, questions]);
});

test.each<[string, Reply[], Reply[], number, number[]]>([
  ['an order that takes longer', ['PENDING', 'PENDING', 'COMPLETE'], ['COMPLETE'], 10_000, COMPLETED],
  ['a lost connection', ['no answer', 'COMPLETE'], ['COMPLETE'], 7500, COMPLETED],
  ['a plan that is pending again after its order was complete', ['COMPLETE'], ['PENDING', 'COMPLETE'], 7500, COMPLETED],
  ['a plan that could not be loaded at first', ['COMPLETE'], ['no answer', 'no answer', 'COMPLETE'], 10_000, COMPLETED],
  ['an order that failed', ['PENDING', 'FAILED'], ['COMPLETE'], 7500, FAILED],
  ['a plan that failed after its order was complete', ['COMPLETE'], ['PENDING', 'FAILED'], 7500, FAILED],
])('%s', async (_case, order, plan, ms, outcome) => {
  [orderReplies, planReplies] = [order, plan];
  const wait = start();
  await pass(ms - 100);
  expect(wait.told()).toEqual(NOTHING);
  await pass(200);
  expect(wait.told()).toEqual(outcome);
  await pass(15_000);
  expect(wait.told()).toEqual(outcome);
});

test('neither the cache nor an answer from before the order ends the wait', async () => {
  await client.query({ query: GetWeekDetailDocument });
  let answerEarlier = () => {};
  server.answer = (request) => new Promise((resolve) => (answerEarlier = () => resolve(answer(request) as never)));
  const earlier = client.query({ query: GetWeekDetailDocument, fetchPolicy: 'network-only' });
  await pass(100);

  server.answer = answer;
  planReplies = ['COMPLETE', 'PENDING', 'COMPLETE'];
  const wait = start();
  await pass(5100);
  answerEarlier();
  expect((await earlier).data?.getActiveOrderV2?.status).toBe('PENDING');
  await pass(2000);
  expect(wait.told()).toEqual(NOTHING);
  await pass(1000);
  expect(wait.told()).toEqual(COMPLETED);
});

test('a second order is waited for anew, though it is complete at the first question again', async () => {
  const first = start('order');
  await pass(5200);
  first.stop();
  const second = start('order');
  await pass(4900);
  expect(second.told()).toEqual(NOTHING);
  await pass(300);
  expect([first.told(), second.told()]).toEqual([COMPLETED, COMPLETED]);
});

test('a wait that was ended stays silent, whatever it had asked', async () => {
  let answerLate = () => {};
  server.answer = (request) => new Promise((resolve) => (answerLate = () => resolve(answer(request) as never)));
  const wait = start();
  await pass(5000);
  wait.stop();
  answerLate();
  await pass(10_000);
  expect(wait.told()).toEqual(NOTHING);
  expect(server.asked()).toHaveLength(1);
});
