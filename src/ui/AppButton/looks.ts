import type { TextType } from '@/ui/AppText';
import { COLORS_V2, hexWithOpacity, SPACING, type ThemeColors, type Themes } from '@/ui/theme';

export type AppButtonType =
  | 'primary'
  | 'secondary'
  | 'text'
  | 'action'
  | 'primaryDarkOverlay'
  | 'errorOutline'
  | 'primarySienna'
  | 'premiumGradient'
  | 'subtle';

export type AppButtonSize = 'small' | 'medium' | 'large';

export const buttonSizeStyles: Record<AppButtonSize, { height: number; borderRadius: number }> = {
  small: { height: SPACING.s32 + SPACING.s2, borderRadius: SPACING.s8 },
  medium: { height: SPACING.s44 + SPACING.s2, borderRadius: SPACING.s12 },
  large: { height: SPACING.s80, borderRadius: SPACING.s12 },
};

export const buttonTextTypes: Record<AppButtonSize, TextType> = {
  small: 'buttonXs',
  medium: 'buttonSm',
  large: 'buttonSm',
};

interface Box {
  backgroundColor: string;
  borderColor: string;
  borderWidth: number;
}

export interface ButtonLook {
  box: Box;
  text: string;
  disabledBox: Box;
  disabledText: string;
}

const box = (backgroundColor: string, borderWidth: number, borderColor = backgroundColor): Box => ({
  backgroundColor,
  borderColor,
  borderWidth,
});

function looksOf(colors: ThemeColors): Record<AppButtonType, ButtonLook> {
  const { primary: fixed } = COLORS_V2;
  const { disabledButton } = colors.porcelain;
  return {
    primary: {
      box: box(colors.codBlack, 0),
      text: colors.white,
      disabledBox: box(disabledButton, 1),
      disabledText: colors.newGrey,
    },
    secondary: {
      box: box(colors.white, 1, colors.codBlack),
      text: colors.codBlack,
      disabledBox: box(colors.white, 1, disabledButton),
      disabledText: fixed.porcelain,
    },
    text: {
      box: box(fixed.transparent, 0),
      text: colors.codBlack,
      disabledBox: box(fixed.transparent, 0),
      disabledText: hexWithOpacity(colors.shuttleGrey.text, 0.3),
    },
    action: {
      box: box(colors.burntSienna, 1),
      text: colors.white,
      disabledBox: box(hexWithOpacity(colors.burntSienna, 0.5), 0),
      disabledText: colors.white,
    },
    primaryDarkOverlay: {
      box: box(fixed.darkOverlay, 1, fixed.white),
      text: colors.codBlack,
      disabledBox: box(colors.darkOverlay, 1, colors.white),
      disabledText: colors.codBlack,
    },
    errorOutline: {
      box: box(colors.white, 1, colors.red),
      text: colors.red,
      disabledBox: box(colors.white, 1, colors.red),
      disabledText: colors.red,
    },
    primarySienna: {
      box: box(fixed.burntSienna, 1),
      text: fixed.white,
      disabledBox: box(disabledButton, 1),
      disabledText: colors.newGrey,
    },
    premiumGradient: {
      box: box(fixed.transparent, 1),
      text: fixed.white,
      disabledBox: box(disabledButton, 1),
      disabledText: fixed.newGrey,
    },
    subtle: {
      box: box(colors.darkGrey, 0, colors.white),
      text: fixed.white,
      disabledBox: box(colors.darkGrey, 0, colors.white),
      disabledText: fixed.newGrey,
    },
  };
}

export const buttonLooks = { light: looksOf(COLORS_V2.light), dark: looksOf(COLORS_V2.dark) };

const textColors = (theme: Themes) =>
  Object.fromEntries(Object.entries(buttonLooks[theme]).map(([type, { text }]) => [type, { color: text }])) as Record<
    AppButtonType,
    { color: string }
  >;

/** For controls that draw a button of their own. */
export const buttonTextTypeStyles = { light: textColors('light'), dark: textColors('dark') };
