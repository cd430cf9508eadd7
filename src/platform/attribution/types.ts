export interface AttributionDeepLink {
  /** "FOUND" when the link is one of the product's. */
  deepLinkStatus: string;
  data?: Record<string, string | undefined>;
}

export interface AttributionSettings {
  developerKey: string;
  /** The app's id in Apple's store. */
  appleId: string;
  /** How long install data waits for the answer to the tracking prompt. */
  waitForTrackingAnswerSeconds: number;
}

/** Tells which link or advertisement brought a runner. */
export interface Attribution {
  /** To be called before `initialise`; returns its own unsubscribe. */
  onDeepLink(listener: (link: AttributionDeepLink) => void): () => void;
  setConsent(consent: { dataUsage: boolean; adsPersonalisation: boolean }): void;
  /** Nothing is sent before `start`. */
  initialise(settings: AttributionSettings): Promise<void>;
  /** Domains of the product's own short links. */
  setLinkDomains(domains: string[]): Promise<void>;
  setCustomerId(id: string): Promise<void>;
  start(): void;
  /** Fails when the service didn't take the event. */
  logEvent(name: string, values?: Record<string, string>): Promise<void>;
}
