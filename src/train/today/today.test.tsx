/*
 * Tests the today page at two levels. The first tests call the date, week, race and weather
 * functions directly with small made-up plans. The later ones render the whole page for a named
 * account against a simulated server, device and clock, then press controls and read the screen,
 * the opened routes or the requests sent. They share a fixed Wednesday as the present, which
 * `returnAt` moves on while the app is in the background.
 */
import { act, screen } from '@testing-library/react';

import { GetRunWorkoutRecommendationsDocument, SelectWorkoutRecommendationDocument } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import type { PlanWeek } from '@/running/plan/data/usePlan';
import { asDay } from '@/services/calendarDay';
import { ROUTE_TODAY_HOME } from '@/services/routes';
import { openRoutes, press, renderScreen, server, settle } from '@/testing';
import type { AppOptions } from '@/testing/render';

import { daysUntilRace, presentWeek } from './insights/figures';
import { lookOf } from './insights/weatherLooks';
import { outlineOf, planOnDay } from './planOnDay';
import { getMarkedDates } from './strip/marks';
import { monthPages, selectableRange } from './strip/stripPages';
import { TodayHome } from './TodayHome';

/**
 * A null day makes a workout that belongs to the plan but is not scheduled.
 */
const run = (day: string | null) => ({ __typename: 'Day', runTitle: 'Run', runType: 'TEMPO', scheduleDate: day });
/**
 * Fills in only `days`, hence the cast: code under test that reads another field of a week gets
 * undefined.
 */
const weeksOf = (...weeks: object[][]) => weeks.map((days) => ({ days }) as PlanWeek);

describe('a plan whose first week is empty and whose days are out of order', () => {
  // The null type exercises the fallbacks of `getDotKey` and `getDotColor`.
  const strength = { __typename: 'DayStrength', strengthTitle: '', strengthType: null };
  // One date carries a time and its neighbour does not, yet both have to land on 3 March. The
  // unscheduled run must add no day.
  const outline = outlineOf(
    weeksOf(
      [{ __typename: 'Rest' }],
      [run('2026-03-05'), run('2026-03-03T00:00:00.000Z'), { ...strength, scheduleDate: '2026-03-03' }, run(null)],
      [run('2026-03-15'), run('2026-03-09')],
    ),
  );

  // The plan counts from its first workout on the 3rd, so Monday the 2nd is still before it.
  // Sunday the 8th has no workout but belongs to week index 1, and the 16th lies past the last
  // workout without being before the plan.
  test.each([
    ['2026-03-02', -1, 0, true],
    ['2026-03-03', 1, 2, false],
    ['2026-03-08', 1, 0, false],
    ['2026-03-15', 2, 1, false],
    ['2026-03-16', -1, 0, false],
  ])('%s lies in week %s with %s workouts', (day, selectedWeekIndex, length, isBeforePlan) => {
    expect(planOnDay(outline, asDay(day))).toMatchObject({ selectedWeekIndex, selectedDays: { length }, isBeforePlan });
  });

  // The workouts span 3 to 15 March; a today outside that span stretches the range on its own side
  // only.
  test.each([
    ['2026-02-20', '2026-02-20', '2026-03-15'],
    ['2026-03-10', '2026-03-03', '2026-03-15'],
    ['2026-04-01', '2026-03-03', '2026-04-01'],
  ])('on %s the strip reaches from %s to %s', (today, first, last) => {
    expect(selectableRange(getMarkedDates(outline.activeDays), asDay(today))).toEqual({ first, last });
  });

  test('each workout has its dot', () => {
    expect(getMarkedDates(outline.activeDays).get(asDay('2026-03-03'))).toEqual([
      { key: 'TEMPO', color: '#49DBFF' },
      { key: 'strength', color: '#30D1B9' },
    ]);
  });
});

test('months are paged across a year’s end, each with all weeks that it touches', () => {
  // November 2026 is page 0, so February 2027 is page 3: two months to the year's end and one more
  // after January.
  const months = monthPages(asDay('2026-11-20'));
  expect(months.pageOf(asDay('2027-02-01'))).toBe(3);
  // This February starts on a Monday and has 28 days, so it fills exactly four rows.
  expect(months.mondaysOf(3)).toEqual(['2027-02-01', '2027-02-08', '2027-02-15', '2027-02-22']);
  // 1 November is a Sunday and the 30th a Monday, so both ends need a row of their own: 1 + 4 + 1.
  expect(months.mondaysOf(0)).toHaveLength(6);
});

