import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';

import { createListeners } from '@/platform/listeners';

import { shallowEqual } from './shallowEqual';

interface Source<T> {
  read(): T;
  subscribe(listener: () => void): () => void;
}

function createSource<T>(initial: T): Source<T> & { write(value: T): void } {
  let current = initial;
  const listeners = createListeners();
  return {
    read: () => current,
    write(value) {
      if (Object.is(value, current)) return;
      current = value;
      listeners.tell();
    },
    subscribe: listeners.add,
  };
}

/** Gives the same selection again for as long as its members stay the same. */
function createReader<T, S>(source: Source<T>, select: (value: T) => S): () => S {
  let last: { selection: S } | undefined;
  return () => {
    const selection = select(source.read());
    if (!last || !shallowEqual(last.selection, selection)) last = { selection };
    return last.selection;
  };
}

/**
 * A context whose readers redraw only when the part they select changes:
 *
 *     const [AuthContext, useAuthSelector] = createSelectorContext<AuthValue>('Auth');
 *     const state = useAuthSelector((auth) => auth.authState);
 *
 * Give `outside` when reading without a provider is fine: it is what such readers get.
 *
 * For state that lives outside React, the third member provides its source itself: a change then reaches the readers
 * without drawing the provider first.
 */
export function createSelectorContext<T>(name: string, outside?: T) {
  const Context = createContext<Source<T> | null>(outside === undefined ? null : createSource(outside));
  Context.displayName = name;

  function ValueProvider({ value, children }: { value: T; children: ReactNode }) {
    const [source] = useState(() => createSource(value));
    useLayoutEffect(() => source.write(value), [source, value]);
    return <Context value={source}>{children}</Context>;
  }

  function useSelector<S>(select: (value: T) => S): S {
    const source = useContext(Context);
    if (!source) throw new Error(`${name} is read outside its provider`);
    const readSelection = useMemo(() => createReader(source, select), [source, select]);
    return useSyncExternalStore(source.subscribe, readSelection, readSelection);
  }

  return [ValueProvider, useSelector, Context] as const;
}
