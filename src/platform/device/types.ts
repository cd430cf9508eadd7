/** What the phone and the installed app are. */
export interface Device {
  /** "other" in a plain browser. */
  readonly platform: 'ios' | 'android' | 'other';
  /** Android's API level; 0 elsewhere. */
  readonly apiLevel: number;
  /** False on emulators and simulators. */
  readonly isRealPhone: boolean;
  readonly bundleId: string;
  /** Dotted numbers, for example "5.12.0". */
  readonly version: string;
  readonly buildNumber: string;
}
