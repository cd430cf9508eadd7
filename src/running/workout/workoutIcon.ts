import type { IconName } from '@/ui/Icon';

import { getWorkoutDayType, WorkoutType } from './day';

const ICONS: Record<WorkoutType, IconName> = {
  RUN: 'run',
  STRENGTH: 'strength',
  MOBILITY: 'mobility',
  PILATES: 'pilates',
};

/** Stands for the day's kind of workout. */
export const getWorkoutIcon = (day: object): IconName => ICONS[getWorkoutDayType(day) ?? WorkoutType.Run];
