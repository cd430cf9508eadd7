import { roundToDecimalPlace } from '@/text/numbers';

import type { ChartPoint } from './chartSeries';

const QUARTERS = 4;
/** A run of hours has a sample for every second of it. */
const SAMPLES = 400;

/** The usual value in each quarter of the way, which neither a stop nor a lost signal spoils. */
export function courseOf(series: readonly ChartPoint[]): number[] {
  const step = Math.ceil(series.length / SAMPLES);
  const samples = series.filter((_, index) => index % step === 0);
  const start = samples[0]?.x ?? 0;
  const length = (samples.at(-1)?.x ?? 0) - start;
  const quarterOf = ({ x }: ChartPoint) => Math.min(QUARTERS - 1, Math.floor((QUARTERS * (x - start)) / length));
  return Array.from({ length: QUARTERS }).flatMap((_, quarter) => {
    const values = samples.filter((sample) => quarterOf(sample) === quarter).map(({ y }) => y);
    const usual = values.sort((a, b) => a - b)[values.length >> 1];
    return usual === undefined ? [] : roundToDecimalPlace(usual, 1);
  });
}
