import type { StyleProp, TextStyle } from 'react-native';

import { TEXT_TYPES } from '@/ui/AppText';
import { hexWithOpacity, useThemeColors } from '@/ui/theme';

import type { AppAnimatedTextProps } from './types';

export function useTextStyle({ type, color, opacity, textProps, style }: AppAnimatedTextProps): StyleProp<TextStyle> {
  const { codBlack } = useThemeColors();
  const { fontSize, fontFamily, fontWeight } = TEXT_TYPES[type];
  const tint = color ?? codBlack;
  return [
    { color: opacity === undefined ? tint : hexWithOpacity(tint, opacity), fontSize, fontFamily, fontWeight },
    textProps,
    style,
  ];
}
