import { act, screen, within } from '@testing-library/react';

import { UpdateNotificationSettingsDocument, useGetAccountOverviewQuery } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import { ROUTE_ACCOUNT_OVERVIEW } from '@/services/routes';
import { getBooleanFromMkkvStorage, PUSH_NOTIFICATIONS_ASKED_KEY } from '@/services/store';
import { calls, openRouteNames, press, renderScreen, server, settle, toast } from '@/testing';

import { ActionCardCarousel } from './ActionCardCarousel';
import type { Navigation } from './types';

function Overview({ navigation }: { navigation: Navigation }) {
  const { data } = useGetAccountOverviewQuery();
  return data && <ActionCardCarousel navigation={navigation} data={data} />;
}

const show = (as: string) => renderScreen(ROUTE_ACCOUNT_OVERVIEW, Overview, { as });

async function showWithoutReminders() {
  const app = await show('ana');
  await act(() =>
    app.client.mutate({
      mutation: UpdateNotificationSettingsDocument,
      variables: { input: { workouts: false, source: 'Preference Centre' } },
    }),
  );
  await settle();
  screen.getByText('Turn on workout reminders');
  server.requests.length = 0;
}

test('an offered race time is left where it is until the runner has answered', async () => {
  await show('ana');
  await press('Update');
  expect(openRouteNames()).toEqual(['AccountOverview', 'UpdateRaceTime']);
});

test('a dismissed offer goes at once, and comes back when the server never heard of it', async () => {
  await show('ana');
  server.on('RemoveRaceTimeOffer', { status: 500 });
  await press('Dismiss');
  screen.getByText('Update Plan With New PB?');
  server.on('RemoveRaceTimeOffer', undefined);
  await press('Dismiss');
  expect(screen.queryByText('Update Plan With New PB?')).toBeNull();
});

describe('workout reminders', () => {
  it('are turned on with the system’s leave', async () => {
    await showWithoutReminders();
    await press('Turn on');
    expect(server.sent('SaveDevicePushToken')).toHaveLength(1);
    expect(server.sent('UpdateNotificationSettings')).toMatchObject([
      { input: { workouts: true, source: 'Card Manager' } },
    ]);
    expect(screen.queryByText('Turn on workout reminders')).toBeNull();
  });

  it('lead to the settings where the system refuses', async () => {
    await showWithoutReminders();
    simulatedDevice.permissions.set({ notifications: 'blocked' });
    await press('Turn on');
    expect(server.sent('UpdateNotificationSettings')).toEqual([]);
    await press('Open settings');
    expect(calls('notifications', 'openSettings')).toHaveLength(1);
    screen.getByText('Turn on workout reminders');
    expect(getBooleanFromMkkvStorage(PUSH_NOTIFICATIONS_ASKED_KEY)).toBe(true);
  });

  it('aren’t said to be on when the server didn’t answer', async () => {
    await showWithoutReminders();
    server.on('UpdateNotificationSettings', { status: 500 });
    await press('Turn on');
    expect(toast()).toBe('Something went wrong, please try again');
    screen.getByText('Turn on workout reminders');
  });
});

test('an update of the plan covers the app until the new one is there', async () => {
  await show('classic');
  await press('Update');
  await press(within(screen.getByRole('dialog')).getByRole('button', { name: 'Update' }));
  expect(server.sent('UpgradeOrder')).toHaveLength(1);
  await screen.findByTestId('order-loading-screen');
});
