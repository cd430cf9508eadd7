import { Goal, UnitOfMeasurementV2 } from '@/api/enums';
import { convertMilesToKilometers, METERS_PER_KM, METERS_PER_MILE } from '@/text/units';

/** The labels that races carry, as the server spells them. */
export const RaceDistance = {
  FiveK: '5km',
  EightK: '8km',
  TenK: '10km',
  FifteenK: '15km',
  TenM: '10 Mile',
  TwentyK: '20km',
  Half: 'Half Marathon',
  TwentySixK: '26km',
  ThirtyK: '30km',
  TwentyM: '20 Mile',
  Marathon: 'Marathon',
  FiftyK: '50km',
  FortyM: '40 Mile',
  EightyK: '80km',
  FiftyM: '50 Mile',
  FiftyFiveM: '55 Mile',
  HundredK: '100km',
  HundredTenK: '110km',
  SeventyTwoM: '72 Mile',
  HundredTwentyFiveK: '125km',
  EightyFiveM: '85 MIle',
  HundredM: '100 Mile',
  TwoHundredTwentyK: '220km',
  TwoHundredFiftyK: '250km',
  Custom: 'Custom',
} as const;
export type RaceDistance = (typeof RaceDistance)[keyof typeof RaceDistance];

/** From the shortest. */
const GOAL_METERS = new Map<Goal | null | undefined, number>([
  [Goal.FiveK, 5000],
  [Goal.TenK, 10_000],
  [Goal.TenMile, 16_093],
  [Goal.Half, 21_097],
  [Goal.Full, 42_195],
  [Goal.Ultra, 50_000],
]);

export const DISTANCE_GOAL_MAP = (goal: Goal | null | undefined): number => GOAL_METERS.get(goal) ?? 5000;

/** The metres of a race with this label; 50 km for one that can't be read. */
export function RACE_DISTANCE_VALUE_MAP(label: string | null | undefined): number {
  if (label === RaceDistance.Half) return DISTANCE_GOAL_MAP(Goal.Half);
  if (label === RaceDistance.Marathon) return DISTANCE_GOAL_MAP(Goal.Full);
  const [, number = '', unit = ''] = /^(\d+(?:[.,]\d+)?)\s*(km?|mi(?:les?)?)$/i.exec(label?.trim() ?? '') ?? [];
  const count = Number(number.replace(',', '.'));
  const meters = /^k/i.test(unit) ? Math.round(count * METERS_PER_KM) : Math.floor(count * METERS_PER_MILE);
  return meters > 0 ? meters : DISTANCE_GOAL_MAP(Goal.Ultra);
}

/** The goal nearest in length; of two equally near, the shorter. */
export function recommendGoalFromRaceDistance(meters: number): Goal {
  let nearest: Goal = Goal.Race;
  let least = Infinity;
  for (const [goal, length] of GOAL_METERS) {
    if (goal && Math.abs(length - meters) < least) [nearest, least] = [goal, Math.abs(length - meters)];
  }
  return nearest;
}

interface TypedDistance {
  customRaceDistanceUnit: UnitOfMeasurementV2;
  /** Metres. */
  distanceValue: number;
}

export function convertRaceDistanceToKilometers({ customRaceDistanceUnit, distanceValue }: TypedDistance): number {
  if (distanceValue <= 0) return 0;
  return customRaceDistanceUnit === UnitOfMeasurementV2.Miles
    ? convertMilesToKilometers(distanceValue / METERS_PER_MILE)
    : distanceValue / METERS_PER_KM;
}
