import { ApolloClient, ApolloLink, type OperationVariables } from '@apollo/client';
import { type DocumentNode, Kind } from 'graphql';

import { logger } from '@/services/logger';
import { onDemand } from '@/services/onDemand';

import type { AppCache } from '../cache';
import type { QueryDocument } from '../document';
import type { NamedOperations } from '../generated/names';
import type { GetWeekDetailQuery } from '../generated/types';
import { Freshness } from './freshness';

type QueryName = keyof typeof NamedOperations.Query;

/** Queries to ask again, by name or by document. Naming any that shows the plan refreshes all of those. */
export type RefetchList = readonly (QueryName | QueryDocument)[];

const PLAN = 'GetWeekDetail';

/** The client is there before the first screen, which needs no plan. */
const workoutRequests = onDemand(() => import('../generated/workout'));
const gaps = onDemand(() => import('../cache/gaps'));

/** The plan's request answers them all, through the cache. */
const PARTS_OF_PLAN: readonly string[] = [
  PLAN,
  'GetPlanOverview',
  'GetTodayHomeData',
  'GetDayDetail',
  'getFullDayDetail',
] satisfies QueryName[];

/** They show workouts too, by a range of days, and need requests of their own. */
const BESIDE_PLAN: readonly string[] = [
  'GetTrainingCalendar',
  'GetInstantWorkoutSummaries',
  'GetFullInstantWorkout',
] satisfies QueryName[];

function nameOf(query: string | DocumentNode): string {
  if (typeof query === 'string') return query;
  const operation = query.definitions.find((definition) => definition.kind === Kind.OPERATION_DEFINITION);
  return operation?.name?.value ?? '';
}

const showsPlan = (name: string) => PARTS_OF_PLAN.includes(name) || BESIDE_PLAN.includes(name);

const affectedBy = (queries: RefetchList) =>
  queries.map(nameOf).flatMap((name) => (showsPlan(name) ? [PLAN, ...BESIDE_PLAN] : name));

const SHOWS_ACTIVITY = ['GetFullActivity', 'GetEditActivity', 'GetAllActivitiesByDate'] satisfies QueryName[];

/** Once the watch's copy of a run has come, the server changes and answers that, while screens still show the phone's. */
function isOfAnotherRecording(variables: OperationVariables | undefined, data: unknown): boolean {
  const asked = variables?.input?.id ?? variables?.input?.activityId;
  return Object.values(data ?? {}).some((each) => each?.__typename === 'Activity' && !!asked && each.id !== asked);
}

/** Whoever waits for it learns of a failure; nobody has to. */
function logged<T>(refresh: Promise<T>): Promise<T> {
  refresh.catch((error: unknown) => logger.info('Could not refresh', error));
  return refresh;
}

/** The client, which also keeps what screens show up to date after a change. */
export class AppClient extends ApolloClient {
  private readonly freshness: Freshness;
  /** Those who share a request share its answer, which is written once. */
  private readonly writtenPlans = new WeakSet<object>();
  private fillingGaps?: Promise<void>;

  constructor(cache: AppCache, links: ApolloLink[], network: ApolloLink) {
    const freshness = new Freshness();
    // After the queue: what changes while a query waits there doesn't overtake it.
    super({ cache, link: ApolloLink.from([...links, freshness.link, network]) });
    this.freshness = freshness;
    // Who knows what has happened since the snapshot was stored.
    freshness.outdate([PLAN, ...BESIDE_PLAN]);

    // The library's refetch would miss the plan's readers and closed screens, and wake up skipped queries.
    const { mutate } = this;
    this.mutate = (async ({ refetchQueries = [], awaitRefetchQueries, ...options }: ApolloClient.MutateOptions) => {
      const result = await mutate(options as never).catch((error: unknown) => {
        // The server may have made the change, and only its answer was lost.
        freshness.outdate(affectedBy(refetchQueries as RefetchList));
        throw error;
      });
      const refetching = this.refetch([
        ...(refetchQueries as RefetchList),
        ...(isOfAnotherRecording(options.variables, result.data) ? SHOWS_ACTIVITY : []),
      ]);
      if (awaitRefetchQueries) await refetching;
      return result;
    }) as typeof mutate;
  }

  /** Whether the plan has yet to be loaded in this run of the app, or since its last refresh was asked for. */
  get isPlanOutdated(): boolean {
    return this.freshness.isOutdated(PLAN);
  }

  /** Asks the server for the plan, or joins the request that is on its way. */
  async loadPlan(): Promise<GetWeekDetailQuery | undefined> {
    const { GetWeekDetailDocument } = await workoutRequests.load();
    // Once, for the snapshot: there may be no signal to ask with. Where that fails, the server's plan comes all the same.
    await (this.fillingGaps ??= gaps
      .load()
      .then(({ fillGaps }) => fillGaps(this.cache as AppCache))
      .catch((error: unknown) => logger.warn('Could not complete the stored plan', error)));
    // Any other policy would read every step of every workout back from the cache, twice.
    const { data } = await this.query({ query: GetWeekDetailDocument, fetchPolicy: 'no-cache' });
    if (data && !this.writtenPlans.has(data)) {
      this.writtenPlans.add(data);
      this.writeQuery({ query: GetWeekDetailDocument, data });
    }
    return data;
  }

  /**
   * Refreshes whatever shows the plan: weeks, days, Today, the overview, the calendar and one-off workouts. Ends when
   * all have answered, and fails only with the plan itself: the others show their own errors.
   */
  refreshPlan(): Promise<GetWeekDetailQuery | undefined> {
    this.freshness.outdate([PLAN]);
    return logged(
      Promise.all([this.loadPlan(), Promise.allSettled(this.askAgain(BESIDE_PLAN))]).then(([plan]) => plan),
    );
  }

  /** What a mutation's `refetchQueries` does: open screens ask now, closed ones when they next open. */
  refetch(queries: RefetchList): Promise<unknown> {
    const names = queries.map(nameOf);
    const others = names.filter((name) => !showsPlan(name));
    return logged(Promise.all([others.length < names.length && this.refreshPlan(), ...this.askAgain(others)]));
  }

  private askAgain(names: readonly string[]): Promise<unknown>[] {
    this.freshness.outdate(names);
    return [...this.getObservableQueries('active')]
      .filter(({ queryName = '', options }) => names.includes(queryName) && options.fetchPolicy !== 'cache-only')
      .map((query) => query.refetch().retain());
  }

  /** A screen that opens on an outdated answer shows it at once, while a new one is fetched. */
  override watchQuery<Data, Variables extends OperationVariables>(
    given: ApolloClient.WatchQueryOptions<Data, Variables>,
  ) {
    const watched = super.watchQuery(given);
    // It runs whenever a screen starts the query or changes its variables.
    const reobserve = watched.reobserve.bind(watched);
    watched.reobserve = (options) => {
      const result = reobserve(options);
      const { query, variables, queryName = '' } = watched;
      if (watched.options.fetchPolicy !== 'cache-first' || watched.getCurrentResult().loading) return result;
      if (PARTS_OF_PLAN.includes(queryName)) {
        if (this.isPlanOutdated) void logged(this.loadPlan());
      } else if (this.freshness.isOutdated(queryName, variables)) {
        void logged(this.query<unknown>({ query, variables, fetchPolicy: 'network-only' }));
      }
      return result;
    };
    return watched;
  }
}
