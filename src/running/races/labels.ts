import type { RaceTerrain } from '@/api/enums';
import { COUNTRY_NAMES } from '@/text/constants/countries';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { COLORS_V2, Themes } from '@/ui/theme';

import { RACE_TERRAIN_ICON_MAP } from './RACE_TERRAIN_ICON_MAP';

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

/** Two of these letters in a row are drawn as the country's flag. */
const TO_REGIONAL_INDICATOR = 0x1f1e6 - 'A'.charCodeAt(0);
const flagOf = (code: string) =>
  String.fromCodePoint(...[...code].map((letter) => letter.charCodeAt(0) + TO_REGIONAL_INDICATOR));

/** "Bristol, United Kingdom" and its flag. A country that isn't known is shown as it came. */
export function getRaceLocationLabel(race: MaybeRace): { text: string; flag: boolean } {
  const code = race?.country ?? '';
  const name = /^[A-Z]{2}$/.test(code) && COUNTRY_NAMES[code];
  const country = name ? `${name} ${flagOf(code)}` : code;
  return { text: [race?.city, country].filter(Boolean).join(', '), flag: !!name };
}

/** A race's day is the same in every time zone. */
export const generateRaceDateLabel = (date: string | null | undefined): string | undefined =>
  date ? formatAppDateTimeStringUTC(date, LocalisedDateStyle.FULL) : undefined;

export const getRaceDateLabel = (race: MaybeRace) => generateRaceDateLabel(race?.date);

export const getRaceElevationIcon = (race: MaybeRace, theme: Themes = Themes.light) =>
  RACE_TERRAIN_ICON_MAP({ terrain: race?.elevationProfile, color: COLORS_V2[theme].burntSienna });
