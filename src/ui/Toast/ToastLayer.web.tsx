import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';

import type { ToastLayerProps } from './types';

/** Dialogs are appended to the page at 9999. */
const OVER_DIALOGS = 10_000;

export function ToastLayer({ children }: ToastLayerProps) {
  return createPortal(<View style={styles.layer}>{children}</View>, document.body);
}

const styles = StyleSheet.create({
  layer: { position: 'fixed' as 'absolute', inset: 0, zIndex: OVER_DIALOGS, pointerEvents: 'box-none' },
});
