import '@/platform/clock';

import { simulatedDevice } from '@/platform/simulator';

import { type SearchedSpace, searchSpaceGroups } from './searchSpaceGroups';

const spaces = [
  { name: 'Canada Runners', city: 'London', country: 'CA', membersCount: 10 },
  { name: 'London', city: 'London', country: 'GB', membersCount: 900 },
  { name: 'Zürich Läufer', city: 'Zürich', country: 'CH', membersCount: 0 },
  { name: 'New York Half', city: 'New York', country: 'US', membersCount: null },
  { name: 'Łódź Marathon' },
];

beforeEach(() => simulatedDevice.locale.set({ tags: ['en-GB'] }));

test.each([
  ['london', ['London', 'Canada Runners']],
  ['zur', ['Zürich Läufer']],
  ['Zürich', ['Zürich Läufer']],
  ['LODZ', ['Łódź Marathon']],
  // A second word finds more, not less.
  ['half lond', ['London', 'New York Half', 'Canada Runners']],
  ['ork', []],
  ['l', []],
  ['  ', []],
  ['', []],
])('"%s" finds %j', (query, names) => {
  expect(searchSpaceGroups(query, spaces).map(({ name }) => name)).toEqual(names);
});

test('spaces that fit equally well keep their order', () => {
  const twins = ['a', 'b', 'c'].map((country) => ({ name: 'Park Run', country, membersCount: 5 }));
  const found = searchSpaceGroups('park', [...twins, { name: 'Park Run', country: 'GB', membersCount: 5 }]);
  expect(found.map(({ country }) => country)).toEqual(['GB', 'a', 'b', 'c']);
});

test('a whole city counts more than one that only begins so', () => {
  const found = searchSpaceGroups('lyon', [
    { name: 'Run', city: 'Lyons' },
    { name: 'Run', city: 'Lyon' },
  ]);
  expect(found.map(({ city }) => city)).toEqual(['Lyon', 'Lyons']);
});

const countOf = (index: number) => (index * 7919) % 5000;

test('a key press searches ten thousand spaces at once', () => {
  const many: SearchedSpace[] = Array.from({ length: 10_000 }, (_, index) => ({
    name: `${['Harbour', 'Castle', 'Río', 'Mountain'][index % 4]} Marathon ${index}`,
    city: ['London', 'Málaga', 'Lyon'][index % 3],
    country: 'GB',
    membersCount: countOf(index),
  }));
  searchSpaceGroups('first', many);
  const queries = ['ma', 'mar', 'mara', 'marathon 99', 'harbour lyon'];
  const start = performance.now();
  const best = queries.map((query) => searchSpaceGroups(query, many, 30));
  // A few milliseconds each; a machine that has much else to do takes its time.
  expect(performance.now() - start).toBeLessThan(1000);
  const all = queries.map((query) => searchSpaceGroups(query, many));
  expect(all[0]).toHaveLength(10_000);
  expect(best).toEqual(all.map((found) => found.slice(0, 30)));
});
