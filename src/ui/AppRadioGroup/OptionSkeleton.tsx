/*
 * Draws the placeholder for one option while the group loads: a short bar above a taller one on a
 * faint card, both in the same theme as the rows that will replace it.
 */
import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, SPACING, type Themes, useThemeColors } from '@/ui/theme';

export function OptionSkeleton({ themeOverride }: { themeOverride?: Themes }) {
  const colors = useThemeColors(themeOverride);
  return (
    <View
      style={{
        paddingHorizontal: SPACING.s16,
        paddingVertical: SPACING.s12,
        borderRadius: SPACING.s12,
        backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
      }}
    >
      <Skeleton width={36} style={{ marginBottom: SPACING.s2 }} themeOverride={themeOverride} />
      <Skeleton width="50%" height={SPACING.s24} themeOverride={themeOverride} />
    </View>
  );
}
