/** The Apple Watch beside an iPhone. */
export interface CompanionWatch {
  isPaired(): Promise<boolean>;
  /** Whether our app is on it. */
  isAppInstalled(): Promise<boolean>;
}
