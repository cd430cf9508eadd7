/**
 * A browser gets each face in parts, and fetches a part only when a text needs one of its letters. `npm run fonts` cuts
 * them. Letters of neither part, emoji among them, come from the system's fonts as they do on phones.
 */
export const ALPHABETS = {
  /** The app's own texts, and names from nearly all of Europe. */
  latin: [
    [0x20, 0x17f],
    // Romanian, and accents that are typed after their letter.
    [0x218, 0x21b],
    [0x300, 0x30c],
    [0x327, 0x328],
    // Punctuation, euro, trade mark, arrows, minus, comparisons, tick.
    [0x2000, 0x203a],
    [0x20ac, 0x20ac],
    [0x2122, 0x2122],
    [0x2190, 0x2193],
    [0x2212, 0x2212],
    [0x2264, 0x2265],
    [0x2713, 0x2713],
  ],
  /** Other Latin letters, Greek, Cyrillic, Vietnamese. */
  more: [
    [0x180, 0x217],
    [0x21c, 0x2ff],
    [0x30d, 0x326],
    [0x329, 0x52f],
    [0x1e00, 0x1eff],
  ],
} as const satisfies Record<string, (readonly [first: number, last: number])[]>;

export type Alphabet = keyof typeof ALPHABETS;
