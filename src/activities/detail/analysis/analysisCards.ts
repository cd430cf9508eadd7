import type { UnitOfMeasurementV2 } from '@/api';
import { strings } from '@/text';
import { CADENCE_INFO_ARTICLE_ID, HEART_RATE_INFO_ARTICLE_ID } from '@/text/constants/articles';
import { COLORS_V2 } from '@/ui/theme';

import {
  type ChartPoint,
  type ChartStreams,
  type MetricRow,
  summaryChartData,
  type summaryChartMetrics,
} from '../charts/chartSeries';

export interface AnalysisCard {
  id: string;
  title: string;
  /** Takes a while for a long run. */
  getSeries: () => ChartPoint[];
  metrics: readonly MetricRow[];
  color: string;
  yLabel: string;
  unit: UnitOfMeasurementV2;
  footer?: string;
  articleId?: string;
}

/** All six, whether or not the activity has their samples. */
export function analysisCards(
  streams: ChartStreams | null | undefined,
  rows: ReturnType<typeof summaryChartMetrics>,
  { unit, textColor, isIndoor }: { unit: UnitOfMeasurementV2; textColor: string; isIndoor: boolean },
): AnalysisCard[] {
  const texts = strings.activitySummary;
  const { red, green, blue, yellow, purple } = COLORS_V2.secondary;
  const seriesOf = (stream: keyof ChartStreams, series: keyof ReturnType<typeof summaryChartData>) => () =>
    summaryChartData({ distance: streams?.distance, [stream]: streams?.[stream] }, unit)[series];

  return [
    {
      id: 'hr',
      title: texts.hr,
      getSeries: seriesOf('heartRate', 'hrData'),
      metrics: rows.hrMetrics,
      color: red,
      yLabel: texts.hrUnit,
      footer: isIndoor ? texts.hrWarning : undefined,
      articleId: HEART_RATE_INFO_ARTICLE_ID,
    },
    {
      id: 'cadence',
      title: texts.cadence,
      getSeries: seriesOf('cadence', 'cadenceData'),
      metrics: rows.cadenceMetrics,
      color: green,
      yLabel: 'spm',
      articleId: CADENCE_INFO_ARTICLE_ID,
    },
    {
      id: 'groundContact',
      title: texts.groundContactTime,
      getSeries: seriesOf('groundContactTime', 'groundContactTimeData'),
      metrics: rows.groundContactMetrics,
      color: blue,
      yLabel: 'ms',
    },
    {
      id: 'power',
      title: texts.power,
      getSeries: seriesOf('power', 'powerData'),
      metrics: rows.powerMetrics,
      color: yellow,
      yLabel: 'watts',
    },
    {
      id: 'stride',
      title: texts.strideLength,
      getSeries: seriesOf('strideLength', 'strideLengthData'),
      metrics: rows.strideMetrics,
      color: textColor,
      yLabel: 'm',
    },
    {
      id: 'oscillation',
      title: texts.verticalOscillation,
      getSeries: seriesOf('verticalOscillation', 'verticalOscillationData'),
      metrics: rows.oscillationMetrics,
      color: purple,
      yLabel: 'cm',
    },
  ].map((card) => ({ ...card, unit }));
}
