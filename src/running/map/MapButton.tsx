import type { ComponentProps } from 'react';

import { AppIconButton } from '@/ui/AppIconButton';
import { SPACING, type Themes, useThemeColors } from '@/ui/theme';

type MapButtonProps = Omit<ComponentProps<typeof AppIconButton>, 'type'> & { themeOverride?: Themes };

/** A button that lies on a map. */
export function MapButton({ themeOverride, ...buttonProps }: MapButtonProps) {
  const colors = useThemeColors(themeOverride);
  return (
    <AppIconButton
      type="primaryDark"
      size="small"
      iconSize={SPACING.s24}
      radius={SPACING.s8}
      style={{ backgroundColor: colors.recordHeaderBtn.background }}
      {...buttonProps}
    />
  );
}