// Weeks 1 and 2 are both completed, but the date decides: week 1 still shows on the 4th, and week
// 3 only from its Monday, the 16th.
test.each([
  ['2026-03-04', 1],
  ['2026-03-15', 2],
  ['2026-03-16', 3],
])('whoever has finished two weeks sees on %s how far week %s has come', (today, weekIndex) => {
  const weeks = ['2026-03-02', '2026-03-09', '2026-03-16'].map((day, i) => {
    const completed = i < 2;
    return { weekIndex: i + 1, completed, days: [{ ...run(day), completed }] } as PlanWeek;
  });
  expect(presentWeek(weeks, 2, asDay(today))).toMatchObject({ weekIndex });
});

// The figure counts the days strictly between today and the race: from the 5th these are the 6th
// and 7th. The eve and the race day both give 0, and afterwards there is no figure at all.
test.each([
  ['2026-03-05', 2],
  ['2026-03-07', 0],
  ['2026-03-08', 0],
  ['2026-03-09', undefined],
])('on %s a race of 8 March is %s days away', (today, days) => {
  expect(daysUntilRace('2026-03-08T00:00:00.000Z', asDay(today))).toBe(days);
});

// The first two cases pin the limit: a wind of 50 leaves the snow showing, 51 replaces it. A null
// wind must not count as strong.
test.each([
  ['SNOW', 50, 'snow'],
  ['SNOW', 51, 'wind'],
  ['MIST', null, 'rain'],
  ['FOG', 0, 'wind'],
  ['HAIL', 0, 'sun'],
])('%s at a wind of %s looks like %s', (status, windSpeed, icon) => {
  expect(lookOf({ status: status as never, windSpeed }).icon).toBe(icon);
});

/**
 * Local noon on 4 March, as months count from 0. Noon keeps sums of whole `DAY_MS` on the intended
 * date even if the clocks shift by an hour.
 */
const WEDNESDAY = Number(new Date(2026, 2, 4, 12));
const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * `world` is merged separately, so a test that sets only accounts keeps the Wednesday, while one
 * that passes its own `now` replaces it.
 */
const show = (options: AppOptions) =>
  renderScreen(ROUTE_TODAY_HOME, TodayHome, { ...options, world: { now: WEDNESDAY, ...options.world } });

/**
 * Throws unless exactly one day is checked, so each use also proves that the selection is single.
 */
const selected = () => screen.getByRole('radio', { checked: true }).dataset.testid;
const textOf = (testID: string) => screen.getByTestId(testID).textContent;

/**
 * The clock moves while the app is in the background, so the page first meets the new time when it
 * becomes active again.
 */
async function returnAt(time: number) {
  act(() => simulatedDevice.system.set({ appState: 'background' }));
  act(() => simulatedDevice.clock.set(time));
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  await settle();
}

test('a strength day shows before the one-off run of its own local day', async () => {
  await show({ as: 'ana' });
  const cards = screen.getAllByTestId(/^workout-overview-card/).map(({ dataset }) => dataset.testid);
  expect(cards).toEqual(['workout-overview-card-strength', 'workout-overview-card-EASY_RUN']);
  // The bounds are local midnight and the last millisecond before the next one, so a run at the
  // following midnight is not asked for.
  const input = { startDate: Number(new Date(2026, 2, 4)), endDate: Number(new Date(2026, 2, 5)) - 1 };
  expect(server.sent('GetInstantWorkoutSummaries')).toEqual([{ input }]);

  // The second checkbox belongs to the one-off run; ticking it must leave the strength workout
  // unticked.
  await press(screen.getAllByRole('checkbox')[1]!);
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(1);
  await press(screen.getByTestId(cards[1]!));
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'InstantWorkoutDetail' });
});

