import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { planOf, useAppClient, useGetUserOnboardingDefaultsQuery } from '@/api';
import { usePlanUpdate } from '@/running/order';
import { navigateTo } from '@/services/navigation';
import { ROUTE_DAYS_AVAILABLE_PLAN_EDIT, ROUTE_LONG_RUN_DAY_PLAN_EDIT } from '@/services/routes';

import { nextScheduleStep, type WantedSchedule } from './nextScheduleStep';

/** The plan that the screen was opened with: what another phone changes meanwhile wasn't chosen here. */
function useOrderAtOpening() {
  const client = useAppClient();
  const [order] = useState(() => planOf(client).current().data?.getActiveOrderV2);
  const asked = useGetUserOnboardingDefaultsQuery().data?.getActiveOrderV2;
  return order ?? asked;
}

/** The button of the three screens that edit the week. */
export function useScheduleEdit(wanted: WantedSchedule) {
  const navigation = useNavigation();
  const planUpdate = usePlanUpdate();
  const next = nextScheduleStep(wanted, useOrderAtOpening());
  const { ability, runsPerWeek } = wanted;

  const submit = () => {
    switch (next.step) {
      case 'chooseDays':
        return navigateTo(navigation, ROUTE_DAYS_AVAILABLE_PLAN_EDIT, { ability, runsPerWeek });
      case 'chooseLongRun':
        return navigateTo(navigation, ROUTE_LONG_RUN_DAY_PLAN_EDIT, { ability, runsPerWeek, daysAvailable: next.days });
      case 'unchanged':
        return planUpdate.leave();
      case 'update':
        return planUpdate.update(next.input);
    }
  };

  return { planUpdate, submit, asksMore: next.step === 'chooseDays' || next.step === 'chooseLongRun' };
}
