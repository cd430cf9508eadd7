import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { clock } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';

/** Told by every field that has been left, after its last text. */
export const fieldLeft = createListeners();

/** A field that goes at the same time tells nothing. */
const LIMIT_MS = 300;

/**
 * For a button that takes what was typed: closes the keyboard, and acts then. An iPhone corrects the last word only while
 * its field is left, and tells of it a moment later.
 */
export function useAfterTyping(act: () => unknown): () => void {
  const [timesLeft, setTimesLeft] = useState(0);
  const isLeaving = useRef(false);

  // Drawn together with the last text, so what acts here knows it.
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (timesLeft) actNow();
  }, [timesLeft]);

  return () => {
    if (isLeaving.current) return;
    const isTyping = Keyboard.isVisible();
    Keyboard.dismiss();
    if (!isTyping) return void act();
    isLeaving.current = true;
    const goOn = () => {
      clock.clearTimeout(timer);
      stopListening();
      isLeaving.current = false;
      setTimesLeft((times) => times + 1);
    };
    const stopListening = fieldLeft.add(goOn);
    const timer = clock.setTimeout(goOn, LIMIT_MS);
  };
}
