import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { attempt } from './guarded';
import { isTraining } from './isTraining';

interface Work {
  /** Its runner is at another screen, and it can be kept without them. */
  isLeft?: () => boolean;
  keep?: () => void;
}

const underWay = new Set<Work>();

/** The runner is at something that this phone can keep for them: a session that ends lets them finish it first. */
export const isWorkUnsaved = (): boolean => [...underWay].some(({ isLeft }) => !isLeft?.());

/** Keeps what the runner has begun on screens that they have left since. Answers whether there was anything. */
export function keepLeftWork(): boolean {
  const left = [...underWay].filter(({ isLeft }) => isLeft?.());
  for (const { keep } of left) attempt('Keeping what was begun', () => keep?.());
  return left.length > 0;
}

/** Until the returned function is called. */
export function holdWork(work: Work = {}): () => void {
  underWay.add(work);
  return () => void underWay.delete(work);
}

/** For `useUnsavedWork`, of words that are in the store as soon as they are typed, or their field is left. */
export const alreadyStored = (): void => {};

/**
 * The runner may finish it, though their session has ended. Once another screen is in front, `keep` puts it away for
 * their return instead; what can't be kept without them is spared there, too.
 */
export function useUnsavedWork(isUnsaved: boolean, keep?: () => void): void {
  const screen = use(NavigationContext);
  const canBeKept = !!keep;
  const keepNow = useEffectEvent(() => keep?.());
  useEffect(() => {
    if (!isUnsaved) return;
    return holdWork({ isLeft: () => canBeKept && screen?.isFocused() === false, keep: () => keepNow() });
  }, [isUnsaved, canBeKept, screen]);
}

/** Set while the session has ended and its runner finishes what they were at. */
export const sessionEnd: { leave?: () => void } = {};

/**
 * For work that couldn't be sent. If that is due to the session's end, the work is kept and its runner asked to sign in
 * again; answers whether it is.
 */
export function signInAgain(keep?: () => void): boolean {
  const { leave } = sessionEnd;
  if (!leave || isTraining()) return false;
  keep?.();
  leave();
  return true;
}
