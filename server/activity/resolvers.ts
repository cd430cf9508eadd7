import type { ActivityType } from '../../src/api/enums.ts';
import { utcDayOf } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import { pageAfter } from '../cursor.ts';
import { given } from '../input.ts';
import { workoutPlace } from '../order/plan.ts';
import type { Resolvers } from '../schema.ts';
import { isOneOff, ownWorkout } from '../workout/workouts.ts';
import { activitiesOf, type Activity, allRecordings, changeActivity, findActivity, ownActivity } from './activities.ts';
import { forCard } from './analyse.ts';
import { addBest, bestsOf, deleteBest } from './bests.ts';
import { linkActivity } from './links.ts';
import { effortsOf } from './raceTime.ts';
import { classify } from './runType.ts';
import { samplesOf } from './samples.ts';
import { createManualActivity, deleteActivity, editActivity, saveBasicActivity, sendToStrava } from './save.ts';
import { activeShoe, createShoe, shoeOf, shoesOf, updateShoe } from './shoes.ts';
import { lastMonths, lastWeeks, metricsOf, runnersNow, summarise } from './totals.ts';
import { markTrophy, trophiesOf } from './trophies.ts';

const PAGE = 30;

function pageOf(all: Activity[], limit: number | null | undefined, token: string | null | undefined) {
  const { items, next } = pageAfter(all, limit ?? PAGE, token);
  return { activities: items, nextToken: next };
}

const listOf = (context: RunnerContext, isMerged: boolean | null | undefined) =>
  isMerged === false ? allRecordings(context) : [...activitiesOf(context)];

