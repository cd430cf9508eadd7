import { COLORS_V2, hexWithOpacity, type ThemeColors, type Themes } from '@/ui/theme';

export type SkiaShadowType = 'card' | 'chatBubble' | 'footer' | 'modal' | 'bottom';

export interface Room {
  top: number;
  left: number;
  right: number;
  bottom: number;
}

/** How much of the shadow may show on each side. */
export const ROOM: Record<SkiaShadowType, Room> = {
  card: { top: 8, left: 8, right: 8, bottom: 8 },
  footer: { top: 8, left: 8, right: 8, bottom: 8 },
  chatBubble: { top: 4, left: 8, right: 8, bottom: 12 },
  modal: { top: 16, left: 16, right: 16, bottom: 16 },
  bottom: { top: 0, left: 0, right: 0, bottom: 16 },
};

/** Offset x and y, blur and spread. */
const drop = (x: number, y: number, blur: number, spread: number, color: string) =>
  `${x}px ${y}px ${blur}px ${spread}px ${color}`;

const footer = (colors: ThemeColors) => drop(0, 4, 8, 0, hexWithOpacity(colors.chatBubbleShadow, 0.15));

const { light, dark } = COLORS_V2;
const darkOutline = drop(0, 0, 1, 0, hexWithOpacity(dark.cardShadow2, 0.5));
const darkRim = `inset ${drop(0, 0, 0, 1, hexWithOpacity(dark.cardShadowInner, 0.04))}`;

/** Written out once: a card in a long list only looks its shadow up. */
export const SHADOWS: Record<Themes, Record<SkiaShadowType, string | undefined>> = {
  light: {
    card: drop(0, 2, 6, 2, light.cardShadow),
    chatBubble: [
      drop(6, 8, 12, -4, hexWithOpacity(light.chatBubbleShadow, 0.15)),
      drop(0, 0, 1, 0, hexWithOpacity(light.chatBubbleShadow, 0.31)),
    ].join(', '),
    footer: footer(light),
    modal: drop(0, -2, 32, -8, light.cardShadow),
    bottom: undefined,
  },
  dark: {
    card: [darkOutline, drop(0, 4, 6, 0, hexWithOpacity(dark.cardShadow2, 0.36)), darkRim].join(', '),
    chatBubble: [darkOutline, drop(0, 8, 12, -4, hexWithOpacity(dark.cardShadow2, 0.36)), darkRim].join(', '),
    footer: footer(dark),
    modal: drop(0, 16, 32, -12, hexWithOpacity(dark.cardShadow, 0.2)),
    bottom: undefined,
  },
};
