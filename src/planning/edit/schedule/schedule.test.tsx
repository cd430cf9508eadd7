import { screen } from '@testing-library/react';

import { asDay } from '@/services/calendarDay';
import { ROUTE_DAYS_AVAILABLE_PLAN_EDIT, ROUTE_LONG_RUN_DAY_PLAN_EDIT } from '@/services/routes';
import { openRoutes, press, renderScreen, server } from '@/testing';
import { choose } from '@/testing/questions';

import { DaysAvailablePlanEditScreen } from './DaysAvailablePlanEditScreen';
import { LongRunDayPlanEditScreen } from './LongRunDayPlanEditScreen';
import { nextScheduleStep, type WantedSchedule } from './nextScheduleStep';

const days: NonNullable<WantedSchedule['days']> = ['MONDAY', 'WEDNESDAY', 'FRIDAY', 'SUNDAY'];
const same = { ability: 'ADVANCED', runsPerWeek: 4 } as const;
const order: Parameters<typeof nextScheduleStep>[1] = {
  __typename: 'Order',
  id: 'order',
  runningAbility: 'ADVANCED',
  runsPerWeek: '4',
  daysOfWeekRun: days,
  longRun: 'SUNDAY',
  estimatedRaceTime: null,
  estimatedRaceTimeType: null,
  plan: null,
};
const update = (change: object) => ({
  step: 'update',
  input: { runsPerWeek: 4, daysOfWeekRun: days, longRun: 'SUNDAY', ...change },
});

test.each<[string, Partial<WantedSchedule>, object]>([
  ['nothing', {}, { step: 'unchanged' }],
  ['the order of ticking', { days: days.toReversed() }, { step: 'unchanged' }],
  ['fewer runs', { runsPerWeek: 3 }, update({ runsPerWeek: 3 })],
  ['more runs than days', { runsPerWeek: 5 }, { step: 'chooseDays' }],
  ['the runs, and then no day', { runsPerWeek: 3, days }, update({ runsPerWeek: 3 })],
  ['the runs, and then not the long run', { runsPerWeek: 3, days, longRun: 'SUNDAY' }, update({ runsPerWeek: 3 })],
  [
    'the ability with the runs',
    { ability: 'BEGINNER', runsPerWeek: 3 },
    update({ runningAbility: 'BEGINNER', runsPerWeek: 3 }),
  ],
  ['the ability alone', { ability: 'ELITE', days }, update({ runningAbility: 'ELITE' })],
  [
    'the long run’s day away',
    { runsPerWeek: 2, days: ['FRIDAY', 'MONDAY'] },
    { step: 'chooseLongRun', days: ['MONDAY', 'FRIDAY'] },
  ],
])('changing %s', (_, change, step) => {
  expect(nextScheduleStep({ ...same, ...change }, order)).toEqual(step);
});

test('without the order, everything is asked for and everything is sent', () => {
  expect(nextScheduleStep(same, undefined).step).toBe('chooseDays');
  expect(nextScheduleStep({ ...same, days }, undefined).step).toBe('chooseLongRun');
  expect(nextScheduleStep({ ...same, days, longRun: 'SUNDAY' }, undefined)).toEqual(
    update({ runningAbility: 'ADVANCED' }),
  );
});

const zoe = { as: 'zoe', world: { accounts: { zoe: { plan: { km: 10, ability: 'ADVANCED', days } } } } } as const;

test('a fifth run needs a fifth day, and days without the long run lead to its question', async () => {
  const params = { ...same, runsPerWeek: 5 };
  await renderScreen(ROUTE_DAYS_AVAILABLE_PLAN_EDIT, DaysAvailablePlanEditScreen, { ...zoe, params });
  await press('Update');
  for (const day of ['sunday', 'saturday', 'tuesday']) await choose(day);
  await press('Continue');
  const daysAvailable = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'FRIDAY', 'SATURDAY'];
  expect(openRoutes()[1]).toEqual({ name: ROUTE_LONG_RUN_DAY_PLAN_EDIT, params: { ...params, daysAvailable } });
  expect(server.sent('UpdateParameters')).toEqual([]);
});

test('a new long-run day is sent with the race, and again after a failure', async () => {
  const race = {
    existingRaceDay: 'SUNDAY',
    existingRaceDate: asDay('2027-05-30'),
    existingRaceName: 'Harbour Run',
  } as const;
  const params = { ...same, ...race, daysAvailable: days };
  await renderScreen(ROUTE_LONG_RUN_DAY_PLAN_EDIT, LongRunDayPlanEditScreen, { ...zoe, params });
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Sundays');
  server.on('UpdateParameters', { status: 500 });
  await choose('friday');
  await press('Update');
  screen.getByText('Something went wrong, please try again');
  await press('Update');
  const { input } = update({
    runningAbility: 'ADVANCED',
    longRun: 'FRIDAY',
    raceDay: 'SUNDAY',
    raceDate: '2027-05-30',
    raceName: 'Harbour Run',
  });
  expect(server.sent('UpdateParameters')).toEqual([{ input }, { input }]);
});
