import type { AdaptabilityStatus, EstimatedRaceTimeTypeV2 } from '@/api/enums';

import { ESTIMATED_RACE_TIME_TYPE_MAP } from '../constants/profile';

const AHEAD =
  "Your recent workouts have been fantastic, showing you're ready for the next level! Let's fine-tune your plan and up the challenge by increasing the pace of future workouts.";
const BEHIND =
  'Based on your last few workouts, we think it’s a great time to fine-tune your plan. A small adjustment can make a big difference, ensuring your runs are manageable and more enjoyable.';

export const paceAdaptability = {
  title: {
    ON_PACE: '',
    DETERMINING: '',
    CONFIDENT_BEATING_TARGETS: 'Ahead of the pack',
    UNCONFIDENT_BEATING_TARGETS: 'Ahead of the pack',
    CONFIDENT_MISSING_TARGETS: 'Let’s review your pace',
    UNCONFIDENT_MISSING_TARGETS: 'Let’s review your pace',
  } satisfies Record<AdaptabilityStatus, string>,
  body: {
    ON_PACE: '',
    DETERMINING: '',
    CONFIDENT_BEATING_TARGETS: AHEAD,
    UNCONFIDENT_BEATING_TARGETS: AHEAD,
    CONFIDENT_MISSING_TARGETS: BEHIND,
    UNCONFIDENT_MISSING_TARGETS: BEHIND,
  } satisfies Record<AdaptabilityStatus, string>,
  buttons: {
    update: 'Update pace',
    notNow: 'Not now',
  },
  faster: 'faster',
  estimatedRaceDistance: (type: EstimatedRaceTimeTypeV2) =>
    `Estimated current ${ESTIMATED_RACE_TIME_TYPE_MAP(type)} time`,
  currentTime: 'Current time',
  proposedTime: 'Proposed time',
  finishingTime: (planName: string) => `New ${planName} estimated finishing time`,
  updateWarning:
    'This update will only affect the pace of your workouts - the type, frequency and schedule will stay just as they are.',
  whatIsChanging: "What's changing?",
};
