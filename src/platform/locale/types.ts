export interface Locale {
  /** Preferred languages, first choice first, as BCP 47 tags such as "en-GB"; may be empty. */
  tags(): string[];
  /** Whether distances are counted in kilometres there. */
  isMetric(): boolean;
}
