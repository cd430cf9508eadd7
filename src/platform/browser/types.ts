/** The browser that opens inside the app. */
export interface Browser {
  /** Gets it ready, and this page with it. */
  warmUp(likelyPage: string): Promise<void>;
  /**
   * Opens a page that ends by going to an address which begins with `returnLink`. Gives that address, or null when the
   * runner closed the page before. Nothing of a private session is kept.
   */
  openSession(address: string, returnLink: string, options?: { isPrivate?: boolean }): Promise<string | null>;
  close(): void;
}
