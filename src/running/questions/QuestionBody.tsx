import { type ComponentRef, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator, updateSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

interface QuestionBodyProps extends Omit<ScrollViewProps, 'onScroll'> {
  footerButtonsHeight: number;
  /** Draws a line under the header once the content has scrolled beneath it. */
  separator?: boolean;
  /** A failure that is told under the title: the column scrolls up to it. */
  error?: unknown;
  /** What a touch opens lies at the column's end, as a calendar does: the column scrolls down to it. */
  followsEnd?: boolean;
  ref?: Ref<ComponentRef<typeof ScrollView>>;
}

/** The scrolling column of a question, whose end can be brought clear of the footer. */
export function QuestionBody({
  footerButtonsHeight,
  separator,
  error,
  followsEnd,
  ref,
  contentContainerStyle,
  ...scroll
}: QuestionBodyProps) {
  const [isAtTop, setIsAtTop] = useState(true);
  const column = useRef<ComponentRef<typeof ScrollView>>(null);
  useImperativeHandle(ref, () => column.current!, []);
  useEffect(() => {
    if (error) column.current?.scrollTo({ y: 0 });
  }, [error]);

  const isTouched = useRef(false);
  const lastHeight = useRef(0);
  const followGrowth = (_width: number, height: number) => {
    // A screen that is covered measures nothing.
    if (!height) return;
    if (followsEnd && !error && isTouched.current && height > lastHeight.current) column.current?.scrollToEnd();
    lastHeight.current = height;
  };

  return (
    <>
      {separator && <ScrollSeparator hide={isAtTop} />}
      <ScrollView
        ref={column}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={
          separator
            ? ({ nativeEvent }) => updateSeparator(isAtTop, setIsAtTop, nativeEvent.contentOffset.y, SPACING.s16)
            : undefined
        }
        onTouchStart={() => void (isTouched.current = true)}
        onContentSizeChange={followGrowth}
        contentContainerStyle={[
          { paddingHorizontal: SPACING.s16, paddingBottom: footerButtonsHeight + SPACING.s16 },
          contentContainerStyle,
        ]}
        {...scroll}
      />
    </>
  );
}
