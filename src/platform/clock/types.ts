export type TimerId = number;

/** The only source of time. Everything that waits or dates something goes through it, so a test can replay a day in seconds. */
export interface Clock {
  /** Milliseconds since the epoch. */
  now(): number;
  /** IANA name of the device's zone, for example "Europe/London". */
  timeZone(): string;
  setTimeout(run: () => void, ms: number): TimerId;
  clearTimeout(id: TimerId | null | undefined): void;
  setInterval(run: () => void, ms: number): TimerId;
  clearInterval(id: TimerId | null | undefined): void;
}
