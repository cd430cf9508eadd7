import { useIsFocused } from '@react-navigation/native';
import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isAndroid } from '@/platform/device';
import { COLORS_V2 } from '@/ui/theme';

export interface StatusBarOptions {
  barStyle: 'light-content' | 'dark-content';
  /** Android: the content is drawn under the status bar. */
  translucentStatusBar?: boolean;
  /** Set the bar only while this screen is in front, so that a screen underneath doesn't override it. */
  isFocusAware?: boolean;
}

export function ScreenStatusBar({ isFocusAware, ...options }: StatusBarOptions) {
  return isFocusAware ? <FocusedStatusBar {...options} /> : <PlainStatusBar {...options} />;
}

function FocusedStatusBar(options: StatusBarOptions) {
  return useIsFocused() ? <PlainStatusBar {...options} /> : null;
}

function PlainStatusBar({ barStyle, translucentStatusBar }: StatusBarOptions) {
  return (
    <>
      <StatusBar barStyle={barStyle} />
      {!translucentStatusBar && isAndroid() && <StatusBarFill light={barStyle !== 'light-content'} />}
    </>
  );
}

/** Android always draws apps behind its status bar: an opaque bar is a strip of our own. */
function StatusBarFill({ light }: { light: boolean }) {
  const { top } = useSafeAreaInsets();
  const { background, codBlack } = COLORS_V2.primary;
  return <View style={{ height: top, backgroundColor: light ? background : codBlack }} />;
}
