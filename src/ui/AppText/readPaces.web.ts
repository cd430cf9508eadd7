import type { ReactNode } from 'react';
import type { AccessibilityProps } from 'react-native';

/** Browsers allow no other words for a plain text. */
export const readPaces = (_children: ReactNode): Pick<AccessibilityProps, 'accessibilityLabel'> | undefined =>
  undefined;
