import { ONE_HOUR_MS } from './time';

/** "1h 2m 3s"; hours only from one hour on. */
export function msDurationToTime(ms: number): string {
  const total = Math.floor(ms / 1000);
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor((total % 3600) / 60);
  return `${hours >= 1 ? `${hours}h ` : ''}${minutes}m ${total % 60}s`;
}

/** "1h 30m" or "1hr 30min", without seconds; below an hour "59m 59s". */
export function msDurationToTimeShort(ms: number, longUnits = false): string {
  if (ms < ONE_HOUR_MS) return msDurationToTime(ms);
  const minutes = Math.floor(ms / 60_000);
  const [hourUnit, minuteUnit] = longUnits ? ['hr', 'min'] : ['h', 'm'];
  return `${Math.floor(minutes / 60)}${hourUnit} ${minutes % 60}${minuteUnit}`;
}
