import { isReference, type StoreObject } from '@apollo/client';
import { type DocumentNode, type FieldNode, Kind, OperationTypeNode, type SelectionSetNode, visit } from 'graphql';

import type { Lookup } from './quickRead';

interface PlanAnswer {
  getActiveOrderV2?: { plan?: { weeks?: StoreObject[] | null } | null } | null;
}

/** A document cut in two at the plan's weeks. */
interface Halves {
  week: DocumentNode;
  /** Everything else, with only the ids of the weeks. */
  rest: DocumentNode;
}

const ID_ONLY: SelectionSetNode = {
  kind: Kind.SELECTION_SET,
  selections: [{ kind: Kind.FIELD, name: { kind: Kind.NAME, value: 'id' } }],
};

/** Below the weeks, every field must be stored under the name that it has in the answer. */
function cut(document: DocumentNode): Halves | null {
  const found: FieldNode[] = [];
  const rest = visit(document, {
    Field(field) {
      if (field.name.value !== 'weeks' || !field.selectionSet) return undefined;
      found.push(field);
      return { ...field, selectionSet: ID_ONLY };
    },
  });
  const selectionSet = found[0]?.selectionSet;
  if (!selectionSet || found.length > 1) return null;

  let isRenamed = false;
  visit(selectionSet, { Field: (field) => void (isRenamed ||= !!field.alias || !!field.arguments?.length) });
  if (isRenamed) return null;

  const fragments = document.definitions.filter(({ kind }) => kind === Kind.FRAGMENT_DEFINITION);
  const query = { kind: Kind.OPERATION_DEFINITION, operation: OperationTypeNode.QUERY, selectionSet } as const;
  return { rest, week: { kind: Kind.DOCUMENT, definitions: [query, ...fragments] } };
}

/** A run is drawn once, and after a restart the cache has that drawing with fewer points. */
const isDrawn = (field: string, stored: unknown, incoming: unknown) => field === 'routeSVG' && !!stored && !!incoming;

/** Whether the cache has this part of an answer already. Far faster than letting it find that out. */
export function holds(lookup: Lookup, stored: unknown, incoming: unknown): boolean {
  if (stored === incoming) return true;
  if (typeof incoming !== 'object') return false;
  if (typeof stored === 'string') return stored === JSON.stringify(incoming);
  if (!stored || !incoming) return false;
  if (Array.isArray(incoming)) {
    if (!Array.isArray(stored) || stored.length !== incoming.length) return false;
    return incoming.every((item, index) => holds(lookup, stored[index], item));
  }
  const object = isReference(stored) ? lookup(stored.__ref) : (stored as StoreObject);
  if (!object) return false;
  for (const field in incoming) {
    const value = (incoming as StoreObject)[field];
    if (!isDrawn(field, object[field], value) && !holds(lookup, object[field], value)) return false;
  }
  return true;
}

const halves = new WeakMap<DocumentNode, Halves | null>();

/** For an answer with the plan's weeks: the writes of those that differ from the cache, and the document of the rest. */
export function splitByWeeks(lookup: Lookup, document: DocumentNode, answer: unknown) {
  const weeks = (answer as PlanAnswer | null)?.getActiveOrderV2?.plan?.weeks;
  if (!weeks?.every(({ id }) => id)) return undefined;
  if (!halves.has(document)) halves.set(document, cut(document));
  const { week: query, rest } = halves.get(document) ?? {};
  if (!query || !rest) return undefined;

  const changedWeeks = weeks
    .map((result) => ({ query, result, dataId: `Week:${result.id}` }))
    .filter(({ dataId, result }) => !holds(lookup, lookup(dataId), result));
  return { changedWeeks, rest };
}
