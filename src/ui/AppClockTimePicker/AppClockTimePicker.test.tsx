import { fireEvent, render, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { AppClockTimePicker } from '.';

const show = (time: string) => {
  const updateTime = jest.fn();
  render(<AppClockTimePicker time={new Date(`2026-03-05T${time}`)} updateTime={updateTime} />);
  return {
    reported: () => {
      const date = updateTime.mock.lastCall![0] as Date;
      return [date.getHours(), date.getMinutes(), date.getSeconds()];
    },
    shown: () =>
      screen.getAllByRole('combobox').map((column) => (column as HTMLSelectElement).selectedOptions[0]!.text),
  };
};

const speak = (language: string) => simulatedDevice.locale.set({ tags: [language] });

test.each([
  ['en-US', '23:58', ['12', '00', 'AM'], [0, 0, 0]],
  ['en-US', '12:00', ['12', '00', 'PM'], [12, 0, 0]],
  ['en-US', '13:05', ['01', '05', 'PM'], [13, 5, 0]],
  ['en-GB', '07:03', ['07', '05'], [7, 5, 0]],
  ['en-GB', '10:58', ['11', '00'], [11, 0, 0]],
])('in %s, %s is shown as %j', (language, time, shown, reported) => {
  speak(language);
  const picker = show(time);
  expect(picker.shown()).toEqual(shown);
  expect(picker.reported()).toEqual(reported);
});

test('changing the half of the day keeps the hour', () => {
  speak('en-US');
  const picker = show('12:30');
  fireEvent.change(screen.getByRole('combobox', { name: 'AM or PM' }), { target: { value: 'AM' } });
  expect(picker.reported()).toEqual([0, 30, 0]);
});
