import type { StyleProp, ViewStyle } from 'react-native';

import { AppButton, type AppButtonType } from '@/ui/AppButton';
import type { Themes } from '@/ui/theme';

import type { AppAlertButton } from './types';

interface AlertButtonProps {
  button: AppAlertButton | undefined;
  defaultType: AppButtonType;
  containerStyle: StyleProp<ViewStyle>;
  themeOverride?: Themes;
  testID: string;
}

export function AlertButton({ button, defaultType, ...buttonProps }: AlertButtonProps) {
  if (!button?.text) return null;
  const { text, type = defaultType, ...description } = button;
  return (
    <AppButton {...buttonProps} {...description} type={type}>
      {text}
    </AppButton>
  );
}
