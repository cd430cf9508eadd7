import { isReference, type StoreObject } from '@apollo/client';
import { type DocumentNode, Kind, type SelectionSetNode } from 'graphql';

import { GetUserRecordSettingsDocument } from '../generated/account';
import { FullInstantWorkoutFragmentDoc } from '../generated/fragments';
import { GetWeekDetailDocument } from '../generated/workout';
import type { AppCache } from '.';
import { WHOLE_FIELDS, withWholeValues } from './wholeValues';

/** No update has brought these. Where one is missing, the answer hadn't arrived or is damaged, and nothing is made up. */
const ALWAYS_STORED = [
  ...['id', 'key', 'userProfile', 'getActiveOrderV2', 'plan', 'weeks', 'days', 'outdoor', 'treadmill', 'parts'],
  ...WHOLE_FIELDS,
];

/**
 * After an update, the stored plan, one-off workouts and recording settings lack what the app has begun to ask for, and
 * the cache would give none of them to a runner without a signal. So what is missing counts as null until the server
 * answers: of a workout it promises only the ids.
 */
export function fillGaps(cache: AppCache): void {
  const root = cache.lookUpStored('ROOT_QUERY') ?? {};
  const oneOffs = Object.keys(root).filter((key) => key.startsWith('getInstantWorkouts'));
  fill(cache, GetWeekDetailDocument, { __ref: 'ROOT_QUERY' });
  fill(cache, GetUserRecordSettingsDocument, { __ref: 'ROOT_QUERY' });
  for (const key of oneOffs) fill(cache, FullInstantWorkoutFragmentDoc, root[key]);
}

function fill(cache: AppCache, document: DocumentNode, stored: unknown) {
  const { definitions } = withWholeValues(document);
  const selectionOf = (name?: string) =>
    definitions.flatMap((part) =>
      'selectionSet' in part && part.selectionSet && (!name || part.name?.value === name) ? part.selectionSet : [],
    )[0]!;
  const filled = new Map<string, StoreObject>();
  let isStored = true;

  function withNulls(object: StoreObject, { selections }: SelectionSetNode): StoreObject {
    return selections.reduce((whole, part) => {
      if (part.kind === Kind.FRAGMENT_SPREAD) return withNulls(whole, selectionOf(part.name.value));
      if (part.kind === Kind.INLINE_FRAGMENT) {
        return part.typeCondition?.name.value === whole.__typename ? withNulls(whole, part.selectionSet) : whole;
      }
      const field = part.name.value;
      const value = whole[field];
      if (value === undefined && ALWAYS_STORED.includes(field)) isStored = false;
      const next = value === undefined ? null : part.selectionSet ? inFull(value, part.selectionSet) : value;
      return next === value ? whole : { ...whole, [field]: next as StoreObject[string] };
    }, object);
  }

  /** The same value, unless something is missing in itself. */
  function inFull(value: unknown, set: SelectionSetNode): unknown {
    if (Array.isArray(value)) {
      const items = value.map((item) => inFull(item, set));
      return items.some((item, index) => item !== value[index]) ? items : value;
    }
    if (!isReference(value)) return typeof value === 'object' && value ? withNulls(value as StoreObject, set) : value;
    const object = filled.get(value.__ref) ?? cache.lookUpStored(value.__ref);
    const whole = object && withNulls(object, set);
    if (whole && whole !== object) filled.set(value.__ref, whole);
    return value;
  }

  inFull(stored, selectionOf());
  if (isStored && filled.size > 0) cache.complete(filled);
}
