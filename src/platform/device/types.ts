/** What the phone and the installed app are. */
export interface Device {
  /** "other" in a plain browser. */
  readonly platform: 'ios' | 'android' | 'other';
  /** Android's API level; 0 elsewhere. */
  readonly apiLevel: number;
  /** False on emulators and simulators. */
  readonly isRealPhone: boolean;
  readonly maker: string;
  readonly model: string;
  /** For example "18.1". */
  readonly systemVersion: string;
  /** Bytes; null when the system doesn't tell. */
  readonly totalMemory: number | null;
  readonly bundleId: string;
  /** Dotted numbers, for example "5.12.0". */
  readonly version: string;
  readonly buildNumber: string;
}
