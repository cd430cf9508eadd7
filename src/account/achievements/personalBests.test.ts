import { filterAndSortPbs, getPbType, shownPb } from './personalBests';

const older = { id: 'FIVEKM_a', createdOn: 1, active: true };
const newer = { id: 'FIVEKM_b', createdOn: 2, active: false };

test('a distance’s bests are those of its own type, newest first', () => {
  const all = [{ id: 'FIVEKM_c' }, older, { id: 'KM_d' }, { id: 'LEAGUE_e' }, newer];
  expect(filterAndSortPbs(all, 'FIVEKM').map(({ id }) => id)).toEqual(['FIVEKM_b', 'FIVEKM_a', 'FIVEKM_c']);
  expect(filterAndSortPbs(all, 'KM').map(({ id }) => id)).toEqual(['KM_d']);
  expect([getPbType({ id: 'HALFMARATHON' }), getPbType({ id: 'LEAGUE_e' })]).toEqual(['HALFMARATHON', 'KM']);
});

test('the current record is shown, and a deleted one no longer', () => {
  expect(shownPb(newer, [newer, older])).toBe(older);
  expect(shownPb(newer, [newer])).toBe(newer);
  expect(shownPb(newer, undefined)).toBe(newer);
  expect(shownPb(newer, [])).toBeUndefined();
});
