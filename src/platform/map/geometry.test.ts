/*
 * Fits a camera to each route, then projects the places back onto a 360 by 400 screen and checks
 * where they land. The projection in boxOf is written out here instead of borrowed from the
 * geometry module, so the two check each other.
 */
import { cameraFitting } from './geometry';
import type { Coordinate, EdgePadding } from './types';

const SIZE = { width: 360, height: 400 };
const around = (points: number): EdgePadding => ({ top: points, right: points, bottom: points, left: points });
const route = (...places: [number, number][]) => places.map(([latitude, longitude]) => ({ latitude, longitude }));

/** The box that the route takes on the screen. */
function boxOf(places: Coordinate[], padding: EdgePadding) {
  const { center, zoom } = cameraFitting(places, SIZE, padding)!;
  const world = 256 * 2 ** zoom;
  const north = (latitude: number) => Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360)) / (2 * Math.PI);
  // The remainder takes the shorter way round the earth: 179.99 seen from a centre at -179.995 is
  // -0.015 degrees, not 359.985.
  const xs = places.map(({ longitude }) => 180 + (world * (((longitude - center.longitude + 540) % 360) - 180)) / 360);
  const ys = places.map(({ latitude }) => 200 - world * (north(latitude) - north(center.latitude)));
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)].map(
    Math.round,
  );
  return { left, right, top, bottom };
}

// Only the named sides are compared. In the last case 500 points of padding meet a height of 400,
// so they shrink to 320, 160 a side, and the route keeps 160 to 240.
test.each([
  ['a wide route', route([51.5, -0.2], [51.501, -0.1]), around(50), { left: 50, right: 310 }],
  ['a tall route above a page', route([64, 10], [64.1, 10]), { ...around(50), bottom: 120 }, { top: 50, bottom: 280 }],
  ['a route over the date line', route([-16.8, 179.99], [-16.8, -179.98]), around(50), { left: 50, right: 310 }],
  ['one point', route([48, 11]), { ...around(0), left: 100 }, { left: 230, top: 200 }],
  ['a padding larger than the map', route([48, 11], [48.1, 11]), around(250), { top: 160, bottom: 240 }],
])('fits %s', (_, places, padding, box) => {
  expect(boxOf(places, padding)).toMatchObject(box);
});
