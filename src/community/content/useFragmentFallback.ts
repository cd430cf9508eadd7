import type { TypedDocumentNode } from '@apollo/client';
import { useFragment } from '@apollo/client/react';

import type { NamedOperations } from '@/api';

interface FragmentFallback<Data, Fallback> {
  fragment: TypedDocumentNode<Fallback, Record<string, never>>;
  id: string;
  fragmentName: keyof typeof NamedOperations.Fragment;
  /** Unless the fragment is called like its type. */
  typename?: string;
  /** The answer, once there is one. */
  data: Data | null | undefined;
}

/** The answer of a screen's request, or until it comes what the cache holds of the same thing, if that is complete. */
export function useFragmentFallback<Data, Fallback>({
  fragment,
  id,
  fragmentName,
  typename = fragmentName,
  data,
}: FragmentFallback<Data, Fallback>): Data | Fallback | undefined {
  const cached = useFragment({ fragment, fragmentName, from: { __typename: typename, id } });
  if (data) return data;
  return cached.complete ? (cached.data as Fallback) : undefined;
}
