import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';

import type { LineCounterProps } from './types';

/** Lays a text out, unseen, as wide as its parent, to find where a line ends. */
export function LineCounter({ type, maxLines, children, onCounted }: LineCounterProps) {
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.unseen}>
      <AppText
        type={type}
        onTextLayout={({ nativeEvent: { lines } }) => {
          const shown = lines.slice(0, maxLines).map(({ text }) => text);
          onCounted(shown.length < maxLines ? undefined : shown.join('').length);
        }}
      >
        {children}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ unseen: { height: 0, overflow: 'hidden' } });
