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

/** Sunday evening in New York, Monday morning in Tokyo. */
async function startAtHome() {
  jest.spyOn(clock, 'timeZone').mockReturnValue(HOME);
  const { client, world } = await renderInApp(null, {
    as: 'zoe',
    world: { now: '2027-01-03T22:00:00Z', accounts: { zoe: { plan: { weeksAgo: 1 }, profile: { timeZone: HOME } } } },
  });
  const known = async () => {
    const { userProfile, getActiveOrderV2 } = await ask<Plan>(world!, 'zoe', PLAN);
    return [userProfile.timeZone, getActiveOrderV2.plan.activeWeekIndex];
  };
  const refreshPlan = async () => {
    await act(() => client.refreshPlan().catch(() => {}));
    await settle();
  };
  await refreshPlan();
  expect(await known()).toEqual([HOME, 1]);
  return { world: world!, known, refreshPlan };
}

test('the plan’s days are those of the phone that the runner has used last', async () => {
  const { world, known, refreshPlan } = await startAtHome();

  // It lands without a signal.
  await go('background');
  jest.spyOn(clock, 'timeZone').mockReturnValue('Asia/Tokyo');
  await act(async () => simulatedDevice.network.set({ state: 'offline' }));
  await go('active');
  server.requests.length = 0;
  await act(async () => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  expect(await known()).toEqual(['Asia/Tokyo', 2]);
  expect(server.requests.map(({ operationName }) => operationName)).toEqual(['UpdateTimeZone', 'GetWeekDetail']);

  // Another phone is used at home, and then this one again.
  await go('background');
  await ask(world, 'zoe', `mutation { updateTimeZone(input: { timeZone: "${HOME}" }) { id } }`);
  await refreshPlan();
  expect(await known()).toEqual([HOME, 1]);
  await go('active');
  await settle();
  expect(await known()).toEqual(['Asia/Tokyo', 2]);
});

test('a report that is lost on a weak signal is repeated in growing pauses, and with each answer that has the plan', async () => {
  const { known, refreshPlan } = await startAtHome();
  await go('background');
  jest.spyOn(clock, 'timeZone').mockReturnValue('Asia/Tokyo');
  server.on('UpdateTimeZone', () => Promise.reject(new Error('No answer')));
  server.requests.length = 0;
  const reports = () => server.sent('UpdateTimeZone').length;
  const waitMinutes = async (count: number) => {
    for (let minute = 0; minute < count; minute++) {
      await act(async () => simulatedDevice.clock!.advance(60_000));
      await settle();
    }
  };
  await go('active');
  await settle();
  expect(reports()).toBe(1);
  await waitMinutes(20);
  expect(reports()).toBeGreaterThan(5);
  expect(reports()).toBeLessThan(15);

  const before = reports();
  await refreshPlan();
  expect(reports()).toBe(before + 1);
  expect(await known()).toEqual([HOME, 1]);
  server.on('UpdateTimeZone', undefined);
  await refreshPlan();
  expect(await known()).toEqual(['Asia/Tokyo', 2]);
  const sent = reports();
  await waitMinutes(10);
  expect(reports()).toBe(sent);
});
