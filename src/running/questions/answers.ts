import type { Ability, DaysOfWeek, Goal, RaceTerrain, TrainingMode, UnitOfMeasurementV2 } from '@/api/enums';
import type { CalendarDay } from '@/services/calendarDay';
import type { ROUTE_C25K_LEVEL, ROUTE_WHATS_YOUR_RACE_TIME, ROUTE_WHATS_YOUR_RUNNING_ABILITY } from '@/services/routes';

/** The race that a runner trains for. */
export interface ChosenRace {
  raceId?: string;
  raceName?: string;
  raceDate?: CalendarDay;
  /** Its kilometres and terrain, by which a plan of the catalogue is chosen. */
  raceKm?: number;
  raceTerrain?: RaceTerrain;
}

/**
 * The answers so far. Each step receives them as its route's parameters and hands on a copy with its own. Distances are
 * kilometres, whichever unit the runner sees.
 */
export interface OnboardingParams extends ChosenRace {
  engineVersion?: number;
  distanceGoal?: number;
  /** The unit in which the runner chose the goal. */
  distanceGoalUnit?: UnitOfMeasurementV2;
  terrain?: RaceTerrain;
  ability?: Ability;
  /** The date of birth and the gender may be skipped. */
  isOptional?: boolean;
  /** "25:00" or "1:45:00". */
  currentRaceTime?: string;
  /** The distance's label, such as "10km". */
  currentRaceTimeType?: string;
  runsPerWeek?: number;
  daysAvailable?: DaysOfWeek[];
  longRunDay?: DaysOfWeek;
  startDate?: CalendarDay;
  /** The start was still to come when it was chosen, so it must be when the plan is ordered, if need be days later. */
  startsAhead?: boolean;
  overrideStartDay?: boolean;
  endDate?: CalendarDay;
  uom?: UnitOfMeasurementV2;
  trainingMode?: TrainingMode;
  weeklyMileage?: number;
  longestRun?: number;
  sharePlan?: SharePlanParams;
}

/** The answers on the way to a plan of the catalogue. */
export interface OnboardingParamsV1 extends OnboardingParams {
  goal?: Goal;
  planId?: string;
  /** A link has named the plan, so none is recommended. */
  fromDeepLink?: boolean;
  isReturningToRunning?: boolean;
  /** Where the testimonial leads. */
  nextScreen?: typeof ROUTE_C25K_LEVEL | typeof ROUTE_WHATS_YOUR_RACE_TIME | typeof ROUTE_WHATS_YOUR_RUNNING_ABILITY;
  /** This way's name for `longRunDay`. */
  longRun?: DaysOfWeek;
  raceDay?: DaysOfWeek;
  raceDistName?: string;
  /** In weeks. */
  planLength?: number;
}

/** Only the newer engine's plans have these. */
type SharedGoal = Pick<
  OnboardingParams,
  'distanceGoal' | 'distanceGoalUnit' | 'terrain' | 'startDate' | 'endDate' | 'trainingMode'
>;

/** A friend's plan that the runner copies: its days and dates, and not how far the friend runs. */
export interface SharePlanParams extends ChosenRace, SharedGoal {
  orderId?: string;
  orderOwnerName: string;
  /** The runner's own where it is known, else the friend's, as far as the runner's race time allows it. */
  ability: Ability;
  runsPerWeek: number;
  daysAvailable: DaysOfWeek[];
  longRunDay: DaysOfWeek;
  raceDay?: DaysOfWeek;
}
