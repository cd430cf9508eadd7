import type { ReactNode } from 'react';
import type { TextProps } from 'react-native';

import { wordPaces } from '@/text/units/spokenPace';

/** Phones' screen readers say "5:07 /km" like a time of day, and the slash by its name. */
export function readPaces(children: ReactNode): TextProps | undefined {
  if (typeof children !== 'string' || !children.includes('/')) return undefined;
  const words = wordPaces(children);
  return words === children ? undefined : { accessibilityLabel: words.trim() };
}
