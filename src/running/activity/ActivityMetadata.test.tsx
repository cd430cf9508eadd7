import { screen } from '@testing-library/react';

import { renderInApp } from '@/testing';

import { ActivityMetadata, ActivitySources } from './ActivityMetadata';

test('a treadmill run from a source that this version doesn’t know can be opened', async () => {
  const activity = { type: 'INDOOR_RUN', recordType: 'NEXT_WATCH' as never } as const;
  await renderInApp(<ActivitySources activity={activity} />, { flags: { merge_duplicate_activities: false } });
  screen.getByText('Treadmill workout');
});

test.each([
  ['at home', 0, /at 01:50 - 03:35$/],
  ['elsewhere', 5 * 3_600_000, /at 06:50 - 07:35$/],
])('a run that ends after the change to summer time %s', async (_, tzOffset, times) => {
  const [startTimestamp, change] = [Date.UTC(2026, 2, 29, 1, 50), Date.UTC(2026, 2, 29, 2)];
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    return Number(this) < change ? 0 : -60;
  });
  const summary = { startTimestamp, endTimestamp: startTimestamp + 45 * 60_000 };
  await renderInApp(<ActivityMetadata activity={{ id: 'run', type: 'RUN', tzOffset, summary }} />);
  screen.getByText(times);
});
