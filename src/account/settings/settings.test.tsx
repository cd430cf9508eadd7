import { act, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { usePlan } from '@/running/plan/data/usePlan';
import { saveUnits } from '@/running/questions/saveSettings';
import {
  ROUTE_ACCOUNT_COMMUNITY_SETTINGS,
  ROUTE_ACCOUNT_KELVO_LABS,
  ROUTE_ACCOUNT_UNITS_EDIT,
  ROUTE_PLAN_EDIT_OVERVIEW,
  ROUTE_PLAN_EDIT_UNITS,
} from '@/services/routes';
import {
  calls,
  openRouteNames,
  pass,
  press,
  renderHookInApp,
  renderInApp,
  renderScreen,
  server,
  settle,
  toast,
} from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { CommunitySettingsScreen } from './CommunitySettingsScreen';
import { KelvoLabsScreen } from './KelvoLabsScreen';
import { UnitsEditScreen } from './UnitsEditScreen';
import { WorkoutSettingsScreen } from './WorkoutSettingsScreen';

const isOff = (element: Element) => element.getAttribute('aria-disabled') === 'true';
const update = () => screen.getByTestId('continue-button');
const radio = (name: string | RegExp) => screen.getByRole('radio', { name });

test('nothing can be switched or updated before the server has said what is set', async () => {
  server.answer = () => new Promise(() => {});
  await renderScreen(ROUTE_ACCOUNT_COMMUNITY_SETTINGS, CommunitySettingsScreen);
  expect(isOff(screen.getByRole('switch'))).toBe(true);
});

test.each([CommunitySettingsScreen, KelvoLabsScreen, WorkoutSettingsScreen])(
  'switches that found no signal can be used once it is back, and stay as they are put: %p',
  async (Screen) => {
    const { client, rerender } = await renderInApp(null, { as: 'ana' });
    await act(() => client.clearStore());
    act(() => simulatedDevice.network.set({ state: 'offline' }));
    await rerender(<Screen />);
    expect(isOff(screen.getAllByRole('switch')[0]!)).toBe(true);
    act(() => simulatedDevice.network.set({ state: 'online' }));
    await settle();
    const first = () => screen.getAllByRole('switch')[0]!;
    expect(isOff(first())).toBe(false);
    const before = first().getAttribute('aria-checked');
    await press(first());
    expect(first().getAttribute('aria-checked')).not.toBe(before);
  },
);

test('experiments hear of the labs only once the server has agreed', async () => {
  await renderScreen(ROUTE_ACCOUNT_KELVO_LABS, KelvoLabsScreen, { as: 'ana' });
  server.on('UpdateActiveBetaFeatures', { status: 500 });
  await press(screen.getByRole('switch'));
  expect(toast()).toBe('Something went wrong, please try again');
  expect(screen.getByRole('switch').getAttribute('aria-checked')).toBe('false');
  expect(calls('flags', 'switchUser')).toEqual([]);

  server.answer = undefined;
  await press(screen.getByRole('switch'));
  expect(screen.getByRole('switch').getAttribute('aria-checked')).toBe('true');
  expect(calls('flags', 'switchUser')).toHaveLength(1);
  await press('Report a problem');
  expect(calls('supportChat', 'openComposer')).toEqual([['🔬 Kelvo Labs Feature Feedback:\n\n']]);
});

test('a plan in another unit is ordered after the units are saved, and leads back to the plan’s settings', async () => {
  await renderScreen(ROUTE_PLAN_EDIT_UNITS, UnitsEditScreen, { as: 'ana', world: { config: { planSeconds: 0 } } });
  expect(isOff(update())).toBe(true);
  await press(radio('Optimized for Miles'));
  await press(update());
  expect(server.sent('UpdateUomSpeedTarget')).toEqual([{ input: { uom: 'KILOMETERS', speedTarget: 'PACE' } }]);
  expect(server.sent('UpdateParameters')).toEqual([{ input: { baseUOM: 'MILES' } }]);
  await screen.findByTestId('order-loading-screen');
  await pass(20_000, 1000);
  expect(openRouteNames()).toContain(ROUTE_PLAN_EDIT_OVERVIEW);
});

test('a display unit stays chosen while its choice is hidden', async () => {
  await renderScreen(ROUTE_ACCOUNT_UNITS_EDIT, UnitsEditScreen, { as: 'ana' });
  const other = screen.getByRole('checkbox', { name: 'Display my plan in a different unit' });
  await press(other);
  await press(radio('Miles'));
  await press(other);
  expect(screen.queryByRole('radio', { name: 'Miles' })).toBeNull();
  await press(update());
  expect(server.sent('UpdateUomSpeedTarget')).toEqual([{ input: { uom: 'MILES', speedTarget: 'PACE' } }]);
  expect(server.sent('UpdateParameters')).toEqual([]);
});

test('a unit that was changed on another phone meanwhile isn’t changed back', async () => {
  const { world } = await renderScreen(ROUTE_ACCOUNT_UNITS_EDIT, UnitsEditScreen, { as: 'ana' });
  const elsewhere = 'mutation { updateUomSpeedTarget(input: { uom: MILES, speedTarget: PACE }) { id } }';
  await ask(world!, 'ana', elsewhere);
  await press(radio('RPE'));
  await press(update());
  expect(server.sent('UpdateUomSpeedTarget')).toEqual([{ input: { uom: 'MILES', speedTarget: 'RPE' } }]);
});

test('units that were not saved stay chosen, with the reason above them, and the plan is left alone', async () => {
  await renderScreen(ROUTE_ACCOUNT_UNITS_EDIT, UnitsEditScreen, { as: 'ana' });
  server.on('UpdateUomSpeedTarget', { status: 500 });
  await press(radio('RPE'));
  await press(radio('Optimized for Miles'));
  await press(update());
  screen.getByText('Something went wrong, please try again');
  expect(radio('RPE').getAttribute('aria-checked')).toBe('true');
  expect(server.sent('UpdateParameters')).toEqual([]);
});

test('miles that are chosen without a signal wait for the plan’s figures in miles', async () => {
  const { result, client } = await renderHookInApp(usePlan, { as: 'ana' });
  const unit = () => result.current.data!.userProfile!.unitOfMeasurementV2;
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await act(() => saveUnits(client, { unitOfMeasurementV2: 'MILES' }));
  expect(unit()).toBe('KILOMETERS');
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  expect(unit()).toBe('MILES');
});
