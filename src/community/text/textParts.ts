import { beginningOf } from '@/text/shorten';
import { common } from '@/text/table/common';
import { type LinkRule, MAIL, splitBy, type TextPart, WEB } from '@/ui/LinkedText/findLinks';

export const SEE_MORE_TEXT = `   ${common.seeMore}`;
export const SEE_LESS_TEXT = `   ${common.seeLess}`;

/** Shown in full, so that nobody is led elsewhere than the text says. */
const WHOLE_WEB: LinkRule = {
  ...WEB,
  toPart: (match) => ({ ...WEB.toPart(match), text: match[0].replace(/\/$/, '') }),
};

export const partsOf = (text: string): TextPart[] => splitBy(text, [MAIL, WHOLE_WEB]);

/** Leaves room for "see more" on the last line, unless the lines are so short that there is enough. */
export function shorten(text: string, lengthOfLines: number): string {
  const lines = text.slice(0, lengthOfLines);
  const isShort = lines.length < 2 * SEE_MORE_TEXT.length;
  return (isShort ? lines : beginningOf(text, lengthOfLines - SEE_MORE_TEXT.length)).trimEnd();
}

/** The first characters. A link that is cut still leads where the whole one does. */
export function cutParts(parts: readonly TextPart[], length: number): TextPart[] {
  let room = length;
  return parts.flatMap((part) => {
    const text = part.text.slice(0, room);
    room -= text.length;
    return text ? [{ ...part, text }] : [];
  });
}
