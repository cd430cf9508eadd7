import { cloneElement, type ReactElement } from 'react';
import { View, type ViewStyle } from 'react-native';

import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { COLORS_V2, FINGER, SPACING, useTheme } from '@/ui/theme';

import { type AppIconButtonSize, type AppIconButtonType, LOOKS, SIZES } from './looks';

export type { AppIconButtonType } from './looks';

interface AppIconButtonProps extends Omit<AppTouchableProps, 'children' | 'accessibilityLabel'> {
  /** What the button does, for screen readers: an icon alone says nothing. */
  accessibilityLabel: string;
  type: AppIconButtonType;
  /** Keeps a colour of its own; otherwise it takes the type's. On a "transparent" button it needs one to be seen. */
  icon: ReactElement<{ size?: number; color?: string }>;
  iconSize?: number;
  size?: AppIconButtonSize;
  round?: boolean;
  radius?: number;
  /** A red dot in the corner. */
  showCallout?: boolean;
  /** Of the button's face. To place the button, wrap it. */
  style?: AppTouchableProps['style'];
}

export function AppIconButton({
  type,
  icon,
  iconSize = 16,
  size = 'medium',
  round,
  radius,
  disabled = false,
  showCallout,
  style,
  ...touchableProps
}: AppIconButtonProps) {
  const { enabled, disabled: off } = LOOKS[useTheme()][type];
  const { width, height, dot } = SIZES[size];
  const color = icon.props.color ?? (disabled ? off : enabled).icon;
  const borderRadius = round ? SPACING.s32 : radius || SPACING.s12;

  return (
    <View>
      <AppTouchable
        hitSlop={Math.max(0, (FINGER - width) / 2)}
        {...touchableProps}
        disabled={disabled}
        style={[CENTRED, enabled.box, { width, height }, style, disabled && off.box, { borderRadius }]}
      >
        {cloneElement(icon, { size: iconSize, color })}
      </AppTouchable>
      {showCallout && <View style={callout(dot, width)} />}
    </View>
  );
}

const CENTRED: ViewStyle = { alignItems: 'center', justifyContent: 'center' };

/** Placed from the left: in a column the view around the button is wider than the button. */
const callout = (diameter: number, buttonWidth: number): ViewStyle => ({
  position: 'absolute',
  top: -0.3 * diameter,
  left: buttonWidth - 0.7 * diameter,
  width: diameter,
  height: diameter,
  borderRadius: diameter,
  backgroundColor: COLORS_V2.secondary.red,
  pointerEvents: 'none',
});
