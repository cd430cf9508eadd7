import type { TypePolicies } from '@apollo/client';

import { activityPages, entryByEntry, pages, weekDays } from './merges';

/** For objects that some queries select only in part, or without their id. */
const inPart = { merge: true } as const;

export const typePolicies: TypePolicies = {
  WorkoutIntroCommentsTuple: { keyFields: ['key'] },
  AppConfig: inPart,
  User: {
    fields: {
      workoutSettings: inPart,
      notificationSettings: inPart,
      // Only the answer to the connection itself may show it.
      stravaAccountData: { read: () => undefined },
    },
  },
  Order: { fields: { plan: inPart, planV2: inPart } },
  Week: { fields: { days: { merge: weekDays } } },
  Day: { fields: { outdoor: inPart, treadmill: inPart } },
  Activity: {
    fields: {
      summary: inPart,
      streams: inPart,
      stravaActivities: { merge: entryByEntry },
      plannedWorkoutMetadataV2: inPart,
      instantWorkoutMetadata: inPart,
    },
  },
  WorkoutMetadataV2: { fields: { day: inPart } },
  InstantWorkoutMetadata: { fields: { day: inPart } },
  CommunityPostWithReactionsAndComments: {
    fields: { comments: { merge: pages('comments', ({ variables }) => !!variables?.commentsPagination?.cursor) } },
  },
  CommunityCommentWithReactionsAndReplies: {
    fields: { replies: { merge: pages('comments', ({ variables }) => !!variables?.repliesPagination?.cursor) } },
  },
  Query: {
    fields: {
      getActiveOrderV2: inPart,
      getWorkout: inPart,
      getAllActivities: { keyArgs: ['unlinked', 'activityType'], merge: activityPages },
      getAllActivitiesByDate: { keyArgs: ['startDate', 'endDate'], merge: activityPages },
      getSpacesByType: { keyArgs: ['type'], merge: pages('spaces', ({ args }) => !!args?.pagination?.cursor) },
      getSubscribedSpaces: {
        keyArgs: ['pinned', 'isShareYourRunPost'],
        merge: pages('spaces', ({ args }) => args?.pagination?.offset > 0),
      },
      getCommunityFeed: { keyArgs: ['pagination', 'spaceId', 'sorting'], merge: false },
      getCommunityOnboardingFlags: inPart,
    },
  },
};
