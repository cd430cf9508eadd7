import type { ReactNode } from 'react';
import type { AccessibilityProps } from 'react-native';

import { wordPaces } from '@/text/units/spokenPace';

/** Phones' screen readers say "5:07 /km" like a time of day, and the slash by its name. */
export function readPaces(children: ReactNode): Pick<AccessibilityProps, 'accessibilityLabel'> | undefined {
  if (typeof children !== 'string' || !children.includes('/')) return undefined;
  const words = wordPaces(children);
  return words === children ? undefined : { accessibilityLabel: words.trim() };
}
