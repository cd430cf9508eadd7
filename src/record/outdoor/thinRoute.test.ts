import { thinRoute } from './thinRoute';

const at = (north: number, east = 0) => ({ latitude: 51 + north / 111_320, longitude: east / 70_000 });

test('a straight way keeps its ends, and an out-and-back run its turn', () => {
  const out = Array.from({ length: 101 }, (_, index) => at(index * 3));
  expect(thinRoute(out)).toEqual([at(0), at(300)]);
  expect(thinRoute([...out, ...out.toReversed().slice(1, 50)])).toEqual([at(0), at(300), at(153)]);
  expect(thinRoute([])).toEqual([]);
});

test('five hours of wavering fixes become a line that a map can take', () => {
  const route = Array.from({ length: 18_000 }, (_, index) =>
    at(index * 3, 6 * Math.sin(index) + 400 * Math.sin(index / 300)),
  );
  const thinned = thinRoute(route);
  expect(thinned.length).toBeLessThanOrEqual(2000);
  expect(thinned.length).toBeGreaterThan(50);
  expect([thinned[0], thinned.at(-1)]).toEqual([route[0], route.at(-1)]);
});
