import type { RaceTerrain } from '@/api/enums';
import { RACE_TERRAIN_ICON_MAP } from '@/running/terrain/RACE_TERRAIN_ICON_MAP';
import { parseDay } from '@/services/calendarDay';
import { findCountry } from '@/text/country';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { COLORS_V2, Themes } from '@/ui/theme';

/** What screens show of a race, whether it comes from the server or from the search. */
export interface RaceFacts {
  name?: string | null;
  city?: string | null;
  country?: string | null;
  date?: string | null;
  distance?: string | null;
  elevationProfile?: RaceTerrain | null;
}

type MaybeRace = RaceFacts | null | undefined;

/** "Bristol, United Kingdom" and its flag. A country that isn't known is shown as it came. */
export function getRaceLocationLabel(race: MaybeRace): { text: string; flag: boolean } {
  const known = findCountry(race?.country);
  const country = known ? `${known.name} ${known.flag}` : race?.country;
  return { text: [race?.city, country].filter(Boolean).join(', '), flag: !!known };
}

/** A race's day is the same in every time zone. */
export function generateRaceDateLabel(date: string | null | undefined): string | undefined {
  const day = parseDay(date);
  return day ? formatAppDateTimeStringUTC(day, LocalisedDateStyle.FULL) : undefined;
}

export const getRaceDateLabel = (race: MaybeRace) => generateRaceDateLabel(race?.date);

export const getRaceElevationIcon = (race: MaybeRace, theme: Themes = Themes.light) =>
  RACE_TERRAIN_ICON_MAP({ terrain: race?.elevationProfile, color: COLORS_V2[theme].burntSienna });
