import { screen } from '@testing-library/react';

import { asDay } from '@/services/calendarDay';
import * as route from '@/services/routes';
import { openRoutes, press, renderScreen, server } from '@/testing';
import { choose, goOn, slide } from '@/testing/questions';

import { AdvancedSettingsPlanEditScreen } from './AdvancedSettingsPlanEditScreen';
import { LongestRunPlanEditScreen } from './MileagePlanEditScreens';
import { TrainingModePlanEditScreen } from './TrainingModePlanEditScreen';

const params = {
  ability: 'INTERMEDIATE',
  raceDistance: 10,
  runsPerWeek: 3,
  planStartDate: asDay('2025-05-05'),
  goalRaceDate: asDay('2025-07-27'),
  planAllowedCurrentWeeklyMileage: { min: 0, max: 60, default: 30 },
  planAllowedCurrentLongestRun: { min: 0, max: 20, default: 10 },
} as const;
const zoe = { as: 'zoe', world: { accounts: { zoe: { plan: { km: 10, weeklyKm: 0, longestKm: 4 } } } } };

const showList = (engineVersion?: number) =>
  renderScreen(route.ROUTE_ADVANCED_SETTINGS_PLAN_EDIT, AdvancedSettingsPlanEditScreen, {
    ...zoe,
    params: { ...params, engineVersion },
  });

test('a newer engine’s ranges are shown without asking', async () => {
  await showList(9);
  screen.getByText('30km');
  expect(server.sent('GetAdvancedSettingsPlanEditData')).toEqual([]);
});

test('an older engine’s plan shows its own distances, 0 too, and the slider starts there', async () => {
  await showList();
  screen.getByText('4km');
  await press(screen.getByText('0km'));
  expect(openRoutes().at(-1)).toMatchObject({
    name: route.ROUTE_WEEKLY_MILEAGE_PLAN_EDIT,
    params: { planAllowedCurrentWeeklyMileage: { min: 0, max: 60, default: 0 } },
  });
});

test.each([
  [0, []],
  [4, [{ input: { currentLongestRun: '14.00' } }]],
])('a slider moved by %d sends %j', async (steps, requests) => {
  await renderScreen(route.ROUTE_LONGEST_RUN_PLAN_EDIT, LongestRunPlanEditScreen, { ...zoe, params });
  slide('ArrowRight', steps);
  await goOn();
  expect(server.sent('UpdateParameters')).toEqual(requests);
});

test('only the modes of the runner’s ability are offered', async () => {
  await renderScreen(route.ROUTE_TRAINING_MODE_PLAN_EDIT, TrainingModePlanEditScreen, { ...zoe, params });
  expect(screen.queryByTestId('LIFESTYLE')).toBeNull();
  await choose('BALANCED');
  await goOn();
  expect(server.sent('UpdateParameters')).toEqual([{ input: { trainingMode: 'BALANCED' } }]);
});
