import type { UnitOfMeasurementV2 } from '@/api';

import { changesOf, isValid, newShoeOf, problemOf, shoeFormOf } from './shoeForm';

const stored = { id: 'shoe', brand: 'Swift', name: 'x'.repeat(40), distance: 123_456, targetDistance: 700_400 };

test.each<[UnitOfMeasurementV2, string, number]>([
  ['KILOMETERS', '123', 700],
  ['MILES', '76', 435],
])('in %s an untouched distance is not sent, a changed one in whole metres', (unit, distance, target) => {
  const initial = shoeFormOf(stored, unit);
  expect([initial.distance, initial.target]).toEqual([distance, target]);
  expect(changesOf({ ...initial, color: 'Red' }, initial, unit)).toEqual({ color: 'Red' });
  expect(changesOf({ ...initial, distance: '' }, initial, unit)).toMatchObject({ distance: 0 });
});

test('every whole number of miles is shown as it was entered', () => {
  const form = shoeFormOf(undefined, 'MILES');
  for (let miles = 1; miles < 700; miles++) {
    const shoe = newShoeOf({ ...form, distance: String(miles), target: miles }, 'MILES');
    expect(shoeFormOf({ id: 'shoe', ...shoe }, 'MILES')).toMatchObject({ distance: String(miles), target: miles });
  }
});

test('a new shoe is named after its make and aims at the usual distance', () => {
  const form = { ...shoeFormOf(undefined, 'MILES'), brand: 'Swift', color: 'red' };
  expect(newShoeOf(form, 'MILES')).toMatchObject({ name: 'Swift, red', distance: 0, targetDistance: 698_455 });
});

test('a shoe without a goal gets one only when the runner sets it', () => {
  const initial = shoeFormOf({ id: 'shoe', brand: 'Swift' }, 'KILOMETERS');
  expect(changesOf(initial, initial, 'KILOMETERS')).not.toHaveProperty('targetDistance');
  expect(changesOf({ ...initial, target: 700 }, initial, 'KILOMETERS')).toMatchObject({ targetDistance: 700_000 });
});

test('a long old name is no reason to refuse, a long new one is', () => {
  const initial = shoeFormOf(stored, 'KILOMETERS');
  expect(isValid({ ...initial, distance: '12.5' }, initial)).toBe(true);
  expect(problemOf('name', { ...initial, name: 'y'.repeat(31) }, initial)).toMatch(/at most 30/);
  expect(isValid({ ...initial, distance: '10001' }, initial)).toBe(false);
  expect(isValid({ ...initial, brand: '' }, initial)).toBe(false);
});
