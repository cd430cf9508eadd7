import { type GetUserOnboardingDefaultsQuery, useGetUserOnboardingDefaultsQuery } from '@/api';

export function onboardingDefaultsOf(data: GetUserOnboardingDefaultsQuery | undefined) {
  const profile = data?.userProfile;
  const order = data?.getActiveOrderV2;
  const reachedAbility = order?.plan?.completed ? order.plan.finishingAbilityV2 : undefined;
  return {
    isNewUser: !order,
    shouldAskForUOM: !order || !profile?.unitOfMeasurementV2,
    userFirstName: profile?.name ?? undefined,
    defaultAbility: reachedAbility || order?.runningAbility || undefined,
    defaultCurrentRaceTime: order?.estimatedRaceTime || undefined,
    defaultCurrentRaceTimeType: order?.estimatedRaceTimeType || undefined,
    defaultRunsPerWeek: Number(order?.runsPerWeek) || undefined,
    defaultDaysAvailable: order?.daysOfWeekRun?.filter((day) => !!day),
    defaultLongRunDay: order?.longRun || undefined,
    defaultUOM: profile?.unitOfMeasurementV2 || undefined,
    defaultSpeedTarget: profile?.speedTarget || undefined,
  };
}

export type OnboardingDefaults = ReturnType<typeof onboardingDefaultsOf>;

/** The runner's earlier answers. Until they are known, and if they can't be had, the runner counts as new. */
export function useOnboardingDefaults(): OnboardingDefaults {
  return onboardingDefaultsOf(useGetUserOnboardingDefaultsQuery().data);
}
