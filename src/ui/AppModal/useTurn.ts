import { useEffect, useEffectEvent, useId, useLayoutEffect, useState } from 'react';
import { Platform } from 'react-native';

import { clock, type TimerId } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';

const TAKES_TURNS = Platform.OS === 'ios';
/** On iOS a modal that goes with its screen never says that it has gone. */
const LONGEST_FADE_MS = 600;

/** A modal fades in well within this time, if iOS shows it at all. */
const SHOWS_WITHIN_MS = 1500;

const fading = new Map<string, TimerId>();
const allGone = createListeners();

function endFading(id: string) {
  clock.clearTimeout(fading.get(id));
  if (fading.delete(id) && fading.size === 0) allGone.tell();
}

function beginFading(id: string) {
  clock.clearTimeout(fading.get(id));
  const timer = clock.setTimeout(() => endFading(id), LONGEST_FADE_MS);
  fading.set(id, timer);
}

/** Acts once no modal is fading out, and again each time the last one has. */
export function whenAllGone(run: () => void) {
  if (fading.size === 0) run();
  return allGone.add(run);
}

/**
 * iOS never shows a modal that opens while another is fading out, so one that replaces another waits for its turn. One
 * that it refuses all the same, as it does while a screen slides in, is put up anew: `attempt` is its key. Nor does iOS
 * take away one that is still fading in, so one that closes so soon stays until it has come.
 */
export function useTurn(isOpen: boolean) {
  const id = useId();
  const [hasTurn, setHasTurn] = useState(false);
  const [isShown, setIsShown] = useState(false);
  if (hasTurn && !isOpen && isShown) setHasTurn(false);
  const isVisible = TAKES_TURNS ? hasTurn : isOpen;

  useLayoutEffect(() => (isVisible ? () => beginFading(id) : undefined), [id, isVisible, isOpen]);
  // Elsewhere one that loses its screen has gone at once.
  useEffect(() => (TAKES_TURNS ? undefined : () => endFading(id)), [id]);
  useEffect(() => (TAKES_TURNS && isOpen ? whenAllGone(() => setHasTurn(true)) : undefined), [isOpen]);

  const [attempt, setAttempt] = useState(1);
  if (!isVisible && isShown) setIsShown(false);
  const mayBeRefused = TAKES_TURNS && isVisible && !isShown;
  const giveUp = useEffectEvent(() => (isOpen ? setAttempt(attempt + 1) : setHasTurn(false)));

  useEffect(() => {
    if (!mayBeRefused) return;
    const timer = clock.setTimeout(() => giveUp(), SHOWS_WITHIN_MS);
    return () => clock.clearTimeout(timer);
  }, [mayBeRefused, attempt]);

  return {
    isVisible,
    attempt,
    onShow: TAKES_TURNS ? () => setIsShown(true) : undefined,
    endFading: () => endFading(id),
  };
}
