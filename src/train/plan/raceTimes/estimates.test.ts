import { otherEstimates, type RaceTimeEstimate } from './estimates';

const mile: RaceTimeEstimate = { key: 'MILE', secs: 400, display: '6:40' };
const fiveK: RaceTimeEstimate = { key: 'FIVE_K', secs: 1500, display: '25:00' };
const tenK: RaceTimeEstimate = { key: 'TEN_K', secs: 3100, display: '51:40' };
const now = [mile, fiveK, tenK];

test.each<[string, RaceTimeEstimate[], (number | undefined)[]]>([
  ['a faster and a slower time', [mile, { ...fiveK, secs: 1435 }, { ...tenK, secs: 3145 }], [65, -45]],
  [
    'lists in different order',
    [
      { ...tenK, secs: 3000 },
      { ...fiveK, secs: 1400 },
    ],
    [100, 100],
  ],
  [
    'a time without seconds, and a distance without a final time',
    [mile, { ...fiveK, secs: null }],
    [undefined, undefined],
  ],
])('gains: %s', (_case, final, gains) => {
  expect(otherEstimates(now, final).map(({ gain }) => gain)).toEqual(gains);
});

test('the first distance, gaps and the race’s own distance are left out', () => {
  expect(otherEstimates([mile, null, fiveK, tenK], [], 'TEN_K').map(({ key }) => key)).toEqual(['FIVE_K']);
});
