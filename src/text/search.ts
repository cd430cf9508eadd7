/** An upper-case Ł stays: the searches lower-case their texts afterwards. */
export const stripAccents = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/ł/g, 'l');

export const stripPunctuation = (text: string): string => text.replace(/[.,?#!$%^&*;:{}=\-_`~()]/g, '');

export const removeSpecialCharacters = (text: string): string => stripPunctuation(stripAccents(text));

function editDistance(a: string, b: string): number {
  let previous = Array.from({ length: b.length + 1 }, (_, index) => index);
  for (let i = 1; i <= a.length; i++) {
    const row = [i];
    for (let j = 1; j <= b.length; j++) {
      const replaced = previous[j - 1]! + (a[i - 1] === b[j - 1] ? 0 : 1);
      row.push(Math.min(replaced, previous[j]! + 1, row[j - 1]! + 1));
    }
    previous = row;
  }
  return previous[b.length]!;
}

/** How alike two names are, from 1 for the same down towards 0; accents, punctuation and case don't count. */
export function levenshteinDistance(a: string, b: string): number {
  const [first, second] = [a, b].map((text) => removeSpecialCharacters(text).toLowerCase()) as [string, string];
  const edits = editDistance(first, second);
  return edits === 0 ? 1 : 1 - edits / (edits + 1);
}
