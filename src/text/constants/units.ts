import type { UnitOfMeasurementV2 } from '@/api/enums';

export const MILE_PER_KM = 0.621371;

export const DistanceUnitsShort: Record<UnitOfMeasurementV2, 'km' | 'mi'> = { KILOMETERS: 'km', MILES: 'mi' };
