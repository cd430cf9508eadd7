import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode, RefObject } from 'react';
import { type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GoogleMaps } from '@/running/map/GoogleMaps';
import type { Coordinate } from '@/running/recording/model';
import { recordActivityResultScreenTestIDs } from '@/running/saving/testIDs';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { useIsKeyboardVisible } from '@/ui/useIsKeyboardVisible';

import { thinRoute } from '../outdoor/thinRoute';

interface ResultPageProps {
  route?: readonly Coordinate[];
  footer?: ReactNode;
  scrollRef?: RefObject<ScrollViewInstance | null>;
  children?: ReactNode;
}

const NO_ROUTE: readonly Coordinate[] = [];
const EDGE_PADDING = { top: 50, right: 50, bottom: 120, left: 50 };
/** Pulling down beyond the top goes on at the same rate. */
const HELD_AT_END = { extrapolateLeft: Extrapolation.EXTEND, extrapolateRight: Extrapolation.CLAMP };

/** A page that scrolls up over the map of a run, while the map recedes and the title appears. */
export function ResultPage({ route = NO_ROUTE, footer, scrollRef, children }: ResultPageProps) {
  const styles = useStyles();
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const isKeyboardVisible = useIsKeyboardVisible();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const mapHeight = 0.6 * height;
  const spacerHeight = 0.32 * height;

  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.y));
  const receding = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(offset.get(), [0, mapHeight], [0, -80], HELD_AT_END) },
      { scale: interpolate(offset.get(), [0, mapHeight], [1, 0.97], HELD_AT_END) },
    ],
  }));
  const veiling = useAnimatedStyle(() => ({
    opacity: Math.max(0, interpolate(offset.get(), [0, 320], [0.2, 1], HELD_AT_END)),
  }));
  const appearing = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [spacerHeight - 20, spacerHeight + 20], [0, 1], Extrapolation.CLAMP),
  }));

  return (
    <AppScreen keyboardAware scrollView>
      <Animated.View {...OUT_OF_REACH} style={[styles.map, { height: mapHeight }, receding]}>
        <GoogleMaps
          staticMap
          disableZoom
          disableScroll
          gradientBottom
          routeCoordinates={thinRoute(route)}
          edgePadding={{ ...EDGE_PADDING, top: Math.max(EDGE_PADDING.top, top + SPACING.s16) }}
          style={StyleSheet.absoluteFill}
        />
        <Animated.View style={[styles.veil, veiling]} />
      </Animated.View>
      <Animated.View style={[styles.header, { paddingTop: top + SPACING.s8 }, appearing]}>
        <AppText
          type="titleSm"
          role="heading"
          textAlign="center"
          numberOfLines={1}
          testID={recordActivityResultScreenTestIDs.title}
        >
          {strings.recordActivity.save.title}
        </AppText>
      </Animated.View>
      <Animated.ScrollView
        ref={scrollRef}
        onScroll={onScroll}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingTop: spacerHeight, paddingBottom: footerButtonsHeight + SPACING.s16 }}
      >
        <View style={styles.content}>
          <LinearGradient colors={[hexWithOpacity(background, 0), background]} style={styles.fade} />
          {children}
        </View>
      </Animated.ScrollView>
      <FooterButtons shadow noInset={isKeyboardVisible} onLayout={onLayoutFooterButtons} row1={footer} />
    </AppScreen>
  );
}

const useStyles = makeStyles((colors) => ({
  map: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
  header: { paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s8 },
  content: { paddingHorizontal: SPACING.s16 },
  // Keeps the first lines readable where they lie over streets.
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: SPACING.s100 },
}));
