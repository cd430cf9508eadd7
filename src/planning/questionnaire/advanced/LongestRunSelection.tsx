/*
 * Sets up the shared mileage question for the longest run, with its texts, a slider from 0 to 30
 * km and a starting value of 10 km.
 */
import { strings } from '@/text';

import type { MileageRange } from './mileage';
import { MileageSelection, type MileageSelectionProps } from './MileageSelection';

const DEFAULT_LONGEST_RUN = 10;
const SLIDER_BOUNDS = { min: 0, max: 30 };

/** In force while the server has given none. */
export const DEFAULT_LONGEST_RUN_RANGE: MileageRange = { ...SLIDER_BOUNDS, default: DEFAULT_LONGEST_RUN };

/**
 * The scale stays fixed, whatever bounds the props bring.
 */
export function LongestRunSelection(props: MileageSelectionProps) {
  const texts = strings.longestRun;
  return <MileageSelection texts={texts} label={texts.currentLongestRun} scale={SLIDER_BOUNDS} {...props} />;
}
