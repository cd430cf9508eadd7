import { CommonActions, useIsFocused, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';

import { askBeforeLeaving } from './askBeforeLeaving';

/**
 * Whether a link has opened its screen over this one. What a flow opens over its own steps has no path, and closes them
 * once it is over.
 */
function useIsUnderLink(): boolean {
  const navigation = useNavigation();
  const { key } = useRoute();
  // `useNavigationState` misses what a link opens in a tab that isn't in front.
  return useSyncExternalStore(
    (listener) => navigation.addListener('state', listener),
    () => {
      const { routes = [] } = navigation.getState() ?? {};
      return !!routes[routes.findIndex((route) => route.key === key) + 1]?.path;
    },
  );
}

/**
 * Keeps the runner on a screen with something to lose until they agree to leave, whatever would close it: its header,
 * Android's back key, a swipe, the tab that is open already, or a link, which may also come while others are in front.
 */
export function useLeaveQuestion(hasChanges: boolean) {
  const navigation = useNavigation();
  const { key, name } = useRoute();
  const [held, setHeld] = useState<() => void>();
  const isFree = useRef(false);

  const ask = useCallback(
    (act: () => void) => {
      // The runner sees what they are asked about.
      const toScreen = CommonActions.navigate(name, undefined, { merge: true, pop: true });
      if (!navigation.isFocused()) navigation.dispatch(toScreen);
      setHeld(() => act);
    },
    [name, navigation],
  );
  const goFreely = (act: () => void) => {
    isFree.current = true;
    act();
    isFree.current = false;
  };

  const isInFront = useIsFocused();
  const isUnderLink = useIsUnderLink();
  // The answer to a save may come while others are in front: the screen then closes when the runner returns to it.
  const [onReturn, setOnReturn] = useState<() => void>();
  const hasToLose = hasChanges && !onReturn;

  usePreventRemove(hasToLose && (isInFront || isUnderLink), ({ data }) => {
    const goOn = () => navigation.dispatch(data.action);
    if (isFree.current) goOn();
    else ask(goOn);
  });
  useEffect(() => (hasToLose ? askBeforeLeaving(key, ask) : undefined), [hasToLose, key, ask]);
  useEffect(() => {
    if (isInFront) onReturn?.();
  }, [isInFront, onReturn]);

  return {
    /** For a button that leaves by another way than those. */
    ask,
    /** All is saved: closes the screen without the question, and nothing that has come before it meanwhile. */
    leave: (act: () => void) => {
      if (navigation.isFocused()) goFreely(act);
      else setOnReturn(() => act);
    },
    question: {
      isOpen: !!held,
      onClose: () => setHeld(undefined),
      onLeave: () => held && goFreely(held),
    },
  };
}
