import type { UnitOfMeasurementV2 } from '@/api';
import type { ChartPoint, MetricRow, summaryChartData, summaryChartMetrics } from '@/running/activity/chartSeries';
import { strings } from '@/text';
import { CADENCE_INFO_ARTICLE_ID, HEART_RATE_INFO_ARTICLE_ID } from '@/text/constants/articles';
import { COLORS_V2 } from '@/ui/theme';

export interface AnalysisCard {
  id: string;
  title: string;
  data: readonly ChartPoint[];
  metrics: readonly MetricRow[];
  color: string;
  yLabel: string;
  unit: UnitOfMeasurementV2;
  footer?: string;
  articleId?: string;
}

/** All six, whether or not the activity has their samples. */
export function analysisCards(
  series: ReturnType<typeof summaryChartData>,
  rows: ReturnType<typeof summaryChartMetrics>,
  { unit, textColor, isIndoor }: { unit: UnitOfMeasurementV2; textColor: string; isIndoor: boolean },
): AnalysisCard[] {
  const texts = strings.activitySummary;
  const { red, green, blue, yellow, purple } = COLORS_V2.secondary;
  return [
    {
      id: 'hr',
      title: texts.hr,
      data: series.hrData,
      metrics: rows.hrMetrics,
      color: red,
      yLabel: texts.hrUnit,
      footer: isIndoor ? texts.hrWarning : undefined,
      articleId: HEART_RATE_INFO_ARTICLE_ID,
    },
    {
      id: 'cadence',
      title: texts.cadence,
      data: series.cadenceData,
      metrics: rows.cadenceMetrics,
      color: green,
      yLabel: 'spm',
      articleId: CADENCE_INFO_ARTICLE_ID,
    },
    {
      id: 'groundContact',
      title: texts.groundContactTime,
      data: series.groundContactTimeData,
      metrics: rows.groundContactMetrics,
      color: blue,
      yLabel: 'ms',
    },
    {
      id: 'power',
      title: texts.power,
      data: series.powerData,
      metrics: rows.powerMetrics,
      color: yellow,
      yLabel: 'watts',
    },
    {
      id: 'stride',
      title: texts.strideLength,
      data: series.strideLengthData,
      metrics: rows.strideMetrics,
      color: textColor,
      yLabel: 'm',
    },
    {
      id: 'oscillation',
      title: texts.verticalOscillation,
      data: series.verticalOscillationData,
      metrics: rows.oscillationMetrics,
      color: purple,
      yLabel: 'cm',
    },
  ].map((card) => ({ ...card, unit }));
}
