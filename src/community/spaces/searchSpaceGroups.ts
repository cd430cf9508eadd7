import { locale } from '@/platform/locale';
import { findBest, highestSimilarity, joinTexts, readQuery, searchable, similarity } from '@/text/search';

export interface SearchedSpace {
  name?: string | null;
  city?: string | null;
  /** Its code. */
  country?: string | null;
  membersCount?: number | null;
}

const POINTS = { name: 3, city: 2 };
const FACTORS = { exact: 2, country: 5, popularity: 5 };

/** Kept by space, so that a long list can be made ready in pieces. */
const texts = new WeakMap<SearchedSpace, { name: string; city: string }>();

function textsOf(space: SearchedSpace) {
  let known = texts.get(space);
  if (!known) {
    known = { name: searchable(space.name ?? ''), city: searchable(space.city ?? '') };
    texts.set(space, known);
  }
  return known;
}

/** Each key press compares thousands of spaces, so what doesn't depend on the query is worked out once for a list. */
function prepare(spaces: readonly SearchedSpace[]) {
  const deviceCountry = locale.region();
  const mostMembers = spaces.reduce((count, { membersCount }) => Math.max(count, membersCount ?? 0), 0);
  const all = spaces.map(textsOf);
  return {
    names: joinTexts(all.map(({ name }) => name)),
    cities: joinTexts(all.map(({ city }) => city)),
    /** What a space is worth, whatever is searched for. */
    standing: spaces.map(({ country, membersCount }) => {
      const popularity = membersCount ? membersCount / mostMembers : 0;
      const nearness = deviceCountry && country === deviceCountry ? FACTORS.country : 1;
      return nearness * (1 + FACTORS.popularity * Math.asin(popularity));
    }),
  };
}

const prepared = new WeakMap<readonly SearchedSpace[], ReturnType<typeof prepare>>();

function preparedOf(spaces: readonly SearchedSpace[]) {
  const known = prepared.get(spaces) ?? prepare(spaces);
  prepared.set(spaces, known);
  return known;
}

/** The spaces whose name or city has a word that begins like one of the query's, the best first. */
export function searchSpaceGroups<Space extends SearchedSpace>(
  typed: string,
  spaces: readonly Space[],
  most = spaces.length,
): Space[] {
  const { text, words } = readQuery(typed);
  if (words.length === 0) return [];
  const { names, cities, standing } = preparedOf(spaces);
  const points = new Float64Array(spaces.length);
  const matches = new Uint16Array(spaces.length);
  // A match counts again with each word that follows it.
  let weights = words.reduce((sum, { weight }) => sum + weight, 0);
  for (const { word, spacedWord, weight } of words) {
    const count = (worth: number) => (index: number, length: number) => {
      points[index]! += worth * (length === word.length ? FACTORS.exact : 1) + weights;
      matches[index]!++;
    };
    names.eachWith(spacedWord, count(POINTS.name));
    cities.eachWith(spacedWord, count(POINTS.city));
    weights -= weight;
  }
  return findBest(spaces, most, (_, toExceed, index) => {
    if (matches[index] === 0) return undefined;
    const name = names.texts[index]!;
    const factor = standing[index]! * points[index]! * matches[index]!;
    // The edit distance is by far the dearest part.
    return highestSimilarity(name, text) * factor > toExceed ? similarity(name, text) * factor : undefined;
  });
}
