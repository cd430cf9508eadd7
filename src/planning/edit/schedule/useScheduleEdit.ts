import { useNavigation } from '@react-navigation/native';

import { type UpdateParametersInput, useGetUserOnboardingDefaultsQuery } from '@/api';
import { usePlanUpdate } from '@/running/order';
import { navigateTo } from '@/services/navigation';
import { ROUTE_DAYS_AVAILABLE_PLAN_EDIT, ROUTE_LONG_RUN_DAY_PLAN_EDIT } from '@/services/routes';

import { nextScheduleStep, type WantedSchedule } from './nextScheduleStep';

/** The button of the three screens that edit the week. `alsoSent` goes along with an update. */
export function useScheduleEdit(wanted: WantedSchedule, alsoSent?: UpdateParametersInput) {
  const navigation = useNavigation();
  const planUpdate = usePlanUpdate();
  const next = nextScheduleStep(wanted, useGetUserOnboardingDefaultsQuery().data?.getActiveOrderV2);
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
        return planUpdate.update({ ...next.input, ...alsoSent });
    }
  };

  return { planUpdate, submit, asksMore: next.step === 'chooseDays' || next.step === 'chooseLongRun' };
}
