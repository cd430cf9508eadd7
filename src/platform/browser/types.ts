/** How to ask a service for access to the runner's account. */
export interface OAuthServiceConfig {
  /** Without `serviceConfiguration`, its discovery document names the endpoints. */
  issuer?: string;
  clientId: string;
  /** A link that the app receives. */
  redirectUrl: string;
  scopes: string[];
  serviceConfiguration?: ServiceEndpoints;
  additionalParameters?: Record<string, string>;
  iosPrefersEphemeralSession: boolean;
}

export interface ServiceEndpoints {
  authorizationEndpoint: string;
  tokenEndpoint: string;
}

/** None of it may be logged. */
export interface Authorisation {
  authorizationCode: string;
  codeVerifier: string;
  /** Those granted, as the service words them. */
  scopes: string[];
}

/** None of it may be logged. */
export interface ServiceTokens {
  accessToken: string;
  refreshToken: string;
  /** As ISO 8601. */
  accessTokenExpirationDate: string;
  scopes: string[];
}

/** The browser that opens inside the app. */
export interface Browser {
  /** Gets it ready, and this page with it. */
  warmUp(likelyPage: string): Promise<void>;
  /**
   * Opens a page that ends by going to an address which begins with `returnLink`. Gives that address, or null when the
   * runner closed the page before. Nothing of a private session is kept.
   */
  openSession(address: string, returnLink: string, options?: { isPrivate?: boolean }): Promise<string | null>;
  /** Fails when the service refuses, and with "error -3" in its message when the runner closes the page. */
  authorise(config: OAuthServiceConfig): Promise<Authorisation>;
  /**
   * The same for a service whose code the phone exchanges by itself. It may first have to be asked where its page is:
   * whoever no longer wants that by then counts as having closed it.
   */
  obtainTokens(config: OAuthServiceConfig, isWanted: () => boolean): Promise<ServiceTokens>;
  close(): void;
}
