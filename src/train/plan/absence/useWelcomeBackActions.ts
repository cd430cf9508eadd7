import { useRestartCurrentPlanMutation, useUpdateUserLastActiveV2Mutation } from '@/api';
import { clock } from '@/platform/clock';
import type { PlanData } from '@/running/plan/data/usePlan';
import { isPlanOver } from '@/running/plan/rules/days';
import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_SECURE_ONBOARDING_STACK_ROOT, ROUTE_WHATS_YOUR_GOAL } from '@/services/routes';
import { today } from '@/services/today';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

interface AbsentRunner {
  navigation: Parameters<typeof navigateTo>[0] & { isFocused(): boolean };
  plan?: PlanData;
}

/** What a runner can do after a long break, for the screens that show it. */
export function useWelcomeBackActions({ navigation, plan }: AbsentRunner) {
  const setAuthState = useAuthSelector((auth) => auth.setAuthState);
  const [updateLastActive, { loading: continuePlanLoading }] = useUpdateUserLastActiveV2Mutation();
  const [restartCurrentPlan] = useRestartCurrentPlanMutation({ refetchQueries: ['GetWeekDetail'] });

  const tellOfFailure = (error: unknown) => {
    logger.info('The runner’s plan could not be taken up again', error);
    Toast.show({ type: 'error', text1: strings.common.error });
  };

  const onStartNewPlan = () =>
    navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_WHATS_YOUR_GOAL });

  const onContinuePlan = async () => {
    const id = plan?.userProfile?.id;
    if (!id) return;
    // Nothing is left of it to continue with.
    if (isPlanOver(plan.getActiveOrderV2?.plan?.weeks, today())) onStartNewPlan();
    const user = { __typename: 'User' as const, id, lastActive: clock.now() };
    await updateLastActive({ optimisticResponse: { updateLastActiveV2: user } }).catch(tellOfFailure);
  };

  const onRestartPlan = async () => {
    try {
      await restartCurrentPlan();
      // On a slow line the runner may have gone elsewhere, to the questions of a new plan or out for a run.
      if (navigation.isFocused()) setAuthState(AuthState.INTRODUCTION);
    } catch (error) {
      tellOfFailure(error);
    }
  };

  return { continuePlanLoading, onContinuePlan, onRestartPlan, onStartNewPlan };
}
