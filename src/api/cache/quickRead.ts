import { isReference, type StoreObject } from '@apollo/client';
import { type FieldNode, Kind, type SelectionSetNode } from 'graphql';

/** The stored object with this id. */
export type Lookup = (id: string) => StoreObject | undefined;

type Result = Record<string, unknown>;

const fieldsByType = new WeakMap<SelectionSetNode, Record<string, FieldNode[]>>();

function fieldsOn(type: string, set: SelectionSetNode): FieldNode[] {
  const known = fieldsByType.get(set) ?? {};
  fieldsByType.set(set, known);
  return (known[type] ??= set.selections.flatMap((part) => {
    if (part.kind === Kind.FRAGMENT_SPREAD) throw new Error(`A quick read can't follow ${part.name.value}`);
    if (part.kind === Kind.FIELD) return [part];
    return part.typeCondition?.name.value === type ? fieldsOn(type, part.selectionSet) : [];
  }));
}

/**
 * Reads a selection straight from the stored objects; undefined when any of it is missing. What equals the previous
 * result keeps its identity. The library notes who depends on each single field, which for a whole plan takes many times
 * as long as reading it. Only for plain fields and inline fragments on object types: no arguments, aliases or policies.
 */
export function quickRead(lookup: Lookup, set: SelectionSetNode, stored: unknown, previous: unknown): unknown {
  if (stored === null || stored === undefined) return stored;

  if (Array.isArray(stored)) {
    const before = Array.isArray(previous) ? previous : undefined;
    // As for the library, a deleted object is no longer in its lists.
    const items = stored
      .filter((item) => !isReference(item) || lookup(item.__ref))
      .map((item, index) => quickRead(lookup, set, item, before?.[index]));
    if (items.includes(undefined)) return undefined;
    return before?.length === items.length && items.every((item, index) => item === before[index]) ? before : items;
  }

  const object = isReference(stored) ? lookup(stored.__ref) : (stored as StoreObject);
  if (!object) return undefined;
  const { __typename } = object;
  const before = previous as Result | null | undefined;
  const result: Result = { __typename };
  let isSame = !!before && before.__typename === __typename;
  for (const { name, selectionSet } of fieldsOn(__typename ?? '', set)) {
    const field = name.value;
    const value = selectionSet ? quickRead(lookup, selectionSet, object[field], before?.[field]) : object[field];
    if (value === undefined) return undefined;
    result[field] = value;
    isSame &&= value === before![field];
  }
  return isSame ? before : result;
}
