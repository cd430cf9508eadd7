import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { FadeInDown } from '@/ui/motion/FadeInDown';
import { COLORS_V2, SPACING, Themes, useTheme } from '@/ui/theme';
import { useAnnouncement } from '@/ui/useAnnouncement';

/** Grey for a notice, yellow for a pause, blue when the runner has to act. */
export const RecordBannerType = { GREY: 'GREY', YELLOW: 'YELLOW', BLUE: 'BLUE', RED: 'RED' } as const;
export type RecordBannerType = keyof typeof RecordBannerType;

interface RecordBannerProps {
  text: string;
  type: RecordBannerType;
  animated?: boolean;
  /** A card with margins, not a strip from edge to edge. */
  rounded?: boolean;
  uppercase?: boolean;
  onPress?: () => void;
  trackingEvent?: TrackingEvent;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function RecordBanner({
  text,
  type,
  animated,
  rounded,
  uppercase,
  onPress,
  trackingEvent,
  style,
  testID,
}: RecordBannerProps) {
  useAnnouncement(text);
  const theme = useTheme();
  const { primary, secondary, light } = COLORS_V2;
  const color = theme === Themes.dark ? primary.codBlack : primary.white;
  const backgroundColor = {
    GREY: COLORS_V2[theme].recordBanner.grey,
    YELLOW: secondary.yellow,
    BLUE: light.blue,
    RED: secondary.red,
  }[type];

  const message = (
    <AppText
      type={uppercase ? 'titleSm' : 'bodySm'}
      textTransform={uppercase ? 'uppercase' : undefined}
      color={color}
      style={styles.text}
    >
      {text}
    </AppText>
  );
  const banner = (
    <View testID={testID} aria-live="polite" style={[{ backgroundColor }, rounded && styles.rounded, style]}>
      {onPress ? (
        <AppTouchable onPress={onPress} trackingEvent={trackingEvent} style={styles.row}>
          {message}
          <Icon name="info" color={color} />
        </AppTouchable>
      ) : (
        <View style={styles.row}>{message}</View>
      )}
    </View>
  );
  if (!animated) return banner;
  return (
    <FadeInDown delay={ANIMATION_DELAY.dly100} duration={ANIMATION_DURATION.dur200}>
      {banner}
    </FadeInDown>
  );
}

const styles = StyleSheet.create({
  rounded: { marginHorizontal: SPACING.s16, borderRadius: SPACING.s12, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: SPACING.s4, padding: SPACING.s10 },
  text: { flexShrink: 1, textAlign: 'center' },
});
