import { ApolloLink, isReference, type StoreObject } from '@apollo/client';
import { catchError, finalize, from, map, mergeMap, type Observable, of, tap, throwError } from 'rxjs';

import { addDays, mondayOf, parseDay } from '@/services/calendarDay';
import { logger } from '@/services/logger';

import type { AppCache } from '../cache';
import { holds } from '../cache/changedWeeks';
import { type DaysOfWeek, OrderStatus } from '../enums';
import { possibleTypes } from '../generated/possibleTypes';

/** A change came to nothing: the plan was changed elsewhere, and has nothing in the old workout's place. */
export class PlanChangedError extends Error {
  override readonly name = 'PlanChangedError';
}

/** Where a workout stands in the plan. */
export interface WorkoutPlace {
  __typename?: string;
  /** As the server writes it. */
  date?: string | null;
  scheduleDate?: string | null;
  runType?: string | null;
  /** One-off workouts have none. */
  weekIndex?: number | null;
  /** Before the runner moved it. */
  originalWeekIndex?: number | null;
  originalDay?: DaysOfWeek | null;
}

interface StoredWorkout extends WorkoutPlace {
  id: string;
  completed?: boolean | null;
  skipped?: boolean | null;
  linkedActivitiesV2?: readonly unknown[] | null;
}

const dateOf = ({ date, scheduleDate }: WorkoutPlace) => parseDay(date) ?? parseDay(scheduleDate);

const WEEK: readonly DaysOfWeek[] = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'];

/** The day that the plan had given it. */
function firstDateOf(workout: WorkoutPlace) {
  const date = dateOf(workout);
  const { originalDay, weekIndex, originalWeekIndex } = workout;
  if (!date || !originalDay) return date;
  const weeks = weekIndex && originalWeekIndex ? originalWeekIndex - weekIndex : 0;
  return addDays(mondayOf(date), 7 * weeks + WEEK.indexOf(originalDay));
}

const isOpen = ({ completed, skipped, linkedActivitiesV2 }: StoredWorkout) =>
  !completed && !skipped && !linkedActivitiesV2?.length;

const isTickedByHand = ({ completed, linkedActivitiesV2 }: StoredWorkout) => !!completed && !linkedActivitiesV2?.length;

/** When a plan is rebuilt, its open workouts get new ids. This knows which of them took a former one's place. */
function createCurrentWorkouts({ lookUpStored }: AppCache) {
  const successors = new Map<string, string>();

  const follow = (value: unknown) =>
    (isReference(value) ? lookUpStored(value.__ref) : value) as StoreObject | null | undefined;
  const listed = (list: unknown) =>
    Array.isArray(list) ? list.map(follow).filter((item) => item !== null && item !== undefined) : undefined;
  const weeks = () => listed(follow(follow(lookUpStored('ROOT_QUERY')?.getActiveOrderV2)?.plan)?.weeks);

  /** Also a workout that has left the plan since. */
  function lookUp(id: string): StoredWorkout | undefined {
    const days = possibleTypes.DaysResult.map((type) => lookUpStored(`${type}:${id}`));
    return days.find((day) => day) as StoredWorkout | undefined;
  }

  const days = () => weeks()?.flatMap((week) => listed(week.days) ?? []) as StoredWorkout[] | undefined;

  /** To find what has taken its place in a later run of the app. */
  function placeOf(id: string): WorkoutPlace {
    const { __typename, date, scheduleDate, runType, weekIndex, originalWeekIndex, originalDay } = lookUp(id) ?? {};
    return { __typename, date, scheduleDate, runType, weekIndex, originalWeekIndex, originalDay };
  }

  /**
   * The plan's workouts of the same kind that may stand for it, the likeliest first. What a runner has moved stays moved
   * in a rebuilt plan, and another workout may stand on its old day.
   */
  function inPlaceOf(id: string, place: WorkoutPlace | undefined = lookUp(id)): StoredWorkout[] {
    const date = place && dateOf(place);
    if (!date) return [];
    const first = firstDateOf(place);
    const isSameWorkout = (day: StoredWorkout) => firstDateOf(day) === first;
    const isMoved = (day: StoredWorkout) => dateOf(day) !== firstDateOf(day);
    const isSameDay = (day: StoredWorkout) => dateOf(day) === date;
    const ofKind = days()?.filter(({ __typename }) => __typename === place.__typename) ?? [];
    const alikeFirst = [
      ...ofKind.filter(({ runType }) => runType === place.runType),
      ...ofKind.filter(({ runType }) => runType !== place.runType),
    ];
    return [
      ...alikeFirst.filter((day) => isSameWorkout(day) && isMoved(day)),
      ...alikeFirst.filter(isSameDay),
      ...alikeFirst.filter(isSameWorkout),
    ];
  }

  /**
   * The id of the workout in the plan as the phone has it now, or of the one that took its place: of the same place and
   * kind, and not done already. Nothing if there is none. One-off workouts, which no plan replaces, keep theirs. For a
   * workout that left the plan in an earlier run of the app, the place must be given.
   */
  function find(id: string, place?: WorkoutPlace, isFree = isOpen): string | undefined {
    const planned = days();
    if (!planned) return id;
    const isPlanned = (wanted: string) => planned.some((day) => day.id === wanted);

    let last = id;
    while (!isPlanned(last) && successors.has(last)) last = successors.get(last)!;
    if (isPlanned(last)) return last;

    const former = lookUp(last);
    if (former?.weekIndex === null) return id;
    // An activity may have brought no more of it than its id.
    const next = inPlaceOf(last, former && dateOf(former) ? former : place).find(isFree);
    if (!next) return undefined;
    successors.set(last, next.id);
    // It may have stood in the plan before: the way from one to the next never leads in a circle.
    successors.delete(next.id);
    return next.id;
  }

  /** For a screen that shows it: the workout with this id, or what stands in its place by now, done or not. */
  function pick<Workout extends { id: string }>(list: readonly Workout[], id: string): Workout | undefined {
    const own = list.find((each) => each.id === id);
    if (own || list.length === 0) return own;
    const current = find(id) ?? inPlaceOf(id)[0]?.id;
    // Of a kind of workout that this app doesn't know it has no id.
    return current === undefined ? undefined : list.find((each) => each.id === current);
  }

  const isWeek = (id: string) => !!lookUpStored(`Week:${id}`);
  const isPlanned = (id: string) => isWeek(id) || !!lookUp(id)?.weekIndex;

  const plannedIds = () => (days() ?? []).map(({ id }) => id);
  /** As far as the phone knows, which hears of it when it orders a change of the plan itself. */
  const isBeingRebuilt = () => follow(lookUpStored('ROOT_QUERY')?.getActiveOrderV2)?.status !== OrderStatus.Complete;

  /** The id that holds now. What was ticked on two devices is one workout. A week isn't replaced: another plan's third week is another thing. */
  function renew(id: string, isTick: boolean): string {
    const findDone = () => (isTick ? find(id, undefined, isTickedByHand) : undefined);
    const current = isWeek(id) ? weeks()?.find((week) => week.id === id) && id : (find(id) ?? findDone());
    if (!current) throw new PlanChangedError(`Nothing has taken the place of ${id}`);
    return current;
  }

  return { placeOf, find, pick, isPlanned, renew, plannedIds, isBeingRebuilt };
}

