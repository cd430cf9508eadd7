import type {
  ApolloClient,
  ErrorLike,
  OperationVariables,
  TypedDocumentNode,
  WatchQueryFetchPolicy,
} from '@apollo/client';
import { useLazyQuery, useMutation, useQuery } from '@apollo/client/react';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { RefetchList } from './client/AppClient';

type Document<Data, Variables extends OperationVariables> = TypedDocumentNode<Data, Variables>;

/** Variables may wait while the query is skipped. */
type WithVariables<Variables> =
  Record<string, never> extends Variables
    ? { variables?: Variables }
    : { variables: Variables } | { variables?: Variables; skip: boolean };

interface WithErrorCallback {
  /** Told of every failed request, whatever started it. */
  onError?: (error: ErrorLike) => void;
}

type QueryOptions<Data, Variables extends OperationVariables> = Omit<useQuery.Options<Data, Variables>, 'variables'> &
  WithVariables<Variables> &
  WithErrorCallback;

type QueryArguments<Data, Variables extends OperationVariables> =
  Record<string, never> extends Variables
    ? [options?: QueryOptions<Data, Variables>]
    : [options: QueryOptions<Data, Variables>];

interface LazyOptions<Data, Variables extends OperationVariables>
  extends useLazyQuery.Options<Data, Variables>, WithErrorCallback {
  /** Those given to the execute function win. */
  variables?: Partial<Variables>;
}

interface ExecuteOptions<Variables> {
  variables?: Partial<Variables>;
  /** For this call alone. */
  fetchPolicy?: WatchQueryFetchPolicy;
}

/** The client itself has no error callback for queries. */
function useErrorCallback(error: ErrorLike | undefined, { onError }: WithErrorCallback) {
  const report = useEffectEvent((failure: ErrorLike) => onError?.(failure));
  useEffect(() => {
    if (error) report(error);
  }, [error]);
}

export const watched = <Data, Variables extends OperationVariables>(document: Document<Data, Variables>) =>
  function useWatched(...[options]: QueryArguments<Data, Variables>) {
    // A refetch shows as loading only where a screen asks for it: most keep what they have until the answer comes.
    const { onError, notifyOnNetworkStatusChange = false, ...given } = (options ?? {}) as QueryOptions<Data, Variables>;
    const clientOptions = { ...given, notifyOnNetworkStatusChange } as unknown as useQuery.Options<Data, Variables>;
    const result = useQuery(document, clientOptions);
    useErrorCallback(result.error, { onError });
    // The client would go on showing the last answer, to the next runner too: root providers skip while nobody is signed in.
    return given.skip ? { ...result, data: undefined, called: false } : { ...result, called: true };
  };

export const lazy = <Data, Variables extends OperationVariables>(document: Document<Data, Variables>) =>
  function useLazy(options: LazyOptions<Data, Variables> = {}) {
    const { onError, variables: _, ...clientOptions } = options;
    const [, result] = useLazyQuery<Data, Variables>(document, clientOptions);
    useErrorCallback(result.error, { onError });

    const latest = useRef(options);
    useEffect(() => {
      latest.current = options;
    });
    const { client, observable } = result;
    const [isCleared, setIsCleared] = useState(false);
    useEffect(() => client.onClearStore(async () => setIsCleared(true)), [client]);

    // Screens call it from effects, so it keeps its identity.
    const execute = useCallback(
      (call: ExecuteOptions<Variables> = {}) => {
        const usual = latest.current;
        setIsCleared(false);
        return observable.reobserve({
          fetchPolicy: call.fetchPolicy ?? usual.fetchPolicy ?? 'cache-first',
          variables: { ...usual.variables, ...call.variables } as Variables,
          // Whoever stopped the polling of one order waits for the next one with the same accessor.
          pollInterval: usual.pollInterval,
        });
      },
      [observable],
    );
    const shown = isCleared ? { ...result, data: undefined } : result;
    // The client's own throws before the first execution, where a screen that closes early would call it.
    return [execute, { ...shown, stopPolling: () => observable.stopPolling() }] as const;
  };

/** The client's own options would take any text, and forms that the app's client doesn't refetch. */
type WithRefetchList<Options> = Omit<Options, 'refetchQueries'> & { refetchQueries?: RefetchList };

type MutationTuple<Data, Variables extends OperationVariables> = [
  mutate: (
    ...options: Record<string, never> extends Variables
      ? [options?: MutateOptions<Data, Variables>]
      : [options: MutateOptions<Data, Variables> & { variables: Variables }]
  ) => Promise<ApolloClient.MutateResult<Data>>,
  result: useMutation.Result<Data>,
];

type MutateOptions<Data, Variables extends OperationVariables> = WithRefetchList<
  Omit<useMutation.Options<Data, Variables>, 'variables'>
> & { variables?: Variables };

/** Variables given here need not be given again to the mutate function. */
export const mutation = <Data, Variables extends OperationVariables>(document: Document<Data, Variables>) =>
  function useOneMutation<Given extends Partial<Variables> = object>(
    options?: Omit<MutateOptions<Data, Variables>, 'variables'> & { variables?: Given },
  ) {
    type Result = MutationTuple<Data, Omit<Variables, keyof Given> & Partial<Variables>>;
    return useMutation(document, options as never) as unknown as Result;
  };
