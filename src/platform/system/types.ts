export type AppState = 'active' | 'inactive' | 'background';
export type ColourScheme = 'light' | 'dark';

/** The operating system around the app. Every `on…` returns its own unsubscribe. */
export interface System {
  /** Whether some app on the phone takes this link. */
  canOpen(url: string): Promise<boolean>;
  /** Opens a link in the app that takes it; fails when none does. */
  open(url: string): Promise<void>;
  /** The link that started the app. */
  launchLink(): Promise<string | null>;
  onLink(listener: (url: string) => void): () => void;
  openMailInbox(): Promise<void>;
  /** Android's back key does nothing but call the listener, for as long as that listens. */
  onBackKey(listener: () => void): () => void;

  appState(): AppState;
  onAppState(listener: (state: AppState) => void): () => void;
  /** Waits for a moment in which the app has nothing else to do. */
  untilIdle(): Promise<unknown>;
  colourScheme(): ColourScheme;
  onColourScheme(listener: (scheme: ColourScheme) => void): () => void;
  reducedMotion(): boolean;
  onReducedMotion(listener: (reduced: boolean) => void): () => void;

  /** Fetches a newer version of the app's code; true when the next restart will run it. */
  fetchUpdate(): Promise<boolean>;
  restart(): Promise<void>;
}
