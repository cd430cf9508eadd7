import { Ability } from '@/api/enums';
import { isC25KAbility, isC25KPlan, V1_TO_V2_PARAMS_PLAN_MAP } from '@/running/plan/rules/planIds';
import type { ChosenRace } from '@/running/questions/answers';
import { strings } from '@/text';

type Maybe<T> = T | null | undefined;

interface ListedPlan {
  id: string;
  /** Kilometres; 0 or none for a plan without a race. */
  raceDistance?: Maybe<number>;
}

const HIDDEN_PLAN_IDS = ['EIGHT_WEEK_HALF', 'TWELVE_WEEK_FULL'];

/** A filter is one race distance, but for these, which stand for several. */
const FIVE_OR_TEN = 10;
const ULTRA = 50;

function filterOf(distance: Maybe<number>): number {
  return distance === 5 ? FIVE_OR_TEN : Math.min(distance ?? 0, ULTRA);
}

/** Shortest first, and no distance last. */
const byDistance = (a: Maybe<number>, b: Maybe<number>) => Number(!a) - Number(!b) || (a ?? 0) - (b ?? 0);

export function getFilterText(distance: number): string {
  const { generalFitness, halfMarathon, fullMarathon, fiveTen, ultra } = strings.common;
  const names: Partial<Record<number, string>> = {
    0: generalFitness,
    21.1: halfMarathon,
    42.2: fullMarathon,
    16.09: '10 mi',
    [FIVE_OR_TEN]: fiveTen,
    [ULTRA]: ultra,
  };
  return names[filterOf(distance)] ?? `${distance}km`;
}

export const generateFilters = (plans: Maybe<readonly ListedPlan[]>): number[] =>
  [...new Set(plans?.map(({ raceDistance }) => filterOf(raceDistance)))].sort(byDistance);

export const generateFilteredPlans = <Plan extends ListedPlan>(
  filter: number | undefined,
  plans: Maybe<readonly Plan[]>,
): Plan[] | undefined =>
  plans
    ?.filter(({ raceDistance }) => filter === undefined || filterOf(raceDistance) === filter)
    .filter(({ id }) => !HIDDEN_PLAN_IDS.includes(id))
    .sort((a, b) => byDistance(a.raceDistance, b.raceDistance));

const distanceTo = ({ raceDistance }: ListedPlan, raceKm: number) => Math.abs((raceDistance ?? 0) - raceKm);

/** The plan that the runner has named, or else the one that fits their race best, comes before all others. */
export function bestFirst<Plan extends ListedPlan>(
  plans: Plan[],
  { planId, raceKm, raceTerrain }: ChosenRace & { planId?: string },
): Plan[] {
  const isOnTerrain = ({ id }: Plan) =>
    (raceTerrain === 'Hilly') === (V1_TO_V2_PARAMS_PLAN_MAP(id)?.terrain === 'Hilly');
  const byFit = (a: Plan, b: Plan) =>
    distanceTo(a, raceKm!) - distanceTo(b, raceKm!) || Number(isOnTerrain(b)) - Number(isOnTerrain(a));
  const best = plans.find(({ id }) => id === planId) ?? (raceKm ? [...plans].sort(byFit)[0] : undefined);
  return best ? [best, ...plans.filter((plan) => plan !== best)] : plans;
}

/** The race, for a plan of its distance. Any other plan may at most lead up to it, and doesn't bear its name. */
export function raceOf(plan: ListedPlan, plans: readonly ListedPlan[], race: ChosenRace): ChosenRace {
  const { raceKm } = race;
  if (!raceKm) return race;
  return distanceTo(plan, raceKm) <= Math.min(...plans.map((each) => distanceTo(each, raceKm))) ? race : {};
}

export function planIsDisabled(
  plan: { id: string; excludedAbilities?: Maybe<readonly Maybe<Ability>[]> },
  ability: Maybe<Ability>,
): boolean {
  if (!ability) return true;
  if (isC25KAbility(ability)) return !isC25KPlan(plan.id);
  if (ability === Ability.Beginner && isC25KPlan(plan.id)) return false;
  return !!plan.excludedAbilities?.includes(ability);
}
