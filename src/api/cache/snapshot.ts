import type { NormalizedCacheObject, Reference, StoreObject } from '@apollo/client';
import { type DocumentNode, Kind } from 'graphql';

import { clock } from '@/platform/clock';

import { thinRoute } from './thinRoute';

const ALWAYS_KEPT = [
  'userProfile',
  'getActiveOrderV2',
  'getAppConfig',
  'getUserTrophies',
  'getCommunityOnboardingFlags',
  'getSubscribedSpaces',
  // The rest of what comes with the plan.
  'getTodayTips',
  'getAllOrders',
  'getPbs',
  'getUserMetrics',
  'getUserShoes',
  'getEngineVersion',
];

const SERVICE_TOKENS = [
  'garminToken',
  'stravaToken',
  'corosToken',
  'suuntoToken',
  'fitbitToken',
  'googleCalendarToken',
  'outlookCalendarToken',
];

/** Only an activity's own screen reads them, and a long run has megabytes. */
const RECORDED_DETAILS = ['streams', 'laps', 'kmSplits', 'mileSplits', 'mapPolyline'];

/** The app only asks whether a service is connected. */
const CONNECTED = 'connected';

/** The names of a document's root fields. */
export function getQueryNamesFromDocument(document: DocumentNode): string[] {
  const query = document.definitions.find(
    (definition) => definition.kind === Kind.OPERATION_DEFINITION && definition.operation === 'query',
  );
  if (query?.kind !== Kind.OPERATION_DEFINITION) return [];
  return query.selectionSet.selections.flatMap((selection) =>
    selection.kind === Kind.INLINE_FRAGMENT ? [] : [selection.name.value],
  );
}

/** A root entry's key is its name followed by its arguments. */
export const mapQueryNamesToNormalizedCacheProperties = (cache: NormalizedCacheObject, names: string[]): string[] =>
  Object.keys(cache.ROOT_QUERY ?? {}).filter((key) => names.some((name) => key.includes(name)));

const isReference = (value: unknown): value is Reference =>
  typeof value === 'object' && value !== null && typeof (value as Reference).__ref === 'string';

/** The chosen root entries with every object they lead to. */
export function extractQueriesFromNormalizedCache(
  cache: NormalizedCacheObject,
  names: string[],
): NormalizedCacheObject {
  const root: StoreObject = {};
  const kept: NormalizedCacheObject = { ROOT_QUERY: root as NormalizedCacheObject['ROOT_QUERY'] };
  const waiting: string[] = [];
  const note = (value: unknown) => {
    if (Array.isArray(value)) value.forEach(note);
    else if (isReference(value)) waiting.push(value.__ref);
  };
  const follow = (value: unknown) => {
    note(value);
    if (typeof value === 'object' && value !== null && !Array.isArray(value)) Object.values(value).forEach(note);
  };

  for (const key of mapQueryNamesToNormalizedCacheProperties(cache, names)) {
    const value = cache.ROOT_QUERY![key];
    root[key] = value;
    follow(value);
  }
  for (let id = waiting.pop(); id; id = waiting.pop()) {
    const entity = cache[id];
    if (!entity || kept[id]) continue;
    kept[id] = entity;
    follow(entity);
  }
  return kept;
}

/** Whoever knows the address of a runner's calendar can read it. */
const withoutAddress = (owner: StoreObject) => (owner.iCalendarUrl ? { ...owner, iCalendarUrl: null } : owner);

export function withoutSecrets<User extends StoreObject>(user: User): User {
  const copy: StoreObject = { ...withoutAddress(user) };
  if (user.calendarSyncing) copy.calendarSyncing = withoutAddress(user.calendarSyncing as StoreObject);
  for (const field of SERVICE_TOKENS) {
    const token = user[field] as StoreObject | null | undefined;
    if (token?.accessToken) copy[field] = { ...token, accessToken: CONNECTED };
  }
  return copy as User;
}

function withoutDetails(activity: StoreObject): StoreObject {
  const fields = Object.entries(activity).filter(([field]) => !RECORDED_DETAILS.includes(field));
  const copy: StoreObject = Object.fromEntries(fields);
  if (typeof copy.routeSVG === 'string') copy.routeSVG = thinRoute(copy.routeSVG);
  return copy;
}

const FILTERS: Record<string, typeof withoutDetails | undefined> = { User: withoutSecrets, Activity: withoutDetails };

/** One copy per object, so that an unchanged cache gives an unchanged snapshot. */
const filtered = new WeakMap<StoreObject, StoreObject>();

/** The one-off workouts of every day that was looked at would pile up, so those of the past go. */
const currentOneOffRanges = (cache: NormalizedCacheObject) =>
  mapQueryNamesToNormalizedCacheProperties(cache, ['getInstantWorkouts']).filter(
    (key) => Number(/"endDate":(\d+)/.exec(key)?.[1]) >= clock.now(),
  );

/** What of the cache outlives a restart: the runner's own plan and profile, without any service's credentials. */
export function appCachePersistenceMapper(cache: NormalizedCacheObject): NormalizedCacheObject {
  const names = [...ALWAYS_KEPT, ...currentOneOffRanges(cache)];
  const kept = extractQueriesFromNormalizedCache(cache, names);
  for (const [id, entity] of Object.entries(kept)) {
    const filter = FILTERS[entity?.__typename ?? ''];
    if (!entity || !filter) continue;
    if (!filtered.has(entity)) filtered.set(entity, filter(entity));
    kept[id] = filtered.get(entity);
  }
  return kept;
}
