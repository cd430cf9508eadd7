import { Platform, type TextStyle } from 'react-native';

import { hexWithOpacity } from './colorMath';
import { COLORS_V2 } from './colors';

const RADIUS = 8;

/**
 * Phones cut off what a text draws outside its box: the shadow would end in straight edges. Android can be told not to;
 * on iOS the box is larger, and takes no more room.
 */
const UNCUT = Platform.select({
  web: {},
  android: { overflow: 'visible' } as const,
  ios: { padding: RADIUS, margin: -RADIUS },
});

/** Keeps white letters legible on a bright photo or map. The iPhone draws no shadow that has no offset. */
export const ON_PICTURE: TextStyle = {
  textShadowColor: hexWithOpacity(COLORS_V2.primary.black, 0.6),
  textShadowRadius: RADIUS,
  textShadowOffset: { width: 0, height: 0 },
  ...UNCUT,
};
