import type { AdaptabilityStatus } from '@/api/enums';

import { openingName } from '../words';

const FASTER = "You're smashing it! We recommend increasing your pace to challenge yourself further.";
const SLOWER =
  "We recommend a small adjustment to your pace to keep your running fun and sustainable. It's all about building strength at a steady, safe rate.";

export const actionCards = {
  termsAndConditionsCard: {
    title: 'Accept our Terms of Use',
    subTitle: 'By using the Kelvo app, you agree to our Privacy Policy and Terms and Conditions',
    primaryButton: 'Accept',
  },
  recommendedPlanUpdateCard: {
    title: 'Update your plan',
    subTitle: 'We’ve been working hard to make improvements to your plan',
    primaryButton: 'Update',
    secondaryButton: 'Dismiss',
  },
  connectedAppsCard: {
    title: 'Connect your Apps & Watches',
    subtitle: 'Connect your apps and watches to Kelvo to get the most out of your training',
    connect: 'Connect',
    dismiss: 'Dismiss',
  },
  pushNotificationsCard: {
    title: 'Turn on workout reminders',
    body: 'Runners that opt into push notifications are more likely to stick to their plan',
    enable: 'Turn on',
    dismiss: 'Not now',
  },
  notificationsDisabled: {
    title: 'Notification permissions are currently disabled',
    body: 'To turn on workout reminders, please enable notifications within the app settings and try again.',
    openSettings: 'Open settings',
  },
  strengthCard: {
    title: 'Set Up Strength',
    subTitle: 'Set up Kelvo strength to get personalized strength and conditioning',
    primaryButton: 'Set up',
    secondaryButton: 'Not now',
  },
  mobilityCard: {
    title: 'Set Up Mobility',
    subTitle: 'Set up Kelvo mobility to get personalized mobility workouts',
  },
  pilatesCard: {
    title: 'Set Up Pilates',
    subTitle: 'Set up Kelvo pilates to get personalized pilates workouts',
  },
  reviewCard: {
    button: 'Review',
    title: (name?: string | null) => `${name ? `${openingName(name)}, a` : 'A'}re you enjoying Kelvo?`,
    body: "If you have 5 seconds we'd love it if you could leave a review for Kelvo!",
    dismiss: 'Not now',
  },
  raceTimeUpdateCard: {
    button: 'Update',
    title: 'Update Plan With New PB?',
    body: "You've set a new personal record. Would you like to update it in your plan?",
    dismiss: 'Dismiss',
  },
  recommendedAppUpdateCard: {
    title: 'Time to update…',
    subtitle: 'To start using the latest features please update Kelvo now.',
    updateBtn: 'UPDATE NOW',
  },
  paceAdaptabilityUpdateCard: {
    default: {
      title: 'Monitoring your pace data',
      subtitle:
        'We will monitor the paces of your speed sessions and alert you if we think you need to make an adjustment to your plan. Keep up your efforts and log more runs!',
    },
    title: {
      ON_PACE: 'Pace on point!',
      DETERMINING: 'Variable pace detected',
      CONFIDENT_BEATING_TARGETS: 'Ahead of the pack',
      UNCONFIDENT_BEATING_TARGETS: 'Ahead of the pack',
      CONFIDENT_MISSING_TARGETS: 'Readjustment needed',
      UNCONFIDENT_MISSING_TARGETS: "Let's review your pace",
    } satisfies Record<AdaptabilityStatus, string>,
    subtitle: {
      ON_PACE: 'We’ve checked the numbers, and your pace is spot on with your plan. Keep up this great momentum!',
      DETERMINING:
        'We don’t recommend a change to your current plan pace. Focus on meeting your pace targets and staying consistent!',
      CONFIDENT_BEATING_TARGETS: FASTER,
      UNCONFIDENT_BEATING_TARGETS: FASTER,
      CONFIDENT_MISSING_TARGETS: SLOWER,
      UNCONFIDENT_MISSING_TARGETS: SLOWER,
    } satisfies Record<AdaptabilityStatus, string>,
    confirmButton: {
      CONFIDENT_BEATING_TARGETS: 'View Update',
      UNCONFIDENT_BEATING_TARGETS: 'View Update',
      CONFIDENT_MISSING_TARGETS: 'View Update',
      UNCONFIDENT_MISSING_TARGETS: 'View Update',
    } as Partial<Record<AdaptabilityStatus, string>>,
    learnMore: 'Learn more',
  },
};
