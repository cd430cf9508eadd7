/** The prompts and offers that wait for the runner on the account page, in the order in which they are shown. */
export const ActionCardType = {
  TERMS_AND_CONDITIONS: 'TERMS_AND_CONDITIONS',
  RECOMMENDED_PLAN_UPDATE: 'RECOMMENDED_PLAN_UPDATE',
  CONNECTED_APPS: 'CONNECTED_APPS',
  PUSH_NOTIFICATIONS: 'PUSH_NOTIFICATIONS',
  STRENGTH: 'STRENGTH',
  REVIEW: 'REVIEW',
  RACE_TIME_UPDATE: 'RACE_TIME_UPDATE',
  RECOMMENDED_APP_UPDATE: 'RECOMMENDED_APP_UPDATE',
  PACE_ADAPTABILITY_UPDATE: 'PACE_ADAPTABILITY_UPDATE',
} as const;
export type ActionCardType = keyof typeof ActionCardType;

/** Whether each is shown; a missing one isn't. */
export type ActionCards = Partial<Record<ActionCardType, boolean>>;
