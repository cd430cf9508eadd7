import { serviceUrl } from './addresses';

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
