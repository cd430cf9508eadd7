/*
 * Wraps the platform's refresh control, giving the spinner one colour through `tintColor` for iOS
 * and `colors` for Android.
 */
import { RefreshControl, type RefreshControlProps } from 'react-native';

import { useThemeColors } from '@/ui/theme';

/** Pull to refresh, in the theme's colours. */
export function AppRefreshControl(props: RefreshControlProps) {
  const { background, codBlack } = useThemeColors();
  // Props spread after the defaults can replace them; `style` is merged instead, so the background
  // survives.
  return (
    <RefreshControl
      progressViewOffset={0}
      progressBackgroundColor={background}
      tintColor={codBlack}
      colors={[codBlack]}
      {...props}
      style={[{ backgroundColor: background }, props.style]}
    />
  );
}
