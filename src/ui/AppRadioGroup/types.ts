import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { TextType } from '@/ui/AppText';
import type { CellGradient } from '@/ui/Cell';

export interface AppRadioOption<T> {
  value: T;
  label?: string;
  labelTextType?: TextType;
  icon?: ReactNode;
  /** A small line above the label. */
  upperInfo?: string;
  /** A second line under the label. */
  info?: string;
  infoTextType?: TextType;
  infoColor?: string;
  /** How strong the option is, from 0 to 100: the width of its gradient and of the bar beside `upperInfo`. */
  gradientWidthPercentage?: number;
  gradient?: CellGradient;
  /** A warning under the row. */
  error?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Shown in the row's cell, under the row. */
  children?: ReactNode;
}
