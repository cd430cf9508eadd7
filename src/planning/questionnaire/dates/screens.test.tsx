/*
 * Drives the date screens as a runner would: a test renders one screen with given answers, chooses
 * options and reads the route and params that continuing leads to. Small helpers fill in default
 * answers and stub the server's bounds. A stub has to be set before the screen is rendered, as the
 * screen asks for its bounds at once. The tests share a world in which today is Wednesday
 * 2025-05-07, and the expected dates are counted from it.
 */
import { screen } from '@testing-library/react';

import type { OnboardingParams } from '@/running/questions/answers';
import { asDay } from '@/services/calendarDay';
import * as route from '@/services/routes';
import { pass, press, renderScreen, server } from '@/testing';
import { choose, goOn, isBlocked, ON_WEDNESDAY, pickDay, slide } from '@/testing/questions';

import { HowLongPlanOnboardingScreen } from './HowLongPlanOnboardingScreen';
import { PlanEndDayOnboardingScreen } from './PlanEndDayOnboardingScreen';
import { PlanStartDateOnboardingScreen } from './PlanStartDateOnboardingScreen';
import { StartDayConfirmationOnboardingScreen } from './StartDayConfirmationOnboardingScreen';

const as = (name: string) => ({ as: name, world: ON_WEDNESDAY });
const marathon = { distanceGoal: 42.195, raceDate: asDay('2025-09-28') };

/**
 * Wednesday is among the available days, so starting now skips the confirmation; Thursday isn't.
 * The answers come last and can replace a default.
 */
const showStart = (answers: OnboardingParams) =>
  renderScreen(route.ROUTE_PLAN_START_DATE_ONBOARDING, PlanStartDateOnboardingScreen, {
    ...as('new'),
    params: { ability: 'ADVANCED', daysAvailable: ['MONDAY', 'WEDNESDAY', 'SATURDAY'], ...answers },
  });
const allowStarts = (min: string, max: string) =>
  server.on('GetAllowedStartDates', { data: { getAllowedStartDates: { __typename: 'DateBounds', min, max } } });

const showLength = (distanceGoal: number) =>
  renderScreen(route.ROUTE_HOW_LONG_PLAN_ONBOARDING, HowLongPlanOnboardingScreen, {
    ...as('ana'),
    params: { ability: 'ADVANCED', distanceGoal, startDate: asDay('2025-05-07') },
  });
const allowWeeks = (min: number, max: number) =>
  server.on('GetAllowedNumberOfWeeks', { data: { getAllowedNumberOfWeeks: { __typename: 'WeekBounds', min, max } } });

test('without a race nothing is asked of the server, and the length comes next', async () => {
  await showStart({ distanceGoal: 10 });
  expect(server.sent('GetAllowedStartDates')).toEqual([]);
  expect(await goOn()).toMatchObject({
    name: route.ROUTE_HOW_LONG_PLAN_ONBOARDING,
    params: { startDate: '2025-05-07' },
  });
});

test('who answers only the next morning starts on that day', async () => {
  await showStart({ distanceGoal: 10 });
  // Twenty hours take the clock past midnight. The choice is still now, and its day moves along
  // from the 7th to the 8th.
  await pass(20 * 60 * 60 * 1000);
  expect((await goOn())?.params).toMatchObject({ startDate: '2025-05-08' });
});

test('two options on the same day stay two choices, and the race ends the plan', async () => {
  await showStart(marathon);
  screen.getByText('Now (21 Week Plan)');
  await choose('MONDAY');
  screen.getByText('Now (20 Week Plan)');
  // Monday and the twenty-week plan both start on 2025-05-12, yet only the option that was pressed
  // may be checked.
  expect(screen.getByTestId('20 Week Plan').getAttribute('aria-checked')).toBe('false');
  expect(await goOn()).toMatchObject({
    name: route.ROUTE_UOM_ONBOARDING,
    params: { startDate: '2025-05-12', endDate: '2025-09-28' },
  });
});

test('a start on a day without a run is confirmed first', async () => {
  await showStart(marathon);
  await choose('TOMORROW');
  expect((await goOn())?.name).toBe(route.ROUTE_START_DAY_CONFIRMATION_ONBOARDING);
});

// Monday and Tuesday have gone by on Wednesday the 7th, so declining leaves no run this week and
// the start moves to the next Monday.
test.each([
  ['I am not available to run today', '2025-05-12'],
  ['I can run today', '2025-05-07'],
])('with no other day to run on left in the week, "%s" starts the plan on %s', async (answer, startDate) => {
  await renderScreen(route.ROUTE_START_DAY_CONFIRMATION_ONBOARDING, StartDayConfirmationOnboardingScreen, {
    ...as('new'),
    params: { distanceGoal: 10, daysAvailable: ['MONDAY', 'TUESDAY'], startDate: asDay('2025-05-07') },
  });
  await press(screen.getByText(answer));
  expect(await goOn()).toMatchObject({ name: route.ROUTE_HOW_LONG_PLAN_ONBOARDING, params: { startDate } });
});

