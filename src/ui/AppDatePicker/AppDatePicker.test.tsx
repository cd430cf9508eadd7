import { fireEvent, render, screen } from '@testing-library/react';

import { clock } from '@/platform/clock';

import { AppDatePicker } from '.';

const choose = (name: string, value: number) =>
  fireEvent.change(screen.getByRole('combobox', { name }), { target: { value } });

test('it reports midnights, and a day that a month lacks becomes its last', () => {
  const updateDate = jest.fn();
  render(<AppDatePicker date={new Date(2024, 0, 31, 18, 30)} updateDate={updateDate} />);
  choose('Month', 1);
  choose('Year', 2014);
  expect(updateDate.mock.calls.flat()).toEqual([new Date(2024, 0, 31), new Date(2024, 1, 29), new Date(2014, 1, 28)]);
});

test('it offers no day that is still to come', () => {
  jest.spyOn(clock, 'now').mockReturnValue(new Date(2027, 0, 2, 9).getTime());
  const updateDate = jest.fn();
  render(<AppDatePicker date={new Date(2027, 0, 2)} updateDate={updateDate} />);
  const offered = () => screen.getAllByRole<HTMLSelectElement>('combobox').map(({ options }) => options.length);
  expect(offered()).toEqual([2, 1, 11]);
  choose('Year', 2026);
  choose('Month', 11);
  choose('Day', 30);
  expect(offered()).toEqual([31, 12, 11]);
  choose('Year', 2027);
  expect(updateDate.mock.lastCall).toEqual([new Date(2027, 0, 2)]);
});
