import type { UnitOfMeasurementV2 } from '@/api/enums';
import { convertSpeedToMilesOrKilometersPerHour } from '@/text/units';

/** "10.8", in km/h or mph. */
export const speedText = (speed: number | null | undefined, unit: UnitOfMeasurementV2): string =>
  convertSpeedToMilesOrKilometersPerHour(speed ?? 0, unit).toFixed(1);
