import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { AppText } from '@/ui/AppText';
import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { LoadingDots } from '@/ui/LoadingDots';
import { PremiumGradient } from '@/ui/PremiumGradient';
import { COLORS_V2, FINGER, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { type AppButtonSize, type AppButtonType, buttonLooks, buttonSizeStyles, buttonTextTypes } from './looks';

export { type AppButtonSize, type AppButtonType, buttonSizeStyles, buttonTextTypeStyles } from './looks';

type ButtonIcon = ReactElement<{ color?: string }>;

export interface AppButtonProps extends Omit<AppTouchableProps, 'children'> {
  type?: AppButtonType;
  size?: AppButtonSize;
  /** The label. */
  children?: ReactNode;
  /** Of the pressable body; the container around it takes `containerStyle`. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  loading?: boolean;
  /** Icons take the label's colour unless `iconFill` says otherwise. */
  iconLeft?: ButtonIcon;
  iconRight?: ButtonIcon;
  iconFill?: string;
  transparentBackground?: boolean;
  underlineOverride?: boolean;
  /** A small badge in the top right corner. */
  calloutText?: string;
  allowsFontScaling?: boolean;
  /** How far the label grows with the system's texts, where there is less room than usual. */
  maxTextScale?: number;
}

export function AppButton({
  type = 'primary',
  size = 'medium',
  children,
  style,
  containerStyle,
  textStyle,
  disabled = false,
  loading = false,
  iconLeft,
  iconRight,
  iconFill,
  transparentBackground,
  underlineOverride = false,
  themeOverride,
  calloutText,
  allowsFontScaling = true,
  maxTextScale,
  ...touchableProps
}: AppButtonProps) {
  const theme = useTheme(themeOverride);
  const colors = useThemeColors(themeOverride);
  const look = buttonLooks[theme][type];
  const { height, borderRadius } = buttonSizeStyles[size];
  const { height: ownHeight } = StyleSheet.flatten(style) ?? {};
  const isOff = disabled || loading;
  const slop = Math.max(0, (FINGER - height) / 2);
  const seeThrough = transparentBackground || type === 'text';
  const iconColor = disabled ? look.disabledText : (iconFill ?? look.text);

  return (
    <View
      style={[
        { borderRadius, backgroundColor: seeThrough ? COLORS_V2.primary.transparent : colors.whiteBackground },
        containerStyle,
      ]}
    >
      {type === 'premiumGradient' && !isOff && (
        <PremiumGradient themeOverride={themeOverride} style={{ borderRadius }} />
      )}
      <AppTouchable
        aria-busy={loading}
        aria-label={loading && typeof children === 'string' ? children : undefined}
        hitSlop={{ top: slop, bottom: slop }}
        {...touchableProps}
        themeOverride={themeOverride}
        disabled={isOff}
        style={[
          styles.body,
          type === 'text' && styles.flush,
          look.box,
          // A long label in large text takes a second line.
          { minHeight: ownHeight === undefined ? height : undefined, borderRadius },
          !loading && ownHeight === undefined && styles.roomForLines,
          style,
          isOff && look.disabledBox,
        ]}
      >
        {loading ? (
          <LoadingDots
            height={height - SPACING.s4}
            color={type === 'action' ? look.disabledText : LOADING_COLOR[theme]}
            themeOverride={themeOverride}
            style={styles.loading}
          />
        ) : (
          <>
            {iconLeft && <View style={children ? styles.leftIcon : null}>{withColor(iconLeft, iconColor)}</View>}
            {children != null && (
              <AppText
                type={buttonTextTypes[size]}
                color={look.text}
                textAlign="center"
                underline={underlineOverride}
                allowFontScaling={allowsFontScaling}
                maxFontSizeMultiplier={maxTextScale}
                style={[styles.label, textStyle, disabled && { color: look.disabledText }]}
              >
                {children}
              </AppText>
            )}
            {iconRight && <View style={children ? styles.rightIcon : null}>{withColor(iconRight, iconColor)}</View>}
          </>
        )}
      </AppTouchable>
      {calloutText && type !== 'text' && (
        <View style={[styles.callout, { backgroundColor: colors.whiteBackground }]}>
          <AppText
            type="labelSm"
            color={colors.codBlack}
            allowFontScaling={allowsFontScaling}
            style={styles.calloutText}
          >
            {calloutText}
          </AppText>
        </View>
      )}
    </View>
  );
}

const withColor = (icon: ButtonIcon, color: string) => cloneElement(icon, { color });

const LOADING_COLOR = { light: COLORS_V2.light.newGrey, dark: COLORS_V2.dark.porcelain.shuttleGrey };

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SPACING.s24,
  },
  flush: { paddingHorizontal: 0 },
  roomForLines: { paddingVertical: SPACING.s4 },
  label: { flexShrink: 1 },
  loading: { marginVertical: SPACING.s2 },
  leftIcon: { marginRight: SPACING.s8 },
  rightIcon: { marginLeft: SPACING.s8 },
  callout: {
    position: 'absolute',
    top: 5,
    right: 5,
    paddingVertical: SPACING.s2,
    paddingHorizontal: SPACING.s8,
    borderRadius: SPACING.s8,
    pointerEvents: 'none',
  },
  calloutText: { marginLeft: SPACING.s4 },
});
