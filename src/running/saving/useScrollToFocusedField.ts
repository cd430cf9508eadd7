import type { RefObject } from 'react';
import { Keyboard, type ScrollViewInstance, type TextInputInstance } from 'react-native';

import { clock } from '@/platform/clock';
import { isIOS } from '@/platform/device';
import { useTimeout } from '@/services/hooks/useTimeout';

const KEYBOARD_WAIT_MS = 150;
/** For the field's lines and a footer. */
const SPARE_ROOM = 215;

/** For `handleMultilineFocus`: iOS doesn't lift a field of several lines above the keyboard by itself. */
export function useScrollToFocusedField(scrollView: RefObject<ScrollViewInstance | null>, spareRoom = SPARE_ROOM) {
  const timerRef = useTimeout();
  return (field: TextInputInstance) => {
    if (!isIOS()) return;
    clock.clearTimeout(timerRef.current);
    timerRef.current = clock.setTimeout(() => {
      if (Keyboard.isVisible()) scrollView.current?.scrollResponderScrollNativeHandleToKeyboard(field, spareRoom, true);
    }, KEYBOARD_WAIT_MS);
  };
}
