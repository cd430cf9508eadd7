import type { PlanOrder } from '@/running/plan/data/usePlan';

import { advancedSettingsTarget, effortRows, scheduleRows } from './runningRows';
import { strengthRows } from './strengthRows';

const allowedUpdates = {
  runningAbility: ['INTERMEDIATE'],
  terrain: ['FLAT', 'ROLLING'],
  planStartDate: { min: '2027-02-01', max: '2027-04-05' },
  planLength: { min: 8, max: 26 },
  currentWeeklyMileage: { min: 0, max: 80, default: 0 },
  currentLongestRun: null,
};
const week = { allowedUpdates, estCurrentRaceTimesV2: [{ key: 'FIVE_K', display: '24:40' }] };

const order = (changes: object = {}) =>
  ({
    planId: 'HALF',
    runningModelVersion: 'V2',
    engineVersion: '9.1.0',
    runningAbility: 'INTERMEDIATE',
    terrain: 'Flat',
    estimatedRaceTime: '25:00',
    estimatedRaceTimeType: 'FIVE_K',
    runsPerWeek: '2',
    daysOfWeekRun: ['TUESDAY', null, 'SUNDAY'],
    longRun: 'SUNDAY',
    startDate: '2027-03-01',
    raceDate: '2027-05-23T00:00:00.000Z',
    planV2: { raceDistance: 21.1, raceDistName: 'Half Marathon', planLength: 12 },
    plan: { activeWeekIndex: 0, weeks: [week, week] },
    ...changes,
  }) as unknown as PlanOrder;

const rowsOf = (changes?: object) => [...effortRows(order(changes)), ...scheduleRows(order(changes))];
const row = (title: string, changes?: object) => rowsOf(changes).find((each) => each.title === title);
const olderModel = { runningModelVersion: 'V1', raceDate: null, raceDay: 'SATURDAY' };

test('every setting reads as the runner knows it, and days keep their date west of Greenwich', () => {
  expect(rowsOf().map(({ title, value }) => `${title}: ${value}`)).toEqual([
    'Running ability: Intermediate',
    'Training Mode: Optimal',
    'Terrain: Flat',
    'Estimated current race time: 24:40',
    'Runs per week: 2',
    'Available:  Tue, Sun',
    'Long run day: Sun',
    'Plan start date: 03/01/2027',
    'Plan end date: 05/23/2027',
  ]);
});

test('a weekday that this app has no name for is left out', () => {
  const unknown = { daysOfWeekRun: ['SOME_DAY', 'TUESDAY'], longRun: 'SOME_DAY' };
  expect([row('Available', unknown)?.value, row('Long run day', unknown)?.value]).toEqual([' Tue', '']);
});

test.each([
  ['a beginner', { runningAbility: 'BEGINNER' }, ['Training Mode'], []],
  ['the second week', { plan: { activeWeekIndex: 1, weeks: [week, week] } }, ['Plan start date'], []],
  ['a race', { race: { id: 'race' } }, ['Plan end date'], ['Race date']],
  ['the older model', olderModel, ['Training Mode', 'Terrain', 'Plan start date', 'Plan end date'], ['Race date']],
  [
    'a plan of the older model that ends on a Saturday without a race',
    { ...olderModel, planV2: { raceDistance: 0, raceDistName: '', planLength: 9 } },
    ['Training Mode', 'Terrain', 'Plan start date', 'Plan end date'],
    [],
  ],
  [
    'couch to 5K',
    { planId: 'NEW_TO_RUNNING' },
    ['Running ability', 'Estimated current race time'],
    ['Estimated race time'],
  ],
  ['no estimate', { plan: null }, ['Estimated current race time'], ['Estimated race time at start of plan']],
])('the rows for %s', (_, changes, gone, added) => {
  const usual = rowsOf().map(({ title }) => title);
  const shown = rowsOf(changes).map(({ title }) => title);
  expect(usual.filter((title) => !shown.includes(title))).toEqual(gone);
  expect(shown.filter((title) => !usual.includes(title))).toEqual(added);
});

const SCHEDULE = ['runs-per-week', 'days-available', 'long-run', 'start-date', 'race-date'];

test.each([
  ['runningAbility', ['running-ability']],
  ['raceTime', ['estimated-time']],
  ['schedule', SCHEDULE],
  ['timeLimit', ['running-ability', 'estimated-time', ...SCHEDULE]],
])('the limit %s closes %j', (limit, closed) => {
  const limited = rowsOf({ updateLimits: { [limit]: true } }).filter(({ isLimited }) => isLimited);
  expect(limited.map(({ testID }) => testID)).toEqual(closed);
});

test('edit screens get the bounds of the active week', () => {
  expect(row('Plan start date')?.target).toEqual({
    route: 'PlanStartDatePlanEdit',
    params: {
      planId: 'HALF',
      ability: 'INTERMEDIATE',
      existingStartDate: '2027-03-01',
      existingEndDate: '2027-05-23',
      distanceGoal: 21.1,
      engineVersion: 9,
      planStartDateBounds: allowedUpdates.planStartDate,
      planLengthBounds: allowedUpdates.planLength,
    },
  });
  expect(advancedSettingsTarget(order({ engineVersion: 'next' }), 'MILES')?.params).toMatchObject({
    engineVersion: undefined,
    planAllowedCurrentWeeklyMileage: { min: 0, max: 80, default: 0 },
    planAllowedCurrentLongestRun: undefined,
    uom: 'MILES',
  });
});

test.each([
  [{ terrain: ['FLAT', 'ROLLING'] }, ['Flat', 'Rolling']],
  [{ terrain: [] }, []],
  [null, ['Flat', 'Moderate', 'Hilly']],
])('the bounds %j allow the terrains %j', (bounds, allowedTerrains) => {
  const { target } = row('Terrain', { plan: { weeks: [{ allowedUpdates: bounds }] } })!;
  expect(target?.params).toEqual({ terrain: 'Flat', allowedTerrains });
});

test('the older model edits its race day, and has no advanced settings', () => {
  expect(row('Race date', olderModel)).toMatchObject({
    value: ' Sat',
    target: { route: 'RaceDayPlanEdit', params: { existingRaceDay: 'SATURDAY', daysAvailable: ['TUESDAY', 'SUNDAY'] } },
  });
  // Moved from Saturday to Sunday, like any workout.
  const moved = row('Race date', { ...olderModel, raceDate: '2027-05-23' });
  expect(moved?.target?.params).toMatchObject({ existingRaceDate: '2027-05-23', existingRaceDay: 'SUNDAY' });
  expect(advancedSettingsTarget(order(olderModel), 'MILES')).toBeUndefined();
});

test('a row leads nowhere while its edit would lack something', () => {
  expect(row('Running ability', { planId: null })).toHaveProperty('target', undefined);
});

test.each([
  [
    { strengthAbility: 'ADVANCED', strengthDaysAvailable: ['TUESDAY', 'THURSDAY'], equipmentAvailable: ['BAND', 'KB'] },
    ['Advanced', 'Running Focus', '45 minutes', '2', ' Tue, Thu', 'Stretch Band, Kettlebell'],
  ],
  [{ strengthTimeAvailable: '30', equipmentAvailable: [] }, ['30 minutes', '2', 'None']],
  [{}, ['45 minutes', '2']],
])('strength of %j reads %j', (changes, values) => {
  expect(strengthRows(order({ sessionsPerWeek: 2, ...changes })).map(({ value }) => value)).toEqual(values);
});
