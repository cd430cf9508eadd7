import { useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { type UpdateParametersInput, useUpdateParametersMutation } from '@/api';
import type { RefetchList } from '@/api/client/AppClient';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACCOUNT_UNITS_EDIT, ROUTE_PLAN_EDIT_OVERVIEW } from '@/services/routes';

import { useOrderWait } from './useOrderWait';

interface PlanUpdateOptions {
  /** Where the runner lands with the new plan, instead of on the plan's settings. */
  customBackNavigation?: () => void;
  /** What else the change touches; the plan itself is always loaded anew. */
  refetchQueries?: RefetchList;
}

export type PlanUpdate = ReturnType<typeof usePlanUpdate>;

/**
 * For a screen that edits a setting of the active plan: sends it, waits for the new plan and leaves.
 *
 *     const planUpdate = usePlanUpdate();
 *     const save = () => (terrain === params.terrain ? planUpdate.leave() : planUpdate.update({ terrain }));
 *     <PlanEditUpdateScreen planUpdate={planUpdate}>…</PlanEditUpdateScreen>
 */
export function usePlanUpdate({ customBackNavigation, refetchQueries }: PlanUpdateOptions = {}) {
  const navigation = useNavigation();
  const { name } = useRoute();
  const [updateParameters] = useUpdateParametersMutation({ refetchQueries });
  const [request, setRequest] = useState<{ loading: boolean; error?: Error }>({ loading: false });
  const isSending = useRef(false);

  const leave = () => {
    if (customBackNavigation) customBackNavigation();
    else if (name === ROUTE_ACCOUNT_UNITS_EDIT) navigation.goBack();
    else navigateTo(navigation, ROUTE_PLAN_EDIT_OVERVIEW);
  };
  const orderWait = useOrderWait({ onComplete: leave });

  const update = async (input: UpdateParametersInput) => {
    // Every request counts towards the runner's edit limit.
    if (isSending.current) return;
    isSending.current = true;
    setRequest({ loading: true });
    const error = await orderWait
      .placeOrder(async () => (await updateParameters({ variables: { input } })).data?.updateParameters)
      .then(
        () => undefined,
        (failure: Error) => failure,
      );
    if (error) logger.info('The plan was not updated', error);
    isSending.current = false;
    setRequest({ loading: false, error });
  };

  return {
    /** Sends only the given fields. Never rejects: a failure is `error`, a refusal opens the limit's alert. */
    update,
    /** Goes where a finished edit goes, for when there is nothing to send. */
    leave,
    loading: request.loading,
    /** Of the last request, until the next one starts. */
    error: request.error,
    orderWait,
  };
}
