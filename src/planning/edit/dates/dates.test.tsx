import { fireEvent, screen } from '@testing-library/react';

import { asDay } from '@/services/calendarDay';
import * as route from '@/services/routes';
import { press, renderScreen, server } from '@/testing';
import { choose, goOn, isBlocked, ON_WEDNESDAY, pickDay, slide } from '@/testing/questions';

import { ask } from '../../../../e2e/support/world.ts';
import { HowLongPlanPlanEditScreen } from './HowLongPlanPlanEditScreen';
import { PlanEndDayPlanEditScreen } from './PlanEndDayPlanEditScreen';
import { PlanStartDatePlanEditScreen } from './PlanStartDatePlanEditScreen';
import { RaceDayPlanEditScreen } from './RaceDayPlanEditScreen';

type Params<Name extends route.RouteName> = Partial<route.RouteParams[Name]>;

const plan = {
  planId: 'plan',
  ability: 'ADVANCED',
  distanceGoal: 5,
  existingStartDate: asDay('2025-05-05'),
  existingEndDate: asDay('2025-07-27'),
} as const;
const runner = (weeksAgo = 0) => ({ as: 'zoe', world: { ...ON_WEDNESDAY, accounts: { zoe: { plan: { weeksAgo } } } } });
const sent = () => server.sent('UpdateParameters');

const showLength = (more?: Params<typeof route.ROUTE_HOW_LONG_PLAN_PLAN_EDIT>, weeksAgo?: number) =>
  renderScreen(route.ROUTE_HOW_LONG_PLAN_PLAN_EDIT, HowLongPlanPlanEditScreen, {
    ...runner(weeksAgo),
    params: { ...plan, ...more },
  });
const showStart = (more?: Params<typeof route.ROUTE_PLAN_START_DATE_PLAN_EDIT>) =>
  renderScreen(route.ROUTE_PLAN_START_DATE_PLAN_EDIT, PlanStartDatePlanEditScreen, {
    ...runner(),
    params: { ...plan, ...more },
  });
const showEndDay = (endDate = '2025-07-10') =>
  renderScreen(route.ROUTE_PLAN_END_DAY_PLAN_EDIT, PlanEndDayPlanEditScreen, {
    ...runner(),
    params: { endDate: asDay(endDate), distanceGoal: 16, distanceGoalUnit: 'MILES' },
  });
const showRaceDay = (more?: Params<typeof route.ROUTE_RACE_DAY_PLAN_EDIT>) =>
  renderScreen(route.ROUTE_RACE_DAY_PLAN_EDIT, RaceDayPlanEditScreen, {
    ...runner(),
    params: {
      startDate: asDay('2025-05-05'),
      planLength: 12,
      runsPerWeek: 2,
      daysAvailable: ['TUESDAY', 'SUNDAY'],
      longRunDay: 'SUNDAY',
      raceDistanceName: '10k',
      existingRaceDay: 'SUNDAY',
      ...more,
    },
  });
const race = { existingRaceDate: asDay('2025-07-27'), existingRaceName: 'Harbour 10k' };

test.each([
  ['end', () => showLength()],
  ['start', () => showStart()],
  ['race', () => showRaceDay(race)],
  ['race day', () => showRaceDay()],
])('an unchanged %s sends nothing', async (_, show) => {
  await show();
  expect((await goOn())?.name).toBe(route.ROUTE_PLAN_EDIT_OVERVIEW);
  expect(sent()).toEqual([]);
});

test.each([
  ['end', () => showLength().then(() => pickDay('2025-08-09')), { raceDate: '2025-08-09' }],
  ['end day', () => showEndDay(), { raceDate: '2025-07-13' }],
  ['start', () => showStart().then(() => choose('8 Week Plan')), { startDate: '2025-06-02' }],
])('a new %s can be sent again after a failure, and a refusal is explained', async (_, change, input) => {
  await change();
  server.on('UpdateParameters', { errors: [{ message: 'Out of order' }] });
  await goOn();
  screen.getByText('Something went wrong, please try again');

  server.answer = undefined;
  server.on('UpdateParameters', { data: { updateParameters: { __typename: 'UpdateOrderEditLimit', message: null } } });
  await goOn();
  await screen.findByText(/trouble selecting the right value/);
  expect(sent()).toEqual([{ input }, { input }]);
});

