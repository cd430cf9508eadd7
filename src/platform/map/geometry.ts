import type { CameraTarget, Coordinate, EdgePadding, MapCamera } from './types';

type LngLat = [longitude: number, latitude: number];

const WORLD_POINTS = 256;
const CLOSEST_FIT = 18;
/** The map's projection has no poles. */
const LAST_LATITUDE = 85;
/** The library's tiles are twice as large, so it counts one level less. */
const ZOOM_SHIFT = 1;

export const toLngLat = ({ longitude, latitude }: Coordinate): LngLat => [longitude, latitude];

/** Longitudes run on past ±180, or a route over the date line would circle the earth. */
export function lineOf(route: readonly Coordinate[]): LngLat[] {
  let last = route[0]?.longitude ?? 0;
  return route.map(({ longitude, latitude }) => {
    last = longitude + 360 * Math.round((last - longitude) / 360);
    return [last, latitude];
  });
}

export const toLibraryCamera = ({ center, zoom }: CameraTarget) => ({
  ...(center && { center: toLngLat(center) }),
  ...(zoom !== undefined && { zoom: zoom - ZOOM_SHIFT }),
});

export const fromLibraryCamera = ([longitude, latitude]: LngLat, zoom: number): MapCamera => ({
  center: { latitude, longitude },
  zoom: zoom + ZOOM_SHIFT,
  heading: 0,
  pitch: 0,
  altitude: 0,
});

/** From 0 in the north to 1 in the south. */
function yOf(latitude: number): number {
  const radians = (Math.max(-LAST_LATITUDE, Math.min(LAST_LATITUDE, latitude)) * Math.PI) / 180;
  return (1 - Math.asinh(Math.tan(radians)) / Math.PI) / 2;
}

const latitudeOf = (y: number) => (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI;

/**
 * The camera that shows a whole route inside the padding; none for no route. Worked out here, since the libraries keep
 * a padding for all later moves and refuse one that is larger than the map.
 */
export function cameraFitting(
  route: readonly Coordinate[],
  size: { width: number; height: number },
  padding: EdgePadding,
): Required<CameraTarget> | undefined {
  if (route.length === 0) return undefined;
  let [west, south, east, north] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const [longitude, latitude] of lineOf(route)) {
    west = Math.min(west, longitude);
    east = Math.max(east, longitude);
    south = Math.min(south, latitude);
    north = Math.max(north, latitude);
  }
  // A padding that would leave less than a fifth of the map shrinks.
  const share = (length: number, padded: number) => Math.min(1, (0.8 * length) / (padded || 1));
  const across = share(size.width, padding.left + padding.right);
  const down = share(size.height, padding.top + padding.bottom);
  const world = Math.min(
    (size.width - across * (padding.left + padding.right)) / ((east - west) / 360),
    (size.height - down * (padding.top + padding.bottom)) / (yOf(south) - yOf(north)),
    WORLD_POINTS * 2 ** CLOSEST_FIT,
  );
  const longitude = (west + east) / 2 + (360 * across * (padding.right - padding.left)) / 2 / world;
  return {
    center: {
      latitude: latitudeOf((yOf(south) + yOf(north)) / 2 + (down * (padding.bottom - padding.top)) / 2 / world),
      longitude: longitude - 360 * Math.round(longitude / 360),
    },
    zoom: Math.log2(world / WORLD_POINTS),
  };
}
