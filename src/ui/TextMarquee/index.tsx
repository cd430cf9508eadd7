import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppText, type AppTextProps } from '@/ui/AppText';
import { Looping } from '@/ui/motion/Looping';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';

const PAUSE_MS = 1500;
const POINTS_PER_SECOND = 50;
/** So little is only the margin of the last letter. */
const UNNOTICED = 2;

/**
 * One centred line. When it is too wide for its place it glides back and forth, resting at each end. With reduced motion
 * it is drawn smaller instead.
 */
export function TextMarquee(textProps: AppTextProps) {
  const isReduced = useReducedMotion();
  const [boxWidth, setBoxWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const hidden = boxWidth > 0 ? Math.floor(textWidth - boxWidth) : 0;
  const text = <AppText numberOfLines={1} {...textProps} />;
  return (
    // Only a scroll view lets a line be as wide as it likes.
    <ScrollView
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      style={styles.box}
      contentContainerStyle={styles.line}
      onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}
      onContentSizeChange={setTextWidth}
    >
      {hidden <= UNNOTICED ? (
        text
      ) : isReduced ? (
        <View style={{ transform: [{ translateX: -hidden / 2 }, { scale: boxWidth / textWidth }] }}>{text}</View>
      ) : (
        <Looping key={hidden} animation={glide(hidden)}>
          {text}
        </Looping>
      )}
    </ScrollView>
  );
}

function glide(distance: number) {
  const moveMs = (1000 * distance) / POINTS_PER_SECOND;
  const round = 2 * (PAUSE_MS + moveMs);
  const after = (ms: number) => `${(100 * ms) / round}%`;
  const start = { transform: [{ translateX: 0 }] };
  const end = { transform: [{ translateX: -distance }] };
  return {
    animationName: { '0%': start, [after(PAUSE_MS)]: start, '50%': end, [after(round - moveMs)]: end, '100%': start },
    animationDuration: round,
    animationTimingFunction: 'linear',
  } as const;
}

const styles = StyleSheet.create({
  box: { flexGrow: 0, alignSelf: 'stretch' },
  line: { flexGrow: 1, justifyContent: 'center' },
});
