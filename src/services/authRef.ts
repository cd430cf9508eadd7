export const AuthState = {
  UNAUTHORIZED: 'UNAUTHORIZED',
  COGNITO_MIGRATION: 'COGNITO_MIGRATION',
  ONBOARDING: 'ONBOARDING',
  ONBOARDING_RETURNED: 'ONBOARDING_RETURNED',
  INTRODUCTION: 'INTRODUCTION',
  FORCE_UPDATE: 'FORCE_UPDATE',
  AUTHENTICATED: 'AUTHENTICATED',
} as const;
export type AuthState = (typeof AuthState)[keyof typeof AuthState];

export type SocialProvider = 'Apple' | 'Google' | 'Facebook';

/** Who is signed in, and everything that changes it. */
export interface AuthContextValue {
  /** Unset until the start-up check has decided. */
  authState: AuthState | undefined;
  isLoggedIn: boolean;
  setAuthState(state: AuthState): void;
  authenticateUser(change: { state?: AuthState }): Promise<void>;
  /** Rejects with the identity service's own error. False when the runner has given it up meanwhile. */
  signIn(credentials: { username: string; password: string; signUserIn?: boolean }): Promise<boolean>;
  signUp(account: { username: string; password: string; name: string }): Promise<boolean>;
  /** Opens the provider's page. */
  signInSocial(choice: { type: SocialProvider }): Promise<void>;
  /** The runner has left the screen of a sign-in: whatever still comes of it lets nobody in. */
  giveUpSignIn(): void;
  finishSocialSignIn(type: SocialProvider): Promise<{ email?: string; name?: string }>;
  forgottenPassword(email: string): Promise<void>;
  signOut(): Promise<boolean>;
  /** Never rejects; null when nobody is signed in. */
  getIdToken(): Promise<string | null>;
  getRefreshToken(): Promise<string | null>;
  forceRefreshToken(): Promise<void>;
  checkForceAppUpdate(): Promise<boolean>;
}

/** The authentication provider's current value, for code outside the component tree. Empty until it is mounted. */
export const AuthRef: { current: AuthContextValue | null } = { current: null };
