import { type ComponentRef, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';

import type { LineCounterProps } from './types';

/** Browsers don't tell where lines end, so their layout is asked for it. */
export function LineCounter({ type, maxLines, children, onCounted }: LineCounterProps) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const tell = useEffectEvent(onCounted);

  useLayoutEffect(() => {
    const text = (frame.current as unknown as HTMLElement | null)?.firstElementChild;
    if (text) tell(lengthOfLines(text, maxLines));
  }, [children, type, maxLines]);

  return (
    <View ref={frame} aria-hidden style={styles.unseen}>
      <AppText type={type}>{children}</AppText>
    </View>
  );
}

function lengthOfLines(element: Element, maxLines: number): number | undefined {
  const lineHeight = parseFloat(getComputedStyle(element).lineHeight);
  const lines = Math.round(element.getBoundingClientRect().height / lineHeight);
  const node = element.firstChild;
  if (!node || lines < maxLines) return undefined;
  const length = node.textContent?.length ?? 0;
  if (lines === maxLines) return length;

  const range = document.createRange();
  range.setStart(node, 0);
  const top = element.getBoundingClientRect().top;
  /** Whether this many characters need no more lines than there are. */
  const fits = (count: number) => {
    range.setEnd(node, count);
    return range.getBoundingClientRect().bottom - top <= (maxLines + 0.25) * lineHeight;
  };
  let [longest, tooLong] = [0, length];
  while (tooLong - longest > 1) {
    const middle = Math.floor((longest + tooLong) / 2);
    if (fits(middle)) longest = middle;
    else tooLong = middle;
  }
  return longest;
}

const styles = StyleSheet.create({ unseen: { height: 0, overflow: 'hidden' } });
