import { StyleSheet, View } from 'react-native';

import type { PlanWeek } from '@/running/plan/data/usePlan';
import { WorkoutType } from '@/running/workout/day';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { ProgressBars } from '../../plan/progress/ProgressBars';
import { countWorkouts, type WorkoutCount } from './figures';
import { SHRINKS, TodayInsightCardContainer } from './TodayInsightCardContainer';

const { insights } = strings.todayScreen;
const { primary, secondary } = COLORS_V2;

interface Kind {
  type: WorkoutType;
  title: string;
  icon: IconName;
  color: string;
}

const KINDS: readonly Kind[] = [
  { type: WorkoutType.Run, title: insights.run, icon: 'run', color: secondary.easyRun },
  { type: WorkoutType.Strength, title: insights.strength, icon: 'strength', color: primary.darkGrey },
  { type: WorkoutType.Pilates, title: insights.pilates, icon: 'pilates', color: secondary.pilates },
  { type: WorkoutType.Mobility, title: insights.mobility, icon: 'mobility', color: secondary.mobility },
];

export const TodayInsightCardWeekWorkouts = ({ week }: { week: PlanWeek }) => (
  <TodayInsightCardContainer testID="insight-week-workouts">
    <Counts title={insights.weekTitle(week.weekIndex ?? 0)} icon="calendarCheck" weeks={[week]} hasSegments />
  </TodayInsightCardContainer>
);

export const TodayInsightCardPlanWorkouts = ({ weeks }: { weeks: readonly PlanWeek[] }) => (
  <TodayInsightCardContainer testID="insight-plan-workouts">
    <Counts title={insights.totalWorkoutsTitle} icon="plan" weeks={weeks} />
  </TodayInsightCardContainer>
);

interface CountsProps {
  title: string;
  icon: IconName;
  weeks: readonly PlanWeek[];
  /** Each workout is a segment of its bar. */
  hasSegments?: boolean;
}

function Counts({ title, icon, weeks, hasSegments }: CountsProps) {
  const { burntSienna } = useThemeColors();
  const all = countWorkouts(weeks);
  return (
    <View style={styles.rows}>
      <View style={styles.header}>
        <Icon name={icon} size={SPACING.s16} color={burntSienna} />
        <AppText type="labelBoldSm" {...SHRINKS} style={styles.grows}>
          {title}
        </AppText>
        <AppText type="labelBoldSm" {...SHRINKS}>
          {all.complete}/{all.total}
        </AppText>
      </View>
      {KINDS.map((kind) => (
        <WorkoutTypeTabsChart
          key={kind.type}
          {...kind}
          {...countWorkouts(weeks, kind.type)}
          hasSegments={hasSegments}
        />
      ))}
    </View>
  );
}

type KindRowProps = Kind & WorkoutCount & Pick<CountsProps, 'hasSegments'>;

function WorkoutTypeTabsChart({ title, icon, color, complete, total, hasSegments }: KindRowProps) {
  const { codBlack } = useThemeColors();
  if (total === 0) return null;
  return (
    <View style={styles.row}>
      <View style={[styles.circle, { backgroundColor: color }]}>
        <Icon name={icon} size={SPACING.s16} color={primary.white} />
      </View>
      <View style={styles.grows}>
        <View style={styles.row}>
          <AppText type="labelSemiBoldXs" {...SHRINKS} style={styles.grows}>
            {title}
          </AppText>
          <AppText type="labelSemiBoldXs" {...SHRINKS}>
            {complete}/{total}
          </AppText>
        </View>
        {hasSegments ? (
          <ProgressBars totalSteps={total} progress={complete} completedColor={codBlack} displaySmallBar />
        ) : (
          <View style={[styles.bar, styles.track]}>
            <View style={[styles.bar, { width: `${(100 * complete) / total}%`, backgroundColor: color }]} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: SPACING.s4 },
  header: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4, marginBottom: SPACING.s4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s6 },
  grows: { flex: 1 },
  circle: {
    width: SPACING.s22,
    height: SPACING.s22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SPACING.s22 / 2,
  },
  bar: { height: 3, borderRadius: 3 },
  track: { backgroundColor: hexWithOpacity(primary.newGrey, 0.5) },
});
