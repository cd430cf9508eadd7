import { serviceUrl } from '@/services/addresses';

const COUNTRIES_WITH_ARTICLE = ['GB', 'US', 'NL'];

/** "the United States", but "France". */
export function getFormattedCountryName(code: string, name: string, capital = false): string {
  if (!COUNTRIES_WITH_ARTICLE.includes(code)) return name;
  return `${capital ? 'The' : 'the'} ${name}`;
}

/** The runner's country by their public address; undefined when it can't be told. */
export async function getUserLocationCountryCode(): Promise<string | undefined> {
  try {
    const answer = await fetch(serviceUrl('COUNTRY_LOOKUP_URL'));
    const { country } = (await answer.json()) as { country?: string };
    return country || undefined;
  } catch {
    return undefined;
  }
}
