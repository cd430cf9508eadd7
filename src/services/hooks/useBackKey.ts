import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { system } from '@/platform/system';

/** Takes Android's back key from the navigator while the screen is in front. Without an action the key does nothing. */
export function useBackKey(action?: () => void): void {
  const isFocused = useIsFocused();
  const act = useEffectEvent(() => action?.());
  useEffect(() => (isFocused ? system.onBackKey(() => act()) : undefined), [isFocused]);
}