const known = new WeakMap<object, ReturnType<typeof createCurrentWorkouts>>();

export function currentWorkoutsOf({ cache }: { cache: object }) {
  const workouts = known.get(cache) ?? createCurrentWorkouts(cache as AppCache);
  known.set(cache, workouts);
  return workouts;
}

/** The same variables with other texts in them. */
const mapTexts = <T>(value: T, change: (text: string) => string): T =>
  JSON.parse(JSON.stringify(value), (_, inner) => (typeof inner === 'string' ? change(inner) : inner));

/** Whether the plan shows what the app expected of a change. */
function isMade({ lookUpStored }: AppCache, expected: Record<string, unknown>): boolean {
  const answers = Object.values(expected).flat() as StoreObject[];
  return answers.every((answer) => {
    const { __typename, id, completed, skipped } = answer;
    // The rest of a week is partly a guess.
    const certain = __typename === 'Week' ? { id, completed, skipped } : answer;
    return holds(lookUpStored, lookUpStored(`${__typename}:${id}`), certain);
  });
}

/** What the server says of a workout that it doesn't know is its own affair. */
const isRefusal = ({ data, errors }: ApolloLink.Result) =>
  !!errors?.length || !data || Object.values(data).some((answer) => !answer);

/**
 * A change that fails may have met a plan that was rebuilt on another device, or only have lost its answer. The plan
 * tells: the change is made anew on the workout that took the old one's place, or turns out to be made.
 */
export function createCurrentWorkoutsLink(
  cache: AppCache,
  refreshPlan: () => Promise<unknown>,
  tellOfNewPlan: () => void,
): ApolloLink {
  const { isPlanned, renew, plannedIds, isBeingRebuilt } = currentWorkoutsOf({ cache });
  /** Workouts whose loss is no news any more. */
  const missed = new Set<string>();

  /** With the new plan, screens have left the old workout and what the runner was shown on it. Shows it on the new one. */
  function showExpected({ query, variables }: ApolloLink.Operation, result: object): () => void {
    const layer = JSON.stringify(variables);
    const write = () => void cache.write({ dataId: 'ROOT_MUTATION', query, variables, result });
    cache.recordOptimisticTransaction(write, layer);
    return () => cache.removeOptimistic(layer);
  }

  /** Nothing if the failure stands. */
  async function recover(operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) {
    const concerned = new Set<string>();
    mapTexts(operation.variables, (text) => {
      if (isPlanned(text)) concerned.add(text);
      return text;
    });
    if (concerned.size === 0) return undefined;
    const former = isBeingRebuilt() ? [] : plannedIds();
    try {
      await refreshPlan();
    } catch {
      return undefined;
    }
    const present = plannedIds();
    const lost = former.filter((id) => !present.includes(id) && !missed.has(id));
    for (const id of lost) missed.add(id);

    const isTick = operation.operationName === 'UpdateWorkout' && operation.variables.input.completed === true;
    const replaced = new Map([...concerned].map((id) => [id, renew(id, isTick)]));
    const { optimisticResponse: data } = operation.getContext();
    if ([...replaced].some(([id, current]) => id !== current)) {
      logger.info(`${operation.operationName}: made anew on a changed plan`);
      const renewed = <T>(value: T) => mapTexts(value, (text) => replaced.get(text) ?? text);
      operation.variables = renewed(operation.variables);
      const stopShowing = data && showExpected(operation, renewed(data));
      return forward(operation).pipe(
        // Changes that meet the same new plan bring the news once.
        tap((result) => lost.length > 0 && !isRefusal(result) && tellOfNewPlan()),
        finalize(() => stopShowing?.()),
      );
    }
    return data && isMade(cache, data) ? of({ data }) : undefined;
  }

  return new ApolloLink((operation, forward) => {
    const orElse = (failure: Observable<ApolloLink.Result>) =>
      from(recover(operation, forward)).pipe(mergeMap((answer) => answer ?? failure));
    return forward(operation).pipe(
      map((result) => (isRefusal(result) ? orElse(of(result)) : of(result))),
      catchError((error: unknown) => of(orElse(throwError(() => error)))),
      mergeMap((answer) => answer),
    );
  });
}
