import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { type UpdateParametersInput, useGetUserOnboardingDefaultsQuery } from '@/api';
import { usePlanUpdate } from '@/running/order';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { navigateTo } from '@/services/navigation';
import { ROUTE_DAYS_AVAILABLE_PLAN_EDIT, ROUTE_LONG_RUN_DAY_PLAN_EDIT } from '@/services/routes';

import { chosenIn, misfitIn, type WeekAnswers, weekOf, type WeekOrder } from './week';

/** The button of the three screens that edit the week. What no longer fits is asked for next; then all is sent. */
export function useScheduleEdit(answers: WeekAnswers, restOf?: (order: PlanOrder) => UpdateParametersInput) {
  const navigation = useNavigation();
  const planUpdate = usePlanUpdate();
  const order = useGetUserOnboardingDefaultsQuery().data?.getActiveOrderV2;
  // What another phone changes while the question is open wasn't chosen here.
  const [opened, setOpened] = useState(order);
  if (!opened && order) setOpened(order);
  const chosen = chosenIn(answers, opened);
  const misfit = misfitIn({ ...weekOf(order), ...chosen });

  /** Asks for what doesn't fit the given plan, and answers whether there was anything. */
  const askForMisfit = (now: WeekOrder | null | undefined) => {
    const week = { ...weekOf(now), ...chosen };
    const missing = misfitIn(week);
    if (!missing) return false;
    if (!navigation.isFocused()) throw new Error('The choice no longer fits the plan');
    const params = {
      ability: chosen.runningAbility ?? now?.runningAbility ?? answers.ability,
      runsPerWeek: week.runsPerWeek ?? answers.runsPerWeek,
    };
    if (missing === 'days') navigateTo(navigation, ROUTE_DAYS_AVAILABLE_PLAN_EDIT, params);
    else navigateTo(navigation, ROUTE_LONG_RUN_DAY_PLAN_EDIT, { ...params, daysAvailable: week.daysOfWeekRun });
    return true;
  };

  const submit = () => {
    if (Object.keys(chosen).length === 0 && misfit !== 'days') planUpdate.leave();
    else if (!askForMisfit(order))
      void planUpdate.update(chosen, (now) => !askForMisfit(now) && (restOf ?? weekOf)(now));
  };

  return { planUpdate, submit, misfit };
}
