import { screen } from '@testing-library/react';

import { startServer } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';
import { press, renderInApp } from '@/testing/renderInApp';
import { readShownToast } from '@/ui/Toast/requests';

import { PaceAdaptabilityUpdateScreen } from './PaceAdaptabilityUpdateScreen';
import { UpdateRaceTimeScreen } from './UpdateRaceTimeScreen';

jest.mock('@/platform/animation', () => ({ PlayedAnimation: () => null }));

const goBack = jest.fn();
const navigation = { goBack } as never;
let server: ReturnType<typeof startServer>;

const sent = (operation: string) => server.requests.filter(({ operationName }) => operationName === operation);

const showRaceTime = (secs: number, orderId = 'order') => {
  const params = { offer: { key: 'HALF', secs }, orderId };
  renderInApp(<UpdateRaceTimeScreen navigation={navigation} route={{ params } as never} />);
};
const showPace = (secs: number, previousTimeSecs?: number) => {
  const offer = { key: 'FIVE_K', secs };
  const trainingStatus = 'CONFIDENT_BEATING_TARGETS';
  const params = {
    offer,
    orderId: 'order',
    previousTimeSecs,
    trainingStatus,
    updateType: 'AUTO',
    raceTerrain: 'Hilly',
  };
  renderInApp(<PaceAdaptabilityUpdateScreen navigation={navigation} route={{ params } as never} />);
};

beforeEach(() => {
  simulatedDevice.reset();
  goBack.mockClear();
  server = startServer();
});

test('the plan is rebuilt on the offered time', async () => {
  showRaceTime(5400);
  screen.getByText('Fastest 13.1');
  await press('Update');
  const input = { estimatedRaceTimeType: 'HALF', estimatedRaceTime: '1:30:00', updateType: 'PB' };
  expect(sent('UpdateParameters')[0]!.variables).toEqual({ input });
  await screen.findByTestId('order-loading-screen');
});

test.each([
  ['UpdateOrderEditLimit', /trouble selecting the right value/],
  ['UpdateOrderTimeLimit', /finished/],
])('%s is explained', async (__typename, message) => {
  server.answer = () => ({ data: { updateParameters: { __typename, message: null } } });
  showRaceTime(5400);
  await press('Update');
  await screen.findByText(message);
});

test('a lost request leaves the offer open and says so', async () => {
  server.answer = () => Promise.reject<never>(new TypeError('Failed to fetch'));
  showPace(1470, 1500);
  await press('Update pace');
  expect(readShownToast()?.text1).toBe('Something went wrong, please try again');
  await press('Not now');
  expect(goBack).not.toHaveBeenCalled();
  await press('Update pace');
  expect(sent('UpdateParameters')).toHaveLength(2);
});

test('times that aren’t known can only be turned down', async () => {
  showPace(1470);
  expect(screen.queryByText('Update pace')).toBeNull();
  await press('Not now');
  expect(sent('RemovePaceAdaptabilityOffer')).toHaveLength(1);
  expect(goBack).toHaveBeenCalled();
});

test('a personal best needs no earlier time, but one of its own', () => {
  showRaceTime(0);
  expect(screen.queryByText('Update')).toBeNull();
});
