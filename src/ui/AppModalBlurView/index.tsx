import { BlurView } from 'expo-blur';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { isIOS } from '@/platform/device';
import { COLORS_V2, hexWithOpacity, Themes, useTheme } from '@/ui/theme';

interface AppModalBlurViewProps {
  /** The screen behind was touched. */
  onClose?: () => void;
  /** Radius in points; iOS only. */
  blurAmount?: number;
  themeOverride?: Themes;
  styles?: StyleProp<ViewStyle>;
}

/** What lies between the screen and a dialog: blurred on iOS, darkened on Android. */
export function AppModalBlurView({ onClose, blurAmount = 8, themeOverride, styles }: AppModalBlurViewProps) {
  const theme = useTheme(themeOverride);
  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderGrant={() => onClose?.()}
      style={[StyleSheet.absoluteFill, !isIOS() && DARKENED, styles]}
    >
      {isIOS() && (
        <BlurView
          intensity={blurAmount * INTENSITY_PER_POINT}
          tint={theme === Themes.light ? 'dark' : 'light'}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/** The blur view counts from 0 to 100. */
const INTENSITY_PER_POINT = 5;

const DARKENED = { backgroundColor: hexWithOpacity(COLORS_V2.primary.codBlack, 0.8) };
