import type { IconName } from '@/ui/Icon';

import { getWorkoutDayType, WorkoutType } from './day';

export const WORKOUT_ICONS: Record<WorkoutType, IconName> = {
  RUN: 'run',
  STRENGTH: 'strength',
  MOBILITY: 'mobility',
  PILATES: 'pilates',
};

/** Stands for the day's kind of workout. */
export const getWorkoutIcon = (day: object): IconName => WORKOUT_ICONS[getWorkoutDayType(day) ?? WorkoutType.Run];
