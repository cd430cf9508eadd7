/** Where a runner changed the notification settings, as the server records it. */
export const NotificationSource = {
  ONBOARDING: 'Onboarding',
  CARD_MANAGER: 'Card Manager',
  WELCOME_SCREEN: 'Welcome Screen',
  PREFERENCE_CENTRE: 'Preference Centre',
} as const;

/** What a runner who wants push messages gets. The choice about e-mail is another. */
export const EVERY_PUSH_MESSAGE = { support: true, community: true, workouts: true, activities: true, whatsNew: true };
