/*
 * Checks how an edit of the running week is worked out and sent. The table cases call the plain
 * functions directly: answers are compared with the plan, and what differs is laid over it to see
 * whether the week still fits. The screen tests go the whole way against a simulated server, and
 * some of them change the plan behind the open screen with ask before the button is pressed. They
 * then look at the route opened next and the inputs sent.
 */
import { screen } from '@testing-library/react';

import { asDay } from '@/services/calendarDay';
import { ROUTE_DAYS_AVAILABLE_PLAN_EDIT, ROUTE_LONG_RUN_DAY_PLAN_EDIT } from '@/services/routes';
import { openRoutes, press, renderScreen, server, toast } from '@/testing';
import { choose } from '@/testing/questions';

import { ask } from '../../../../e2e/support/world.ts';
import { DaysAvailablePlanEditScreen } from './DaysAvailablePlanEditScreen';
import { LongRunDayPlanEditScreen } from './LongRunDayPlanEditScreen';
import { chosenIn, misfitIn, type WeekAnswers, weekOf } from './week';

const days: NonNullable<WeekAnswers['days']> = ['MONDAY', 'WEDNESDAY', 'FRIDAY', 'SUNDAY'];
const same = { ability: 'ADVANCED', runsPerWeek: 4 } as const;
/**
 * The plan holds its runs as the string '4' and the answers hold the number 4. weekOf converts the
 * string, so the two count as equal.
 */
const order = { runningAbility: 'ADVANCED', runsPerWeek: '4', daysOfWeekRun: days, longRun: 'SUNDAY' } as const;

// Each row gives a label, the answers that differ from the plan, what must count as chosen, and
// what must then be asked for. Days ticked in another order are no change, since both lists are
// sorted before they are compared.
test.each<[string, Partial<WeekAnswers>, object, string | undefined]>([
  ['nothing', {}, {}, undefined],
  ['the order of ticking', { days: days.toReversed() }, {}, undefined],
  ['fewer runs', { runsPerWeek: 3 }, { runsPerWeek: 3 }, undefined],
  ['more runs than days', { runsPerWeek: 5 }, { runsPerWeek: 5 }, 'days'],
  ['the runs, and then no day', { runsPerWeek: 3, days }, { runsPerWeek: 3 }, undefined],
  ['the runs, and then not the long run', { runsPerWeek: 3, days, longRun: 'SUNDAY' }, { runsPerWeek: 3 }, undefined],
  [
    'the ability with the runs',
    { ability: 'BEGINNER', runsPerWeek: 3 },
    { runningAbility: 'BEGINNER', runsPerWeek: 3 },
    undefined,
  ],
  ['the ability alone', { ability: 'ELITE', days }, { runningAbility: 'ELITE' }, undefined],
  ['the long run alone', { days, longRun: 'FRIDAY' }, { longRun: 'FRIDAY' }, undefined],
  [
    'the long run’s day away',
    { runsPerWeek: 2, days: ['FRIDAY', 'MONDAY'] },
    { runsPerWeek: 2, daysOfWeekRun: ['MONDAY', 'FRIDAY'] },
    'longRun',
  ],
])('changing %s', (_, change, chosen, misfit) => {
  expect(chosenIn({ ...same, ...change }, order)).toEqual(chosen);
  // The choice is laid over the plan's own week, so answers that were never touched still count.
  // Five runs on the plan's four days give 'days'; Monday and Friday are enough for two runs but
  // leave out the plan's Sunday, which gives 'longRun'.
  expect(misfitIn({ ...weekOf(order), ...chosen })).toBe(misfit);
});

test('without the order, everything is asked for and counts as chosen', () => {
  // An unknown order yields no runs, no days and no long run, so the answers alone must make up a
  // fitting week. Four runs with no days lack 'days', four days without a long run lack 'longRun',
  // and adding Sunday leaves nothing to ask.
  const misfit = (answers: WeekAnswers) => misfitIn({ ...weekOf(undefined), ...chosenIn(answers, undefined) });
  expect([misfit(same), misfit({ ...same, days }), misfit({ ...same, days, longRun: 'SUNDAY' })]).toEqual([
    'days',
    'longRun',
    undefined,
  ]);
});

const zoe = { as: 'zoe', world: { accounts: { zoe: { plan: { km: 10, ability: 'ADVANCED', days } } } } } as const;

