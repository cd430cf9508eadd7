import { EARTH_RADIUS, getMetersBetweenCoordinates, RADIANS } from '@/running/recording/geometry';
import type { Coordinate } from '@/running/recording/model';

/** The side of the square in which the server draws routes. */
export const SVG_VIEW_BOX = 500;

export interface RouteCoordinate {
  latitude: number | string;
  longitude: number | string;
}

const toPlace = ({ latitude, longitude }: RouteCoordinate): Coordinate => ({
  latitude: Number(latitude),
  longitude: Number(longitude),
});

/** A route without any extent along one axis has "NaN" in its drawing. */
export const isDrawableRoute = (drawing: string | null | undefined): drawing is string =>
  !!drawing && !drawing.includes('NaN');

/** "x,y x,y ", each axis stretched to fill the square. Latitude runs along x: turned by -90 degrees, north is up. */
export function getRouteSVG(size: number, coordinates: readonly RouteCoordinate[] | null | undefined) {
  if (!coordinates?.length) return undefined;
  const places = coordinates.map(toPlace);
  const scale = (axis: keyof Coordinate) => {
    const min = places.reduce((least, place) => Math.min(least, place[axis]), Infinity);
    const max = places.reduce((most, place) => Math.max(most, place[axis]), -Infinity);
    return (place: Coordinate) => (size * (place[axis] - min)) / (max - min);
  };
  const [x, y] = [scale('latitude'), scale('longitude')];
  return places.map((place) => `${x(place)},${y(place)} `).join('');
}

/** The route without its first and last metres, which would show where the runner lives. */
export function filterOutStartAndEndOfRoute(coordinates: readonly RouteCoordinate[], cutMeters: number): Coordinate[] {
  const places = coordinates.map(toPlace);
  let length = 0;
  const along = places.map((place, i) => (length += getMetersBetweenCoordinates(places[i - 1], place)));
  if (places.length < 2 || 2 * cutMeters >= length) return [];

  const placeAt = (meters: number) => {
    const far = along.findIndex((reached) => reached >= meters);
    const overshoot = along[far]! - meters;
    return overshoot ? moveTowards(places[far]!, places[far - 1]!, overshoot) : places[far]!;
  };
  const end = length - cutMeters;
  return [placeAt(cutMeters), ...places.filter((_, i) => along[i]! > cutMeters && along[i]! < end), placeAt(end)];
}

const { sin, cos, asin, atan2 } = Math;

/** Along the great circle. */
function moveTowards(from: Coordinate, to: Coordinate, meters: number): Coordinate {
  const [start, goal] = [from.latitude * RADIANS, to.latitude * RADIANS];
  const east = (to.longitude - from.longitude) * RADIANS;
  const bearing = atan2(sin(east) * cos(goal), cos(start) * sin(goal) - sin(start) * cos(goal) * cos(east));
  const angle = meters / EARTH_RADIUS;
  const latitude = asin(sin(start) * cos(angle) + cos(start) * sin(angle) * cos(bearing));
  const turn = atan2(sin(bearing) * sin(angle) * cos(start), cos(angle) - sin(start) * sin(latitude));
  return { latitude: latitude / RADIANS, longitude: from.longitude + turn / RADIANS };
}
