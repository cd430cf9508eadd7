import { getShoeInfoLabel, getShoeNickname, sortShoes } from './shoe';

test('the active shoe comes first, and retired ones last or not at all', () => {
  const shoes = Object.freeze([
    { id: 'A', retired: false },
    { id: 'B', retired: true },
    { id: 'C', retired: false, active: true },
    { id: 'D' },
  ]);
  expect(sortShoes(shoes).map(({ id }) => id)).toEqual(['C', 'A', 'D', 'B']);
  expect(sortShoes(shoes, true).map(({ id }) => id)).toEqual(['C', 'A']);
  expect(sortShoes(null)).toEqual([]);
});

test.each([
  [{ brand: 'AB', model: 'C1', color: 'red' }, 'AB • C1 • red', 'AB, C1, red'],
  [{ brand: 'AB', model: '', color: 'red', name: '' }, 'AB • red', 'AB, red'],
  [{ brand: 'AB', name: 'Racer' }, 'AB', 'Racer'],
])('%j is described and named', (shoe, label, nickname) => {
  expect([getShoeInfoLabel(shoe), getShoeNickname(shoe)]).toEqual([label, nickname]);
});
