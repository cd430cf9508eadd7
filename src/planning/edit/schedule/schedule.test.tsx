import { screen } from '@testing-library/react';

import { asDay } from '@/services/calendarDay';
import { ROUTE_DAYS_AVAILABLE_PLAN_EDIT, ROUTE_LONG_RUN_DAY_PLAN_EDIT } from '@/services/routes';
import { openRoutes, press, renderScreen, server, toast } from '@/testing';
import { choose } from '@/testing/questions';

import { ask } from '../../../../e2e/support/world.ts';
import { DaysAvailablePlanEditScreen } from './DaysAvailablePlanEditScreen';
import { LongRunDayPlanEditScreen } from './LongRunDayPlanEditScreen';
import { nextScheduleStep, type WantedSchedule } from './nextScheduleStep';

const days: NonNullable<WantedSchedule['days']> = ['MONDAY', 'WEDNESDAY', 'FRIDAY', 'SUNDAY'];
const same = { ability: 'ADVANCED', runsPerWeek: 4 } as const;
const order = { runningAbility: 'ADVANCED', runsPerWeek: '4', daysOfWeekRun: days, longRun: 'SUNDAY' } as const;
const update = (input: object) => ({ step: 'update', input });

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
  ['the long run alone', { days, longRun: 'FRIDAY' }, update({ longRun: 'FRIDAY' })],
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
    update({ runningAbility: 'ADVANCED', runsPerWeek: 4, daysOfWeekRun: days, longRun: 'SUNDAY' }),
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

test('a new long-run day leaves alone what another phone has changed since', async () => {
  const race = { existingRaceDay: 'SUNDAY', existingRaceDate: asDay('2027-05-30') } as const;
  const params = { ...same, ...race, daysAvailable: days };
  const { world } = await renderScreen(ROUTE_LONG_RUN_DAY_PLAN_EDIT, LongRunDayPlanEditScreen, { ...zoe, params });
  const elsewhere = '{ runsPerWeek: 3, runningAbility: ELITE, raceDay: SATURDAY, raceDate: "2027-06-12" }';
  await ask(world!, 'zoe', `mutation { updateParameters(input: ${elsewhere}) { __typename } }`);
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Sundays');
  server.on('UpdateParameters', { status: 500 });
  await choose('friday');
  await press('Update');
  screen.getByText('Something went wrong, please try again');
  server.answer = undefined;
  await press('Update');
  expect(server.sent('UpdateParameters')).toEqual([{ input: { longRun: 'FRIDAY' } }, { input: { longRun: 'FRIDAY' } }]);
  const plan = '{ getActiveOrderV2 { longRun runsPerWeek runningAbility raceDay raceDate } }';
  expect(await ask(world!, 'zoe', plan)).toMatchObject({
    getActiveOrderV2: {
      ...{ longRun: 'FRIDAY', runsPerWeek: '3', runningAbility: 'ELITE' },
      ...{ raceDay: 'SATURDAY', raceDate: expect.stringContaining('2027-06-12') },
    },
  });
});

test('a day that was taken away elsewhere is asked for again', async () => {
  const params = { ...same, daysAvailable: days };
  const { world } = await renderScreen(ROUTE_LONG_RUN_DAY_PLAN_EDIT, LongRunDayPlanEditScreen, { ...zoe, params });
  const elsewhere = '{ runsPerWeek: 3, daysOfWeekRun: [MONDAY, WEDNESDAY, SUNDAY] }';
  await ask(world!, 'zoe', `mutation { updateParameters(input: ${elsewhere}) { __typename } }`);
  await choose('friday');
  await press('Update');
  expect(screen.getAllByRole('radio').map(({ textContent }) => textContent)).toEqual([
    'Mondays',
    'Wednesdays',
    'Sundays',
  ]);
  expect(server.sent('UpdateParameters')).toEqual([]);
  await choose('wednesday');
  await press('Update');
  expect(server.sent('UpdateParameters')).toEqual([{ input: { longRun: 'WEDNESDAY' } }]);
});

test('days that no longer hold the long run, moved elsewhere, lead to its question', async () => {
  const params = same;
  const { world } = await renderScreen(ROUTE_DAYS_AVAILABLE_PLAN_EDIT, DaysAvailablePlanEditScreen, { ...zoe, params });
  await ask(world!, 'zoe', 'mutation { updateParameters(input: { longRun: FRIDAY }) { __typename } }');
  for (const day of ['friday', 'tuesday']) await choose(day);
  await press('Update');
  expect(openRoutes()[1]).toEqual({
    name: ROUTE_LONG_RUN_DAY_PLAN_EDIT,
    params: { ...same, daysAvailable: ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'SUNDAY'] },
  });
  expect([server.sent('UpdateParameters'), toast()]).toEqual([[], undefined]);
});
