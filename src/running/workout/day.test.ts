import { simulatedDevice } from '@/platform/simulator';
import { asDay } from '@/services/calendarDay';

import { decodeDayId, determineActiveWarmCoolRoutineType, getOptimisticWorkoutResponse } from './day';
import { getEquipementAvailableForWorkout } from './equipment';
import { withoutOtherDays } from './instant';
import {
  addSecondsToTime24Hour,
  formatWorkoutTimeRange,
  getWorkoutTimeDate,
  removeSecondsFromTime24Hour,
} from './timeOfDay';

const routine = (completed: boolean) =>
  ({
    __typename: 'WarmCoolRoutine',
    id: 'routine',
    completed,
    coach: null,
    type: null,
    videoId: null,
    exercises: null,
  }) as const;
const run = (completed: boolean, warmedUp: boolean) => ({
  __typename: 'Day',
  id: 'day',
  runTitle: null,
  completed,
  warmUpRoutine: routine(warmedUp),
});

test('taking the tick off a run reopens its routines; setting it leaves them', () => {
  expect(getOptimisticWorkoutResponse(run(true, true)).updateWorkoutV2).toMatchObject({
    __typename: 'Day',
    completed: false,
    warmUpRoutine: { completed: false },
    coolDownRoutine: null,
  });
  expect(getOptimisticWorkoutResponse(run(false, true)).updateWorkoutV2).toMatchObject({
    completed: true,
    warmUpRoutine: { completed: true },
  });
  expect(getOptimisticWorkoutResponse({ id: 'day' }).updateWorkoutV2).toEqual({ __typename: 'Rest', id: 'day' });
});

test('the warm-up is due until it or the run is done', () => {
  const days = [run(false, false), run(false, true), run(true, false), { id: 'strength' }];
  expect(days.map(determineActiveWarmCoolRoutineType)).toEqual(['WARM_UP', 'COOL_DOWN', 'COOL_DOWN', undefined]);
});

test('an id tells its week', () => {
  expect(decodeDayId('o1_plan_week_12_EASY_RUN_0')).toEqual({
    orderId: 'o1',
    weekIndex: 12,
    weekId: 'o1_plan_week_12',
  });
});

test('equipment is named once, and only what has to be fetched', () => {
  const needs = (...types: ('DB' | 'BW' | 'STEP' | 'BENCH')[]) => ({
    exercises: types.map((type) => ({ exerciseRequires: type, exerciseRequiresDisplay: type.toLowerCase() })),
  });
  expect(getEquipementAvailableForWorkout([needs('DB', 'BW'), null, needs('BENCH', 'DB', 'STEP')])).toBe('db, bench');
  expect(getEquipementAvailableForWorkout([needs('BW'), {}])).toBeNull();
  const both = { exerciseRequires: 'DB' as const, exerciseRequiresDisplay: 'db, bench' };
  expect(getEquipementAvailableForWorkout([needs('BENCH'), { exercises: [both] }])).toBe('bench, db');
});

test.each([
  ['07:02', 0, '07:05', '07:02'],
  ['07:00', 90, '07:05', '06:58'],
  ['07:00', 1830, '07:30', '06:29'],
  ['23:58', 0, '00:00', '23:58'],
  ['00:10', 1800, '00:40', '23:40'],
])('%s and %d seconds: %s later, %s earlier', (time, seconds, later, earlier) => {
  expect([addSecondsToTime24Hour(time, seconds), removeSecondsFromTime24Hour(time, seconds)]).toEqual([later, earlier]);
});

test.each([
  ['07:02', 1500, false, '07:02 - 07:30'],
  ['11:45', 1790, true, '11:45 AM - 12:15 PM'],
  ['23:40', 1800, true, '11:40 PM - 12:10 AM'],
  ['7:05', 1800, false, ''],
  ['07:05', 0, false, ''],
])('from %s for %d seconds', (workout24HourTime, durationSeconds, formatTo12Hours, range) => {
  expect(formatWorkoutTimeRange({ workout24HourTime, durationSeconds, formatTo12Hours })).toBe(range);
});

test('a picker without a time starts at the next five minutes', () => {
  simulatedDevice.clock.set(new Date(2026, 2, 5, 10, 1, 10).getTime());
  expect(getWorkoutTimeDate('24:00')).toEqual(new Date(2026, 2, 5, 10, 5));
  expect(getWorkoutTimeDate('07:30').toTimeString()).toMatch(/^07:30:1/);
});

test('the day before, which the server adds after a flight, is left out', () => {
  const [before, onDay, undated] = [{ scheduleDate: '2026-03-04' }, { scheduleDate: '2026-03-05T00:00:00Z' }, {}];
  expect(withoutOtherDays([before, onDay, undated], asDay('2026-03-05'))).toEqual([onDay, undated]);
  expect(withoutOtherDays([before, onDay, undated], asDay('2026-03-02'), asDay('2026-03-04'))).toEqual([
    before,
    undated,
  ]);
});
