import { Ability, RaceTerrain, RunType, TrainingMode } from '@/api/enums';
import { daysBetween } from '@/services/calendarDay';
import { today } from '@/services/today';
import { getDateString } from '@/text/calendar';
import type { Moment } from '@/text/dates';
import { KM_PER_MILE } from '@/text/units';

import { BASELINE_PLAN_ID } from './constants';

type Maybe<T> = T | null | undefined;

const NEW_TO_RUNNING = 'NEW_TO_RUNNING';
const RETURNING_TO_RUNNING = 'RETURNING_TO_RUNNING';
const FIVE_K = 'EIGHT_WEEK_5K_IMPROVEMENT';
const TEN_K = 'TEN_WEEK_10K_IMPROVEMENT';
const TEN_MILE = 'TWELVE_WEEK_TEN_MILE';
const HALF = 'TWELVE_WEEK_HALF';
const MARATHON = 'SIXTEEN_WEEK_FULL';
const FIFTY_K = 'SIXTEEN_WEEK_50K';

export const isReturningPlan = (planId: Maybe<string>): boolean => planId === RETURNING_TO_RUNNING;

export const isC25KPlan = (planId: Maybe<string>): boolean => planId === NEW_TO_RUNNING || isReturningPlan(planId);

export const isC25KAbility = (ability: Maybe<Ability>): boolean =>
  ability === Ability.NewToRunning || ability === Ability.ReturningToRunning;

/** The one race whose title leaves out the distance: everybody knows how far they signed up for. */
export const is250UltraPlanRace = ({ planId, runType }: { planId: Maybe<string>; runType: Maybe<RunType> }): boolean =>
  planId === 'SIXTEEN_WEEK_250K' && runType === RunType.Race;

interface DistanceGoal {
  /** In kilometres. */
  distance: number;
  terrain: RaceTerrain;
}

const DISTANCE_GOALS: Record<string, DistanceGoal> = {
  [FIVE_K]: { distance: 5, terrain: RaceTerrain.Flat },
  [TEN_K]: { distance: 10, terrain: RaceTerrain.Flat },
  [TEN_MILE]: { distance: 10 * KM_PER_MILE, terrain: RaceTerrain.Flat },
  [HALF]: { distance: 21.1, terrain: RaceTerrain.Flat },
  HILLY_HALF: { distance: 21.1, terrain: RaceTerrain.Hilly },
  [MARATHON]: { distance: 42.2, terrain: RaceTerrain.Flat },
  HILLY_FULL: { distance: 42.2, terrain: RaceTerrain.Hilly },
  [FIFTY_K]: { distance: 50, terrain: RaceTerrain.Flat },
};

/** The goal by which the newer engine builds a catalogue plan; nothing for plans that only the older one knows. */
export const V1_TO_V2_PARAMS_PLAN_MAP = (planId: string): DistanceGoal | undefined => DISTANCE_GOALS[planId];

/** Beginners only train in the way that suits them best. */
export function getAllowedTrainingModes(ability?: Maybe<Ability>): TrainingMode[] {
  if (ability === Ability.Beginner) return [TrainingMode.Optimal];
  if (ability === Ability.Intermediate) return [TrainingMode.Optimal, TrainingMode.Balanced];
  return [TrainingMode.Optimal, TrainingMode.Balanced, TrainingMode.Lifestyle];
}

const SUGGESTED: Partial<Record<Ability, string[]>> = {
  BEGINNER: [FIVE_K, TEN_K],
  INTERMEDIATE: [FIVE_K, HALF],
  ADVANCED: [FIVE_K, MARATHON],
  ELITE: [FIVE_K, MARATHON],
};
const SUGGESTED_TO_ALL = [FIVE_K, TEN_K, HALF, MARATHON];

/** Nothing from a catalogue without its six basic plans: those are then on their way, or this is another catalogue. */
export function getSuggestedPlans<Plan extends { id: string }>({
  plans,
  ability,
}: {
  plans: readonly Plan[];
  ability?: Maybe<Ability>;
}): Plan[] {
  const find = (id: string) => plans.find((plan) => plan.id === id);
  if (![NEW_TO_RUNNING, RETURNING_TO_RUNNING, ...SUGGESTED_TO_ALL].every(find)) return [];
  return ((ability && SUGGESTED[ability]) || SUGGESTED_TO_ALL).map((id) => find(id)!);
}

const WEEKS_FOR_BASELINE = 18;

/** The baseline plan needs time before the marathon plan that follows it. */
export function filterBaselineMarathonPlan(planIds: readonly string[], raceDate?: Maybe<Moment>): readonly string[] {
  const raceDay = raceDate && getDateString(raceDate);
  const hasTime = !raceDay || daysBetween(today(), raceDay) >= WEEKS_FOR_BASELINE * 7;
  return hasTime ? planIds : planIds.filter((id) => id !== BASELINE_PLAN_ID);
}
