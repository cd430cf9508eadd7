import { getOptimisticDaysForWeekUpdate } from '@/running/workout/day';

import { dayRows } from './dayRows';

const run = {
  __typename: 'Day',
  day: 'TUESDAY',
  runTitle: 'Run',
  runType: 'LONG_RUN',
  distanceFormatted: '12km',
} as const;
const strength = {
  __typename: 'DayStrength',
  day: 'TUESDAY',
  strengthTitle: 'Strength',
  durationFormatted: '30m',
} as const;

const titles = (day: object, planId = 'TWELVE_WEEK_HALF') => dayRows([{ ...run, ...day }], planId)[0]?.titles;

test('says what a run is, how far it goes and whether there are hills', () => {
  expect(titles({ terrain: 'FLAT' })).toEqual(['Long Run • 12km']);
  expect(titles({ terrain: 'HILLY' })).toEqual(['Long Run • 12km • Hilly']);
  expect(titles({ runType: 'EASY_RUN', terrain: 'HILLY' })).toEqual(['Easy Run • 12km']);
  expect(titles({ runType: 'RACE' }, 'SIXTEEN_WEEK_250K')).toEqual(['Race']);
});

test('a weekday has one row for all its workouts, and none for rest', () => {
  const legs = { ...strength, strengthTypeDisplay: 'Legs', strengthType: 'LEGS', completed: false } as const;
  const pilates = { day: 'SUNDAY', pilatesTitle: 'Pilates', durationFormatted: null } as const;
  const rows = dayRows([{ ...run, completed: true }, legs, { __typename: 'Rest', id: 'rest' }, pilates], undefined);
  expect(rows.map(({ day, titles, completed }) => ({ day, titles, completed }))).toEqual([
    { day: 'TUESDAY', titles: ['Long Run • 12km', 'Legs • 30m'], completed: true },
    { day: 'SUNDAY', titles: ['Pilates • '], completed: undefined },
  ]);
  expect(rows[0]).toMatchObject({ runType: 'LONG_RUN', strengthType: 'LEGS' });
});

/** A run already done mustn't look undone while the server answers. */
test.each([
  ['completing', {}, [true, true, false, true]],
  ['reopening', { completed: true }, [false, false, false, true]],
  ['taking a skip back', { skipped: true }, [true, false, false, true]],
])('%s a week ticks its days', (_, week, completed) => {
  const done = { ...run, completed: true };
  const open = { ...strength, completed: false };
  const skipped = { ...run, completed: false, skipped: true };
  const recorded = { ...done, linkedActivitiesV2: [{ id: 'activity' }] };
  const rest = { __typename: 'Rest', id: 'rest' };
  const days = getOptimisticDaysForWeekUpdate<object>({ ...week, days: [done, open, skipped, recorded, rest] });
  expect(days.slice(0, 4).map((day) => (day as typeof done).completed)).toEqual(completed);
  expect(days[4]).toBe(rest);
});
