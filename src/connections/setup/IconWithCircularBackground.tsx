import type { ReactNode } from 'react';
import { View } from 'react-native';

import { SPACING } from '@/ui/theme';

interface IconWithCircularBackgroundProps {
  backgroundColor: string;
  /** Room around the icon. */
  spacing?: number;
  children: ReactNode;
}

export const IconWithCircularBackground = ({
  backgroundColor,
  spacing = SPACING.s4,
  children,
}: IconWithCircularBackgroundProps) => (
  <View style={{ padding: spacing, borderRadius: SPACING.s100, backgroundColor }}>{children}</View>
);