export const resolvers: Resolvers = {
  Query: {
    getActivity: (_, { id, mergeDuplicates }, context) => findActivity(context, id, mergeDuplicates !== false) ?? null,
    getAllActivities: (_, { limit, nextToken, unlinked, activityType, filterDuplicates }, context) => {
      const types = activityType?.filter((type): type is ActivityType => type !== null);
      const wanted = listOf(context, filterDuplicates).filter(
        ({ workoutId, type }) => !(unlinked && workoutId) && (!types?.length || types.includes(type)),
      );
      return pageOf(wanted, limit, nextToken);
    },
    getAllActivitiesByDate: (_, { limit, nextToken, startDate, endDate, filterDuplicates }, context) => {
      const wanted = listOf(context, filterDuplicates).filter(
        ({ createdOn }) => createdOn >= (startDate ?? 0) && createdOn <= (endDate ?? Infinity),
      );
      // Without a limit a calendar wants the whole range.
      return pageOf(wanted, limit ?? wanted.length, nextToken);
    },
    getRunTypeClassification: (_, { id }, context) => classify(context, ownActivity(context, id)),
    getPreviousWeeklySummaries: (_, { numWeeks, startDate }, context) =>
      summarise(context, 'week', lastWeeks(numWeeks, readDate(startDate, context))),
    getPreviousMonthlySummaries: (_, { numMonths, startDate }, context) =>
      summarise(context, 'month', lastMonths(numMonths, readDate(startDate, context))),
    getUserMetrics: (_, _args, context) => metricsOf(context),
    getPbs: (_, { includeInactive }, context) => bestsOf(context).filter(({ active }) => active || includeInactive),
    getUserTrophies: (_, _args, context) => trophiesOf(context),
    getUserShoes: (_, _args, context) => shoesOf(context).filter(({ visible }) => visible),
  },

  Mutation: {
    createManualActivity: (_, { input }, context) => createManualActivity(context, input),
    saveBasicActivity: (_, { input }, context) => saveBasicActivity(context, input),
    updateActivity: (_, { input }, context) => editActivity(context, input),
    updateActivityRunType: (_, { input }, context) =>
      changeActivity(context, input.activityId, { runType: input.runType }),
    deleteActivity: (_, { input }, context) => {
      deleteActivity(context, input.id, Boolean(input.deleteAllDuplicates));
      return true;
    },
    linkActivity: (_, { input }, context) => linkActivity(context, input.id, ownWorkout(context, input.workoutId).id),
    unlinkActivity: (_, { input }, context) => linkActivity(context, input.id, null),
    syncActivityToStrava: (_, { input }, context) => {
      sendToStrava(context, input.activityId);
      return true;
    },
    createShoe: (_, { input: { isActive, ...shoe } }, context) =>
      createShoe(context, { ...given(shoe), active: Boolean(isActive) }),
    updateShoe: (_, { input: { id, ...shoe } }, context) => updateShoe(context, id, given(shoe)),
    updatePb: (_, { input }, context) => addBest(context, input.pbKey, input.time, input.createdOn ?? context.now()),
    deletePb: (_, { input }, context) => {
      deleteBest(context, input.id, input.type);
      return true;
    },
    updateUserTrophy: (_, { input }, context) => markTrophy(context, input.id, Boolean(input.isNew)),
  },

  User: {
    shoe: (_, _args, context) => activeShoe(context),
  },

  Activity: {
    runType: (activity, _args, context) =>
      activity.runType ?? workoutPlace(context, activity.workoutId)?.runType ?? null,
    predictedRunType: (activity, _args, context) => classify(context, activity),
    linkedToWorkout: ({ workoutId }) => workoutId !== null,
    plannedWorkoutMetadataV2: ({ workoutId }, _args, context) => {
      if (!workoutId || isOneOff(workoutId)) return null;
      const place = workoutPlace(context, workoutId);
      return (
        place && { day: place.day, weekIndex: place.weekIndex, weekTitle: place.weekTitle, planDetails: place.plan }
      );
    },
    instantWorkoutMetadata: ({ workoutId }, _args, context) => {
      if (!workoutId || !isOneOff(workoutId)) return null;
      const place = workoutPlace(context, workoutId);
      return place && { day: place.day };
    },
    duplicateActivitiesInfo: ({ duplicates = [] }) => duplicates.map(({ id, recordType }) => ({ id, recordType })),
    stravaActivities: ({ stravaId }) => (stravaId ? [{ stravaUploadId: stravaId, stravaActivityId: stravaId }] : []),
    shoe: ({ shoeId }, _args, context) => shoeOf(context, shoeId),
    // Of a file that couldn't be read, not even the start is known.
    summary: ({ summary }) => (summary.startTimestamp ? summary : null),
    streams: (activity, _args, context) => samplesOf(context, activity),
    fastestTimes: (activity, _args, context) => effortsOf(context, activity),
    // Some were stored with a point for every fix.
    routeSVG: ({ id, routeSVG }, _args, context) =>
      routeSVG ? context.store.compute(`drawing ${id}`, () => forCard(routeSVG)) : null,
    pbs: ({ id }, _args, context) => bestsBy(context, id).map(({ type }) => type),
    activePbs: ({ id }, _args, context) =>
      bestsBy(context, id)
        .filter(({ active }) => active)
        .map(({ type }) => type),
  },
};

const bestsBy = (context: RunnerContext, id: string) => bestsOf(context).filter(({ activityId }) => activityId === id);

/**
 * The app sends a date in its long form: "Sat Dec 26 2026 00:00:00 GMT+0100". Today's UTC date stands for the runner's
 * own day, which may be the one before or after it.
 */
function readDate(text: string, context: RunnerContext): number {
  const { now } = context;
  const time = Date.parse(text.replace(/\(.*\)/, ''));
  if (Number.isNaN(time)) return now();
  const [, sign, hours, minutes] = /GMT([+-])(\d\d)(\d\d)/.exec(text) ?? [];
  if (!sign || utcDayOf(time) !== utcDayOf(now())) return time;
  return runnersNow(context, (sign === '+' ? 1 : -1) * (Number(hours) * 60 + Number(minutes)) * 60_000);
}
