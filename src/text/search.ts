/** An upper-case Ł stays: the searches lower-case their texts afterwards. */
export const stripAccents = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/ł/g, 'l');

export const stripPunctuation = (text: string): string => text.replace(/[.,?#!$%^&*;:{}=\-_`~()]/g, '');

export const removeSpecialCharacters = (text: string): string => stripPunctuation(stripAccents(text));

/** One row serves the whole table: a search asks hundreds of times for each key press. */
function editDistance(a: string, b: string): number {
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

/** How alike two texts are, letter by letter: from 1 for the same down towards 0. */
export const similarity = (a: string, b: string): number => 1 / (editDistance(a, b) + 1);

/** The same for two names, whose accents, punctuation and case don't count. */
export const levenshteinDistance = (a: string, b: string): number =>
  similarity(removeSpecialCharacters(a).toLowerCase(), removeSpecialCharacters(b).toLowerCase());
