import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { WorkoutFocusType } from '@/api/enums';
import { strings } from '@/text';
import { capitalise } from '@/text/words';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, SPACING, type Themes, useTheme } from '@/ui/theme';

export function getWorkoutFocusColors(
  focus: WorkoutFocusType,
  theme: Themes,
): { start: string; end: string } | undefined {
  const { speed, endurance, balanced } = COLORS_V2[theme].instantWorkouts;
  return { SPEED: speed, ENDURANCE: endurance, BALANCED: balanced }[focus];
}

/** "Best for: Speed", on a one-off workout. */
export function WorkoutFocusTag({ focus, style }: { focus: WorkoutFocusType; style?: StyleProp<ViewStyle> }) {
  const theme = useTheme();
  const colors = getWorkoutFocusColors(focus, theme);
  if (!colors) return null;
  const text = { color: COLORS_V2.primary.white, allowFontScaling: false };
  return (
    <LinearGradient
      colors={[colors.start, colors.end]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.tag, style]}
    >
      <AppText type="bodyXs" {...text}>
        {strings.instantWorkouts.recommendationsScreen.bestFor}
        <AppText type="bodyXsBold" {...text}>
          {capitalise(focus)}
        </AppText>
      </AppText>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: SPACING.s8,
    paddingVertical: SPACING.s4,
    borderRadius: SPACING.s12,
  },
});