test.each<[string, Record<string, unknown>]>([
  ['plan has no id', { planId: null }],
  ['weeks have no numbers', { weekIndex: null }],
  ['workouts have only one of their dates', { scheduleDate: null, day: null }],
  ['workouts have a weekday in place of a date', { scheduleDate: null, date: null }],
  ['unit is one that this app doesn’t know', { unitOfMeasurementV2: 'FURLONGS' }],
])('a runner whose %s sees their workouts in their week', async (_, unlike) => {
  // Tests for the key and not for a truthy value, because most replacements here are null.
  server.change = (key, value) => (key in unlike ? unlike[key] : value);
  await show({ as: 'ana' });
  screen.getByTestId('workout-overview-card-strength');
  screen.getByText('Week 3/12');
});

test('a one-off run shows also on a day before the plan begins', async () => {
  const { client } = await show({ as: 'soon' });
  screen.getByText('Your plan is starting soon, get ready!');
  const goal = { runType: 'EASY_RUN', goalType: 'DISTANCE', goalValue: 6 } as const;
  const input = { ...goal, benchmarkDistance: 5, benchmarkTime: 1500, recommendations: 1, uom: 'KILOMETERS' } as const;
  const { data } = await client.query({ query: GetRunWorkoutRecommendationsDocument, variables: { input } });
  // The mutation goes through the page's own client, so naming the query in `refetchQueries` makes
  // the page load the new run.
  await client.mutate({
    mutation: SelectWorkoutRecommendationDocument,
    variables: { input: { workoutId: data!.getRunWorkoutRecommendations![0]!.id } },
    refetchQueries: ['GetInstantWorkoutSummaries'],
  });
  await settle();
  screen.getByTestId('workout-overview-card-EASY_RUN');
});

test('the weather is asked for without telling the street', async () => {
  // Granted before rendering, because the page asks for the weather on mount and never requests
  // the permission itself.
  simulatedDevice.permissions.set({ locationInUse: 'granted' });
  await show({ as: 'ana' });
  const [{ input }] = server.sent('GetUserWeather') as [{ input: { lat: number; long: number } }];
  // Rounding to two decimals must change nothing: 51.51 passes, while 51.5074 would become 51.51
  // and fail.
  expect([input.lat, input.long]).toEqual([input.lat.toFixed(2), input.long.toFixed(2)].map(Number));
});

test('what a lost signal left out of the day comes once it is back', async () => {
  // Failing from the start leaves no earlier weather to keep, and `useWeather` asks again on
  // reconnecting only when it has none.
  server.on('GetUserWeather', { status: 500 });
  await show({ as: 'ana' });
  server.on('GetInstantWorkoutSummaries', { status: 500 });
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await press(screen.getByTestId('day-2026-03-02'));
  screen.getByTestId('insight-weather-error');

  // The failures are lifted before the signal returns, since the requests to be checked are sent
  // on reconnecting.
  server.on('GetUserWeather', undefined);
  server.on('GetInstantWorkoutSummaries', undefined);
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  screen.getByTestId('workout-overview-card-INTERVALS');
  screen.getByTestId('insight-weather');
});

test('the page follows the date, unless the runner has chosen another day', async () => {
  await show({ as: 'miles' });
  await returnAt(WEDNESDAY + DAY_MS);
  expect(selected()).toBe('day-2026-03-05');

  await press(screen.getByTestId('day-2026-03-06'));
  screen.getByText('Rest up, Miles');
  // By now it is Saturday the 7th; the chosen Friday has to outlast the change of date.
  await returnAt(WEDNESDAY + 3 * DAY_MS);
  expect(selected()).toBe('day-2026-03-06');
});

