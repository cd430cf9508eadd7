export interface SupportChatUser {
  email?: string;
  name?: string;
  custom?: Record<string, unknown>;
}

/** A group of articles. */
export interface HelpCentreCollection {
  id: string;
  title: string;
  summary: string;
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
  /** The chat's first page, with the runner's conversations. */
  openHome(): Promise<void>;
  openComposer(text?: string): Promise<void>;
  /** All articles, with a search. */
  openHelpCentre(): Promise<void>;
  openCollection(id: string): Promise<void>;
  openArticle(id: string): Promise<void>;
  collections(): Promise<HelpCentreCollection[]>;
  /** How many conversations hold something new. */
  unreadCount(): Promise<number>;
  /** Returns its own unsubscribe. */
  onUnreadCount(listener: (count: number) => void): () => void;
}
