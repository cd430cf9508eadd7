import type { ComponentType, ReactNode } from 'react';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { ActivityLap, ActivityStatus } from '@/running/recording/model';

import type { Figure } from '../RecordMetric';
import type { PlaceInWorkout } from './StepRows';

/** What a header shows of the run and of its current lap. A column without a value is left out. */
export interface RunFigures {
  distanceUnits: UnitOfMeasurementV2;
  totalDistance?: Figure;
  movingTime?: Figure;
  averagePace?: Figure;
  averageSpeed?: Figure;
  lapDistance?: Figure;
  lapMovingTime?: Figure;
  lapPace?: Figure;
  lapSpeed?: Figure;
  estimatedDistance?: boolean;
  estimatedSpeed?: boolean;
}

/** Tells its child how many per cent of the current step are done. They grow with nearly every tick, so it redraws alone. */
export type WithProgress = ComponentType<{ children: (percentage: number) => ReactNode }>;

export interface RecordHeaderProps extends PlaceInWorkout {
  activityStatus: ActivityStatus;
  figures: RunFigures;
  laps: readonly ActivityLap[];
  averageSpeedMS: number;
  WithProgress: WithProgress;
}
