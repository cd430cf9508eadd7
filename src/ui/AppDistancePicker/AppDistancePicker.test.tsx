import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { UnitOfMeasurementV2 } from '@/api/enums';

import { AppDistancePicker } from '.';

const { Kilometers, Miles } = UnitOfMeasurementV2;
type Props = Omit<ComponentProps<typeof AppDistancePicker>, 'updateDistance'>;

function show(props: Props) {
  const updateDistance = jest.fn();
  render(<AppDistancePicker {...props} updateDistance={updateDistance} />);
  return updateDistance;
}

const column = (name: string) => screen.getByRole('combobox', { name }) as HTMLSelectElement;
const pick = (name: string, value: string) => fireEvent.change(column(name), { target: { value } });

test.each<[string, Props, number]>([
  ['to the nearest tenth', { distance: 5.97, unit: Kilometers }, 6000],
  ['not beyond the end', { distance: 60.4, unit: Kilometers, bounds: { max: 50 } }, 50_000],
  ['not beyond an end between two miles', { distance: 32, unit: Miles, bounds: { max: 50 } }, 49_890],
  ['not before a start between two miles', { distance: 0, unit: Miles, bounds: { min: 5, max: 50 } }, 5150],
])('reports metres at once, %s', (_, props, meters) => {
  expect(show(props).mock.calls).toEqual([[meters]]);
});

test('keeps the digits when the unit changes', () => {
  const updateUom = jest.fn();
  const updateDistance = show({ distance: 10, unit: Kilometers, updateUom });
  pick('Unit', Miles);
  expect(updateDistance).toHaveBeenLastCalledWith(16_093);
  expect(updateUom.mock.calls).toEqual([[Kilometers], [Miles]]);
});

test('has no tenths beyond its last whole unit', () => {
  const updateDistance = show({ distance: 49.5, unit: Kilometers, bounds: { min: 0, max: 50 } });
  expect(column('Distance').options).toHaveLength(51);
  pick('Distance', '50');
  expect(updateDistance).toHaveBeenLastCalledWith(50_000);
  expect(column('Tenths').options).toHaveLength(1);
});
