/*
 * Brings the server's mileage ranges into a form without gaps, and writes a distance in the
 * runner's unit. Distances stay in kilometres until they become text.
 */
import type { UnitOfMeasurementV2 } from '@/api/enums';
import { MILE_PER_KM, RECORD_UNIT_MAP_SHORT } from '@/text/units';

import { type Range, wholeRange } from '../dates/days';

/** In kilometres: what the server accepts, and where to start from. */
export type MileageRange = Range<number> & { default: number };

/**
 * As the server may answer: any number, or the whole range, can be absent.
 */
type AnsweredRange = { [Key in keyof MileageRange]: number | null } | null | undefined;

/**
 * All or nothing: without a default the range is dropped, and callers use their fallback. A
 * default of 0 counts as present.
 */
export function mileageRangeOf(answered: AnsweredRange): MileageRange | undefined {
  const range = wholeRange(answered);
  return range && answered?.default != null ? { ...range, default: answered.default } : undefined;
}

/** "30km" or "19mi" */
export const mileageText = (kilometres: number, uom: UnitOfMeasurementV2) =>
  `${Math.round(kilometres * (uom === 'MILES' ? MILE_PER_KM : 1))}${RECORD_UNIT_MAP_SHORT[uom]}`;
