import { locale } from '@/platform/locale';
import { findBest, highestSimilarity, type Query, readQuery, searchable, similarity, spaced } from '@/text/search';

import type { RaceGroup } from './raceIndex';

/** A group with its texts as the search compares them, worked out once for all key presses. */
export function toSearchable(group: RaceGroup) {
  const [{ name, city, country, distance, keywords }] = group;
  const label = distance?.toLowerCase() ?? '';
  const core = searchable(name.toLowerCase().replace(label, ''));
  const place = searchable(city ?? '');
  return {
    group,
    country,
    core,
    spacedCore: spaced(core),
    city: place,
    spacedCity: spaced(place),
    distance: label,
    keywords: (keywords ?? []).map((keyword) => keyword?.toLowerCase() ?? '<null>'),
    runners: group.reduce((sum, { usersRegistered }) => sum + (usersRegistered ?? 0), 0),
  };
}

type SearchableGroup = ReturnType<typeof toSearchable>;

/** A word of the query has to hold the whole keyword: "nycm" finds "nyc", "ny" doesn't. */
const isKeywordMatch = (typedWords: readonly string[], keywords: readonly string[]): boolean =>
  keywords.some((keyword) => typedWords.some((word) => word.startsWith(keyword)));

const POINTS = { name: 3, city: 2, distance: 1, keyword: 1 };
const FACTORS = { exact: 2, country: 5, keyword: 10, prefix: 5, popularity: 5 };

/** 0 for a race that no word of the query matches. Popularity runs from 0 to 1. */
export function computeRaceSearchScore(
  race: SearchableGroup,
  { text, words }: Query,
  hasKeyword: boolean,
  deviceCountry: string | undefined,
  popularity: number,
  toExceed = 0,
): number {
  let points = hasKeyword ? POINTS.keyword : 0;
  let matches = 0;
  let hasDistance = false;
  for (const { word, spacedWord, weight } of words) {
    if (race.spacedCore.includes(spacedWord)) {
      points += POINTS.name * (race.core === word ? FACTORS.exact : 1);
      matches++;
    }
    if (race.spacedCity.includes(spacedWord)) {
      points += POINTS.city * (race.city === word ? FACTORS.exact : 1);
      matches++;
    }
    if (!hasDistance && race.distance.startsWith(word)) {
      points += POINTS.distance;
      matches++;
      hasDistance = true;
    }
    points += weight * matches;
  }
  if (matches === 0) return 0;
  const factor =
    (deviceCountry && race.country === deviceCountry ? FACTORS.country : 1) *
    (hasKeyword ? FACTORS.keyword : 1) *
    (1 + FACTORS.popularity * Math.asin(popularity)) *
    (race.core.startsWith(text) ? FACTORS.prefix : 1) *
    points *
    matches;
  // The edit distance is by far the dearest part.
  return highestSimilarity(race.core, text) * factor > toExceed ? similarity(race.core, text) * factor : 0;
}

/** The best first; those that only a keyword finds come last. */
export function searchRaceGroups(typed: string, races: readonly SearchableGroup[], most = races.length): RaceGroup[] {
  const query = readQuery(typed);
  const typedWords = typed.toLowerCase().split(' ');
  const deviceCountry = locale.region();
  const mostRunners = races.reduce((count, { runners }) => Math.max(count, runners), 0);
  const found = findBest(races, most, (race, toExceed) => {
    const hasKeyword = race.keywords.length > 0 && isKeywordMatch(typedWords, race.keywords);
    const popularity = race.runners > 0 ? race.runners / mostRunners : 0;
    const score = computeRaceSearchScore(race, query, hasKeyword, deviceCountry, popularity, toExceed);
    return score > 0 || hasKeyword ? score : undefined;
  });
  return found.map(({ group }) => group);
}
