import type { UnitOfMeasurementV2 } from '@/api';
import { strings } from '@/text';
import { convertMeters, convertMsToDigitDisplay, convertSpeedToPace } from '@/text/units';

export interface CardFigures {
  /** In metres. */
  distance?: number;
  uom?: UnitOfMeasurementV2;
  uomShort?: string;
  /** In milliseconds. */
  movingTime?: number;
  /** In metres a second. */
  averageSpeed?: number;
}

interface CardMetric {
  label: string;
  text: string;
  unit?: string;
}

/** The figures that every card names; one that the run lacks is left out. */
export function cardMetrics({ distance, uom, uomShort, movingTime, averageSpeed }: CardFigures): CardMetric[] {
  const texts = strings.recordActivity;
  const metrics: CardMetric[] = [];
  if (typeof distance === 'number' && uom) {
    metrics.push({ label: texts.distance, text: convertMeters(distance, uom), unit: uomShort });
  }
  if (typeof movingTime === 'number') {
    metrics.push({ label: texts.time, text: convertMsToDigitDisplay(movingTime) });
  }
  if (uom) {
    const text = convertSpeedToPace({ speed: averageSpeed, toUnit: uom, truncate: true });
    metrics.push({ label: texts.averagePaceShort, text, unit: uomShort && `/${uomShort}` });
  }
  return metrics;
}
