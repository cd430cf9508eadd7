import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { useAnnouncement } from '@/ui/useAnnouncement';

/** A page's title that tells how connecting goes; a screen reader reads each new one out. */
export function LiveTitle({ children }: { children: string }) {
  useAnnouncement(children);
  return (
    <View aria-live="polite">
      <AppText type="titleLg" role="heading" textAlign="center">
        {children}
      </AppText>
    </View>
  );
}
