import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { GetUserOnboardingDefaultsDocument, planOf, useAppClient, useGetUserOnboardingDefaultsQuery } from '@/api';
import { usePlanUpdate } from '@/running/order';
import { navigateTo } from '@/services/navigation';
import { ROUTE_DAYS_AVAILABLE_PLAN_EDIT, ROUTE_LONG_RUN_DAY_PLAN_EDIT } from '@/services/routes';

import {
  carryOver,
  nextScheduleStep,
  type ScheduleOrder,
  type ScheduleStep,
  type WantedSchedule,
} from './nextScheduleStep';

/** The button of the three screens that edit the week. */
export function useScheduleEdit(wanted: WantedSchedule) {
  const navigation = useNavigation();
  const client = useAppClient();
  const planUpdate = usePlanUpdate();
  const asked = useGetUserOnboardingDefaultsQuery().data?.getActiveOrderV2;
  // The plan that the choice began with: what another phone changes meanwhile wasn't chosen here.
  const [opened, setOpened] = useState<ScheduleOrder | null | undefined>(
    () => planOf(client).current().data?.getActiveOrderV2,
  );
  if (!opened && asked) setOpened(asked);
  const next = nextScheduleStep(wanted, opened);

  const ask = ({ ability, runsPerWeek }: WantedSchedule, step: ScheduleStep) => {
    if (step.step === 'chooseDays') navigateTo(navigation, ROUTE_DAYS_AVAILABLE_PLAN_EDIT, { ability, runsPerWeek });
    if (step.step === 'chooseLongRun')
      navigateTo(navigation, ROUTE_LONG_RUN_DAY_PLAN_EDIT, { ability, runsPerWeek, daysAvailable: step.days });
  };

  /** What to send, if the choice still fits the plan. Else the runner is asked for what doesn't. */
  const check = async () => {
    const { data } = await client.query({ query: GetUserOnboardingDefaultsDocument, fetchPolicy: 'network-only' });
    const now = data?.getActiveOrderV2;
    if (!now) throw new Error('There is no plan');
    const wantedNow = carryOver(wanted, opened, now);
    const step = nextScheduleStep(wantedNow, now);
    if (step.step === 'update') return step.input;
    if (!navigation.isFocused()) throw new Error('The choice no longer fits the plan');
    setOpened(now);
    if (step.step === 'unchanged') planUpdate.leave();
    else ask(wantedNow, step);
    return false;
  };

  const submit = () => {
    if (next.step === 'unchanged') return planUpdate.leave();
    if (next.step === 'update') return planUpdate.update(check);
    // The next screen begins with the plan that is known by then.
    const now = planOf(client).current().data?.getActiveOrderV2;
    return ask(now ? carryOver(wanted, opened, now) : wanted, next);
  };

  const asksMore = next.step === 'chooseLongRun' || (next.step === 'chooseDays' && !wanted.days);
  return { planUpdate, submit, asksMore };
}
