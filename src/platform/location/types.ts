/** One position of the phone. What its receiver doesn't tell is null. */
export interface Fix {
  /** Milliseconds since the epoch. */
  time: number;
  latitude: number;
  longitude: number;
  /** Metres, like the next two. */
  accuracy: number | null;
  altitude: number | null;
  altitudeAccuracy: number | null;
  /** Degrees from north. */
  heading: number | null;
  /** Metres per second. */
  speed: number | null;
}

/** Fixes are always as exact as the phone can make them, and never rest by themselves. */
export interface TrackingOptions {
  /** Milliseconds between two fixes; iOS keeps its own pace. */
  interval: number;
  /** Metres that the phone has to move before the next fix. */
  distanceFilter: number;
}

/** Every `on…` returns its own unsubscribe. */
export interface Location {
  /** Tracking outlives the app. If some was left running by an earlier launch, it goes on with these options. */
  ready(options: TrackingOptions): Promise<void>;
  /** Android: takes fixes from the system's own provider from now on, not from the fused one. */
  preferSystemProvider(): void;
  /** Does nothing while tracking runs. Behind other apps, Android tracks only as long as `runStatus` runs its service. */
  start(options: TrackingOptions): Promise<void>;
  stop(): Promise<void>;
  onFix(listener: (fix: Fix) => void): () => void;
  /** Tracking stays on. */
  onError(listener: (error: unknown) => void): () => void;
  /**
   * Takes the fixes that nobody listens to: the system has started the app for them, or the runner has closed its
   * screens. To be called while the entry module loads.
   */
  handleInBackground(handler: (fixes: Fix[]) => void): void;
  /**
   * One fresh fix, or null when none comes within ten seconds. It may be the very one that `onFix` has just given.
   * Fails when the app may not ask.
   */
  current(): Promise<Fix | null>;

  /** The phone's own switch for location. */
  servicesOn(): Promise<boolean>;
  /** Android asks the phone's owner; fails when the switch stays off. */
  switchOn(): Promise<void>;
  onServices(listener: (areOn: boolean) => void): () => void;
}
