import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
// The bundler cuts the usual entry down to the hooks that screens use.
import { useSuspenseQuery } from '@apollo/client/react/compiled';

/** Its screen isn't drawn until there is an answer. */
export const suspending = <Data, Variables extends OperationVariables>(document: TypedDocumentNode<Data, Variables>) =>
  function useSuspending(
    ...options: Record<string, never> extends Variables
      ? [options?: useSuspenseQuery.Options<Variables>]
      : [options: useSuspenseQuery.Options<Variables>]
  ) {
    return useSuspenseQuery(document, ...options);
  };
