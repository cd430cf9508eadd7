import { type Cache, InMemoryCache, type OperationVariables } from '@apollo/client';

import { possibleTypes } from '../generated/possibleTypes';
import { splitByWeeks } from './changedWeeks';
import { typePolicies } from './typePolicies';
import { withWholeValues } from './wholeValues';

export { purgeSnapshot } from './purgeSnapshot';

const withWholeValuesIn = <Read extends (options: never) => unknown>(read: Read) =>
  ((options: Cache.ReadOptions) =>
    read({ ...options, query: withWholeValues(options.query) } as never)) as unknown as Read;

/**
 * The app's cache. A plan is far larger than any other answer and comes again after every change, so steps are stored
 * whole and unchanged weeks not at all. It tells one listener of every change, which the client offers no way to hear.
 */
export class AppCache extends InMemoryCache {
  onChange?: () => void;

  constructor() {
    super({ possibleTypes, typePolicies });
  }

  override read = withWholeValuesIn(InMemoryCache.prototype.read.bind(this) as InMemoryCache['read']);
  override diff = withWholeValuesIn(InMemoryCache.prototype.diff.bind(this) as InMemoryCache['diff']);

  override write<Data, Variables extends OperationVariables>(options: Cache.WriteOptions<Data, Variables>) {
    const query = withWholeValues(options.query);
    const split = splitByWeeks(this, query, options.result);
    if (!split) return super.write({ ...options, query });
    for (const week of split.changedWeeks) {
      super.write({ ...week, variables: options.variables, broadcast: false });
      this.release(week.dataId);
    }
    return super.write({ ...options, query: split.rest });
  }

  /** Providers stay mounted over a sign-out, so what they watch must stay watched. */
  override reset() {
    return super.reset();
  }

  protected override broadcastWatches(options?: Parameters<InMemoryCache['broadcastWatches']>[0]) {
    super.broadcastWatches(options);
    this.onChange?.();
  }
}
