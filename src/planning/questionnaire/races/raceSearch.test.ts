import '@/platform/clock';

import { simulatedDevice } from '@/platform/simulator';
import { readQuery } from '@/text/search';

import { generateRaceGroupKey, generateRaceGroups, type RaceIndexEntry, readRaceIndex } from './raceIndex';
import { computeRaceSearchScore, searchRaceGroups, toSearchable } from './raceSearch';

const race = (id: string, fields: Partial<RaceIndexEntry> = {}): RaceIndexEntry => ({
  id,
  name: id,
  date: '2027-04-24T12:00:00',
  ...fields,
});
const london = race('r_london', { name: 'London Marathon', city: 'London', distance: 'Marathon', country: 'GB' });

beforeEach(() => {
  simulatedDevice.reset();
  simulatedDevice.clock.set(Date.parse('2027-03-10T09:00:00Z'));
  simulatedDevice.locale.set({ tags: ['en-GB'] });
});

test.each([
  ['london', 'GB', false, 0, 225],
  ['london mar', 'GB', false, 0, 56.25],
  ['Lóndon!', 'GB', false, 0, 225],
  ['london', 'US', false, 0, 45],
  ['london', 'GB', true, 0, 2500],
  ['london', 'GB', false, 1, 225 * (1 + (5 * Math.PI) / 2)],
  // The distance counts once: 1 point, then 2 and 1 for the match so far; 6 letters differ.
  ['mar mar', 'US', false, 0, 4 / 8],
  ['l m', 'GB', true, 1, 0],
])('"%s" on a phone in %s, keyword %s, popularity %d scores %d', (query, country, keyword, popularity, score) => {
  expect(computeRaceSearchScore(toSearchable([london]), readQuery(query), keyword, country, popularity)).toBeCloseTo(
    score,
  );
});

test.each([
  ['london', ['r_london', 'r_crowded', 'r_canada']],
  ['ny', []],
  ['nycm', ['r_nyc']],
  ['canada nyc', ['r_canada', 'r_nyc']],
  ['málaga', ['r_spain']],
])('"%s" finds %j', (query, ids) => {
  const races = [
    race('r_nyc', { name: 'Five Boroughs', keywords: [null, 'NYC'] }),
    race('r_canada', { name: 'Canada Run', city: 'London', country: 'CA' }),
    race('r_crowded', { name: 'Harbor Run', city: 'London', country: 'CA', usersRegistered: 900 }),
    race('r_spain', { name: 'Coast Run', city: 'Málaga' }),
    london,
  ];
  const groups = races.map((each) => toSearchable([each]));
  const find = (most?: number) => searchRaceGroups(query, groups, most).map(([{ id }]) => id);
  expect([find(), find(1), find(2)]).toEqual([ids, ids.slice(0, 1), ids.slice(0, 2)]);
});

test('an event’s races of one week are a group; past and damaged entries are left out', () => {
  const entries = [
    race('a_city_full'),
    race('b_other'),
    race('c_city_half', { date: '2027-04-19T12:00:00' }),
    race('d_city_next', { date: '2027-04-26T12:00:00' }),
    race('e_today', { date: '2027-03-10' }),
    race('f_unreadable', { date: 'soon' }),
    { id: 'g_nameless', date: '2027-05-01' },
    null,
  ];
  const files = [
    { filename: 'other', content: '?' },
    { filename: 'name.store', content: JSON.stringify({ ...entries }) },
  ];
  expect(generateRaceGroups(readRaceIndex(files)).map((group) => group.map(({ id }) => id[0]))).toEqual([
    ['a', 'c'],
    ['b'],
    ['d'],
  ]);
});

test.each([
  ['2025-12-28', 'e_52_2025'],
  ['2025-12-29', 'e_1_2025'],
  ['2027-01-03', 'e_1_2027'],
  ['2027-01-04', 'e_2_2027'],
])('%s has the key %s', (day, key) => {
  expect(generateRaceGroupKey({ id: 'r_e', date: `${day}T12:00:00` })).toBe(key);
});
