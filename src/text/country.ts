import { COUNTRY_NAMES } from './constants/countries';

const COUNTRIES_WITH_ARTICLE = ['GB', 'US', 'NL'];

/** "the United States", but "France". */
export function getFormattedCountryName(code: string, name: string, capital = false): string {
  if (!COUNTRIES_WITH_ARTICLE.includes(code)) return name;
  return `${capital ? 'The' : 'the'} ${name}`;
}

/** Two of these letters in a row are drawn as the country's flag. */
const TO_REGIONAL_INDICATOR = 0x1f1e6 - 'A'.charCodeAt(0);

/** By a code such as "FR"; undefined for anything else. */
export function findCountry(code: string | null | undefined): { name: string; flag: string } | undefined {
  const name = code && /^[A-Z]{2}$/.test(code) ? COUNTRY_NAMES[code] : undefined;
  if (!code || !name) return undefined;
  return {
    name,
    flag: String.fromCodePoint(...[...code].map((letter) => letter.charCodeAt(0) + TO_REGIONAL_INDICATOR)),
  };
}
