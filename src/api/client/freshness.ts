import { ApolloLink, type OperationVariables } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';
import { catchError, mergeMap, type Observable, of, tap } from 'rxjs';

import { getQueryNamesFromDocument } from '../cache/snapshot';
import type { NamedOperations } from '../generated/names';

/** What the runner changes in many places, and sees changed before the server has answered. */
const EDITED_ROOTS = ['userProfile', 'getActiveOrderV2', 'getWorkout', 'getInstantWorkouts'];

/**
 * The app sends them by itself, mostly while the plan loads, and they change nothing of it. After a new time zone, its
 * sender refreshes the plan.
 */
const HOUSEKEEPING: readonly string[] = [
  'SaveDevicePushToken',
  'UpdateAppleHealthResyncStatus',
  'ProcessCommunityFeedViewedPosts',
  'OnboardUserToCommunity',
  'MarkNotificationAsRead',
  'MarkAllNotificationsAsSeen',
  'MarkAllNotificationsAsSeenAndRead',
  'UpdateTimeZone',
] satisfies (keyof typeof NamedOperations.Mutation)[];

/** Knows which answers are older than a change: those in the cache, and those that are still on their way. */
export class Freshness {
  private mutations = 0;
  /** For each query that was ever outdated, the variables with which it has been answered since. */
  private readonly answered = new Map<string, Set<string>>();

  outdate(names: Iterable<string>): void {
    for (const name of names) this.answered.set(name, new Set());
  }

  isOutdated(name: string, variables: OperationVariables = {}): boolean {
    return this.answered.get(name)?.has(canonicalStringify(variables)) === false;
  }

  /** An answer that a change has overtaken would undo it on screen. Nobody gets to see it: the query is sent again. */
  readonly link = new ApolloLink((operation, forward) => {
    const name = operation.operationName ?? '';
    if (operation.operationType === 'mutation') {
      // One that got no answer may have reached the server all the same.
      const count = () => void this.mutations++;
      return HOUSEKEEPING.includes(name)
        ? forward(operation)
        : forward(operation).pipe(tap({ next: count, error: count }));
    }

    const isEdited = getQueryNamesFromDocument(operation.query).some((root) => EDITED_ROOTS.includes(root));
    const ask = (): Observable<ApolloLink.Result> => {
      const { mutations } = this;
      const answered = this.answered.get(name);
      // A refresh joins the request that is on its way, but has a right to a try of its own.
      const isRefreshed = () => answered !== this.answered.get(name);
      return forward(operation).pipe(
        catchError((error: unknown) => {
          if (isRefreshed()) return of({});
          throw error;
        }),
        mergeMap((result: ApolloLink.Result) => {
          if (isRefreshed() || (isEdited && mutations !== this.mutations)) return ask();
          if (!result.errors?.length) answered?.add(canonicalStringify(operation.variables));
          return of(result);
        }),
      );
    };
    return ask();
  });
}
