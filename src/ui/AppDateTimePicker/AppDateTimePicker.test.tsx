import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { simulatedDevice } from '@/platform/simulator';

import { AppDateTimePicker } from '.';

const onChangeDate = jest.fn();

function show(props: Partial<ComponentProps<typeof AppDateTimePicker>>) {
  render(<AppDateTimePicker placeholder="Race day" onChangeDate={onChangeDate} {...props} />);
  return screen.getByLabelText('Race day') as HTMLInputElement;
}

const type = (field: HTMLInputElement, value: string) => fireEvent.change(field, { target: { value } });

beforeEach(() => {
  simulatedDevice.clock!.set('2026-03-05T12:00:00Z');
  onChangeDate.mockClear();
});

test('shows nothing until there is a date, and takes only days within its limits', () => {
  const field = show({ maxDate: new Date('2026-12-31T12:00:00Z') });
  expect(field.value).toBe('');
  ['2026-03-04', '2027-01-01', '0002-05-01'].forEach((day) => type(field, day));
  expect(onChangeDate).not.toHaveBeenCalled();
  type(field, '2026-05-10');
  expect(onChangeDate.mock.lastCall[0].toDateString()).toBe('Sun May 10 2026');
});

test('a UTC midnight is the same day everywhere', () => {
  const field = show({ useUTC: true, date: new Date('2026-05-10T00:00:00Z') });
  expect(field.value).toBe('2026-05-10');
  type(field, '2026-05-11');
  expect(onChangeDate).toHaveBeenCalledWith(new Date('2026-05-11T00:00:00Z'));
});
