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

/** They turn letters and words around, so that one address looks like another. */
const DIRECTION_SIGNS = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

export function partsOf(text: string): TextPart[] {
  const parts = splitBy(text, [MAIL, WHOLE_WEB]);
  // Arabic and Hebrew need them where there is no address.
  if (parts.every(({ address }) => !address)) return parts;
  return splitBy(text.replace(DIRECTION_SIGNS, ''), [MAIL, WHOLE_WEB]);
}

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
