/** Where a runner changed the notification settings, as the server records it. */
export const NotificationSource = {
  ONBOARDING: 'Onboarding',
  CARD_MANAGER: 'Card Manager',
  WELCOME_SCREEN: 'Welcome Screen',
  PREFERENCE_CENTRE: 'Preference Centre',
} as const;
