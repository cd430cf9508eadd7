const COUNTRIES_WITH_ARTICLE = ['GB', 'US', 'NL'];

/** "the United States", but "France". */
export function getFormattedCountryName(code: string, name: string, capital = false): string {
  if (!COUNTRIES_WITH_ARTICLE.includes(code)) return name;
  return `${capital ? 'The' : 'the'} ${name}`;
}
