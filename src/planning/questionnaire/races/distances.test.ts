import { RACE_DISTANCE_VALUE_MAP, recommendGoalFromRaceDistance } from './distances';
import { getRaceLocationLabel } from './labels';

test.each([
  ['10 Mile', 16093],
  ['20 Mile', 32186],
  ['Half Marathon', 21097],
  ['12.5km', 12500],
  ['5.0mi', 8046],
  ['100km', 100000],
  ['85 MIle', 136794],
  ['Custom', 50000],
  [null, 50000],
])('a race labelled %s is %d m long', (label, meters) => expect(RACE_DISTANCE_VALUE_MAP(label)).toBe(meters));

test.each([
  [3000, 'FIVE_K'],
  [7500, 'FIVE_K'],
  [30000, 'HALF'],
  [100000, 'ULTRA'],
  [NaN, 'RACE'],
])('%d m is nearest to %s', (meters, goal) => expect(recommendGoalFromRaceDistance(meters)).toBe(goal));

test.each([
  [{ city: 'Lyon', country: 'FR' }, 'Lyon, France 🇫🇷', true],
  [{ country: 'FR' }, 'France 🇫🇷', true],
  [{ city: 'Atlantis', country: 'ZZ' }, 'Atlantis, ZZ', false],
  [{ city: 'Lyon' }, 'Lyon', false],
  [null, '', false],
])('%j lies in "%s"', (race, text, flag) => expect(getRaceLocationLabel(race)).toEqual({ text, flag }));
