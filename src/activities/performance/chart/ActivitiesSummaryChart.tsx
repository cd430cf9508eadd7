import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { msDurationToTimeShort } from '@/text/durations';
import { spoken } from '@/text/spoken';
import { convertKnownMeters, formatDistanceString } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { ActivitiesTimeWindows, addPeriods, type Period } from './chartData';
import { ScrollHint } from './ScrollHint';
import { SummaryPlot } from './SummaryPlot';
import { activitiesSummaryChartTestIDs as testIDs } from './testIDs';
import { TimeWindowButton, TimeWindowMenu } from './TimeWindowMenu';

interface ActivitiesSummaryChartProps {
  unit: UnitOfMeasurementV2;
  /** Oldest first. */
  data: readonly Period[];
  timeWindow: ActivitiesTimeWindows;
  updateTimeWindow(timeWindow: ActivitiesTimeWindows): void;
  /** Of the plot with its labels. */
  height?: number;
  /** Of the selected bar. */
  fill?: string;
  style?: StyleProp<ViewStyle>;
}

/** The distance of every week or month, under the figures of the selected one. */
export function ActivitiesSummaryChart({
  unit,
  data,
  timeWindow,
  updateTimeWindow,
  height = 200,
  fill = COLORS_V2.primary.burntSienna,
  style,
}: ActivitiesSummaryChartProps) {
  const styles = useStyles();
  const colors = useThemeColors();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [selected, select] = useSelectedStart(data.at(-1), `${timeWindow} ${unit}`);
  const period = data.find(({ tsRange }) => tsRange?.[0] === selected);
  const dates = describePeriod(selected, timeWindow);
  const figures = [
    [unit, convertKnownMeters(period ? period.distance : 0, unit)],
    [strings.activitiesHomeScreen.time, msDurationToTimeShort(period?.time ?? 0)],
    [strings.activitiesHomeScreen.runs, period?.activityCount ?? 0],
  ];

  return (
    <View testID={testIDs.chartView} style={[styles.frame, style]}>
      <View style={styles.header}>
        <AppText type="titleSm" color={colors.burntSienna} testID={testIDs.chartDateHeader} style={styles.dates}>
          {dates}
        </AppText>
        <TimeWindowButton timeWindow={timeWindow} isOpen={isMenuOpen} onPress={() => setIsMenuOpen(!isMenuOpen)} />
      </View>
      <View style={styles.figures}>
        {figures.map(([label, value]) => (
          <View key={label} accessible>
            <AppText type="labelLg" color={colors.shuttleGrey.text} maxFontSizeMultiplier={1.2}>
              {label}
            </AppText>
            <AppText type="titleMd">{value}</AppText>
          </View>
        ))}
      </View>
      <View>
        <SummaryPlot
          key={timeWindow}
          data={data}
          timeWindow={timeWindow}
          unit={unit}
          height={height}
          fill={fill}
          selected={selected}
          selectedBar={spoken.bar(dates, formatDistanceString(period?.distance ?? 0, unit))}
          onSelect={select}
        />
        <ScrollHint />
      </View>
      {isMenuOpen && (
        <TimeWindowMenu timeWindow={timeWindow} onChoose={updateTimeWindow} onClose={() => setIsMenuOpen(false)} />
      )}
    </View>
  );
}

/** Returns to the latest period whenever that changes, or the way it is shown. 0 without any. */
function useSelectedStart(latest: Period | undefined, view: string) {
  const [state, setState] = useState<{ latest?: Period; view: string; picked?: number }>({ latest, view });
  if (state.latest !== latest || state.view !== view) setState({ latest, view });
  const select = (picked: number) => setState((old) => (old.picked === picked ? old : { ...old, picked }));
  return [state.picked ?? latest?.tsRange?.[0] ?? 0, select] as const;
}

/** A week is named up to the next one's first day. */
function describePeriod(start: number, timeWindow: ActivitiesTimeWindows): string {
  if (!start) return '';
  if (timeWindow === ActivitiesTimeWindows.MONTH) {
    return formatAppDateTimeStringUTC(start, LocalisedDateStyle.MONTH_FULL_YEAR);
  }
  return [start, addPeriods(start, 1, timeWindow)]
    .map((day) => formatAppDateTimeStringUTC(day, LocalisedDateStyle.SHORT))
    .join(' - ');
}

const useStyles = makeStyles((colors) => ({
  frame: { padding: SPACING.s16, overflow: 'hidden', backgroundColor: colors.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dates: { flexShrink: 1, minHeight: SPACING.s24 },
  figures: { flexDirection: 'row', gap: SPACING.s24, marginTop: SPACING.s8, marginBottom: SPACING.s16 },
}));
