import { locale } from '@/platform/locale';
import { findBest, highestSimilarity, type Query, readQuery, searchable, similarity, spaced } from '@/text/search';

export interface SearchedSpace {
  name?: string | null;
  city?: string | null;
  /** Its code. */
  country?: string | null;
  membersCount?: number | null;
}

interface SearchableTexts {
  name: string;
  spacedName: string;
  city: string;
  spacedCity: string;
}

/** Thousands of spaces are compared at each key press, so their texts are prepared only once. */
const prepared = new WeakMap<SearchedSpace, SearchableTexts>();

function textsOf(space: SearchedSpace): SearchableTexts {
  let texts = prepared.get(space);
  if (!texts) {
    const [name, city] = [searchable(space.name ?? ''), searchable(space.city ?? '')];
    texts = { name, spacedName: spaced(name), city, spacedCity: spaced(city) };
    prepared.set(space, texts);
  }
  return texts;
}

const POINTS = { name: 3, city: 2 };
const FACTORS = { exact: 2, country: 5, popularity: 5 };

/** 0 for a space that no word of the query matches. Popularity runs from 0 to 1. */
function computeSpaceSearchScore(
  space: SearchedSpace,
  { text, words }: Query,
  deviceCountry: string | undefined,
  popularity: number,
  toExceed: number,
): number {
  const { name, spacedName, city, spacedCity } = textsOf(space);
  let points = 0;
  let matches = 0;
  for (const { word, spacedWord, weight } of words) {
    if (spacedName.includes(spacedWord)) {
      points += POINTS.name * (name === word ? FACTORS.exact : 1);
      matches++;
    }
    if (spacedCity.includes(spacedWord)) {
      points += POINTS.city * (city === word ? FACTORS.exact : 1);
      matches++;
    }
    points += weight * matches;
  }
  if (matches === 0) return 0;
  const factor =
    (deviceCountry && space.country === deviceCountry ? FACTORS.country : 1) *
    (1 + FACTORS.popularity * Math.asin(popularity)) *
    points *
    matches;
  // The edit distance is by far the dearest part.
  return highestSimilarity(name, text) * factor > toExceed ? similarity(name, text) * factor : 0;
}

/** The spaces whose name or city has a word that begins like one of the query's, the best first. */
export function searchSpaceGroups<Space extends SearchedSpace>(
  typed: string,
  spaces: readonly Space[],
  most = spaces.length,
): Space[] {
  const query = readQuery(typed);
  if (query.words.length === 0) return [];
  const deviceCountry = locale.region();
  const mostMembers = spaces.reduce((count, { membersCount }) => Math.max(count, membersCount ?? 0), 0);
  return findBest(spaces, most, (space, toExceed) => {
    const popularity = space.membersCount ? space.membersCount / mostMembers : 0;
    return computeSpaceSearchScore(space, query, deviceCountry, popularity, toExceed) || undefined;
  });
}
