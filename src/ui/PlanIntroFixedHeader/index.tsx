import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';
import { FadeType, getOpacityWithScroll } from '@/ui/TrainPlanHeaderCard/fade';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

interface PlanIntroFixedHeaderProps {
  /** How far the page is scrolled. */
  scrollY: SharedValue<number>;
  /** The title appears between these offsets. */
  fadeStart: number;
  fadeEnd: number;
  title?: string;
  onPressBack: () => void;
  backgroundColor?: string;
  /** The back button keeps its background. */
  transparentBackground?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** Stays at the top of a page that opens with a picture, and takes its title over. */
export function PlanIntroFixedHeader({
  scrollY,
  fadeStart,
  fadeEnd,
  title,
  onPressBack,
  backgroundColor,
  transparentBackground,
  onLayout,
}: PlanIntroFixedHeaderProps) {
  const { codBlack } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const titleStyle = useAnimatedStyle(() => ({
    opacity: getOpacityWithScroll(scrollY, fadeStart, fadeEnd, FadeType.in),
  }));
  return (
    <View
      style={[
        styles.bar,
        { paddingTop: top + SPACING.s4, backgroundColor: transparentBackground ? undefined : backgroundColor },
      ]}
    >
      <View onLayout={onLayout} style={styles.side}>
        <AppHeaderButton
          type="back"
          color={codBlack}
          backgroundColor={backgroundColor}
          borderRadius={SPACING.s8}
          onPress={onPressBack}
        />
      </View>
      <View style={styles.middle}>
        <AppText type="titleSm" textAlign="center" numberOfLines={1} animatedStyle={titleStyle}>
          {title}
        </AppText>
      </View>
      <View style={styles.side} />
    </View>
  );
}

/** The height of the box that holds the bar. */
export function useFixedHeaderHeight() {
  const [fixedHeaderHeight, onLayoutFixedHeader] = useMeasuredHeight();
  return { fixedHeaderHeight, onLayoutFixedHeader };
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACING.s12, paddingBottom: SPACING.s12 },
  side: { flex: 1, alignItems: 'flex-start' },
  middle: { flex: 6 },
});
