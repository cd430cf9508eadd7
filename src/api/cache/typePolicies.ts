import type { FieldMergeFunction, FieldReadFunction, TypePolicies } from '@apollo/client';

import type { LockedTypeV3 } from '../enums';
import { possibleTypes } from '../generated/possibleTypes';
import { activityPages, commentPages, entryByEntry, pages, partByPart, weekDays } from './merges';
import { asText, STEP_OUTLINES } from './wholeValues';

const inPart = { merge: partByPart };

/** For lists that may grow shorter. */
const anew = { merge: false } as const;

/** Every screen counts in it: of one that this app doesn't know nothing could be shown. */
const knownUnit: { merge: FieldMergeFunction } = {
  merge: (_, unit) => (unit === 'KILOMETERS' || unit === 'MILES' ? unit : null),
};

const VIEWABLE: readonly unknown[] = ['NOT_ACTIVE_WEEK', 'FUTURE_WEEK_VIEWABLE'] satisfies `${LockedTypeV3}`[];

/** What isn't locked is open, even for a reason that this app doesn't know, or for none: screens go by the reason. */
const openUnlessLocked: FieldMergeFunction = (_, lock) =>
  (lock?.isLocked === false && !VIEWABLE.includes(lock.lockedType)) || (lock?.isLocked === null && !lock.lockedType)
    ? { ...lock, lockedType: 'NOT_LOCKED' satisfies `${LockedTypeV3}` }
    : lock;

/** A workout that came with the plan needs no request of its own, so it opens and starts without the network. */
const knownWorkout: FieldReadFunction = (answered, { args, toReference, canRead }) => {
  const id: string | undefined = args?.input?.workoutId;
  if (answered !== undefined || !id) return answered;
  return possibleTypes.DaysResult.map((__typename) => toReference({ __typename, id })).find(canRead);
};

/** The same for a one-off workout that was listed with its day. Asked for by id, it comes as a list of one. */
const knownOneOff: FieldReadFunction = (answered, options) => {
  const known = answered === undefined && knownWorkout(answered, options);
  return known ? [known] : answered;
};

export const typePolicies: TypePolicies = {
  WorkoutIntroCommentsTuple: { keyFields: ['key'] },
  AppConfig: inPart,
  User: {
    fields: {
      workoutSettings: inPart,
      notificationSettings: inPart,
      unitOfMeasurementV2: knownUnit,
      // Only the answer to the connection itself may show it.
      stravaAccountData: { read: () => undefined },
    },
  },
  Order: { fields: { plan: inPart, planV2: inPart, uomV2: knownUnit, baseUOM: knownUnit } },
  Week: { fields: { days: { merge: weekDays } } },
  Plan: { fields: { weeks: anew } },
  LockedV3: { merge: openUnlessLocked },
  Day: { fields: { outdoor: inPart, treadmill: inPart, stepsV2: asText, linkedActivitiesV2: anew } },
  Speed: { fields: { stepsV2: asText, [STEP_OUTLINES]: asText } },
  WarmCoolRoutine: { fields: { exercises: asText } },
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
    fields: { comments: { merge: commentPages(({ variables }) => variables?.commentsPagination?.cursor) } },
  },
  CommunityCommentWithReactionsAndReplies: {
    fields: { replies: { merge: commentPages(({ variables }) => variables?.repliesPagination?.cursor) } },
  },
  Query: {
    fields: {
      getActiveOrderV2: inPart,
      getAllOrders: anew,
      getPbs: anew,
      getUserShoes: anew,
      getWorkout: { ...inPart, keyArgs: ['input'], read: knownWorkout },
      getInstantWorkouts: { ...anew, keyArgs: ['input'], read: knownOneOff },
      getAllActivities: { keyArgs: ['unlinked', 'activityType'], merge: activityPages },
      getAllActivitiesByDate: { keyArgs: ['startDate', 'endDate'], merge: activityPages },
      getSpacesByType: { keyArgs: ['type'], merge: pages('spaces', ({ args }) => !!args?.pagination?.cursor) },
      getSubscribedSpaces: {
        keyArgs: ['pinned', 'isShareYourRunPost'],
        merge: pages('spaces', ({ args }) => args?.pagination?.offset > 0),
      },
      getCommunityFeed: { keyArgs: ['pagination', 'spaceId', 'sorting'], ...anew },
      getCommunityOnboardingFlags: inPart,
    },
  },
};
