import type { NormalizedCacheObject, StoreObject } from '@apollo/client';

import { API_CACHE, API_CACHE_STEPS, getStringFromMkkvStorage, MkkvStorage } from '@/services/store';

import { WHOLE_FIELDS } from './wholeValues';

/*
 * The snapshot lies under two keys. One holds a line for each list of steps or exercises: they are written when a plan
 * is built, and a start only cuts them apart. The other holds the rest as JSON, and is written after every tick.
 */

/** Count it up when a stored field changes its shape: snapshots of other versions are thrown away. */
const VERSION = 1;

/** The cache replaces an object whenever it changes it, so a tick only puts a few of a plan's thousands into words. */
const texts = new WeakMap<StoreObject, string>();

/** An object without its lists, as JSON. */
function textOf(entity: StoreObject): string {
  const known = texts.get(entity);
  if (known) return known;
  const rest = { ...entity };
  for (const field of WHOLE_FIELDS) if (typeof rest[field] === 'string') delete rest[field];
  const text = JSON.stringify(rest);
  texts.set(entity, text);
  return text;
}

/** Rows of an object's id, a field and its text. */
const listsOf = (snapshot: NormalizedCacheObject) =>
  Object.entries(snapshot).flatMap(([id, entity]) =>
    WHOLE_FIELDS.flatMap((field) => (typeof entity?.[field] === 'string' ? [[id, field, entity[field]]] : [])),
  );

/** Given the snapshot that is stored already, it leaves the lists alone when none has changed. */
export function writeSnapshot(snapshot: NormalizedCacheObject, stored: NormalizedCacheObject | undefined): void {
  const lists = listsOf(snapshot);
  if (!stored || lists.some(([id, field, text]) => stored[id!]?.[field!] !== text)) {
    MkkvStorage.set(API_CACHE_STEPS, lists.map((row) => row.join('\t')).join('\n'));
  }
  const objects = Object.entries(snapshot).map(([id, entity = {}]) => `${JSON.stringify(id)}:${textOf(entity)}`);
  MkkvStorage.set(API_CACHE, `{${[`"version":${VERSION}`, ...objects].join()}}`);
}

/** Nothing when there is none of this version. Throws when it is damaged. */
export function readSnapshot(): NormalizedCacheObject | undefined {
  const { version, ...snapshot } = JSON.parse(getStringFromMkkvStorage(API_CACHE) ?? '{}');
  if (version !== VERSION) return undefined;
  // The cache would add an answer's fields to the list, and they would be missing again in the next snapshot.
  if (Object.values(snapshot).some(Array.isArray)) throw new Error('The snapshot holds a list in place of an object');
  for (const line of getStringFromMkkvStorage(API_CACHE_STEPS)?.split('\n') ?? []) {
    // JSON has no bare tabs or line breaks.
    const [id = '', field = '', text] = line.split('\t');
    if (snapshot[id]) snapshot[id][field] = text;
  }
  return snapshot;
}
