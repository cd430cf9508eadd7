export interface Locale {
  /** Preferred languages, first choice first, as BCP 47 tags such as "en-GB"; may be empty. */
  tags(): string[];
  /** The country that the phone is set to, such as "GB". */
  region(): string | undefined;
  /** Whether distances are counted in kilometres there. */
  isMetric(): boolean;
}
