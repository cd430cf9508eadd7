import { useWindowDimensions } from 'react-native';

import type { TextSizes } from './types';

/** How much larger than usual the phone's owner wants texts. */
export const useFontScale = (): number => useWindowDimensions().fontScale;

/** Phones enlarge their texts themselves. */
export const useEnlargedText = (_sizes: TextSizes, _limit: number): TextSizes | undefined => undefined;

/** Phones shrink a text that doesn't fit themselves. */
export const shrinkToFit = undefined;
