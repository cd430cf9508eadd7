export interface Power {
  /** From 0 to 1, at most a minute old; -1 while it isn't known. */
  batteryLevel(): number;
  isLowPowerMode(): Promise<boolean>;
  /** Android lets the app work on behind others, however much it saves otherwise. Always true on iOS. */
  isExemptFromSaving(): Promise<boolean>;
}
