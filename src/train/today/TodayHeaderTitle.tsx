import { StyleSheet, View } from 'react-native';

import type { PlanWeek } from '@/running/plan/data/usePlan';
import { Logo } from '@/ui/Logo';
import { ProgressDonutChart } from '@/ui/ProgressDonutChart';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { TrainWeekDropDownMenu } from '../week/TrainWeekDropDownMenu';

interface TodayHeaderTitleProps {
  /** None without a plan, and on a day outside it. */
  selectedWeek?: PlanWeek;
  weeks: readonly PlanWeek[];
  weeksDone: number;
  onChangeWeek: (index: number) => void;
}

/** How far the plan has come and which week is shown, or else the app's name. */
export function TodayHeaderTitle({ selectedWeek, weeks, weeksDone, onChangeWeek }: TodayHeaderTitleProps) {
  const colors = useThemeColors();
  if (!selectedWeek) return <TodayLogo />;
  return (
    <View style={styles.row}>
      <ProgressDonutChart
        size={SPACING.s24}
        lineWidth={SPACING.s4}
        percent={(100 * weeksDone) / weeks.length}
        colorOverride={COLORS_V2.secondary.green}
        inactiveColor={colors.porcelain.border}
      />
      <TrainWeekDropDownMenu week={selectedWeek} viewableWeeks={weeks} onChangeWeek={onChangeWeek} showTotalWeeks />
    </View>
  );
}

export const TodayLogo = () => <Logo color={useThemeColors().codBlack} />;

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 } });
