type Maybe<T> = T | null | undefined;

/** The runner's own name for a plan comes before the catalogue's. */
export const getPlanName = (
  order: Maybe<{ customPlanName?: Maybe<string> }>,
  plan: Maybe<{ shortPlanName?: Maybe<string> }>,
): string | undefined => order?.customPlanName || plan?.shortPlanName || undefined;
