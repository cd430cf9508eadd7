/*
 * Turns the streams of an activity into three ready chart configurations, for pace, elevation and
 * heart rate. summaryChartData converts the samples to the chosen unit, and this adds titles,
 * colours, labels and the rules for the axes. The summary's charts and the share cards take their
 * settings from the same result.
 */
import type { UnitOfMeasurementV2 } from '@/api';
import { strings } from '@/text';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { COLORS_V2 } from '@/ui/theme';

import { type ActivityChartProps, ELEVATION_MIN_Y_RANGE } from '../charts/ActivityChart';
import { type ChartStreams, summaryChartData } from '../charts/chartSeries';

/**
 * Each graph has to state these, whatever the chart component itself leaves open.
 */
type Given = 'title' | 'type' | 'color' | 'data' | 'yLabel' | 'xAxisFormat' | 'uom';
type Optional = 'yAxisFormat' | 'invertY' | 'showLowValues' | 'showHighValues' | 'ignoreBounds' | 'minYRange';

/** A chart as the summary and the share cards draw it. */
export interface ActivityGraphConfig
  extends Required<Pick<ActivityChartProps, Given>>, Pick<ActivityChartProps, Optional> {
  /**
   * The unit in full, beside the short label of the axis. Heart rate goes without.
   */
  units?: string;
}

export type ActivityGraphs = Record<'paceGraph' | 'elevationGraph' | 'hrGraph', ActivityGraphConfig>;

export function graphsOf(
  streams: ChartStreams | null | undefined,
  uom: UnitOfMeasurementV2,
  paceColor: string,
): ActivityGraphs {
  const { paceData, elevationData, hrData } = summaryChartData(streams, uom);
  const texts = strings.activitySummary;
  const unitShort = RECORD_UNIT_MAP_SHORT[uom];
  // The constant assertion keeps the literal types, since a plain string would not fit the chart's
  // properties.
  const common = { type: 'area', xAxisFormat: 'distance', uom } as const;
  // Pace is inverted because a smaller number is faster and belongs at the top. For miles its axis
  // is labelled "/mi", while its units read "min/mi".
  return {
    paceGraph: {
      ...common,
      title: texts.pace,
      color: paceColor,
      data: paceData,
      yLabel: `/${unitShort}`,
      yAxisFormat: 'pace',
      invertY: true,
      showLowValues: true,
      units: texts.paceUnits(unitShort),
    },
    elevationGraph: {
      ...common,
      title: texts.elevation,
      color: COLORS_V2.secondary.blue,
      data: elevationData,
      yLabel: texts.elevationUnits(uom),
      yAxisFormat: 'elevation',
      showLowValues: true,
      showHighValues: true,
      ignoreBounds: true,
      minYRange: ELEVATION_MIN_Y_RANGE,
      units: texts.elevationUnits(uom),
    },
    hrGraph: {
      ...common,
      title: texts.hr,
      color: COLORS_V2.secondary.yellow,
      data: hrData,
      yLabel: texts.hrUnit,
      showHighValues: true,
    },
  };
}
