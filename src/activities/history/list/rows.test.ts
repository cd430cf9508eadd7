import { PbType } from '@/api/enums';
import { simulatedDevice } from '@/platform/simulator';

import type { ListedActivity, MonthSummary } from '../types';
import {
  createActivitiesByMonthLookup,
  generateListItemsAndIndices,
  keepRows,
  keyOfRow,
  kindOfRow,
  type Row,
} from './rows';

const activity = (id: string, date: Date | null, type = 'RUN') =>
  ({ id, type, createdOn: date && +date, tzOffset: 5 * 3_600_000 }) as ListedActivity;

simulatedDevice.clock.set(new Date(2027, 0, 3));
const months = createActivitiesByMonthLookup(
  [
    activity('new year', new Date(2027, 0, 1, 0, 30)),
    activity('eve', new Date(2026, 11, 31, 23, 30), 'STRENGTH'),
    activity('undated', null),
    { ...activity('in nanoseconds', null), createdOn: 1.8e18 },
    activity('late', new Date(2027, 0, 2)),
  ],
  [{ key: '11_2026', distance: 950, activityCount: 1, time: 45_000 } as MonthSummary],
);

test("months follow the phone's calendar, in the order in which they first occur", () => {
  const { items, stickyHeaderIndices } = generateListItemsAndIndices(months, []);
  expect(items.map(keyOfRow)).toEqual([
    'monthTitle_January 2027',
    'monthSubTitle_2027-01-01',
    'ActivityItem_new year',
    'ActivityItem_undated',
    'ActivityItem_in nanoseconds',
    'ActivityItem_late',
    'monthTitle_December 2026',
    'monthSubTitle_2026-12-01',
    'ActivityItem_eve',
  ]);
  expect(stickyHeaderIndices).toEqual([0, 6]);
  expect(items.slice(5, 8)).toMatchObject([{ endsMonth: true }, { distance: 950 }, { numberOfActivities: 1 }]);
});

test('a filter by type drops the months without a match, and the totals of the others', () => {
  const { items } = generateListItemsAndIndices(months, [{ label: '', value: 'STRENGTH' }]);
  expect(items).toEqual([
    { type: 0, date: 'December 2026' },
    { type: 1, date: '2026-12-01' },
    { type: 2, activity: expect.objectContaining({ id: 'eve' }) },
  ]);
});

test('a further page leaves the rows that stand as they are, except one that now ends its month', () => {
  const activities = [31, 30, 29].map((day) => activity(String(day), new Date(2026, 11, day)));
  const rowsOf = (listed: ListedActivity[]) =>
    generateListItemsAndIndices(createActivitiesByMonthLookup(listed, []), []).items;
  const first = rowsOf(activities);
  const further = keepRows(rowsOf([...activities, activity('older', new Date(2026, 10, 30))]), first);
  expect(further.map((row) => first.includes(row))).toEqual([true, true, true, true, false, false, false, false]);
  expect(further[4]).toMatchObject({ endsMonth: true });
});

test('rows of unequal height are of different kinds', () => {
  const run = activity('run', new Date(2027, 0, 2));
  const rows = [
    { type: 0, date: '' },
    { type: 1, date: '2027-01-01' },
    { type: 2, activity: run },
    { type: 2, activity: run, endsMonth: true },
    { type: 2, activity: { ...run, pbs: [PbType.Km, PbType.Fivekm] } },
    { type: 2, activity: { ...run, pbs: [PbType.Km, PbType.Fivekm] }, endsMonth: true },
  ] as Row[];
  expect(new Set(rows.map(kindOfRow)).size).toBe(rows.length);
  expect(kindOfRow({ type: 2, activity: { ...run, pbs: [PbType.Km] } })).toBe(kindOfRow(rows[2]!));
});
