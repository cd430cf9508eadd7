import type { Coordinate } from '@/platform/map';

const PRECISION = 1e5;

/** Reads the usual encoded form of a route: each point as its difference from the last, five bits to a character. */
export function decodePolyline(text: string): Coordinate[] {
  let index = 0;
  const nextDifference = () => {
    let value = 0;
    for (let shift = 0, hasMore = true; hasMore; shift += 5) {
      const chunk = text.charCodeAt(index++) - 63;
      value |= (chunk & 31) << shift;
      hasMore = chunk >= 32;
    }
    return value & 1 ? ~(value >> 1) : value >> 1;
  };

  const route: Coordinate[] = [];
  let [latitude, longitude] = [0, 0];
  while (index < text.length) {
    latitude += nextDifference();
    longitude += nextDifference();
    // A text that was cut short ends within a point.
    if (index <= text.length) route.push({ latitude: latitude / PRECISION, longitude: longitude / PRECISION });
  }
  return route;
}
