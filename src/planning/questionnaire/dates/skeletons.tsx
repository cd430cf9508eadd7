import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { CIRCLE_BORDER_RADIUS, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

interface OptionCardProps {
  hasUpperLine?: boolean;
  hasInfo?: boolean;
  children?: ReactNode;
}

/**
 * The text lines take up the free width through `flex: 1`, so the round block stays at the right
 * edge whatever lines are shown. `children` go below that row, inside the same padded frame.
 */
function OptionCard({ hasUpperLine, hasInfo, children }: OptionCardProps) {
  const { shuttleGrey } = useThemeColors();
  return (
    <View style={[styles.card, { backgroundColor: hexWithOpacity(shuttleGrey.text, 0.2) }]}>
      <View style={styles.row}>
        <View style={styles.lines}>
          {hasUpperLine && <SmallLine width="25%" />}
          <Skeleton width="45%" height={SPACING.s20} />
          {hasInfo && <SmallLine width="80%" />}
        </View>
        <Skeleton width={SPACING.s24} height={SPACING.s24} borderRadius={CIRCLE_BORDER_RADIUS} />
      </View>
      {children}
    </View>
  );
}

const SmallLine = ({ width }: { width: DimensionValue }) => <Skeleton width={width} height={SPACING.s12} />;

/**
 * Three pills at 25% fill three quarters of the row, and the last quarter leaves room for the two
 * gaps between them.
 */
const PlanStartNowSkeleton = () => (
  <OptionCard hasUpperLine>
    <View style={styles.row}>
      {[0, 1, 2].map((pill) => (
        <Skeleton key={pill} width="25%" height={SPACING.s32} borderRadius={SPACING.s16} />
      ))}
    </View>
    <SmallLine width="70%" />
  </OptionCard>
);

const PlanLengthSelectionSkeleton = () => <OptionCard hasUpperLine hasInfo />;

const CustomPlanLengthSelectionSkeleton = () => <OptionCard hasUpperLine />;

const PlanCustomStartDateSkeleton = () => (
  <OptionCard>
    <Skeleton height={SPACING.s56} borderRadius={SPACING.s12} />
  </OptionCard>
);

export const PlanStartDateSkeletons = () => (
  <View aria-busy>
    <PlanStartNowSkeleton />
    <PlanLengthSelectionSkeleton />
    <PlanLengthSelectionSkeleton />
    <PlanCustomStartDateSkeleton />
  </View>
);

/**
 * Has one card more than the start skeletons, and no card with pills.
 */
export const HowLongPlanSkeletons = () => (
  <View aria-busy>
    <PlanLengthSelectionSkeleton />
    <PlanLengthSelectionSkeleton />
    <PlanLengthSelectionSkeleton />
    <CustomPlanLengthSelectionSkeleton />
    <PlanCustomStartDateSkeleton />
  </View>
);

const styles = StyleSheet.create({
  card: { gap: SPACING.s12, padding: SPACING.s16, marginBottom: SPACING.s12, borderRadius: SPACING.s12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  lines: { flex: 1, gap: SPACING.s4 },
});
