import { type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { LoadFailed } from '@/ui/LoadedContent';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator, updateSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

interface PlainPageProps {
  title: string;
  /** Pinned at the bottom. */
  button?: ReactNode;
  children: ReactNode;
}

/** A step of the flow under a bar with its title and the way back. */
export function PlainPage({ title, button, children }: PlainPageProps) {
  const { bottom } = useSafeAreaInsets();
  const [isAtTop, setIsAtTop] = useState(true);
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  return (
    <AppScreen>
      <AppHeader headerLeft="back" headerTitle={title} screenPresentationType="modal" />
      <ScrollSeparator hide={isAtTop} />
      <ScrollView
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={({ nativeEvent }) => updateSeparator(isAtTop, setIsAtTop, nativeEvent.contentOffset.y, SPACING.s16)}
        contentContainerStyle={{
          paddingTop: SPACING.s8,
          paddingBottom: (button ? footerButtonsHeight : bottom) + SPACING.s16,
        }}
      >
        {children}
      </ScrollView>
      {button && <FooterButtons row1={button} onLayout={onLayoutFooterButtons} />}
    </AppScreen>
  );
}

/** In the place of a step that has nothing to show. */
export const ErrorPage = ({ onPressRefresh }: { onPressRefresh?: () => void }) => (
  <AppScreen>
    <AppHeader headerLeft="back" headerRight="closeStack" screenPresentationType="modal" />
    <LoadFailed onPressRefresh={onPressRefresh} />
  </AppScreen>
);
