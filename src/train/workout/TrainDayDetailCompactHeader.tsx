import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { strings } from '@/text';
import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppText } from '@/ui/AppText';
import type { FadeStyles } from '@/ui/DynamicHeaderScreen';
import { SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

interface TrainDayDetailCompactHeaderProps extends Partial<FadeStyles> {
  onPressBack: () => void;
  workoutTitle: string;
  /** From 1. */
  weekIndex: number;
  disableCompletion: boolean;
  checkBoxProps: ComponentProps<typeof AppCheckbox>;
}

/** Stays at the top. It names the week, and the workout once the large header is scrolled away. */
export function TrainDayDetailCompactHeader({
  onPressBack,
  workoutTitle,
  weekIndex,
  disableCompletion,
  checkBoxProps,
  fadeInOpacity,
  fadeOutOpacity,
}: TrainDayDetailCompactHeaderProps) {
  const { codBlack, neptune } = useThemeColors();
  const boxColor = useTheme() === Themes.light ? codBlack : neptune;
  return (
    <View style={styles.row}>
      <View style={styles.start}>
        <AppHeaderButton type="back" color={codBlack} onPress={onPressBack} style={styles.back} />
      </View>
      <Animated.View style={[styles.week, fadeOutOpacity]}>
        <AppText type="titleSm" numberOfLines={1}>
          {strings.trainDayDetailScreen.weekX(weekIndex)}
        </AppText>
      </Animated.View>
      {/* The large header says the same to a screen reader. */}
      <Animated.View aria-hidden style={[styles.title, fadeInOpacity]}>
        <AppText type="titleSm" textAlign="center" numberOfLines={1}>
          {workoutTitle}
        </AppText>
      </Animated.View>
      <View style={styles.end}>
        {!disableCompletion && (
          <AppCheckbox
            aria-label={workoutTitle}
            size="small"
            boxColor={boxColor}
            outlineColor={codBlack}
            {...checkBoxProps}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  start: { flex: 1, alignItems: 'flex-start' },
  // Its arrow, not its touch area, stands where the texts below begin.
  back: { marginLeft: -SPACING.s4 },
  week: { position: 'absolute', left: SPACING.s40, pointerEvents: 'none' },
  title: { flex: 6, pointerEvents: 'none' },
  end: { flex: 1, alignItems: 'flex-end', paddingLeft: SPACING.s4 },
});
