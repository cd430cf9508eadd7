import type { ComponentProps } from 'react';

import { isIOS } from '@/platform/device';
import { AppSwitch } from '@/ui/AppSwitch';
import { type Themes, useThemeColors } from '@/ui/theme';

interface AppThemeSwitchProps extends ComponentProps<typeof AppSwitch> {
  /** In whose colours it is drawn. */
  theme: Themes;
}

/** Between day and night. */
export function AppThemeSwitch({ theme, ...switchProps }: AppThemeSwitchProps) {
  const { burntSienna } = useThemeColors(theme);
  return (
    <AppSwitch
      size={isIOS() ? 'md' : 'lg'}
      offTrackColor={burntSienna}
      onIcon="moon"
      offIcon="sun"
      themeOverride={theme}
      {...switchProps}
    />
  );
}