test('a start that makes the plan too long blocks the way, instead of being replaced', async () => {
  allowStarts('2025-05-01', '2026-01-05');
  await showStart({ ...marathon, raceDate: asDay('2026-03-29') });
  // This day is inside the server's window, but a plan from here to the race is longer than the
  // rules accept.
  pickDay('2025-06-02');
  expect(screen.getAllByText(/your plan will be 43 weeks/)).toHaveLength(2);
  expect(isBlocked()).toBe(true);
  await choose('16 Week Plan');
  expect((await goOn())?.params).toMatchObject({ startDate: '2025-12-08' });
});

// The window closed before today, so the start is its last day. Counted from 2025-04-21, the week
// of 2025-05-07 is the third.
test('with no start left, the plan begins on the latest allowed day', async () => {
  allowStarts('2024-12-16', '2025-04-21');
  await showStart({ distanceGoal: 10, raceDate: asDay('2025-06-14') });
  screen.getByText(/distance is 7. Your race is 6 weeks away.*skip to week 3 /);
  expect((await goOn())?.params).toMatchObject({ startDate: '2025-04-21', endDate: '2025-06-14' });
});

// 2025-05-05 is the Monday of the current week, so the runner is still in week 1 although the
// start lies two days back.
test('a plan that had to begin this Monday is joined without a warning', async () => {
  allowStarts('2024-12-16', '2025-05-05');
  await showStart({ distanceGoal: 10, raceDate: asDay('2025-06-28') });
  screen.getByTestId('Now');
  expect(screen.queryByText(/skip to week/)).toBeNull();
  expect((await goOn())?.params).toMatchObject({ startDate: '2025-05-05', endDate: '2025-06-28' });
});

test.each([
  ['GetAllowedStartDates', () => showStart(marathon), 'Now'],
  ['GetAllowedNumberOfWeeks', () => showLength(10), 'medium'],
] as const)('a failed %s can be asked again', async (operation, show, option) => {
  server.on(operation, { errors: [{ message: 'Out of order' }] });
  await show();
  // Must come before the press: the retry has to find the failure gone.
  server.answer = undefined;
  await press('Refresh');
  screen.getByTestId(option);
});

// The unit isn't among the given params, so it comes from the runner's defaults. That is why the
// units question is skipped here, unlike for the new runner with the same race.
test('a runner with a plan goes from the confirmation straight to the new one', async () => {
  await renderScreen(route.ROUTE_START_DAY_CONFIRMATION_ONBOARDING, StartDayConfirmationOnboardingScreen, {
    ...as('ana'),
    params: { ...marathon, startDate: asDay('2025-05-08') },
  });
  screen.getByText(/start tomorrow but .* a run for Thursday/);
  await press(screen.getByText('I can run tomorrow'));
  expect(await goOn()).toMatchObject({
    name: route.ROUTE_PLAN_READY_ONBOARDING,
    params: { overrideStartDay: true, endDate: '2025-09-28', uom: 'KILOMETERS' },
  });
});

test('a length that the goal has no time for isn’t preselected and warns, and the range holds the slider', async () => {
  // For 5 km the short plan has 6 weeks, medium 8 and long 12, so a minimum of 9 leaves only long
  // to preselect.
  allowWeeks(9, 20);
  await showLength(5);
  expect(screen.getByTestId('long').getAttribute('aria-checked')).toBe('true');
  expect(isBlocked()).toBe(false);
  await choose('medium');
  expect(screen.getAllByText(/between 9-20 weeks.* will be 8 weeks/)).toHaveLength(2);
  // One of the two warnings must sit with the medium option itself: closest climbs to the radio
  // group's direct child.
  expect(screen.getByTestId('medium').closest('[role=radiogroup] > *')!.textContent).toMatch(/will be 8 weeks/);
  expect(isBlocked()).toBe(true);

  await choose('Custom Plan Length');
  screen.getByText('20 weeks');
  // Three steps go from 20 to 17 weeks. Three days before 2025-05-07, plus 17 weeks, is Sunday
  // 2025-08-31, whose Monday is the 25th.
  slide('ArrowLeft', 3);
  expect(await goOn()).toMatchObject({ name: route.ROUTE_PLAN_END_DAY_ONBOARDING, params: { endDate: '2025-08-25' } });
});

test('an end date needs no end day, and a plan no longest length', async () => {
  allowWeeks(4, 2_147_483_647);
  await showLength(10);
  await choose('Custom End Date');
  // A picked date is kept as it is, here a Saturday, while a length gives a Monday and still needs
  // the end-day question.
  pickDay('2025-08-30');
  expect(await goOn()).toMatchObject({ name: route.ROUTE_PLAN_READY_ONBOARDING, params: { endDate: '2025-08-30' } });
});

test('the end day lies in the chosen week', async () => {
  await renderScreen(route.ROUTE_PLAN_END_DAY_ONBOARDING, PlanEndDayOnboardingScreen, {
    ...as('new'),
    params: { distanceGoal: 21.097, endDate: asDay('2025-07-07') },
  });
  screen.getByText('Which day do you want to do your half marathon race on?');
  await choose('saturday');
  // Saturday is offset 5 from Monday 2025-07-07.
  expect((await goOn())?.params).toMatchObject({ endDate: '2025-07-12' });
});
