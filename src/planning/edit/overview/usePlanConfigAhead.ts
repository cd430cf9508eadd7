import { useGetV2EnginePlanConfigDataQuery } from '@/api';
import { TrainingMode } from '@/api/enums';
import type { PlanOrder } from '@/running/plan/data/usePlan';

import { allowedAbilitiesInput } from '../profile/allowedAbilitiesInput';
import { planLoadOf } from './runningRows';

function variablesOf(order: PlanOrder) {
  const load = planLoadOf(order);
  const abilities = allowedAbilitiesInput(order);
  if (!load || !abilities) return undefined;
  const { existingTrainingMode: trainingMode = TrainingMode.Optimal, engineVersion: _, ...plan } = load;
  return { defaultMileagesInput: { ...plan, trainingMode }, allowedAbilitiesInput: abilities };
}

/** Asks what the plan allows before an edit screen does, which then finds the answer in the cache. */
export function usePlanConfigAhead(order: PlanOrder | undefined): void {
  const variables = order && variablesOf(order);
  useGetV2EnginePlanConfigDataQuery({ variables, skip: !variables });
}
