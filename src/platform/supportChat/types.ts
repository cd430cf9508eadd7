export interface SupportChatUser {
  email?: string;
  name?: string;
  custom?: Record<string, unknown>;
}

/** The chat with the support team and its help centre. Its views open over the app. */
export interface SupportChat {
  /** Proves a known user's identity; given before `logIn`. */
  setUserHash(hash: string): Promise<void>;
  logIn(user: { email: string; userId: string }): Promise<void>;
  logInUnidentified(): Promise<void>;
  logOut(): Promise<void>;
  updateUser(user: SupportChatUser): Promise<void>;
  logEvent(name: string, properties?: Record<string, unknown>): Promise<void>;
  /** Lets the support team's answers reach the phone as push messages. */
  registerDevice(pushToken: string): Promise<void>;
  openComposer(text?: string): Promise<void>;
  openArticle(id: string): Promise<void>;
}
