import type * as Clock from '@/platform/clock';
import type * as Simulator from '@/platform/simulator';
import { simulatedDevice } from '@/platform/simulator';

import type * as Dates from './dates';
import { formatAppDateString, formatAppDateTimeStringUTC, formatTimeFromDate } from './dates';
import { is12HourFormat } from './locale';

const useLanguage = (...tags: string[]) => simulatedDevice.locale.set({ tags });

beforeEach(() => useLanguage('en-GB'));

test('one moment falls on each zone’s own day and hour', () => {
  const newYear = '2026-01-01T00:30:00Z';
  const inZone = (zone: string) => {
    let text = '';
    jest.isolateModules(() => {
      const { clock } = require('@/platform/clock') as typeof Clock;
      const { simulatedDevice: device } = require('@/platform/simulator') as typeof Simulator;
      const dates = require('./dates') as typeof Dates;
      device.locale.set({ tags: ['en-GB'] });
      jest.spyOn(clock, 'timeZone').mockReturnValue(zone);
      text = dates.formatAppDateString(newYear, 'FULL', true);
    });
    return text;
  };
  expect(inZone('America/Los_Angeles')).toBe('Wed, 31 Dec 2025 at 16:30');
  expect(inZone('Pacific/Auckland')).toBe('Thu, 1 Jan 2026 at 13:30');
  expect(formatAppDateTimeStringUTC(newYear, 'FULL', true)).toBe('Thu, 1 Jan 2026 at 00:30');
});

test('US English puts the month first and writes midnight as 00:00', () => {
  useLanguage('en-US');
  const midnight = Date.UTC(2026, 2, 5);
  expect(formatAppDateTimeStringUTC(midnight, 'LONG', true, midnight + 5_400_000)).toBe('03/05/2026 at 00:00 - 01:30');
});

test('a date that runs from right to left doesn’t turn its line around', () => {
  useLanguage('fa-IR');
  const text = formatAppDateTimeStringUTC(Date.UTC(2026, 2, 5, 7), 'SHORT', true, Date.UTC(2026, 2, 5, 8));
  // The mark at its start is for browsers, which look into pieces too.
  expect(text.replace(/\u2068.+?\u2069/g, '…')).toBe('\u200e… at \u200e… - \u200e…');
});

test('an end time without the time flag is ignored, and no date gives no text', () => {
  const date = new Date(2026, 2, 5);
  expect(formatAppDateString(date, 'SHORT', false, date)).toBe('5 Mar');
  expect(formatAppDateString('soon', 'SHORT', true)).toBe('');
  expect(formatAppDateString(new Date(2026, 2, 5), 'SHORT', true, 'soon')).toBe('5 Mar at 00:00');
  expect(formatTimeFromDate(new Date(2026, 2, 5, 6, 5))).toBe('6:05');
});

test.each([
  [['en-US'], true],
  [['en-AU'], true],
  [['en-GB'], false],
  [['de'], false],
  [[], false],
])('%p writes times on a 12-hour clock: %p', (tags, answer) => {
  useLanguage(...tags);
  expect(is12HourFormat()).toBe(answer);
});
