import type { DaysOfWeek, StrengthAbility, StrengthGoal } from '@/api/enums';

/** The answers, which each question hands on with its own as the next route's parameters. */
export interface StrengthOnboardingParams {
  ability: StrengthAbility;
  goal: StrengthGoal;
  /** Minutes. */
  sessionLength: string;
  /** Sessions per week. */
  numberOfDays: number;
  /** From Monday to Sunday. */
  daysAvailable: DaysOfWeek[];
}
