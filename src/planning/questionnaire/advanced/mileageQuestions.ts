import { DEFAULT_LONGEST_RUN_RANGE, LongestRunSelection } from './LongestRunSelection';
import { DEFAULT_WEEKLY_MILEAGE_RANGE, WeeklyMileageSelection } from './WeeklyMileageSelection';

/** What tells the two questions apart, under the name of each one's answer. */
export const MILEAGE_QUESTIONS = {
  longestRun: {
    Selection: LongestRunSelection,
    fallbackRange: DEFAULT_LONGEST_RUN_RANGE,
    eventName: 'Update Longest Run Pressed',
  },
  weeklyMileage: {
    Selection: WeeklyMileageSelection,
    fallbackRange: DEFAULT_WEEKLY_MILEAGE_RANGE,
    eventName: 'Update Weekly Mileage Pressed',
  },
};

export type MileageAnswer = keyof typeof MILEAGE_QUESTIONS;
