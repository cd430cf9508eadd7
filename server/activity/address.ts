/** The hosted service asks a map service; these will do for a backend that works offline. */
const TOWNS: [name: string, latitude: number, longitude: number][] = [
  ['London, United Kingdom', 51.507, -0.128],
  ['Manchester, United Kingdom', 53.481, -2.243],
  ['Edinburgh, United Kingdom', 55.953, -3.188],
  ['Dublin, Ireland', 53.35, -6.26],
  ['Paris, France', 48.857, 2.352],
  ['Amsterdam, Netherlands', 52.368, 4.904],
  ['Berlin, Germany', 52.52, 13.405],
  ['Madrid, Spain', 40.417, -3.704],
  ['New York, United States', 40.713, -74.006],
  ['Chicago, United States', 41.878, -87.63],
  ['San Francisco, United States', 37.775, -122.419],
  ['Toronto, Canada', 43.653, -79.383],
  ['Sydney, Australia', -33.869, 151.209],
  ['Tokyo, Japan', 35.676, 139.65],
];

/** Degrees of latitude: about 45 km. */
const TOWN_RADIUS = 0.4;

/** "London, United Kingdom", where one of the towns is near. */
export function townNear(latitude: number, longitude: number): string | undefined {
  const narrow = Math.cos((latitude * Math.PI) / 180);
  const isNear = (north: number, east: number) =>
    Math.hypot(north - latitude, (east - longitude) * narrow) < TOWN_RADIUS;
  return TOWNS.find(([, north, east]) => isNear(north, east))?.[0];
}

/** The town that a run began in, else roughly where. Nothing for a run without a position, which says 0, 0. */
export function addressOf({ latitude, longitude }: { latitude?: number; longitude?: number } = {}): string | null {
  if (latitude === undefined || longitude === undefined || (!latitude && !longitude)) return null;
  const degrees = (value: number, sides: string) => `${Math.abs(value).toFixed(1)}° ${sides[Number(value < 0)]}`;
  return townNear(latitude, longitude) ?? `${degrees(latitude, 'NS')}, ${degrees(longitude, 'EW')}`;
}
