import type { GetPlansQuery } from '@/api';

import type { PlanStartNewCardProps } from './PlanStartNewCard';

type Maybe<T> = T | null | undefined;

export const POST_RACE_RECOVERY_PLAN_ID = 'POST_MARATHON_RECOVERY_PLAN';
const CLOSING_PLAN_ID = 'WINTER_MAINTENANCE';
const BY_DISTANCE = ['EIGHT_WEEK_5K_IMPROVEMENT', 'TEN_WEEK_10K_IMPROVEMENT', 'TWELVE_WEEK_HALF', 'SIXTEEN_WEEK_FULL'];

export type CataloguePlan = Omit<NonNullable<GetPlansQuery['plansV2']>[number], 'excludedAbilities' | 'enabledInApp'>;

export interface NextPlanActions {
  onPressLearnMore: (about: { title: string; tagline: string; description: string }) => void;
  onPressStartPlan: (plan: { id: string }) => void;
}

export interface NextPlans extends NextPlanActions {
  plans?: Maybe<readonly CataloguePlan[]>;
  /** By a plan's id the race time that it could lead to, and under "assumptions" what those rest on. */
  predictedPlanTimes?: Maybe<readonly Maybe<{ key?: Maybe<string>; value?: Maybe<string> }>[]>;
  /** Puts the recovery plan first. */
  showPrPlan?: boolean;
}

/** What the "Learn more" page says of a plan. */
export const aboutPlan = ({ shortPlanName, salesline, description }: CataloguePlan) => ({
  title: shortPlanName ?? '',
  tagline: salesline ?? '',
  description: description ?? '',
});

export function cardOf(plan: CataloguePlan, actions: NextPlanActions): PlanStartNewCardProps {
  return {
    ...plan,
    subtitle: plan.salesline,
    onPressStartPlan: () => actions.onPressStartPlan({ id: plan.id }),
    onPressLearnMore: () => actions.onPressLearnMore(aboutPlan(plan)),
  };
}

/** What a runner could train for next, in the order shown. */
export function nextPlanCards({ plans, predictedPlanTimes, showPrPlan, ...actions }: NextPlans) {
  const predictions = predictedPlanTimes?.filter((prediction) => !!prediction) ?? [];
  const predictedRaceAssumption = predictions.find(({ key }) => key === 'assumptions')?.value;

  const cardFor = (id: Maybe<string>, predictedRaceTime?: Maybe<string>): PlanStartNewCardProps[] => {
    const plan = plans?.find((other) => other.id === id);
    if (!plan) return [];
    const card = cardOf(plan, actions);
    return [predictedRaceTime ? { ...card, subtitle: '', predictedRaceTime, predictedRaceAssumption } : card];
  };

  return [
    ...(showPrPlan ? cardFor(POST_RACE_RECOVERY_PLAN_ID) : []),
    ...predictions
      .sort((a, b) => BY_DISTANCE.indexOf(a.key ?? '') - BY_DISTANCE.indexOf(b.key ?? ''))
      .flatMap(({ key, value }) => cardFor(key, value)),
    ...cardFor(CLOSING_PLAN_ID),
  ];
}
