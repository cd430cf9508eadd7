import { cloneElement, type ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, HIT_SLOP, SPACING, type Themes, useThemeColors } from '@/ui/theme';

export type AppHeaderButtonType = 'close' | 'back' | 'share' | 'support' | 'present' | 'custom';

interface AppHeaderButtonProps {
  type?: AppHeaderButtonType;
  /** Drawn for "custom", in the button's colour and size. */
  customIcon?: ReactElement<{ color?: string; size?: number }>;
  /** What a screen reader says; needed for "custom" only. */
  'aria-label'?: string;
  color?: string;
  onPress?: () => void;
  backgroundColor?: string;
  borderRadius?: number;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
  testId?: string;
  disabled?: boolean;
  allowOverflow?: boolean;
  themeOverride?: Themes;
}

export const appHeaderButtonTestIDs = { button: 'app-header-button' };

export function AppHeaderButton({
  type = 'close',
  customIcon,
  'aria-label': label,
  color,
  onPress,
  backgroundColor = COLORS_V2.primary.transparent,
  borderRadius = SPACING.s16,
  iconSize = SPACING.s24,
  style,
  testId = appHeaderButtonTestIDs.button,
  disabled = false,
  allowOverflow = false,
  themeOverride,
}: AppHeaderButtonProps) {
  const colors = useThemeColors(themeOverride);
  const fill = color ?? colors.codBlack;
  return (
    <View testID={testId} style={[styles.box, { borderRadius }, style]}>
      <AppTouchable
        aria-label={label ?? (type === 'custom' ? undefined : spoken[type])}
        onPress={onPress}
        disabled={disabled}
        allowOverflow={allowOverflow}
        hitSlop={HIT_SLOP.s12}
        trackingEvent={{ name: `App ${type} Button Pressed` }}
        themeOverride={themeOverride}
        style={[styles.area, { borderRadius, backgroundColor }]}
      >
        {type === 'custom' ? (
          customIcon && cloneElement(customIcon, { color: fill, size: iconSize })
        ) : (
          <Icon name={type} color={fill} size={iconSize} />
        )}
      </AppTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: SPACING.s4 },
  area: { width: SPACING.s32, height: SPACING.s32, alignItems: 'center', justifyContent: 'center' },
});