test('a finished week shows its full ring until the next one begins', async () => {
  await show({ as: 'zoe', world: { accounts: { zoe: { plan: {}, activeWeek: 2 } } } });
  // The back-reference requires the distance done to equal the week's total, whatever that is.
  expect(textOf('insight-weekly-distance')).toMatch(/^([\d.]+)\/\1KM/);
  // Five days on is Monday the 9th, when the count starts again from 0.
  await returnAt(WEDNESDAY + 5 * DAY_MS);
  expect(textOf('insight-weekly-distance')).toMatch(/^0\//);
});

test('without a plan the cards stay, and ask the server for nothing', async () => {
  await show({ as: 'history' });
  expect(textOf('insight-weekly-distance')).toMatch(/^0\/0/);
  expect(textOf('insight-plan-distance')).toMatch(/^0 \/ 0 .*0 \/ 0$/);
  expect(textOf('insight-plan-workouts')).toBe('TOTAL WRK.0/0');
  expect(server.sent('GetPerformanceSummaries')).toEqual([]);
});

test('whoever continues a plan whose last day has passed is led to the next one', async () => {
  const lastActive = WEDNESDAY - 40 * DAY_MS;
  const zoe = { plan: { weeks: 8, weeksAgo: 12 }, activeWeek: 4, profile: { lastActive } };
  await show({ as: 'zoe', world: { accounts: { zoe } } });
  await press('Continue plan');
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'WhatsYourGoal' });
});

test('on a Monday without a signal the new week is the current one, and its workouts are open', async () => {
  await show({ as: 'ana' });
  await press(screen.getByTestId('day-2026-03-09'));
  // `queryByRole` gives null where `getByRole` would throw; the coming week's workouts cannot be
  // ticked yet.
  expect(screen.queryByRole('checkbox')).toBeNull();

  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await returnAt(WEDNESDAY + 5 * DAY_MS);
  expect(screen.getAllByRole('checkbox').length).toBeGreaterThan(0);
  // With week 3 over, three of the twelve weeks count, although the app is offline.
  expect(textOf('insight-plan-distance')).toMatch(/3 \/ 12$/);
});

test('the week menu leads to that week’s first workout, its counts and its editor', async () => {
  await show({ as: 'ana', flags: { training_calendar: false } });
  await press('Week 3/12');
  await press(screen.getByRole('menuitem', { name: 'Week 1' }));
  expect(selected()).toBe('day-2026-02-16');
  // The text runs together without spaces: "WEEK 1" is followed by "7/7", the sum of 5 runs, 1
  // strength and 1 mobility workout.
  expect(textOf('insight-week-workouts')).toMatch(/^WEEK 17\/7RUN5\/5STRENGTH1\/1MOBILITY1\/1$/);
  await press('Training calendar');
  // The editor gets the week chosen in the menu, not the current week 3.
  expect(openRoutes()[1]).toEqual({ name: 'TrainWeekEdit', params: { weekIndex: 1 } });
});

test('the week menu leads also to a week whose workouts have all been moved away', async () => {
  await show({ as: 'busy', world: { now: Date.parse('2026-06-10T16:00:00Z') } });
  await press(/^Week \d+\/\d+$/);
  await press(screen.getByRole('menuitem', { name: 'Week 4' }));
  // With no workout to select in that week, the button's label is what shows that the choice took
  // hold.
  screen.getByRole('button', { name: /^Week 4\// });
});

test('after a plan’s end there is a greeting, all its weeks count, and no days to a race that is over', async () => {
  await show({ as: 'done' });
  screen.getByText('Start a workout or create a plan');
  expect(textOf('insight-plan-distance')).toMatch(/11 \/ 11$/);
  expect(screen.queryByTestId('insight-race-countdown')).toBeNull();
  expect(screen.getAllByRole('button', { name: 'LEARN MORE' }).length).toBeGreaterThan(0);
});

test('without a plan there are suggestions and runs to begin', async () => {
  await show({ as: 'new' });
  screen.getByText('Start a workout or create a plan');
  expect(screen.getAllByRole('button', { name: 'LEARN MORE' })).toHaveLength(2);
  await press('Tempo');
  expect(openRoutes()[1]?.params).toMatchObject({
    screen: 'InstantWorkoutsRunGoal',
    params: { activityType: 'RUN', workoutType: 'TEMPO', launchScreen: 'TodayHome' },
  });
});

test('without any plan and without a signal, a run can be started all the same', async () => {
  server.on('GetWeekDetail', { status: 503 });
  await show({ as: 'friend' });
  screen.getByText('Refresh');
  await press(/^Free Run/);
  await press('Outdoor Run');
  // Takes the topmost route, however many screens were opened on the way.
  expect(openRoutes().at(-1)?.name).toBe('RecordActivityStack');
});
