import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

interface PlanIconWithTextProps extends Pick<
  ComponentProps<typeof PlanIcon>,
  'color' | 'iconText' | 'imageId' | 'size'
> {
  shortPlanName?: string | null;
  isBlurred?: boolean;
}

/** A plan's badge over its name. */
export function PlanIconWithText({
  shortPlanName,
  color,
  iconText,
  imageId,
  isBlurred,
  size = 'medium',
}: PlanIconWithTextProps) {
  return (
    <View style={[styles.column, isBlurred && styles.faint]}>
      <PlanIcon color={color} iconText={iconText} imageId={imageId} size={size} />
      {!!shortPlanName && (
        <AppText type="titleSm" textAlign="center">
          {shortPlanName}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: 'center', gap: SPACING.s16 }, faint: { opacity: 0.6 } });
