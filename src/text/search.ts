/** An upper-case Ł stays: the searches lower-case their texts afterwards. */
export const stripAccents = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/ł/g, 'l');

const stripPunctuation = (text: string): string => text.replace(/[.,?#!$%^&*;:{}=\-_`~()]/g, '');

export const removeSpecialCharacters = (text: string): string => stripPunctuation(stripAccents(text));

/** A text as the searches compare it. */
export const searchable = (text: string): string => removeSpecialCharacters(text.toLowerCase());

/** With a blank before each word, one search for " lon" tells whether any of them begins with "lon". */
export const spaced = (text: string): string => ` ${text}`;

const SHORTEST_WORD = 2;

export function readQuery(typed: string) {
  const text = searchable(typed);
  const all = text.split(' ');
  const words = all
    .filter((word) => word.length >= SHORTEST_WORD)
    // Earlier words weigh more.
    .map((word, index) => ({ word, spacedWord: spaced(word), weight: all.length - index }));
  return { text, words };
}

export type Query = ReturnType<typeof readQuery>;

/** Letter by letter, with one row for the whole table. */
function slowEditDistance(a: string, b: string): number {
  const row = [0];
  for (let j = 1; j <= b.length; j++) row.push(j);
  for (let i = 1; i <= a.length; i++) {
    const letter = a.charCodeAt(i - 1);
    let diagonal = i - 1;
    row[0] = i;
    for (let j = 1; j <= b.length; j++) {
      const above = row[j]!;
      row[j] = Math.min(diagonal + (letter === b.charCodeAt(j - 1) ? 0 : 1), above + 1, row[j - 1]! + 1);
      diagonal = above;
    }
  }
  return row[b.length]!;
}

/** Beyond them the bits of a number are used up. */
const MOST_BITS = 32;

/** For each letter, a bit for every place in the word where it stands. */
const places = new Int32Array(0x10000);
let word = '';

function placeLetters(next: string) {
  for (let i = 0; i < word.length; i++) places[word.charCodeAt(i)] = 0;
  for (let i = 0; i < next.length; i++) places[next.charCodeAt(i)]! |= 1 << i;
  word = next;
}

/**
 * Myers' way: the bits of a number stand for a whole column of the usual table, which holds the differences from one
 * cell to the next. A search compares one query with thousands of names at each key press.
 */
function editDistance(text: string, query: string): number {
  if (query.length === 0 || query.length > MOST_BITS) return slowEditDistance(text, query);
  if (query !== word) placeLetters(query);
  const last = 1 << (query.length - 1);
  let distance = query.length;
  let up = -1;
  let down = 0;
  for (let i = 0; i < text.length; i++) {
    const same = places[text.charCodeAt(i)]!;
    const diagonal = (((same & up) + up) ^ up) | same;
    let right = down | ~(diagonal | up);
    let left = up & diagonal;
    if (right & last) distance++;
    else if (left & last) distance--;
    right = (right << 1) | 1;
    left <<= 1;
    const kept = same | down;
    up = left | ~(kept | right);
    down = right & kept;
  }
  return distance;
}

/** How alike two texts are, letter by letter: from 1 for the same down towards 0. */
export const similarity = (a: string, b: string): number => 1 / (editDistance(a, b) + 1);

/** The same for two names, whose accents, punctuation and case don't count. */
export const levenshteinDistance = (a: string, b: string): number =>
  similarity(removeSpecialCharacters(a).toLowerCase(), removeSpecialCharacters(b).toLowerCase());

/** The most that it can be, known from the lengths alone. */
export const highestSimilarity = (a: string, b: string): number => 1 / (Math.abs(a.length - b.length) + 1);

/** Thousands of texts as one long one, in which a word is found far sooner than in each by itself. */
export function joinTexts(texts: readonly string[]) {
  const joined = spaced(texts.join('\n '));
  const starts = new Int32Array(texts.length + 1);
  texts.forEach((text, index) => (starts[index + 1] = starts[index]! + text.length + 2));
  return {
    texts,
    /** Calls `act` with the index and length of each text that has a word which begins so. */
    eachWith(spacedWord: string, act: (index: number, length: number) => void) {
      let next = 0;
      for (let at = joined.indexOf(spacedWord); at >= 0; at = joined.indexOf(spacedWord, starts[next])) {
        while (starts[next]! <= at) next++;
        act(next - 1, starts[next]! - starts[next - 1]! - 2);
      }
    },
  };
}

/**
 * The items with the highest scores, the best first, and equal ones in their order. Most of thousands can't come among so
 * few: `scoreOf` hears what a score has to exceed, and needn't work out a lower one.
 */
export function findBest<Item>(
  items: readonly Item[],
  most: number,
  scoreOf: (item: Item, toExceed: number, index: number) => number | undefined,
): Item[] {
  const best: { item: Item; score: number }[] = [];
  let toExceed = -1;
  for (let index = 0; index < items.length; index++) {
    const item = items[index]!;
    const score = scoreOf(item, toExceed, index);
    if (score === undefined || score <= toExceed) continue;
    let place = best.length;
    while (place > 0 && best[place - 1]!.score < score) place--;
    best.splice(place, 0, { item, score });
    if (best.length > most) best.pop();
    if (best.length === most) toExceed = best[most - 1]!.score;
  }
  return best.map(({ item }) => item);
}
