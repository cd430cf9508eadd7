import type { RefObject } from 'react';
import { Platform, type ScrollViewInstance, type TextInputInstance } from 'react-native';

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
    // In a browser no keyboard covers the field.
    if (!isIOS() || Platform.select({ web: true })) return;
    clock.clearTimeout(timerRef.current);
    // The keyboard is still rising, and doesn't count as visible yet.
    timerRef.current = clock.setTimeout(
      () => scrollView.current?.scrollResponderScrollNativeHandleToKeyboard(field, spareRoom, true),
      KEYBOARD_WAIT_MS,
    );
  };
}
