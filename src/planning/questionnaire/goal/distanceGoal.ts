/*
 * Turns a chosen or typed distance into the pair of values the next screens expect, and tells
 * which typed distances are allowed. customDistanceGoal tests against the very range that
 * customDistanceRange gives for display, so what the runner reads and what is accepted can't drift
 * apart.
 */
import { type Goal, UnitOfMeasurementV2 } from '@/api/enums';
import type { OnboardingParams } from '@/running/questions/answers';
import { plainNumber, roundToDecimalPlace } from '@/text/numbers';
import { convertMilesToKilometers, METERS_PER_KM, MILE_PER_KM } from '@/text/units';

import { MAX_V2_MODEL_PLAN_DISTANCE, MIN_V2_MODEL_PLAN_DISTANCE } from '../planModel';
import { DISTANCE_GOAL_MAP } from '../races/distances';

/**
 * distanceGoal is in kilometres whatever the unit says; the unit records how the runner entered
 * it. Ten miles become about 16.09 with the unit Miles.
 */
type DistanceGoal = Required<Pick<OnboardingParams, 'distanceGoal' | 'distanceGoalUnit'>>;

const MIN_KM = MIN_V2_MODEL_PLAN_DISTANCE / METERS_PER_KM;
const MAX_KM = MAX_V2_MODEL_PLAN_DISTANCE / METERS_PER_KM;

export const fixedDistanceGoal = (goal: Goal): DistanceGoal => ({
  distanceGoal: DISTANCE_GOAL_MAP(goal) / METERS_PER_KM,
  distanceGoalUnit: UnitOfMeasurementV2.Kilometers,
});

/** As the runner reads it: 3.1 to 31.1 miles. */
export function customDistanceRange(unit: UnitOfMeasurementV2) {
  const factor = unit === UnitOfMeasurementV2.Miles ? MILE_PER_KM : 1;
  return { min: roundToDecimalPlace(MIN_KM * factor, 1), max: roundToDecimalPlace(MAX_KM * factor, 1) };
}

/** Nothing outside the range. Its ends in miles lie just beyond what the engine builds, and are brought within that. */
export function customDistanceGoal(text: string, unit: UnitOfMeasurementV2): DistanceGoal | undefined {
  const typed = parseFloat(plainNumber(text));
  // Rounded for the comparison alone, so that the ends as shown are accepted: 31.14 miles counts
  // as 31.1 and passes, 31.2 doesn't.
  const shown = roundToDecimalPlace(typed, 1);
  const { min, max } = customDistanceRange(unit);
  // Written as a negation because of NaN, which empty or wordy text gives. Every comparison with
  // NaN is false, so it is refused here, whereas a test for too small or too large would let it
  // through.
  if (!(shown >= min && shown <= max)) return undefined;
  const kilometers = unit === UnitOfMeasurementV2.Miles ? convertMilesToKilometers(typed) : typed;
  // 3.1 miles are about 4.99 km and 31.1 about 50.05, just past the limits their rounding came
  // from, so the result is drawn back to the nearer limit.
  return { distanceGoal: Math.min(Math.max(kilometers, MIN_KM), MAX_KM), distanceGoalUnit: unit };
}
