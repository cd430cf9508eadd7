import { useEffect } from 'react';

import { isTraining } from './isTraining';

const underWay = new Set<object>();

/** The runner is at something that this phone can keep for them: a session that ends lets them finish it first. */
export const isWorkUnsaved = (): boolean => underWay.size > 0;

/** Until the returned function is called. */
export function holdWork(): () => void {
  const work = {};
  underWay.add(work);
  return () => void underWay.delete(work);
}

export function useUnsavedWork(isUnsaved: boolean): void {
  useEffect(() => (isUnsaved ? holdWork() : undefined), [isUnsaved]);
}

/** Set while the session has ended and its runner finishes what they were at. */
export const endedSession: { leave?: () => void } = {};

/**
 * For work that couldn't be sent. If that is due to the session's end, the work is kept and its runner asked to sign in
 * again; answers whether it is.
 */
export function signInAgain(keep?: () => void): boolean {
  const { leave } = endedSession;
  if (!leave || isTraining()) return false;
  keep?.();
  leave();
  return true;
}