test('a fifth run needs a fifth day, and days without the long run lead to its question', async () => {
  const params = { ...same, runsPerWeek: 5 };
  await renderScreen(ROUTE_DAYS_AVAILABLE_PLAN_EDIT, DaysAvailablePlanEditScreen, { ...zoe, params });
  await press('Update');
  // Sunday is already one of the plan's four days, so choosing it takes it away, while the other
  // two are added: 4 - 1 + 2 = 5 days for five runs.
  for (const day of ['sunday', 'saturday', 'tuesday']) await choose(day);
  await press('Continue');
  const daysAvailable = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'FRIDAY', 'SATURDAY'];
  // The days arrive in the order of the week, although Saturday was ticked before Tuesday. They
  // travel as a parameter and nothing is sent yet, because the plan's long run on Sunday has lost
  // its day.
  expect(openRoutes()[1]).toEqual({ name: ROUTE_LONG_RUN_DAY_PLAN_EDIT, params: { ...params, daysAvailable } });
  expect(server.sent('UpdateParameters')).toEqual([]);
});

test('a new long-run day leaves alone what another phone has changed since', async () => {
  const race = { existingRaceDay: 'SUNDAY', existingRaceDate: asDay('2027-05-30') } as const;
  // The ability and runs given here equal those of the plan at opening, so they are no choice of
  // this screen and must not undo the change made elsewhere.
  const params = { ...same, ...race, daysAvailable: days };
  const { world } = await renderScreen(ROUTE_LONG_RUN_DAY_PLAN_EDIT, LongRunDayPlanEditScreen, { ...zoe, params });
  const elsewhere = '{ runsPerWeek: 3, runningAbility: ELITE, raceDay: SATURDAY, raceDate: "2027-06-12" }';
  // This goes to the server past the screen, which therefore still shows Sunday as the plan's long
  // run.
  await ask(world!, 'zoe', `mutation { updateParameters(input: ${elsewhere}) { __typename } }`);
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Sundays');
  // The first attempt fails and the screen stays open, so that the second press can send the same
  // choice again.
  server.on('UpdateParameters', { status: 500 });
  await choose('friday');
  await press('Update');
  screen.getByText('Something went wrong, please try again');
  server.answer = undefined;
  await press('Update');
  // Only the long run comes from this screen. The other values are read from the plan as it is at
  // the time of sending, because the settings of a week, and those of a race, are sent together.
  const input = {
    ...{ runningAbility: 'ELITE', runsPerWeek: 3, daysOfWeekRun: days, longRun: 'FRIDAY' },
    ...{ raceDay: 'SATURDAY', raceDate: '2027-06-12' },
  };
  expect(server.sent('UpdateParameters')).toEqual([{ input }, { input }]);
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
  // Friday still fits the plan that the screen knows, so the first check lets it pass. Only the
  // check against the fresh plan, made just before sending, finds it gone.
  await ask(world!, 'zoe', `mutation { updateParameters(input: ${elsewhere}) { __typename } }`);
  await choose('friday');
  await press('Update');
  expect(screen.getAllByRole('radio').map(({ textContent }) => textContent)).toEqual([
    'Mondays',
    'Wednesdays',
    'Sundays',
  ]);
  // The question replaces the sending: no input goes out until a day that the fresh plan still has
  // is chosen.
  expect(server.sent('UpdateParameters')).toEqual([]);
  await choose('wednesday');
  await press('Update');
  const daysOfWeekRun = ['MONDAY', 'WEDNESDAY', 'SUNDAY'];
  const input = { runningAbility: 'ADVANCED', runsPerWeek: 3, daysOfWeekRun, longRun: 'WEDNESDAY' };
  expect(server.sent('UpdateParameters')).toEqual([{ input }]);
});

test('days that no longer hold the long run, moved elsewhere, lead to its question', async () => {
  const params = same;
  const { world } = await renderScreen(ROUTE_DAYS_AVAILABLE_PLAN_EDIT, DaysAvailablePlanEditScreen, { ...zoe, params });
  await ask(world!, 'zoe', 'mutation { updateParameters(input: { longRun: FRIDAY }) { __typename } }');
  // Friday is taken away and Tuesday added, which leaves four days for four runs. Sunday, the long
  // run known to the screen, is among them, but Friday, the fresh one, is not.
  for (const day of ['friday', 'tuesday']) await choose(day);
  await press('Update');
  expect(openRoutes()[1]).toEqual({
    name: ROUTE_LONG_RUN_DAY_PLAN_EDIT,
    params: { ...same, daysAvailable: ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'SUNDAY'] },
  });
  // Being asked one more question is no failure, so no message may appear either.
  expect([server.sent('UpdateParameters'), toast()]).toEqual([[], undefined]);
});
