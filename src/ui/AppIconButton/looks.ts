import { COLORS_V2, hexToRGB, SPACING, type ThemeColors } from '@/ui/theme';

export type AppIconButtonType =
  | 'primary'
  | 'primaryLight'
  | 'primaryDark'
  | 'outlinePrimaryLight'
  | 'outlinePrimaryDark'
  | 'success'
  | 'outlineSuccess'
  | 'transparent'
  | 'shuttle'
  | 'darkOverlay';

export type AppIconButtonSize = 'xs' | 'small' | 'medium' | 'large';

export const SIZES: Record<AppIconButtonSize, { width: number; height: number; dot: number }> = {
  xs: { width: SPACING.s24, height: SPACING.s24, dot: 6 },
  small: { width: SPACING.s32, height: SPACING.s32, dot: 10 },
  medium: { width: SPACING.s40, height: SPACING.s40, dot: 12 },
  large: { width: SPACING.s48, height: SPACING.s80, dot: 12 },
};

interface Look {
  box: { backgroundColor: string; borderWidth?: number; borderColor?: string };
  icon: string;
}

const { primary: fixed } = COLORS_V2;

const filled = (backgroundColor: string, icon: string): Look => ({ box: { backgroundColor }, icon });
const outlined = (color: string, backgroundColor: string = fixed.transparent): Look => ({
  box: { backgroundColor, borderWidth: 2, borderColor: color },
  icon: color,
});

const FAINT_WHITE = hexToRGB(fixed.white, 0.2);

const looksOf = (colors: ThemeColors): Record<AppIconButtonType, { enabled: Look; disabled: Look }> => ({
  primary: {
    enabled: filled(colors.codBlack, colors.white),
    disabled: filled(colors.shuttleGrey.text, fixed.newGrey),
  },
  primaryLight: {
    enabled: filled(fixed.porcelain, fixed.black),
    disabled: filled(fixed.porcelain, fixed.newGrey),
  },
  primaryDark: {
    enabled: filled(fixed.darkGrey, fixed.white),
    disabled: filled(fixed.darkGrey, fixed.darkGrey),
  },
  outlinePrimaryLight: {
    enabled: outlined(fixed.porcelain),
    disabled: outlined(fixed.newGrey, FAINT_WHITE),
  },
  outlinePrimaryDark: {
    enabled: outlined(fixed.darkGrey),
    disabled: outlined(fixed.darkGrey, FAINT_WHITE),
  },
  success: {
    enabled: filled(colors.burntSienna, colors.white),
    disabled: filled(fixed.burntSienna, fixed.white),
  },
  outlineSuccess: {
    enabled: outlined(fixed.burntSienna),
    disabled: outlined(fixed.burntSienna, FAINT_WHITE),
  },
  transparent: {
    enabled: filled(fixed.transparent, fixed.transparent),
    disabled: filled(fixed.transparent, fixed.transparent),
  },
  shuttle: {
    enabled: filled(fixed.shuttleGrey, fixed.porcelain),
    disabled: filled(fixed.shuttleGrey, fixed.newGrey),
  },
  darkOverlay: {
    enabled: filled(fixed.darkOverlay, fixed.porcelain),
    disabled: filled(fixed.darkOverlay, fixed.darkOverlay),
  },
});

export const LOOKS = { light: looksOf(COLORS_V2.light), dark: looksOf(COLORS_V2.dark) };
