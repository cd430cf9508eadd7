import { WeatherStatus } from '../../src/api/enums.ts';
import { townNear } from '../activity/address.ts';
import type { Settings } from '../dev/settings.ts';

const USUAL: WeatherStatus[] = ['CLEAR', 'CLEAR', 'CLOUDS', 'CLOUDS', 'RAIN', 'DRIZZLE'];
/** Every kind comes now and then. */
const KINDS = [...USUAL, ...USUAL, ...USUAL, ...Object.values(WeatherStatus)];
const WET: WeatherStatus[] = ['RAIN', 'DRIZZLE', 'THUNDERSTORM', 'SNOW'];
const CITIES = [
  'Northbridge',
  'Millbrook',
  'Eastport',
  'Hazelwood',
  'Kingsford',
  'Lakeside',
  'Stonehaven',
  'Westfield',
];

/** Between 0 and 1, always the same for the same text. */
export function chance(text: string): number {
  let hash = 2166136261;
  for (const letter of text) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619);
  hash ^= hash >>> 15;
  hash = Math.imul(hash, 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

const pick = <T>(list: readonly T[], share: number) => list[Math.floor(share * list.length)]!;

/** Made up from place and date: the same all day, warmer in summer and towards the equator. */
export function weatherAt(
  { lat, long }: { lat?: number | null; long?: number | null },
  now: number,
  wished: Settings['weather'] = {},
) {
  if (!wished || typeof lat !== 'number' || typeof long !== 'number') return null;
  const place = `${Math.round(lat)} ${Math.round(long)}`;
  const day = new Date(now).toISOString().slice(0, 10);
  const midnight = Date.parse(day) / 1000;
  const dayOfYear = (midnight - Date.UTC(new Date(now).getUTCFullYear(), 0, 1) / 1000) / 86_400;
  const summer = -Math.cos((dayOfYear / 365) * 2 * Math.PI) * Math.sign(lat || 1);
  const temperature = Math.round(28 - Math.abs(lat) / 2.5 + 9 * summer + 6 * (chance(`${place} ${day}`) - 0.5));

  const usual = pick(KINDS, chance(`${day} ${place}`));
  const status = wished.status ?? (WET.includes(usual) && temperature < 1 ? 'SNOW' : usual === 'SNOW' ? 'RAIN' : usual);
  const noon = midnight + 12 * 3600 - long * 240;
  const halfDay = (6 + 2 * summer) * 3600;
  const isDry = !WET.includes(status);
  return {
    timestamp: Math.floor(now / 1000),
    status,
    temperature,
    preciptation: Math.round((isDry ? 20 : 60) + 20 * chance(`rain ${place} ${day}`)),
    sunrise: Math.round(noon - halfDay),
    sunset: Math.round(noon + halfDay),
    // About one day in twelve is stormy.
    windSpeed: Math.round(65 * chance(`wind ${place} ${day}`) ** 3),
    city: townNear(lat, long)?.split(',')[0] ?? pick(CITIES, chance(place)),
    ...wished,
  };
}
