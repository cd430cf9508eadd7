import { LinearGradient } from 'expo-linear-gradient';
import { type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MapButton } from '@/running/map/MapButton';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { hexWithOpacity, SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';

interface ActivitySummaryHeaderProps {
  activityName: string;
  activityColor: string;
  /** Of the title and the background; the buttons always show. */
  animatedOpacity: AnimatedStyle<ViewStyle>;
  /** Of the gradient. */
  scrollHeight: number;
  onLayout: (event: LayoutChangeEvent) => void;
  onPressBack: () => void;
  showEditButton?: boolean;
  setEditModalOpen: (isOpen: boolean) => void;
}

/** Below the safe area, unless the text is very large. */
export const USUAL_HEADER_HEIGHT = SPACING.s8 + SPACING.s40 + SPACING.s12;

/** Floats over the page. */
export function ActivitySummaryHeader({
  activityName,
  activityColor,
  animatedOpacity,
  scrollHeight,
  onLayout,
  onPressBack,
  showEditButton = true,
  setEditModalOpen,
}: ActivitySummaryHeaderProps) {
  const { background, porcelain } = useThemeColors();
  const insets = useSafeAreaInsets();
  return (
    <View onLayout={onLayout} style={[styles.header, { paddingTop: insets.top + SPACING.s8 }]}>
      <Animated.View style={[styles.background, { borderBottomColor: porcelain.border }, animatedOpacity]}>
        <LinearGradient
          colors={[hexWithOpacity(background, 0), background]}
          style={[styles.gradient, { height: scrollHeight, backgroundColor: activityColor }]}
        />
      </Animated.View>
      <MapButton
        icon={<Icon name="back" />}
        accessibilityLabel={spoken.back}
        onPress={onPressBack}
        testID={testIDs.backButton}
      />
      {/* The page says the name already. */}
      <Animated.View aria-hidden style={[styles.title, animatedOpacity]}>
        <AppText type="titleSm" textAlign="center" numberOfLines={1}>
          {activityName}
        </AppText>
      </Animated.View>
      {showEditButton ? (
        <MapButton
          icon={<Icon name="moreHorizontal" />}
          accessibilityLabel={spoken.menu}
          onPress={() => setEditModalOpen(true)}
          testID={testIDs.menuButton}
        />
      ) : (
        <View style={styles.counterweight} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: Z_INDEX.front,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: SPACING.s16,
    paddingBottom: SPACING.s12,
    pointerEvents: 'box-none',
  },
  background: { ...StyleSheet.absoluteFill, borderBottomWidth: 1 },
  gradient: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  title: { flex: 1, minHeight: SPACING.s40, justifyContent: 'center', marginHorizontal: SPACING.s10 },
  counterweight: { width: SPACING.s40, height: SPACING.s40 },
});
