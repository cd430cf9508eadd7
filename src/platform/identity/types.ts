export type SocialProvider = 'Apple' | 'Google' | 'Facebook';

export interface IdentitySettings {
  userPoolId: string;
  clientId: string;
  /** The service itself, where it isn't the hosted one. */
  endpoint?: string;
  /** Host of the pages for social sign-in. */
  hostedDomain: string;
  scopes: string[];
  signInLink: string;
  signOutLink: string;
}

/** How a social sign-in ended; one that the runner closes ends without a word. */
export interface SocialSignInEvent {
  event: 'signInWithRedirect' | 'signInWithRedirect_failure';
  error?: Error;
}

/**
 * Accounts, passwords and tokens. Failures are the service's own errors, told apart by name and message; without an
 * answer the message is "Network error".
 */
export interface Identity {
  configure(settings: IdentitySettings): void;
  signUp(account: { username: string; password: string; attributes: Record<string, string> }): Promise<void>;
  /** False when the service asks for a further step. The device knows nothing of it before `keepSignedIn`. */
  signIn(username: string, password: string): Promise<boolean>;
  /** Puts whoever signed in last on the device, in the place of anybody there. */
  keepSignedIn(): Promise<void>;
  /** Settles when the provider's page is gone. What became of it arrives as an event, if it is still wanted. */
  signInSocial(provider: SocialProvider, isWanted: () => boolean): Promise<void>;
  onSocialSignIn(listener: (event: SocialSignInEvent) => void): () => void;
  /** As kept on the device, even when it has expired. */
  storedToken(kind: 'idToken' | 'refreshToken'): Promise<string | null>;
  /**
   * The identity token, renewed when it has expired or when forced. Null when the service refuses this session for
   * good; what is stored stays until the sign-out.
   */
  freshToken(options?: { force?: boolean }): Promise<string | null>;
  /** As later tokens name the runner. */
  setFirstName(name: string): Promise<void>;
  /** Takes the tokens off the device first, and then has the service end their session. */
  signOut(): Promise<void>;
  /** Sends the e-mail with the code. */
  requestPasswordReset(username: string): Promise<void>;
  confirmPasswordReset(username: string, code: string, newPassword: string): Promise<void>;
}
