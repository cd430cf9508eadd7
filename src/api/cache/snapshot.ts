import type { NormalizedCacheObject, Reference, StoreObject } from '@apollo/client';
import { type DocumentNode, Kind } from 'graphql';

import { GetWeekDetailDocument } from '../generated/workout';

const ALWAYS_KEPT = [
  'userProfile',
  'getActiveOrderV2',
  'getAppConfig',
  'getUserTrophies',
  'getCommunityOnboardingFlags',
  'getSubscribedSpaces',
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

const referencesIn = (value: unknown): string[] =>
  (Array.isArray(value) ? value : [value]).filter(isReference).map(({ __ref }) => __ref);

/** The chosen root entries with every object they lead to. */
export function extractQueriesFromNormalizedCache(
  cache: NormalizedCacheObject,
  names: string[],
): NormalizedCacheObject {
  const root: StoreObject = {};
  const kept: NormalizedCacheObject = { ROOT_QUERY: root as NormalizedCacheObject['ROOT_QUERY'] };
  const waiting: string[] = [];
  const follow = (value: unknown) => {
    waiting.push(...referencesIn(value));
    if (typeof value !== 'object' || value === null || Array.isArray(value) || isReference(value)) return;
    for (const field of Object.values(value)) waiting.push(...referencesIn(field));
  };

  for (const key of mapQueryNamesToNormalizedCacheProperties(cache, names)) {
    const value = cache.ROOT_QUERY![key];
    if (!value) continue;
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

const masked = new WeakMap<StoreObject, StoreObject>();

/** One copy per user object, so that an unchanged cache gives an unchanged snapshot. */
function withoutTokens(user: StoreObject): StoreObject {
  const copy = masked.get(user) ?? { ...user };
  masked.set(user, copy);
  for (const field of SERVICE_TOKENS) {
    const token = user[field] as StoreObject | null | undefined;
    if (token?.accessToken) copy[field] = { ...token, accessToken: CONNECTED };
  }
  return copy;
}

/** What of the cache outlives a restart: the runner's own plan and profile, without any service's credentials. */
export function appCachePersistenceMapper(cache: NormalizedCacheObject): NormalizedCacheObject {
  const names = [...new Set([...ALWAYS_KEPT, ...getQueryNamesFromDocument(GetWeekDetailDocument)])];
  const kept = extractQueriesFromNormalizedCache(cache, names);
  for (const [id, entity] of Object.entries(kept)) {
    if (entity?.__typename === 'User') kept[id] = withoutTokens(entity);
  }
  return kept;
}
