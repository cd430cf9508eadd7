import { screen } from '@testing-library/react';

import { renderInApp } from '@/testing';

import { ActivitySources } from './ActivityMetadata';

test('a treadmill run from a source that this version doesn’t know can be opened', async () => {
  const activity = { type: 'INDOOR_RUN', recordType: 'NEXT_WATCH' as never } as const;
  await renderInApp(<ActivitySources activity={activity} />, { flags: { merge_duplicate_activities: false } });
  screen.getByText('Treadmill workout');
});
