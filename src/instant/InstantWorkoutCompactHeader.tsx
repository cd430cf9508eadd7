import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { AppBackButton } from '@/ui/AppBackButton';
import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppText } from '@/ui/AppText';
import type { FadeStyles } from '@/ui/DynamicHeaderScreen';

interface InstantWorkoutCompactHeaderProps extends Partial<FadeStyles> {
  title: string;
  hideClose?: boolean;
  hideBack?: boolean;
  /** Of a box in the place of the hidden close button. */
  checkBoxProps?: ComponentProps<typeof AppCheckbox>;
}

/** Stays at the top, and shows the title once the large header is scrolled away. */
export function InstantWorkoutCompactHeader({
  title,
  fadeInOpacity,
  hideClose,
  hideBack,
  checkBoxProps,
}: InstantWorkoutCompactHeaderProps) {
  return (
    <View style={styles.row}>
      <View style={styles.start}>{!hideBack && <AppBackButton type="back" style={styles.button} />}</View>
      {/* The large header says the same to a screen reader. */}
      <Animated.View aria-hidden style={[styles.title, fadeInOpacity]}>
        <AppText type="titleSm" textAlign="center" numberOfLines={1}>
          {title}
        </AppText>
      </Animated.View>
      <View style={styles.end}>
        {hideClose ? (
          checkBoxProps && <AppCheckbox aria-label={title} size="small" {...checkBoxProps} />
        ) : (
          <AppBackButton type="close" closeStack style={styles.button} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  start: { flex: 1 },
  title: { flex: 6, pointerEvents: 'none' },
  end: { flex: 1, alignItems: 'flex-end' },
  button: { marginHorizontal: 0 },
});
