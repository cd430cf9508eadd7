import { StyleSheet, View } from 'react-native';

import type { ToastLayerProps } from './types';

/** Android draws its modal screens in the same window, below what follows them. */
export function ToastLayer({ children }: ToastLayerProps) {
  return <View style={styles.layer}>{children}</View>;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
});
