import type { StyleProp, TextInputProps, TextStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import type { TextType } from '@/ui/AppText';

export interface AppAnimatedTextProps extends Pick<TextInputProps, 'testID' | 'allowFontScaling'> {
  text: SharedValue<string>;
  type: TextType;
  color?: string;
  opacity?: number;
  /** Laid over the type's font. */
  textProps?: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
}
