import type { Fix } from '@/platform/location';

/** One fix as the recorders take it, whatever its source. */
export interface FormattedLocation {
  /** ISO 8601 in UTC, with milliseconds. */
  timestamp: string;
  coords: Omit<Fix, 'time'>;
}

export const GPS_ACCURACY = { HIGH: 'HIGH', MEDIUM: 'MEDIUM', LOW: 'LOW' } as const;
export type GPS_ACCURACY = keyof typeof GPS_ACCURACY;

export const formatLocation = ({ time, ...coords }: Fix): FormattedLocation => ({
  timestamp: new Date(time).toISOString(),
  coords,
});

/** Metres; pass -1 for a fix without accuracy. */
export function getGeolocationAccuracyStatus(accuracy: number): GPS_ACCURACY {
  if (accuracy >= 0 && accuracy <= 10) return GPS_ACCURACY.HIGH;
  return accuracy > 10 && accuracy < 30 ? GPS_ACCURACY.MEDIUM : GPS_ACCURACY.LOW;
}
