import { SPACING } from '@/ui/theme';

export const CARD_ICON_SIZE = 22;
/** From the window's edges. */
export const CARD_INSET = SPACING.s8;
export const CARD_STYLE = { paddingHorizontal: CARD_INSET };
