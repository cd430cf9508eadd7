import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/Icon';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

type HintingScrollViewProps = Omit<ScrollViewProps, 'onScroll' | 'onLayout' | 'onContentSizeChange' | 'style'>;

export const hintingScrollViewTestIDs = { hint: 'more-below' };

/** Content ends in this much empty room. */
const END_ROOM = SPACING.s16;

/** For content above a screen's buttons: while more lies below, its edge fades out and an arrow points there. */
export function HintingScrollView(scrollProps: HintingScrollViewProps) {
  const { background, codBlack } = useThemeColors();
  const [hasMore, setHasMore] = useState(false);
  const sizes = useRef({ content: 0, window: Infinity, offset: 0 });

  function measure(change: Partial<typeof sizes.current>) {
    const { content, window, offset } = Object.assign(sizes.current, change);
    setHasMore(content - window - offset > END_ROOM);
  }

  return (
    <View style={styles.fill}>
      <ScrollView
        {...scrollProps}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onLayout={({ nativeEvent }) => measure({ window: nativeEvent.layout.height })}
        onContentSizeChange={(_width, content) => measure({ content })}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
      />
      {hasMore && (
        <LinearGradient
          testID={hintingScrollViewTestIDs.hint}
          colors={[hexWithOpacity(background, 0), background]}
          locations={[0, 0.65]}
          style={styles.hint}
        >
          <Icon name="chevronDown" size={SPACING.s20} color={codBlack} />
        </LinearGradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hint: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: SPACING.s48,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'none',
  },
});
