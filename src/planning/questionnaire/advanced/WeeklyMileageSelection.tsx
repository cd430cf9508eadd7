/*
 * Sets up the shared mileage question for the weekly distance, with its texts, a slider from 0 to
 * 100 km and a starting value of 30 km.
 */
import { strings } from '@/text';

import type { MileageRange } from './mileage';
import { MileageSelection, type MileageSelectionProps } from './MileageSelection';

const DEFAULT_WEEKLY_MILEAGE = 30;
const SLIDER_BOUNDS = { min: 0, max: 100 };

/** In force while the server has given none. */
export const DEFAULT_WEEKLY_MILEAGE_RANGE: MileageRange = { ...SLIDER_BOUNDS, default: DEFAULT_WEEKLY_MILEAGE };

/**
 * The scale stays fixed, whatever bounds the props bring.
 */
export function WeeklyMileageSelection(props: MileageSelectionProps) {
  const texts = strings.weeklyMileage;
  return <MileageSelection texts={texts} label={texts.currentWeeklyMileage} scale={SLIDER_BOUNDS} {...props} />;
}
