import type { ComponentProps } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface WeekPrefixBadgeProps {
  originalWeekIndex: number;
  /** With it the badge reads "Week 3 -> 5", without it "W3". */
  weekIndex?: number | null;
  textType?: ComponentProps<typeof AppText>['type'];
  size?: 'small' | 'medium';
  style?: StyleProp<ViewStyle>;
}

/** Marks a workout that has been moved to another week. */
export function WeekPrefixBadge({
  originalWeekIndex,
  weekIndex,
  textType = 'bodyXsBold',
  size = 'medium',
  style,
}: WeekPrefixBadgeProps) {
  const styles = useStyles();
  // The theme's white, since the pill is light in the dark theme.
  const { white } = useThemeColors();
  return (
    <View style={[styles.pill, styles[size], style]}>
      <AppText type={textType} color={white} allowFontScaling={false}>
        {strings.trainDayDetailScreen.prefixWeekOverride(originalWeekIndex, weekIndex)}
      </AppText>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  pill: { alignItems: 'center', justifyContent: 'center', borderRadius: SPACING.s32, backgroundColor: colors.codBlack },
  small: { paddingHorizontal: SPACING.s4, paddingVertical: SPACING.s1 },
  medium: { paddingHorizontal: SPACING.s6, paddingVertical: SPACING.s4 },
}));
