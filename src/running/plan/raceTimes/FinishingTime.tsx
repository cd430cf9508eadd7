import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { getTimeStringFromSeconds } from '@/text/time';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { Skeleton } from '@/ui/Skeleton';
import { SPACING, useThemeColors } from '@/ui/theme';

import { PlanIcon } from '../look/PlanIcon';

export interface FinishingTimeProps {
  plan: { iconText?: string | null; color?: string | null; shortPlanName?: string | null };
  /** In seconds. */
  fast: number;
  slow: number;
}

/** What the proposed time means for the plan's race. */
export function FinishingTime({ plan, fast, slow }: FinishingTimeProps) {
  const colors = useThemeColors();
  return (
    <Row>
      <PlanIcon size="xsmall" iconText={plan.iconText} color={plan.color} hideImage />
      <View style={styles.texts}>
        <AppText type="bodyXs" color={colors.shuttleGrey.text} textAlign="right">
          {strings.paceAdaptability.finishingTime(plan.shortPlanName ?? '')}
        </AppText>
        <AppText type="titleMd" textAlign="right">
          {`${getTimeStringFromSeconds(slow)} - ${getTimeStringFromSeconds(fast)}`}
        </AppText>
      </View>
    </Row>
  );
}

export function EstimatedRaceTimeSkeleton() {
  return (
    <Row>
      <Skeleton width={SPACING.s36} height={SPACING.s36} borderRadius={SPACING.s36 / 2} />
      <View style={styles.texts}>
        <Skeleton width={200} height={SPACING.s12} />
        <Skeleton width={150} height={SPACING.s24} />
      </View>
    </Row>
  );
}

const Row = ({ children }: { children: ReactNode }) => (
  <>
    <ScrollSeparator />
    <View style={styles.row}>{children}</View>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, padding: SPACING.s16 },
  texts: { flex: 1, alignItems: 'flex-end', gap: SPACING.s4 },
});
