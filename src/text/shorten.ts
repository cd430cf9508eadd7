/** What continues the character before it: accents, skin tones, flags of regions, the parts of joined emoji. */
const CONTINUES = /^(?:\p{M}|\u200d|[\u{1f3fb}-\u{1f3ff}]|[\u{e0020}-\u{e007f}])/u;
const FLAG_LETTER = /^[\u{1f1e6}-\u{1f1ff}]/u;

const isInsidePair = (text: string, index: number) =>
  /[\ud800-\udbff]/.test(text.charAt(index - 1)) && /[\udc00-\udfff]/.test(text.charAt(index));

/** Two flag letters make one flag, so what counts is how many come before. */
function isInsideFlag(text: string, index: number): boolean {
  let letters = 0;
  for (let start = index - 2; start >= 0 && FLAG_LETTER.test(text.slice(start, start + 2)); start -= 2) letters++;
  return letters % 2 === 1 && FLAG_LETTER.test(text.slice(index));
}

/** The beginning of a text, at most this long, that ends between two characters: no emoji is cut in pieces. */
export function beginningOf(text: string, length: number): string {
  let end = Math.min(Math.max(0, length), text.length);
  const isInside = () =>
    isInsidePair(text, end) ||
    text.charAt(end - 1) === '\u200d' ||
    CONTINUES.test(text.slice(end, end + 2)) ||
    isInsideFlag(text, end);
  while (end > 0 && end < text.length && isInside()) end--;
  return text.slice(0, end);
}
