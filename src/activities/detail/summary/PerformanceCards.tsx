/*
 * Draws how a run went as a column of cards: best efforts, laps, splits, two charts and a button
 * to the full analysis. A part that lacks its data is left out instead of being drawn empty. The
 * facts come from the helpers in activityFacts, the charts arrive configured by the caller, and
 * only their metric rows are worked out here from the summary. Larger records are not put into
 * route parameters: keepRecord takes the object, and the next screen gets the key that it returns.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api';
import { navigateTo } from '@/services/navigation';
import { keepRecord, ROUTE_ACTIVITY_ANALYSIS, ROUTE_ACTIVITY_LAPS } from '@/services/routes';
import { strings } from '@/text';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { AppTouchable } from '@/ui/AppTouchable';
import { CardWithTitleLayout } from '@/ui/CardWithTitleLayout';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import { ActivityChart } from '../charts/ActivityChart';
import { type MetricRow, summaryChartMetrics } from '../charts/chartSeries';
import { useChartWidth } from '../charts/useChartWidth';
import { ActivitySplitsTable } from '../figures/ActivitySplitsTable';
import { PbItem } from '../figures/PbItem';
import { ActivityLapsSummaryTable } from '../laps/ActivityLapsSummaryTable';
import {
  areLapsWorthShowing,
  bestEffortsOf,
  type FullActivity,
  hasExtraData,
  lapsOf,
  plannedStepsOf,
} from './activityFacts';
import type { ActivityGraphConfig, ActivityGraphs } from './graphs';

interface CardProps {
  activity: FullActivity;
  unit: UnitOfMeasurementV2;
}

/**
 * Stands apart from PerformanceCards, so the caller decides where it goes. The type serves as the
 * React key, so this relies on one effort for each type; bestEffortsOf does not remove duplicates.
 * One personal best is enough to add top padding to the whole grid, which keeps the rows aligned.
 */
export function BestEffortsCard({ activity }: Pick<CardProps, 'activity'>) {
  const efforts = bestEffortsOf(activity);
  if (efforts.length === 0) return null;
  const { title, info } = strings.activitySummary.bestEfforts;
  return (
    <CardWithTitleLayout headerText={title} footerText={info}>
      <View style={[styles.efforts, efforts.some(({ isPb }) => isPb) && styles.roomForTags]}>
        {efforts.map(({ type, time, isPb, isActivePb }) => (
          <View key={type} accessible style={styles.effort}>
            <PbItem type={type} time={time} showBadge={isPb} isActivePB={isActivePb} />
          </View>
        ))}
      </View>
    </CardWithTitleLayout>
  );
}

/** Laps, splits and charts, as far as the activity has them. */
export function PerformanceCards({ activity, unit, graphs }: CardProps & { graphs: ActivityGraphs }) {
  const navigation = useNavigation();
  const { id, summary } = activity;
  // The activity carries both lists, so nothing is converted here. Whatever is not miles gets the
  // kilometre splits.
  const splits = unit === 'MILES' ? activity.mileSplits : activity.kmSplits;
  const { paceMetrics, elevationMetrics } = summaryChartMetrics(summary, unit);

  // The record is kept on the press and not while rendering, or each render would store another
  // one.
  const openAnalysis = () => {
    // The button can appear on heart rate samples alone, as hasExtraData does not insist on a
    // summary, so its presence has to be checked here.
    if (summary)
      navigateTo(navigation, ROUTE_ACTIVITY_ANALYSIS, { activityId: id, unit, summaryKey: keepRecord(summary) });
  };

  // The double negation before the splits matters: for an empty list a bare length would yield 0,
  // which React renders as text, and React Native takes no text outside a text component.
  return (
    <>
      <LapsCard activity={activity} unit={unit} />
      {!!splits?.length && (
        <CardWithTitleLayout headerText={strings.activitySummary.splits}>
          <ActivitySplitsTable splits={splits} unit={unit} unitShort={RECORD_UNIT_MAP_SHORT[unit]} />
        </CardWithTitleLayout>
      )}
      <ChartCard graph={graphs.paceGraph} metrics={paceMetrics} />
      <ChartCard graph={graphs.elevationGraph} metrics={elevationMetrics} allowNegativeY />
      {hasExtraData(activity) && (
        <AppButton
          type="secondary"
          iconLeft={<Icon name="lineChart" />}
          onPress={openAnalysis}
          trackingEvent={{ name: 'Activity Summary View More Analysis Button Pressed' }}
          containerStyle={styles.more}
        >
          {strings.activitySummary.viewAnalysis}
        </AppButton>
      )}
    </>
  );
}

/**
 * Steps are undefined for a source that does not follow the workout, and then only the lap lengths
 * decide. Two unplanned laps of 1000 m and 1010 m are left out as automatic ones, while the same
 * laps with planned steps are shown.
 */
function LapsCard({ activity, unit }: CardProps) {
  const navigation = useNavigation();
  const laps = lapsOf(activity);
  const flatPlannedSteps = plannedStepsOf(activity);
  // Both hooks and facts come before this return, as hooks must run in the same order on each
  // render. The check for missing laps also narrows the type for the code below.
  if (!laps || !areLapsWorthShowing(laps, flatPlannedSteps)) return null;

  // Laps and steps are kept as one record, so the detail screen gets the very lists that this card
  // shows. The total times in them are already in seconds and must not be divided again.
  const open = () =>
    navigateTo(navigation, ROUTE_ACTIVITY_LAPS, {
      lapsKey: keepRecord({ laps, flatPlannedSteps }),
      unit,
      unitShort: RECORD_UNIT_MAP_SHORT[unit],
    });

  // The link in the header and the table itself open the same page. The table is not announced as
  // one big button, which leaves its contents readable one by one, and the link remains as the
  // accessible way in.
  return (
    <CardWithTitleLayout
      headerText={strings.activitySummary.laps}
      showMoreText={strings.activitySummary.viewDetails.toUpperCase()}
      onPressShowMore={open}
      trackingEvent={{ name: 'View Lap Details Pressed' }}
    >
      <AppTouchable accessible={false} onPress={open} style={styles.laps} testID="laps-card">
        <ActivityLapsSummaryTable laps={laps} unit={unit} flatStepsV2={flatPlannedSteps} />
      </AppTouchable>
    </CardWithTitleLayout>
  );
}

interface ChartCardProps {
  graph: ActivityGraphConfig;
  metrics: MetricRow[];
  /**
   * Set for elevation, as a route can run below sea level.
   */
  allowNegativeY?: boolean;
}

/**
 * The title is split off because the card shows it as its header and the chart takes it as its
 * name. The rest of the graph is spread first, so the properties given here win over equal ones in
 * it.
 */
function ChartCard({ graph: { title, ...graph }, ...chartProps }: ChartCardProps) {
  const width = useChartWidth();
  // A line needs two points. The width hook stands above this return so that it runs whether or
  // not there is data.
  if (graph.data.length <= 1) return null;
  return (
    <CardWithTitleLayout headerText={title}>
      <ActivityChart {...graph} {...chartProps} name={title} width={width} />
    </CardWithTitleLayout>
  );
}

/**
 * Three efforts of 33.33% fill 99.99% of a row, so a fourth one wraps to the next.
 */
const styles = StyleSheet.create({
  efforts: { flexDirection: 'row', flexWrap: 'wrap' },
  roomForTags: { paddingTop: SPACING.s8 },
  effort: { width: '33.33%', paddingVertical: SPACING.s12 },
  laps: { padding: SPACING.s8 },
  more: { marginHorizontal: SPACING.s8, marginTop: SPACING.s8, marginBottom: SPACING.s16 },
});
