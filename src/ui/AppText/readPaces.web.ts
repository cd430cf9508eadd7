import type { ReactNode } from 'react';
import type { TextProps } from 'react-native';

/** Browsers allow no other words for a plain text. */
export const readPaces = (_children: ReactNode): TextProps | undefined => undefined;
