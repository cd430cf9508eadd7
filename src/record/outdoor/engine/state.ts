import { ActivityStatus, type Coordinate, type Waypoint, WaypointType } from '@/running/recording/model';
import { NEVER } from '@/text/units';

import { calculateLapCompletePercentage } from '../../engine/progress';
import { currentStep } from '../../engine/recording';
import type { Stopwatch } from '../../engine/stopwatch';
import type { LocationLoss } from '../../location/lossWatch';
import type { Intake } from './intake';
import { NOTHING_RECORDED } from './nothingRecorded';
import { averageSpeedOf, distanceOf, positionOf, type Run } from './run';
import type { OutdoorState } from './types';

const orZero = (time: number) => (time === NEVER ? 0 : time);

/** A run as the screens show it. */
export function stateOf(
  run: Run | undefined,
  intake: Intake | undefined,
  { times }: Stopwatch,
  loss: LocationLoss | undefined,
): OutdoorState {
  if (!run) return NOTHING_RECORDED;
  const movingTime = orZero(times.elapsedMovingTime);
  const lapMovingTime = orZero(times.lapMovingTime);
  const atLastFix = intake?.figures ?? NOTHING_RECORDED;
  const { lapDistance } = atLastFix;
  // After a weak signal the next fix makes up for the way, and after any other loss none does.
  const { currentSpeed, averageSpeed, lapAverageSpeed } =
    loss && loss !== 'weak'
      ? {
          currentSpeed: 0,
          averageSpeed: averageSpeedOf(distanceOf(run), movingTime),
          lapAverageSpeed: averageSpeedOf(lapDistance, lapMovingTime),
        }
      : atLastFix;
  return {
    ...NOTHING_RECORDED,
    activityStatus: run.status,
    activity: run.activity,
    movingTime,
    distance: distanceOf(run),
    locationLoss: loss ?? null,
    averageSpeed,
    currentSpeed,
    lapMovingTime,
    lapDistance,
    lapAverageSpeed,
    laps: run.laps,
    flatSteps: run.flatSteps,
    currentStepIndex: run.currentStepIndex,
    isAutoPaused: run.status === ActivityStatus.PAUSED && !!run.isAutoPaused,
    lapCompletePercentage: calculateLapCompletePercentage({
      step: currentStep(run),
      elapsedMovingTime: movingTime,
      lapMovingTime,
      lapDistance,
    }),
  };
}

/** The positions of the fixes, for a map: the same list until a waypoint is added, and no work until somebody asks. */
export function createRoute() {
  let source: readonly Waypoint[] | undefined;
  let taken = 0;
  let route: Coordinate[] = [];

  return (run: Run | undefined): Coordinate[] => {
    if (run?.waypoints !== source) [source, taken, route] = [run?.waypoints, 0, []];
    // Among the repeated ones, fixes that were held up may still find their place.
    const settled = run?.repeatsFrom ?? run?.waypoints.length ?? 0;
    if (source && settled > taken) {
      const fixes = source.slice(taken, settled).filter(({ type }) => type !== WaypointType.LAP_END);
      route = route.concat(fixes.map(positionOf));
      taken = settled;
    }
    return route;
  };
}
