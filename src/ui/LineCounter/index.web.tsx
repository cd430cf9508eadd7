import { type ComponentRef, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { AppText } from '@/ui/AppText';

import type { LineCounterProps } from './types';

/** Browsers don't tell where lines end, so their layout is asked for it, before anybody sees the lines that are too many. */
export function LineCounter({ type, maxLines, children, onFull }: LineCounterProps) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const count = useEffectEvent(() => {
    const text = (frame.current as unknown as HTMLElement | null)?.firstElementChild;
    const lines = text && firstLines(text, maxLines);
    if (lines) onFull(lines);
  });
  // Whatever draws it again may have changed the length of its lines.
  useLayoutEffect(() => count());

  return (
    <View ref={frame}>
      <AppText type={type}>{children}</AppText>
    </View>
  );
}

function firstLines(element: Element, maxLines: number): string | undefined {
  const lineHeight = parseFloat(getComputedStyle(element).lineHeight);
  const { top, height } = element.getBoundingClientRect();
  const lines = Math.round(height / lineHeight);
  if (!lines || lines < maxLines) return undefined;
  const text = element.textContent;
  if (lines === maxLines) return text;

  const range = document.createRange();
  range.setStart(element, 0);
  /** Whether this many characters need no more lines than there are. */
  const fits = (count: number) => {
    range.setEnd(...placeOf(element, count));
    return range.getBoundingClientRect().bottom - top <= (maxLines + 0.25) * lineHeight;
  };
  let [longest, tooLong] = [0, text.length];
  while (tooLong - longest > 1) {
    const middle = Math.floor((longest + tooLong) / 2);
    if (fits(middle)) longest = middle;
    else tooLong = middle;
  }
  return text.slice(0, longest);
}

/** The text inside the element that holds its character of this number, and the number there. */
function placeOf(element: Element, character: number): [Node, number] {
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  let rest = character;
  for (let node = texts.nextNode(); node; node = texts.nextNode()) {
    const length = node.textContent?.length ?? 0;
    if (rest <= length) return [node, rest];
    rest -= length;
  }
  return [element, element.childNodes.length];
}
