/*
 * Gathers one flat record for the share editor out of the activity, its planned workout, the route
 * parameters and what the screen has already prepared. Facts such as laps, steps and best efforts
 * come from the same helpers as on the summary, so both show the same. Server values pass through
 * a small filter that turns null and empty texts into undefined, which lets a card test for
 * absence in one way.
 */
import type { ActivityType, Maybe, PbType, RunType, UnitOfMeasurementV2 } from '@/api';
import type { Coordinate } from '@/platform/map';
import { getRunActivityMetadata } from '@/running/activity/metadata';
import { isDrawableRoute } from '@/running/activity/routeDrawing';
import type { FlattenedStep } from '@/running/workout/steps';
import type { ActivitySummaryRouteParams } from '@/services/routes';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';

import type { Lap } from '../laps/types';
import {
  type BestEffortItem,
  bestEffortsOf,
  displayNameOf,
  type FullActivity,
  lapsOf,
  plannedStepsOf,
} from './activityFacts';
import type { ActivityGraphs } from './graphs';

/** All that a share card can show. Metres, milliseconds, and metres per second. */
export interface ShareWorkoutData extends ActivityGraphs {
  activityId: string;
  activityType?: ActivityType;
  weekIndex?: number;
  uom: UnitOfMeasurementV2;
  uomShort: string;
  runTitle?: string;
  runDescription?: string;
  distance?: number;
  /** The planned distance. */
  workoutDistanceFormatted?: string;
  movingTime?: number;
  averageSpeed?: number;
  routeCoordinates: readonly Coordinate[];
  planName?: string;
  /**
   * In weeks.
   */
  planLength?: number;
  /**
   * Set only if the route can be drawn, so a card need not check the path again.
   */
  routeSVGPath?: string;
  activityTitle: string;
  activityDescription?: string;
  /**
   * Their total times are in seconds, unlike the other times in this record, because lapsOf has
   * already divided them.
   */
  laps?: Lap[];
  /**
   * Undefined when the recording does not follow the workout's steps, and an empty list when it
   * would but there are none.
   */
  targets?: FlattenedStep[];
  runType?: RunType;
  profilePicture?: string;
  startTimestamp?: number;
  tzOffset?: number;
  address?: string;
  linkedPlan?: NonNullable<ActivitySummaryRouteParams['linkedPlan']>;
  pbs?: PbType[];
  /**
   * Empty, not undefined, when there are no timed efforts.
   */
  activityTimes: BestEffortItem[];
  raceImage?: string;
  raceImageUrl?: string;
}

/**
 * What the screen knows beyond the activity itself, passed in so that this stays a plain function
 * without hooks.
 */
interface Shown {
  params: ActivitySummaryRouteParams;
  unit: UnitOfMeasurementV2;
  picture?: Maybe<string>;
  routeCoordinates: readonly Coordinate[];
  graphs: ActivityGraphs;
}

/**
 * Only null, undefined and the empty text are taken out. A 0 is a real value and stays, so the
 * first week keeps its index of 0.
 */
const given = <T>(value: Maybe<T> | undefined) => (value === '' ? undefined : (value ?? undefined));

/** What the share editor starts from. */
export function shareWorkoutData(
  activity: FullActivity,
  { params: { activityId, linkedPlan, linkedRace }, unit, picture, routeCoordinates, graphs }: Shown,
): ShareWorkoutData {
  const { summary, plannedWorkoutMetadataV2: planned, routeSVG } = activity;
  // The planned day holds the title, texts, distance and type of the workout, while the metadata
  // beside it holds the week and the plan.
  const runDay = getRunActivityMetadata(activity);
  // The plan length uses "or" and not the nullish operator, so a linked plan with a length of 0
  // gives way to the one stored with the activity. The three graphs are spread in under their own
  // names.
  return {
    activityId,
    activityType: given(activity.type),
    weekIndex: given(planned?.weekIndex),
    uom: unit,
    uomShort: RECORD_UNIT_MAP_SHORT[unit],
    runTitle: given(runDay?.runTitle),
    runDescription: given(runDay?.description),
    distance: given(summary?.distance),
    workoutDistanceFormatted: given(runDay?.distanceFormatted),
    movingTime: given(summary?.movingTime),
    averageSpeed: given(summary?.averageSpeed),
    routeCoordinates,
    planName: given(planned?.planDetails?.shortPlanName),
    planLength: linkedPlan?.planLength || given(planned?.planDetails?.planLength),
    routeSVGPath: isDrawableRoute(routeSVG) ? routeSVG : undefined,
    activityTitle: displayNameOf(activity),
    activityDescription: given(activity.description),
    laps: lapsOf(activity),
    targets: plannedStepsOf(activity),
    runType: given(runDay?.runType),
    profilePicture: given(picture),
    startTimestamp: given(summary?.startTimestamp),
    tzOffset: given(activity.tzOffset),
    address: given(activity.address),
    linkedPlan: given(linkedPlan),
    pbs: given(activity.pbs),
    activityTimes: bestEffortsOf(activity),
    ...graphs,
    raceImage: given(linkedRace?.image),
    raceImageUrl: given(linkedRace?.imageUrl),
  };
}
