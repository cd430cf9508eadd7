import { type StyleProp, View, type ViewStyle } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppLottie, AppLottieKeyPath, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { type Themes, useTheme } from '@/ui/theme';

interface LoadingDotsProps {
  width?: number;
  height?: number;
  color?: string;
  themeOverride?: Themes;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** "Something is on its way", in lists, buttons and over whole screens. */
export function LoadingDots({ width = 56, height = 32, color, themeOverride, style, testID }: LoadingDotsProps) {
  const theme = useTheme(themeOverride);
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={spoken.loading} style={style} testID={testID}>
      <AppLottieView
        source={getLottie(theme, AppLottie.LOADING_DOTS)}
        layerColors={color ? Object.fromEntries(DOTS.map((dot) => [dot, color])) : undefined}
        style={{ width, height }}
      />
    </View>
  );
}

const { circle1, circle2, circle3, circle4, circle5, circle6 } = AppLottieKeyPath;
const DOTS = [circle1, circle2, circle3, circle4, circle5, circle6];
