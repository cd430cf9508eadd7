import { type ComponentRef, type Ref, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator, updateSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

interface QuestionBodyProps extends Omit<ScrollViewProps, 'onScroll'> {
  footerButtonsHeight: number;
  /** Draws a line under the header once the content has scrolled beneath it. */
  separator?: boolean;
  ref?: Ref<ComponentRef<typeof ScrollView>>;
}

/** The scrolling column of a question, whose end can be brought clear of the footer. */
export function QuestionBody({ footerButtonsHeight, separator, contentContainerStyle, ...scroll }: QuestionBodyProps) {
  const [isAtTop, setIsAtTop] = useState(true);
  return (
    <>
      {separator && <ScrollSeparator hide={isAtTop} />}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={
          separator
            ? ({ nativeEvent }) => updateSeparator(isAtTop, setIsAtTop, nativeEvent.contentOffset.y, SPACING.s16)
            : undefined
        }
        contentContainerStyle={[
          { paddingHorizontal: SPACING.s16, paddingBottom: footerButtonsHeight + SPACING.s16 },
          contentContainerStyle,
        ]}
        {...scroll}
      />
    </>
  );
}
