import type { UnitOfMeasurementV2 } from '@/api/enums';

export const MILE_PER_KM = 0.621371;

/** The unit after a distance, and after a pace as "/km". */
export const RECORD_UNIT_MAP_SHORT: Record<UnitOfMeasurementV2, 'km' | 'mi'> = { KILOMETERS: 'km', MILES: 'mi' };
