import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { isIOS } from '@/platform/device';

export function useIsKeyboardVisible(): boolean {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    // Only iOS says so before the keyboard moves.
    const moment = isIOS() ? 'Will' : 'Did';
    const subscriptions = [
      Keyboard.addListener(`keyboard${moment}Show`, () => setIsVisible(true)),
      Keyboard.addListener(`keyboard${moment}Hide`, () => setIsVisible(false)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return isVisible;
}
