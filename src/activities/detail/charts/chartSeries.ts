import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { convertSpeedToPace, convertSpeedToPaceValue, elevationValue, RECORD_UNIT_MAP_SHORT } from '@/text/units';

type Maybe<T> = T | null | undefined;

type StreamName =
  | 'distance'
  | 'speed'
  | 'elevation'
  | 'heartRate'
  | 'cadence'
  | 'groundContactTime'
  | 'power'
  | 'strideLength'
  | 'verticalOscillation';

/** One number per sample. Any list may be missing or shorter than that of the distances. */
export type ChartStreams = Partial<Record<StreamName, Maybe<readonly Maybe<number>[]>>>;

/** `x` is metres from the start, `y` the value as it is shown. */
export interface ChartPoint {
  x: number;
  y: number;
}

/** Samples that are zero, missing or no number are never plotted. */
export function summaryChartData(streams: Maybe<ChartStreams>, unit: UnitOfMeasurementV2) {
  const distances = streams?.distance ?? [];
  const series = (name: StreamName, convert = (value: number) => value) => {
    const values = streams?.[name] ?? [];
    const points: ChartPoint[] = [];
    for (let i = 0; i < Math.min(distances.length, values.length); i++) {
      const y = convert(values[i] ?? 0);
      if (y) points.push({ x: distances[i] ?? 0, y });
    }
    return points;
  };
  return {
    paceData: series('speed', (speed) => convertSpeedToPaceValue(speed, unit)),
    elevationData: series('elevation', (meters) => signedElevation(meters, unit, 2)),
    hrData: series('heartRate'),
    cadenceData: series('cadence'),
    groundContactTimeData: series('groundContactTime', (seconds) => seconds * 1000),
    powerData: series('power'),
    strideLengthData: series('strideLength'),
    verticalOscillationData: series('verticalOscillation', (meters) => meters * 100),
  };
}

type Measure =
  'Speed' | 'HeartRate' | 'Cadence' | 'Power' | 'GroundContactTime' | 'StrideLength' | 'VerticalOscillation';

export type ChartSummary = Partial<
  Record<`${'average' | 'max'}${Measure}` | 'elevationGain' | 'maxElevation', Maybe<number>>
>;

export interface MetricRow {
  label: string;
  value: string;
}

/** The rows under each chart: one for every figure that the summary holds, the average first. */
export function summaryChartMetrics(summary: Maybe<ChartSummary>, unit: UnitOfMeasurementV2) {
  const texts = strings.activitySummary;
  const rows = (labels: Partial<Record<keyof ChartSummary, string>>, format: (value: number) => string): MetricRow[] =>
    Object.entries(labels).flatMap(([field, label]) => {
      const value = summary?.[field as keyof ChartSummary];
      return typeof value === 'number' ? [{ label, value: format(value) }] : [];
    });
  return {
    paceMetrics: rows(
      { averageSpeed: texts.avgPace, maxSpeed: texts.maxPace },
      (speed) => `${convertSpeedToPace({ speed, toUnit: unit })} /${RECORD_UNIT_MAP_SHORT[unit]}`,
    ),
    elevationMetrics: rows(
      { elevationGain: texts.elevationGain, maxElevation: texts.maxElevation },
      (meters) => `${signedElevation(meters, unit, 0)} ${texts.elevationUnits(unit)}`,
    ),
    hrMetrics: rows(
      { averageHeartRate: texts.avgHr, maxHeartRate: texts.maxHr },
      (beats) => `${beats.toFixed(0)} ${texts.hrUnit}`,
    ),
    cadenceMetrics: rows({ averageCadence: texts.avgCadence, maxCadence: texts.maxCadence }, (steps) =>
      steps.toFixed(0),
    ),
    powerMetrics: rows(
      { averagePower: texts.avgPower, maxPower: texts.maxPower },
      (watts) => `${watts.toFixed(0)} watts`,
    ),
    groundContactMetrics: rows(
      { averageGroundContactTime: texts.avgGroundContact, maxGroundContactTime: texts.maxGroundContact },
      (seconds) => `${(seconds * 1000).toFixed(0)} ms`,
    ),
    oscillationMetrics: rows(
      { averageVerticalOscillation: texts.avgOscillation, maxVerticalOscillation: texts.maxOscillation },
      (meters) => `${(meters * 100).toFixed(1)} cm`,
    ),
    strideMetrics: rows(
      { averageStrideLength: texts.avgStride, maxStrideLength: texts.maxStride },
      (meters) => `${meters.toFixed(2)} m`,
    ),
  };
}

/** Below sea level stays below it in feet too. */
const signedElevation = (meters: number, unit: UnitOfMeasurementV2, decimals: number) =>
  Math.sign(meters) * elevationValue(Math.abs(meters), unit, decimals);
