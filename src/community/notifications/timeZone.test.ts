import { act } from '@testing-library/react';

import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { renderInApp, server, settle } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';

interface Plan {
  userProfile: { timeZone: string };
  getActiveOrderV2: { plan: { activeWeekIndex: number } };
}

const PLAN = '{ userProfile { timeZone } getActiveOrderV2 { plan { activeWeekIndex } } }';
const HOME = 'America/New_York';

const go = (appState: 'background' | 'active') => act(async () => simulatedDevice.system.set({ appState }));

test('the plan’s days are counted in the phone’s time zone, and each zone is sent once', async () => {
  // Sunday evening in New York, Monday morning in Tokyo.
  jest.spyOn(clock, 'timeZone').mockReturnValue(HOME);
  const { client, world } = await renderInApp(null, {
    as: 'zoe',
    world: { now: '2027-01-03T22:00:00Z', accounts: { zoe: { plan: { weeksAgo: 1 } } } },
  });
  const known = async () => {
    const { userProfile, getActiveOrderV2 } = await ask<Plan>(world!, 'zoe', PLAN);
    return [userProfile.timeZone, getActiveOrderV2.plan.activeWeekIndex];
  };
  expect(await known()).toEqual([HOME, 1]);
  // Servers may know a zone by another of its names.
  server.change = (key, value) => (key === 'timeZone' ? 'Etc/Other' : value);

  // It lands without a signal, and the first report is lost.
  await go('background');
  jest.spyOn(clock, 'timeZone').mockReturnValue('Asia/Tokyo');
  await act(async () => simulatedDevice.network.set({ state: 'offline' }));
  await go('active');
  server.requests.length = 0;
  await act(async () => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  expect(await known()).toEqual(['Asia/Tokyo', 2]);
  expect(server.asked()).toEqual(['UpdateTimeZone', 'GetWeekDetail']);

  await act(() => client.refreshPlan());
  await go('background');
  await go('active');
  await settle();
  expect(server.sent('UpdateTimeZone')).toHaveLength(1);
});
