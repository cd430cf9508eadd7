import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export interface ToastLayerProps {
  /** The toast that shows, if any. */
  toastId: number | undefined;
  children: ReactNode;
}

/** Android draws its modal screens in the same window, below what follows them. */
export function ToastLayer({ children }: ToastLayerProps) {
  return <View style={styles.layer}>{children}</View>;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
});
