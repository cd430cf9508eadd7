import { runAlong } from '../map/town';
import type { HealthSample, SampledHealthData } from './types';

export interface StoredRun {
  id: string;
  start: number;
  end: number;
  km: number;
  isIndoor: boolean;
  source: string;
}

const SAMPLE_MS = 30_000;

const VALUES: Partial<Record<SampledHealthData, number>> = {
  heartRate: 151,
  stepCount: 85,
  runningPower: 240,
  runningStrideLength: 1.1,
  runningVerticalOscillation: 8.5,
  runningGroundContactTime: 240,
};

/** What a watch measures on such a run, every half minute. */
export function samplesOf({ start, end, km, source }: StoredRun, type: SampledHealthData): HealthSample[] {
  const count = Math.max(1, Math.round((end - start) / SAMPLE_MS));
  const ms = (end - start) / count;
  const metres = (km * 1000) / count;
  const value = { ...VALUES, distanceWalkingRunning: metres, runningSpeed: metres / (ms / 1000) }[type] ?? 0;
  return Array.from({ length: count }, (_, i) => ({ start: start + i * ms, end: start + (i + 1) * ms, value, source }));
}

export function routeOf({ km, ...run }: StoredRun) {
  const placeAt = runAlong('south')(km * 1000);
  return samplesOf({ km, ...run }, 'heartRate').map(({ end }) => {
    const { latitude, longitude, elevation } = placeAt((1000 * km * (end - run.start)) / (run.end - run.start));
    return { timestamp: end, latitude, longitude, altitude: elevation };
  });
}
