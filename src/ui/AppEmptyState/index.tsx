import type { ReactNode } from 'react';

import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

interface AppEmptyStateProps {
  icon?: IconName;
  /** In place of the icon. */
  picture?: ReactNode;
  title: string;
  message?: string;
  /** As a rule the button that adds the first item. */
  children?: ReactNode;
}

/** Says why a screen has nothing to show yet, and what to do about it. */
export function AppEmptyState({ icon, picture, title, message, children }: AppEmptyStateProps) {
  const colors = useThemeColors();
  return (
    <Center style={{ padding: SPACING.s24, gap: SPACING.s8 }}>
      {picture}
      {icon && <Icon name={icon} size={SPACING.s48} color={colors.newGrey} />}
      <AppText type="titleSm" role="heading" textAlign="center">
        {title}
      </AppText>
      {message && (
        <AppText type="bodyMd" color={colors.shuttleGrey.text} textAlign="center">
          {message}
        </AppText>
      )}
      {children}
    </Center>
  );
}