test('a plan can’t be made shorter than the runner has come', async () => {
  await showLength({ planLengthBounds: { min: 6, max: 20 } }, 7);
  expect(screen.queryByTestId('short')).toBeNull();
  await choose('Custom Plan Length');
  slide('Home');
  screen.getByText('8 weeks');
  expect(await goOn()).toEqual({
    name: route.ROUTE_PLAN_END_DAY_PLAN_EDIT,
    params: { endDate: '2025-06-23', distanceGoal: 5, distanceGoalUnit: 'KILOMETERS' },
  });
});

test('a runner who has fallen behind the calendar can’t end the plan in the past', async () => {
  await showLength({ existingStartDate: asDay('2025-03-03'), planLengthBounds: { min: 6, max: 20 } });
  expect(screen.queryByTestId('medium')).toBeNull();
  expect(document.querySelector('input[type=date]')).toHaveProperty('min', '2025-05-07');
  await choose('Custom Plan Length');
  slide('Home');
  expect((await goOn())?.params).toMatchObject({ endDate: '2025-05-05' });
});

test('a plan that ends this week is offered the days that are left', async () => {
  await showEndDay('2025-05-05');
  expect(
    screen
      .getAllByRole('radio')
      .map(({ dataset }) => dataset.testid?.slice(0, 3))
      .join(),
  ).toBe('wed,thu,fri,sat,sun');
  screen.getByText(/^Sunday · .*11/);
});

test('a start out of range is not replaced by another', async () => {
  await showStart({ existingStartDate: asDay('2025-07-01'), planLengthBounds: { min: 6, max: 20 } });
  expect(screen.getAllByText(/6-20 weeks.* will be 4 weeks/)).toHaveLength(2);
  expect(isBlocked()).toBe(true);
  await choose('TOMORROW');
  await goOn();
  expect(sent()).toEqual([{ input: { startDate: '2025-05-08' } }]);
});

/** The plan’s own by now; the screen was opened with another. */
const week = {
  runsPerWeek: 5,
  daysOfWeekRun: ['MONDAY', 'TUESDAY', 'THURSDAY', 'SATURDAY', 'SUNDAY'],
  longRun: 'SUNDAY',
};

test('a race date is sent with its own weekday', async () => {
  await showRaceDay();
  await press(screen.getByText('Yes'));
  await goOn();
  expect(sent()).toEqual([{ input: { ...week, raceDay: 'SATURDAY', raceDate: '2025-07-26' } }]);
});

test('a new name leaves the race on the day to which another phone has moved it', async () => {
  const { world } = await showRaceDay(race);
  const elsewhere = '{ raceDay: SATURDAY, raceDate: "2025-08-02", raceName: "Harbour 10k" }';
  await ask(world!, 'zoe', `mutation { updateParameters(input: ${elsewhere}) { __typename } }`);
  fireEvent.change(screen.getByDisplayValue('Harbour 10k'), { target: { value: 'Harbour Run' } });
  await goOn();
  expect(sent()).toEqual([
    { input: { ...week, raceDay: 'SATURDAY', raceDate: '2025-08-02', raceName: 'Harbour Run' } },
  ]);
});

test('a look at the weekdays doesn’t cost the race', async () => {
  await showRaceDay(race);
  await press(screen.getByText('No'));
  await choose('saturday');
  await press(screen.getByText('Yes'));
  screen.getByDisplayValue('2025-07-27');
  await goOn();
  expect(sent()).toEqual([]);
});

test('a weekday in place of a race takes date and name away', async () => {
  await showRaceDay(race);
  await press(screen.getByText('No'));
  await goOn();
  expect(Object.keys(sent()[0]!.input as object)).toEqual([...Object.keys(week), 'raceDay']);
});

test('a race on a working day opens on its Sunday, and an early one warns at once', async () => {
  await showRaceDay({ existingRaceDate: asDay('2025-07-09') });
  screen.getByDisplayValue('2025-07-13');
  await screen.findByText(/you will need to miss 2 weeks/);
});
