import {
  type Cache,
  InMemoryCache,
  isReference,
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

/** The id of a stored object, and the fields that change. */
export type ChangedObject = readonly [id: string, fields: StoreObject];

const isPart = (value: unknown): value is StoreObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !isReference(value);

/** Of an object within another, too, only these fields change. */
const partByPart = (stored: StoreObject, fields: StoreObject): StoreObject =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => {
      const before = stored[name];
      return [name, isPart(value) && isPart(before) ? { ...before, ...value } : value];
    }),
  );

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

  /** How the runner has changed what the server has yet to hear of. It stands over whatever that says. */
  unsent: () => readonly ChangedObject[] = () => [];

  override write<Data, Variables extends OperationVariables>(options: Cache.WriteOptions<Data, Variables>) {
    const unsent = this.unsent();
    if (!unsent.length) return this.writeAnswer(options);
    const written = this.writeAnswer({ ...options, broadcast: false });
    this.merge(unsent);
    if (options.broadcast !== false) this.broadcastWatches();
    return written;
  }

  private writeAnswer<Data, Variables extends OperationVariables>(options: Cache.WriteOptions<Data, Variables>) {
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
    // The app may have ended before the snapshot had them.
    this.merge(this.unsent());
    return this;
  }

  private merge(objects: Iterable<ChangedObject>) {
    for (const [id, fields] of objects) {
      const stored = this.lookUpStored(id);
      if (stored) this['data'].merge(id, partByPart(stored, fields));
    }
  }

  /** Gives stored objects these fields without a request that asks for them. */
  complete(objects: Iterable<ChangedObject>) {
    this.merge(objects);
    this.broadcastWatches();
  }

  /** Shows a change, and answers what takes it back. */
  change(objects: readonly ChangedObject[]): ChangedObject[] {
    const former = objects.map(([id, fields]): ChangedObject => {
      const stored = this.lookUpStored(id);
      return [id, Object.fromEntries(Object.keys(fields).map((name) => [name, stored?.[name]]))];
    });
    this.complete(objects);
    return former;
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
