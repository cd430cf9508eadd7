import { render, screen } from '@testing-library/react-native/pure';

import { activityDetail } from '../screens/activityDetail.ts';
import type { ScreenEntry } from '../screens/entry.ts';
import { record } from '../screens/record.ts';
import { workout } from '../screens/workout.ts';
import { readerStops } from './support/readerStops';
import { showScreen } from './support/screens';

test.each([
  ['5:07 /km', '5 minutes 7 seconds per kilometer'],
  // Its words are what it shows.
  ['17:30', undefined],
])('%s is read as "%s"', async (text, words) => {
  const { AppText } = require('@/ui/AppText');
  await render(<AppText>{text}</AppText>);
  expect(screen.getByText(text).props.accessibilityLabel).toBe(words);
});

test.each<[string, ScreenEntry, words: RegExp]>([
  ['a workout’s step', workout.intervals, /^1, [\d.]+km, at, a conversational pace, RUN$/m],
  ['the pace of a run to be saved', record.result, /^Avg Pace, 5 minutes.* per kilometer$/m],
  ['a best effort', activityDetail.planned, /^1K, PB, \d:\d\d$/m],
  ['the course of a pace', activityDetail.planned, /^Pace chart:( \d+ minutes [^,]* per kilometer.*?){4}$/m],
])('%s is one stop', async (_, entry, words) => {
  await showScreen(entry);
  expect(readerStops().join('\n')).toMatch(words);
});
