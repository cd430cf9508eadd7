import { screen } from '@testing-library/react';

import { ROUTE_PACE_ADAPTABILITY_UPDATE, ROUTE_UPDATE_RACE_TIME } from '@/services/routes';
import { openRoutes, press, renderInApp, renderScreen, server, toast } from '@/testing';

import { AdaptabilityUpdateOfferStatusView } from './AdaptabilityUpdateOfferStatusView';
import { PaceAdaptabilityUpdateScreen } from './PaceAdaptabilityUpdateScreen';
import { UpdateRaceTimeScreen } from './UpdateRaceTimeScreen';

const showRaceTime = (secs: number) =>
  renderScreen(ROUTE_UPDATE_RACE_TIME, UpdateRaceTimeScreen, {
    params: { offer: { key: 'HALF', secs }, orderId: 'order' },
  });

const showPace = (secs: number, previousTimeSecs?: number) =>
  renderScreen(ROUTE_PACE_ADAPTABILITY_UPDATE, PaceAdaptabilityUpdateScreen, {
    params: {
      offer: { key: 'FIVE_K', secs },
      orderId: 'order',
      previousTimeSecs,
      trainingStatus: 'CONFIDENT_BEATING_TARGETS',
      updateType: 'AUTO',
      raceTerrain: 'Hilly',
    },
  });

test('the plan is rebuilt on the offered time', async () => {
  await showRaceTime(5400);
  screen.getByText('Fastest 13.1');
  await press('Update');
  const input = { estimatedRaceTimeType: 'HALF', estimatedRaceTime: '1:30:00', updateType: 'PB' };
  expect(server.sent('UpdateParameters')).toEqual([{ input }]);
  await screen.findByTestId('order-loading-screen');
});

test.each([
  ['UpdateOrderEditLimit', /trouble selecting the right value/],
  ['UpdateOrderTimeLimit', /finished/],
])('%s is explained', async (__typename, message) => {
  server.on('UpdateParameters', { data: { updateParameters: { __typename, message: null } } });
  await showRaceTime(5400);
  await press('Update');
  await screen.findByText(message);
});

test('a lost request leaves the offer open and says so', async () => {
  server.answer = () => Promise.reject(new TypeError('Failed to fetch'));
  await showPace(1470, 1500);
  await press('Update pace');
  expect(toast()).toBe('Something went wrong, please try again');
  await press('Not now');
  expect(openRoutes()).toHaveLength(1);
  await press('Update pace');
  expect(server.sent('UpdateParameters')).toHaveLength(2);
});

test('times that aren’t known can only be turned down', async () => {
  await showPace(1470);
  expect(screen.queryByText('Update pace')).toBeNull();
  await press('Not now');
  expect(server.sent('RemovePaceAdaptabilityOffer')).toHaveLength(1);
  expect(openRoutes()).toEqual([]);
});

test('a personal best needs no earlier time, but one of its own', async () => {
  await showRaceTime(0);
  expect(screen.queryByText('Update')).toBeNull();
});

test('a finding without new paces has only its explanation', async () => {
  const explain = jest.fn();
  await renderInApp(
    <AdaptabilityUpdateOfferStatusView trainingStatus="CONFIDENT_BEATING_TARGETS" onPressDismiss={explain} />,
  );
  expect(screen.queryByText('View Update')).toBeNull();
  await press('Learn more');
  expect(explain).toHaveBeenCalled();
});
