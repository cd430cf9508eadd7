import { CommonActions, useIsFocused, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { askBeforeLeaving } from './askBeforeLeaving';

/**
 * Keeps the runner on a screen with something to lose until they agree to leave, whatever would close it: its header,
 * Android's back key, a swipe, the tab that is open already, or a link, which may also come while others are in front.
 */
export function useLeaveQuestion(hasChanges: boolean) {
  const navigation = useNavigation();
  const { key, name } = useRoute();
  const [held, setHeld] = useState<() => void>();
  const isFree = useRef(false);

  const ask = (act: () => void) => setHeld(() => act);
  const leave = (act: () => void) => {
    isFree.current = true;
    act();
    isFree.current = false;
  };

  usePreventRemove(useIsFocused() && hasChanges, ({ data }) => {
    const goOn = () => navigation.dispatch(data.action);
    if (isFree.current) goOn();
    else ask(goOn);
  });
  useEffect(() => {
    if (!hasChanges) return;
    return askBeforeLeaving(key, (act) => {
      // The runner sees what they are asked about.
      const toScreen = CommonActions.navigate(name, undefined, { merge: true, pop: true });
      if (!navigation.isFocused()) navigation.dispatch(toScreen);
      setHeld(() => act);
    });
  }, [hasChanges, key, name, navigation]);

  return {
    /** For a button that leaves by another way than those. */
    ask,
    /** Closes the screen without the question: all is saved. */
    leave,
    question: {
      isOpen: !!held,
      onClose: () => setHeld(undefined),
      onLeave: () => held && leave(held),
    },
  };
}
