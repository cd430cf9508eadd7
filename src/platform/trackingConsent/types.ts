/** "unavailable" where the system has no such prompt. */
export type TrackingAnswer = 'granted' | 'denied' | 'unavailable';

export interface TrackingConsent {
  /** Shows the system's prompt the first time; later it repeats the answer. */
  ask(): Promise<TrackingAnswer>;
}
