import { fireEvent, render, screen } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';

import { activityDetail } from '../screens/activityDetail.ts';
import type { ScreenEntry } from '../screens/entry.ts';
import { record } from '../screens/record.ts';
import { today } from '../screens/today.ts';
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

/** VoiceOver's has an event of its own, and TalkBack's is a click without a touch. */
const doubleTap = (button: Parameters<typeof fireEvent>[0]) =>
  Platform.OS === 'ios' ? fireEvent(button, 'accessibilityTap') : fireEvent(button, 'click', { nativeEvent: {} });

test('what others hold takes a second double tap, and the first one says so', async () => {
  const { LongPressButton } = require('@/ui/LongPressButton');
  const { announceForAccessibilityWithOptions: announce } = require('react-native').AccessibilityInfo;
  const onFinish = jest.fn();
  await render(<LongPressButton text="Next Lap" onFinish={onFinish} />);
  const button = screen.getByRole('button', { name: 'Next Lap' });
  await doubleTap(button);
  expect(announce).toHaveBeenCalledWith('Next Lap. Double tap again to confirm', { queue: true });
  expect(onFinish).not.toHaveBeenCalled();
  await doubleTap(button);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test.each<[string, ScreenEntry, words: RegExp]>([
  ['a workout’s step', workout.intervals, /^1, [\d.]+km, at, a conversational pace, RUN$/m],
  ['the weather', today.rain, /^[^,]+, Rain, Precipitation \d+%, Sunrise [^,]+, Sunset [^,]+, London, -?\d+°$/m],
  ['the pace of a run to be saved', record.result, /^Avg Pace, 5 minutes.* per kilometer$/m],
  ['a best effort', activityDetail.planned, /^1K, PB, \d:\d\d$/m],
  ['the course of a pace', activityDetail.planned, /^Pace chart:( \d+ minutes [^,]* per kilometer.*?){4}$/m],
])('%s is one stop', async (_, entry, words) => {
  await showScreen(entry);
  expect(readerStops().join('\n')).toMatch(words);
});
