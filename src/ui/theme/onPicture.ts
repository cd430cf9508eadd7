import { hexWithOpacity } from './colorMath';
import { COLORS_V2 } from './colors';

/** Keeps white letters legible on a bright photo or map. The iPhone draws no shadow that has no offset. */
export const ON_PICTURE = {
  textShadowColor: hexWithOpacity(COLORS_V2.primary.black, 0.6),
  textShadowRadius: 8,
  textShadowOffset: { width: 0, height: 0 },
};
