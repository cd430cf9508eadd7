export const TrackingEventType = {
  /** Written to the log only. */
  LOG: 'log',
  EVENT: 'event',
  /** Also told to the support chat. */
  EVENT_INTERCOM: 'eventIntercom',
} as const;
export type TrackingEventType = (typeof TrackingEventType)[keyof typeof TrackingEventType];

export type EventProperties = Record<string, unknown>;

/** A user's action as a control carries it; sent when the control is pressed. */
export interface TrackingEvent {
  name: string;
  type?: TrackingEventType;
  properties?: EventProperties;
}

export interface Analytics {
  /** Sends one event. Never throws. */
  track(name: string, properties?: EventProperties, toChat?: boolean, toExperiments?: boolean): void;
  /** Ties what follows to a user. Never rejects. */
  identify(userId: string, traits?: Record<string, unknown>): Promise<void>;
  reset(): void;
  flush(): void;
  /** From then on the marketing service hears events and users too. */
  setIterableInitRef(ready: boolean): void;
}
