import { cloneElement, type ComponentType, type ReactElement, type ReactNode, type RefObject, useRef } from 'react';
import {
  type HostInstance,
  type RefreshControlProps,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  runOnJS,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppScreen } from '@/ui/AppScreen';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { CompactGradient } from './CompactGradient';
import { DynamicScreenGradientHeader, type GradientHeaderProps, RunningTrackGradientHeader } from './GradientHeader';
import { ScrollToContext } from './InSight';
import { type FadeStyles, useFadeOpacity } from './useFadeOpacity';

export { DynamicScreenGradientHeader, RunningTrackGradientHeader } from './GradientHeader';
export { InSight } from './InSight';
export type { FadeStyles } from './useFadeOpacity';

interface DynamicHeaderScreenProps {
  /** Stays at the top once the large header is scrolled away. Both are handed the two fades. */
  compactHeader: ReactElement<Partial<FadeStyles>>;
  expandedHeader: ReactElement<Partial<FadeStyles>>;
  /** Appears with the compact header, under it. */
  animatedFixedHeader?: ReactNode;
  children?: ReactNode;
  headerColor?: string;
  /** The screen's background. */
  fadeToColor?: string;
  /** Height of the large header's main text; the fade takes that long. */
  headerContentHeight?: number;
  /** Lets both headers fade this much earlier. */
  fadeOffset?: number;
  topMargin?: number;
  includeInset?: boolean;
  shouldRenderCompactGradient?: boolean;
  /** "GradientHeader" leaves the running track out. */
  type?: string;
  customAnimatedGradientHeader?: ComponentType<GradientHeaderProps>;
  scrollContentStyle?: StyleProp<ViewStyle>;
  refreshControl?: ReactElement<RefreshControlProps>;
  onScroll?: (offset: number) => void;
  scrollRef?: RefObject<ScrollViewInstance | null>;
  testID?: string;
}

/** A detail screen under a large coloured header that gives way to a small one. */
export function DynamicHeaderScreen({
  compactHeader,
  expandedHeader,
  animatedFixedHeader,
  children,
  headerColor,
  fadeToColor,
  headerContentHeight = 0,
  fadeOffset = 0,
  topMargin = 0,
  includeInset = true,
  shouldRenderCompactGradient = true,
  type,
  customAnimatedGradientHeader,
  scrollContentStyle,
  refreshControl,
  onScroll,
  scrollRef,
  testID,
}: DynamicHeaderScreenProps) {
  const { whiteBackground } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const [viewHeight, onLayoutView] = useMeasuredHeight();
  const [compactHeight, onLayoutCompact] = useMeasuredHeight();
  const ownScrollRef = useRef<ScrollViewInstance>(null);
  const scroller = scrollRef ?? ownScrollRef;
  const compact = useRef<HostInstance>(null);
  const animated = !useReducedMotion();
  const scrollY = useSharedValue(0);
  const onScrollView = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));

  // The large header has gone when its bottom edge reaches that of the small one.
  // At the top it shows whole, also before it is measured and when large texts leave little room.
  const fadeEnd = Math.max(1, viewHeight - compactHeight - fadeOffset);
  const fadeStart = Math.max(0, fadeEnd - Math.max(0, headerContentHeight - topMargin));
  const fades = useFadeOpacity(scrollY, fadeStart, fadeEnd);

  useAnimatedReaction(
    () => scrollY.get(),
    (offset, last) => {
      if (onScroll && last !== null && offset !== last) runOnJS(onScroll)(offset);
    },
  );

  // By the layout, since the part may still be rising into place.
  const scrollToPart = (part: HostInstance | null) => {
    const content = scroller.current?.getInnerViewRef();
    if (!content) return;
    part?.measureLayout(content, (_left, partTop) =>
      compact.current?.measure((_x, _y, _width, headerHeight) =>
        scroller.current?.scrollTo({ y: partTop - headerHeight - SPACING.s16, animated }),
      ),
    );
  };

  const background = fadeToColor ?? whiteBackground;
  const marginTop = topMargin + (includeInset ? top : 0);
  const GradientHeader =
    customAnimatedGradientHeader ??
    (type === 'GradientHeader' ? DynamicScreenGradientHeader : RunningTrackGradientHeader);

  return (
    <AppScreen testID={testID} customBackgroundColor={background}>
      <View ref={compact} onLayout={onLayoutCompact} style={styles.compact}>
        {shouldRenderCompactGradient && (
          <CompactGradient color={headerColor} fadeToColor={background} fade={fades.fadeInOpacity} />
        )}
        <View style={[styles.compactContent, { marginTop }]}>
          {cloneElement(compactHeader, fades)}
          {animatedFixedHeader && <Animated.View style={fades.fadeInOpacity}>{animatedFixedHeader}</Animated.View>}
        </View>
      </View>
      <Animated.ScrollView
        ref={scroller}
        onScroll={onScrollView}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={scrollContentStyle}
        refreshControl={refreshControl}
      >
        <GradientHeader
          viewHeight={viewHeight}
          backgroundColor={headerColor}
          fadeOutColor={background}
          onLayout={onLayoutView}
        >
          <Animated.View style={[{ marginTop }, fades.fadeOutOpacity]}>
            {cloneElement(expandedHeader, fades)}
          </Animated.View>
        </GradientHeader>
        <ScrollToContext value={scrollToPart}>{children}</ScrollToContext>
      </Animated.ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  compact: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: Z_INDEX.front, pointerEvents: 'box-none' },
  compactContent: { paddingHorizontal: SPACING.s16, marginBottom: SPACING.s12, pointerEvents: 'box-none' },
});
