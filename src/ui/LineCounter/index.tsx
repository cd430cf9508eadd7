import { StyleSheet, View } from 'react-native';

import { useFontScale } from '@/platform/textSize';
import { AppText, TEXT_TYPES } from '@/ui/AppText';

import type { LineCounterProps } from './types';

/** Shows the first lines of a text, and tells where the last of them ends. */
export function LineCounter({ type, maxLines, children, onFull }: LineCounterProps) {
  const { lineHeight, maxFontSizeMultiplier } = TEXT_TYPES[type];
  const maxHeight = maxLines * lineHeight * Math.min(useFontScale(), maxFontSizeMultiplier);
  return (
    // Given a number of lines instead, Android would count all the rest of the text to the last one.
    <View style={[styles.lines, { maxHeight }]}>
      <AppText
        type={type}
        onTextLayout={({ nativeEvent: { lines } }) => {
          const first = lines.slice(0, maxLines).map(({ text }) => text);
          if (first.length === maxLines) onFull(first.join(''));
        }}
      >
        {children}
      </AppText>
    </View>
  );
}

// It cuts off what is too much and yet lays it out: "hidden" would also leave the text no room to have more lines.
const styles = StyleSheet.create({ lines: { overflow: 'scroll' } });
