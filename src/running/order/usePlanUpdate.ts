import { useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { type UpdateParametersInput, useAppClient, useUpdateParametersMutation } from '@/api';
import type { RefetchList } from '@/api/client/AppClient';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACCOUNT_UNITS_EDIT, ROUTE_PLAN_EDIT_OVERVIEW } from '@/services/routes';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

import { type OrderAnswer, useOrderWait } from './useOrderWait';

interface PlanUpdateOptions {
  /** Where the runner lands with the new plan, instead of on the plan's settings. */
  customBackNavigation?: () => void;
  /** What else the change touches; the plan itself is always loaded anew. */
  refetchQueries?: RefetchList;
}

export type PlanUpdate = ReturnType<typeof usePlanUpdate>;

/** What the server takes together with a change. */
type RestOf<Input> = (order: PlanOrder) => Partial<Input> | false;

/**
 * For a screen that edits a setting of the active plan: sends it, waits for the new plan and leaves. Name only what was
 * chosen. What goes with it is taken from the plan as the server has it by then, since another phone may have changed
 * it: a second function picks that, or answers `false` if nothing is to be sent after all.
 *
 *     const planUpdate = usePlanUpdate();
 *     const save = () => (terrain === params.terrain ? planUpdate.leave() : planUpdate.update({ terrain }));
 *     const save = () => planUpdate.update({ runsPerWeek }, weekOf);
 *     <PlanEditUpdateScreen planUpdate={planUpdate}>…</PlanEditUpdateScreen>
 */
export function usePlanUpdate({ customBackNavigation, refetchQueries }: PlanUpdateOptions = {}) {
  const [updateParameters] = useUpdateParametersMutation({ refetchQueries });
  return usePlanChange(
    async (input: UpdateParametersInput) => (await updateParameters({ variables: { input } })).data?.updateParameters,
    { customBackNavigation },
  );
}

/** The same for what has a request of its own, such as the plan's strength sessions. */
export function usePlanChange<Input>(
  request: (input: Input) => Promise<OrderAnswer | null | undefined>,
  { customBackNavigation }: Pick<PlanUpdateOptions, 'customBackNavigation'> = {},
) {
  const client = useAppClient();
  const navigation = useNavigation();
  const { name } = useRoute();
  const [progress, setProgress] = useState<{ loading: boolean; error?: Error }>({ loading: false });
  const isSending = useRef(false);

  const leave = () => {
    if (customBackNavigation) customBackNavigation();
    else if (name === ROUTE_ACCOUNT_UNITS_EDIT) navigation.goBack();
    else navigateTo(navigation, ROUTE_PLAN_EDIT_OVERVIEW);
  };
  // Whoever has followed a link during the wait stays there.
  const orderWait = useOrderWait({ onComplete: () => navigation.isFocused() && leave() });

  const send = async (change: Input, restOf: RestOf<Input>) => {
    const order = (await client.loadPlan())?.getActiveOrderV2;
    if (!order) throw new Error('There is no plan');
    const rest = restOf(order);
    return rest && request({ ...rest, ...change });
  };

  const update = async (change: Input, restOf?: RestOf<Input>) => {
    // Every request counts towards the runner's edit limit.
    if (isSending.current) return;
    isSending.current = true;
    setProgress({ loading: true });
    const { isTaken, error } = await orderWait
      .placeOrder(() => (restOf ? send(change, restOf) : request(change)))
      .then(
        (isOrdered) => ({ isTaken: isOrdered, error: undefined }),
        (failure: Error) => ({ isTaken: false, error: failure }),
      );
    if (error) logger.info('The plan was not updated', error);
    // The screen tells of a failure or a refusal only while it is there.
    if (isTaken === false && !navigation.isFocused()) Toast.show({ type: 'error', text1: strings.common.error });
    isSending.current = false;
    setProgress({ loading: false, error });
  };

  return {
    /** Never rejects: a failure, also to read the plan, is `error`, and a refusal opens the limit's alert. */
    update,
    /** Goes where a finished edit goes, for when there is nothing to send. */
    leave,
    loading: progress.loading,
    /** Of the last request, until the next one starts. */
    error: progress.error,
    orderWait,
  };
}
