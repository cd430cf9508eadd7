/*
 * Checks the made-up town from outside: that runs keep their promised length and close at home,
 * and that streets meet the river as they should.
 */
import { getMetersBetweenCoordinates } from '@/running/recording/geometry';

import { runAlong, streetBetween } from './town';

test.each(['lake', 'south', 'north', 'west'] as const)(
  'runs %s leave home, are as long as they say, and end there',
  (way) => {
    for (const metres of [350, 2000, 5000, 8200, 13_000, 42_200]) {
      const placeAt = runAlong(way)(metres);
      // Steps of about 10 metres. Their number is even, so a run shorter than one round is sampled
      // right at its turning point.
      const steps = 2 * Math.round(metres / 20);
      const places = Array.from({ length: steps + 1 }, (_, i) => placeAt((metres * i) / steps));
      const covered = places.slice(1).reduce((sum, place, i) => sum + getMetersBetweenCoordinates(places[i], place), 0);
      // Allows about 1.6 per cent, as straight steps cut the bends.
      expect(covered / metres).toBeCloseTo(1, 1.5);
      expect(getMetersBetweenCoordinates(places[0], places.at(-1)!)).toBeLessThan(1);
    }
  },
);

test('main streets cross the water, the others end there', () => {
  // The river runs between the columns 10 and 11, and the town repeats.
  for (const [row, street] of [
    [20, 'secondary'],
    [12, 'trunk'],
    [21, undefined],
    [22 + 32, undefined],
  ] as const)
    expect(streetBetween([10, row], [11, row])).toBe(street);
});
