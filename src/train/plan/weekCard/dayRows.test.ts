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
  const legs = { ...strength, strengthTypeDisplay: 'Legs', strengthType: 'LEGS' } as const;
  const pilates = { day: 'SUNDAY', pilatesTitle: 'Pilates', durationFormatted: null } as const;
  const rows = dayRows([run, legs, { __typename: 'Rest', id: 'rest' }, pilates], undefined);
  expect(rows.map(({ day, titles }) => ({ day, titles }))).toEqual([
    { day: 'TUESDAY', titles: ['Long Run • 12km', 'Legs • 30m'] },
    { day: 'SUNDAY', titles: ['Pilates • '] },
  ]);
  expect(rows[0]).toMatchObject({ runType: 'LONG_RUN', strengthType: 'LEGS' });
});

const open = {};
const done = { completed: true };
const skipped = { skipped: true };

test.each<[string, object[], string[]]>([
  ['done', [done, done], ['completed']],
  ['skipped', [skipped, skipped], ['skipped']],
  ['done, but for what was skipped', [skipped, done], ['completed']],
  ['open while its second workout is', [done, open], []],
  ['open while its first workout is', [open, skipped], []],
])('a day is %s', (_, [first, second], marks) => {
  const row = dayRows(
    [
      { ...run, ...first },
      { ...strength, ...second },
    ],
    undefined,
  )[0]!;
  expect((['completed', 'skipped'] as const).filter((mark) => row[mark])).toEqual(marks);
});

/** A run already done mustn't look undone while the server answers. */
test.each([
  ['completing', {}, [true, true, false]],
  ['reopening', { completed: true }, [false, false, false]],
  ['taking a skip back', { skipped: true }, [true, false, false]],
])('%s a week ticks its days', (_, week, completed) => {
  const done = { ...run, completed: true };
  const open = { ...strength, completed: false };
  const skipped = { ...run, completed: false, skipped: true };
  const rest = { __typename: 'Rest', id: 'rest' };
  const days = getOptimisticDaysForWeekUpdate<object>({ ...week, days: [done, open, skipped, rest] });
  expect(days.slice(0, 3).map((day) => (day as typeof done).completed)).toEqual(completed);
  expect(days[3]).toBe(rest);
});
