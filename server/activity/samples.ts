import type { RunnerContext } from '../context.ts';
import { type Activity, type Streams, streams } from './activities.ts';

const SENSORS = ['heartRate', 'cadence', 'power', 'strideLength', 'groundContactTime', 'verticalOscillation'];

/** Seconds. Whoever has been silent for longer was off by then. */
const SILENCE = 60;

type Values = Record<string, (number | null)[] | undefined>;

/** A run's samples. What its best recording had no sensor for, another one tells for the same moments. */
export function samplesOf(
  context: RunnerContext,
  { id, createdOn, duplicates = [] }: Activity,
): Streams['values'] | null {
  const valuesOf = (recording: string) => streams(context).get(recording)?.values as Values | undefined;
  const own = valuesOf(id);
  if (!own?.time || duplicates.length === 0) return own ?? null;
  const { time } = own;
  const others = duplicates.map((other) => ({
    values: valuesOf(other.id),
    later: (other.createdOn - createdOn) / 1000,
  }));

  function borrow(sensor: string): (number | null)[] {
    const { values, later = 0 } = others.find((other) => other.values?.[sensor]?.length) ?? {};
    if (!values?.time) return [];
    let next = 0;
    const borrowed = time.map((seconds) => {
      while (next < values.time!.length && values.time![next]! + later <= seconds!) next++;
      const isHeard = next > 0 && seconds! - values.time![next - 1]! - later < SILENCE;
      return isHeard ? (values[sensor]![next - 1] ?? null) : null;
    });
    // The other one may hold another part of the run.
    return borrowed.some((value) => value !== null) ? borrowed : [];
  }

  const missing = SENSORS.filter((sensor) => !own[sensor]?.length);
  return { ...own, ...Object.fromEntries(missing.map((sensor) => [sensor, borrow(sensor)])) };
}
