import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import { isIOS } from '@/platform/device';

/** Reads news out as it appears or changes. For iOS only: elsewhere the live region that shows it is read by itself. */
export function useAnnouncement(text: string | undefined): void {
  useEffect(() => {
    if (text && isIOS()) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
