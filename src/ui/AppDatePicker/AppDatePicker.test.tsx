import { fireEvent, render, screen } from '@testing-library/react';

import { AppDatePicker } from '.';

test('it reports midnights, and a day that a month lacks becomes its last', () => {
  const updateDate = jest.fn();
  render(<AppDatePicker date={new Date(2024, 0, 31, 18, 30)} updateDate={updateDate} />);
  const choose = (name: string, value: number) =>
    fireEvent.change(screen.getByRole('combobox', { name }), { target: { value } });
  choose('Month', 1);
  choose('Year', 2014);
  expect(updateDate.mock.calls.flat()).toEqual([new Date(2024, 0, 31), new Date(2024, 1, 29), new Date(2014, 1, 28)]);
});
