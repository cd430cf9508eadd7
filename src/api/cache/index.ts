import {
  type Cache,
  InMemoryCache,
  type NormalizedCacheObject,
  type OperationVariables,
  type StoreObject,
} from '@apollo/client';

import { createListeners } from '@/platform/listeners';

import { possibleTypes } from '../generated/possibleTypes';
import { splitByWeeks } from './changedWeeks';
import type { Lookup } from './quickRead';
import { typePolicies } from './typePolicies';
import { withWholeValues } from './wholeValues';

const withWholeValuesIn = <Read extends (options: never) => unknown>(read: Read) =>
  ((options: Cache.ReadOptions) =>
    read({ ...options, query: withWholeValues(options.query) } as never)) as unknown as Read;

/**
 * The app's cache. A plan is far larger than any other answer and comes again after every change, so steps are stored
 * whole and unchanged weeks not at all. Names in brackets are the library's inner ones: mind the tests at an update.
 */
export class AppCache extends InMemoryCache {
  private readonly listeners = createListeners();

  /** Called whenever the cache is emptied. */
  onReset?: () => void;

  constructor() {
    super({ possibleTypes, typePolicies });
  }

  /** Tells of everything that may have changed the cache, until the returned function is called. */
  readonly onChange = this.listeners.add;

  /** The ids of workouts that are done, though the server can't know it yet. */
  private done: readonly string[] = [];

  /** As screens see it: with the changes that the server has yet to confirm. */
  readonly lookUpShown: Lookup = (id) => {
    const object: StoreObject | undefined = this['optimisticData']['lookup'](id);
    const isDone = this.done.length > 0 && this.done.includes(object?.id as string);
    return isDone ? { ...object, completed: true, skipped: false } : object;
  };
  readonly lookUpStored: Lookup = (id) => this['data']['lookup'](id);

  override read = withWholeValuesIn(InMemoryCache.prototype.read.bind(this) as InMemoryCache['read']);

  /**
   * After each change the library compares what it shows with what the server has confirmed. While nothing waits for
   * that, both are one answer: read apart, a list of thousands is read and compared row by row.
   */
  override diff = withWholeValuesIn(((options: Cache.DiffOptions) => {
    const isAllConfirmed = this['optimisticData'] === this['data'].stump;
    return InMemoryCache.prototype.diff.call(this, { ...options, optimistic: options.optimistic || isAllConfirmed });
  }) as InMemoryCache['diff']);

  override write<Data, Variables extends OperationVariables>(options: Cache.WriteOptions<Data, Variables>) {
    const query = withWholeValues(options.query);
    const split = splitByWeeks(this.lookUpStored, query, options.result);
    if (!split) return super.write({ ...options, query });
    for (const week of split.changedWeeks) {
      super.write({ ...week, variables: options.variables, broadcast: false });
      this.release(week.dataId);
    }
    return super.write({ ...options, query: split.rest });
  }

  /** Only before anything watches it. The library would merge field by field into nothing, while the app starts. */
  override restore(snapshot: NormalizedCacheObject) {
    super.restore({});
    Object.assign(this['data']['data'], snapshot);
    return this;
  }

  /** Adds fields to stored objects without a request that asks for them. */
  complete(objects: Iterable<readonly [id: string, whole: StoreObject]>) {
    for (const [id, whole] of objects) this['data'].merge(id, whole);
    this.broadcastWatches();
  }

  /** In the plan. What is stored stays as the server knows it. */
  showAsDone(workoutIds: readonly string[]) {
    if (String(workoutIds) === String(this.done)) return;
    this.done = workoutIds;
    this.listeners.tell();
  }

  /** Providers stay mounted over a sign-out, so what they watch must stay watched. */
  override reset() {
    this.onReset?.();
    return super.reset();
  }

  protected override broadcastWatches(options?: Parameters<InMemoryCache['broadcastWatches']>[0]) {
    // First, so that whoever the library tells finds the plan up to date as well. Never halfway through a change.
    if (!this['txCount']) this.listeners.tell();
    super.broadcastWatches(options);
  }
}
