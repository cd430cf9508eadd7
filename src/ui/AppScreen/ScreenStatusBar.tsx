import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { use } from 'react';
import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isAndroid } from '@/platform/device';
import { COLORS_V2 } from '@/ui/theme';

export interface StatusBarOptions {
  barStyle: 'light-content' | 'dark-content';
  /** Android: the content is drawn under the status bar. */
  translucentStatusBar?: boolean;
}

/**
 * Phones follow the bar that was mounted last. That would also be one of a screen that loads behind the one in front, or
 * is still open on another tab, so each is there only while its screen is in front.
 */
export function ScreenStatusBar({ barStyle, translucentStatusBar }: StatusBarOptions) {
  // Nothing lies in front of what stands outside the navigation.
  const isScreen = !!use(NavigationContext);
  return (
    <>
      {isScreen ? <FocusedStatusBar barStyle={barStyle} /> : <StatusBar barStyle={barStyle} />}
      {!translucentStatusBar && isAndroid() && <StatusBarFill light={barStyle !== 'light-content'} />}
    </>
  );
}

function FocusedStatusBar({ barStyle }: Pick<StatusBarOptions, 'barStyle'>) {
  return useIsFocused() && <StatusBar barStyle={barStyle} />;
}

/** Android always draws apps behind its status bar: an opaque bar is a strip of our own. */
function StatusBarFill({ light }: { light: boolean }) {
  const { top } = useSafeAreaInsets();
  const { background, codBlack } = COLORS_V2.primary;
  return <View style={{ height: top, backgroundColor: light ? background : codBlack }} />;
}
