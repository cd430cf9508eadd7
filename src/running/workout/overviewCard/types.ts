import type { InstantWorkoutSummaryFragment, UnitOfMeasurementV2 } from '@/api';
import type { PlanDay } from '@/running/plan/data/usePlan';
import type { navigateTo } from '@/services/navigation';

export type PlannedWorkout = Exclude<PlanDay, { __typename: 'Rest' }>;

export type ListedWorkout = PlannedWorkout | InstantWorkoutSummaryFragment;

export interface WorkoutOverviewCardProps {
  day: ListedWorkout;
  /** The date is the short text on the card. */
  onPressViewRun: (dayId: string, isRace: boolean, date?: string) => void;
  /** The box of a locked workout was pressed. */
  onWeekLocked?: () => void;
  /** Without it a tick leads nowhere. */
  navigation?: Parameters<typeof navigateTo>[0];
  planId?: string | null;
  /** In weeks. */
  planLength?: number | null;
  /** The runner's, for the praise. */
  name?: string | null;
  /** Of its week, neither done nor skipped: the last one's tick completes the week. */
  uncompletedWorkouts?: number;
  isFinalWorkoutOfWeek?: boolean;
  /** Hides the box. */
  disableCompletion?: boolean;
  /** Offered where the box is hidden. */
  deleteWorkout?: (dayId: string) => void;
  /** The phone's own unless given. */
  unitOfMeasurement?: UnitOfMeasurementV2 | null;
}
