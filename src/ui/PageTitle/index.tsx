import type { ReactNode } from 'react';

import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

interface PageTitleProps {
  color?: string;
  children?: ReactNode;
}

export function PageTitle({ color, children }: PageTitleProps) {
  return (
    <AppText type="titleLg" color={color} role="heading" style={{ marginTop: SPACING.s12 }}>
      {children}
    </AppText>
  );
}
