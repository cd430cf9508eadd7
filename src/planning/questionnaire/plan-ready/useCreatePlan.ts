import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { type CreateSubOrderInputV2, useAppClient, useCreateSubOrderMutation } from '@/api';
import { sendUnits } from '@/running/questions/saveSettings';
import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { guarded } from '@/services/guarded';
import { useOnceInFront } from '@/services/hooks/useOnceInFront';
import { logger } from '@/services/logger';
import { AF_SHARE_PLAN, deleteFromMkkvStorage, OPEN_ANSWERS } from '@/services/store';
import { trackRegisteredForRace, trackSignUpRunningAbility } from '@/services/tracking';

/** The attribution service may never answer, and the plan is ordered already. */
const LONGEST_ATTRIBUTION_MS = 3000;

const attribute = ({ raceId, ability }: CreateSubOrderInputV2) =>
  guarded('Attributing the new plan', LONGEST_ATTRIBUTION_MS, async () => {
    if (raceId) await trackRegisteredForRace();
    if (ability) await trackSignUpRunningAbility(ability);
  });

/** Orders the plan and moves on to its introduction, which waits until it is built. */
export function useCreatePlan() {
  const client = useAppClient();
  const navigation = useNavigation();
  const setAuthState = useAuthSelector((auth) => auth.setAuthState);
  const [createSubOrder] = useCreateSubOrderMutation();
  const [state, setState] = useState<'idle' | 'sending' | 'ordered' | 'failed'>('idle');
  // Two presses can come before the button is drawn as busy.
  const isPressed = useRef(false);

  // An answer that was changed meanwhile would come too late for this order, which can't be called back.
  usePreventRemove(state === 'sending', () => {});
  // On a slow line the runner may have followed a notification, and be out running by now.
  useOnceInFront(state === 'ordered', () => {
    // The former plan would pass for the new one. The screens that show it are about to go, and needn't ask again.
    client.cache.evict({ fieldName: 'getActiveOrderV2', broadcast: false });
    setAuthState(AuthState.INTRODUCTION);
  });

  async function createPlan(input: CreateSubOrderInputV2) {
    if (isPressed.current) return;
    isPressed.current = true;
    setState('sending');
    try {
      await sendUnits(client);
      await createSubOrder({ variables: { input } });
    } catch (error) {
      logger.error('Could not order the plan', error);
      // Perhaps only the answer was lost, and a runner who now goes back has the former plan no more.
      void client.refreshPlan();
      isPressed.current = false;
      return setState('failed');
    }
    // At once: if the app ends now, neither comes back.
    deleteFromMkkvStorage(AF_SHARE_PLAN);
    deleteFromMkkvStorage(OPEN_ANSWERS);
    await attribute(input);
    if (!navigation.isFocused()) void client.refreshPlan();
    setState('ordered');
  }

  return { createPlan, isSending: state === 'sending' || state === 'ordered', hasFailed: state === 'failed' };
}
