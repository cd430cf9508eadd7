import type { TypedDocumentNode } from '@graphql-typed-document-node/core';
import { type DefinitionNode, type DocumentNode, Kind, parse } from 'graphql';

/** Only a query's document has this type, so that nothing else can be refetched. */
export type QueryDocument = DocumentNode & { readonly isQuery: true };

/**
 * An operation or fragment, followed by the fragments it spreads.
 * Parsed when first used: a start needs a dozen of more than two hundred documents.
 */
export function document<Data, Variables = Record<string, never>>(
  text: string,
  fragments: DocumentNode[] = [],
): TypedDocumentNode<Data, Variables> {
  return {
    kind: Kind.DOCUMENT,
    get definitions(): readonly DefinitionNode[] {
      const spread = new Set(fragments.flatMap((fragment) => fragment.definitions));
      const value = [...parse(text, { noLocation: true }).definitions, ...spread];
      // An ordinary member from now on: the client copies documents and writes to the copies.
      Object.defineProperty(this, 'definitions', { value, enumerable: true, writable: true });
      return value;
    },
  };
}

export const query = document as <Data, Variables>(
  ...parts: Parameters<typeof document>
) => TypedDocumentNode<Data, Variables> & QueryDocument;
