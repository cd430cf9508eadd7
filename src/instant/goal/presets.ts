import { InstantWorkoutGoal, UnitOfMeasurementV2 } from '@/api/enums';
import { getEstimatedRaceTimeTypeDistance } from '@/running/questions/raceTime';
import type { ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { getTimeStringFromSeconds, ONE_MIN_SEC } from '@/text/time';
import { convertKilometersToMiles, METERS_PER_KM, METERS_PER_MILE } from '@/text/units';
import type { AppRadioOption } from '@/ui/AppRadioGroup';

type Limits = Pick<
  RouteParams[typeof ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS],
  'goal' | 'uom' | 'mileageBounds' | 'durationBounds'
>;

const texts = strings.instantWorkouts.goalPresetsScreen;

const KILOMETERS = [
  { label: texts.fiveK, value: 5 * METERS_PER_KM },
  { label: texts.tenK, value: 10 * METERS_PER_KM },
  { label: texts.fifteenK, value: 15 * METERS_PER_KM },
];
const MILES = [
  { label: texts.threeMile, value: 3 * METERS_PER_MILE },
  { label: texts.fiveMile, value: 5 * METERS_PER_MILE },
  { label: texts.tenMile, value: 10 * METERS_PER_MILE },
];
const DURATIONS = Array.from({ length: 8 }, (_, index) => (index + 1) * 15 * ONE_MIN_SEC);

/** The common goals that suit the run type, in metres or seconds. */
export function getPresets({ goal, uom, mileageBounds, durationBounds }: Limits): AppRadioOption<number>[] {
  if (goal === InstantWorkoutGoal.Duration) {
    const suitable = DURATIONS.filter((value) => value >= durationBounds.min && value <= durationBounds.max);
    return suitable.map((value) => ({ label: getTimeStringFromSeconds(value), value }));
  }
  const isMetric = uom === UnitOfMeasurementV2.Kilometers;
  const { max } = mileageBounds;
  const longest = isMetric ? max * METERS_PER_KM : convertKilometersToMiles(max) * METERS_PER_MILE;
  return [
    ...(isMetric ? KILOMETERS : MILES),
    { label: texts.halfMarathon, info: texts.halfMarathonLabel(uom), value: getEstimatedRaceTimeTypeDistance('HALF') },
    { label: texts.marathon, info: texts.marathonLabel(uom), value: getEstimatedRaceTimeTypeDistance('MARATHON') },
  ].filter(({ value }) => value <= longest);
}
