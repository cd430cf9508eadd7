import type { FieldPolicy } from '@apollo/client';
import { type DocumentNode, type FieldNode, Kind, visit } from 'graphql';

/*
 * Steps and the exercises of routines are four fifths of a plan, and nothing changes one of them alone. Taken apart
 * like other objects, they cost a phone a second at every answer. So the cache holds each list as one JSON text, which
 * is parsed when a screen reads it.
 */

/** A field that selects nothing but one of these is such a list. Its type policy must be `asText`. */
const WHOLE_FRAGMENTS = ['StepsRecursive', 'WarmCoolExercise'];

/** Where steps go that were asked for with fewer fields, so that they never replace full ones. */
export const STEP_OUTLINES = 'stepOutlines';

/** The fields of stored objects that hold such a text. */
export const WHOLE_FIELDS = ['stepsV2', STEP_OUTLINES, 'exercises'];

/** What is damaged counts as missing, and is asked for. An error would reach whoever writes into the cache next. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

export const asText: FieldPolicy<string, unknown, unknown> = {
  merge: (_, incoming) => JSON.stringify(incoming),
  read: (text) => text && parse(text),
};

function isWhole({ selectionSet }: FieldNode): boolean {
  const parts = selectionSet?.selections.filter((part) => part.kind !== Kind.FIELD || part.name.value !== '__typename');
  const only = parts?.length === 1 ? parts[0] : undefined;
  return only?.kind === Kind.FRAGMENT_SPREAD && WHOLE_FRAGMENTS.includes(only.name.value);
}

function asLeaf(field: FieldNode): FieldNode | undefined {
  const { selectionSet, ...leaf } = field;
  if (isWhole(field)) return leaf;
  if (field.name.value !== 'stepsV2' || !selectionSet) return undefined;
  return { ...leaf, alias: field.name, name: { kind: Kind.NAME, value: STEP_OUTLINES } };
}

const copies = new WeakMap<DocumentNode, DocumentNode>();

/** The document as the cache reads and writes it, with nothing selected below those lists. The server never sees it. */
export function withWholeValues<Document extends DocumentNode>(document: Document): Document {
  if (!copies.has(document)) copies.set(document, visit(document, { Field: asLeaf }));
  return copies.get(document) as Document;
}
