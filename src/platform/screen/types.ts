export interface Screen {
  hideSplash(options: { fade: boolean }): Promise<void>;
  /** The colour behind and before the app's first view, as "#161616". */
  setWindowColour(colour: string): Promise<void>;
  /** What Android does with the window when the keyboard comes up; iOS leaves it alone. */
  setKeyboardMode(mode: 'resize' | 'pan'): void;
  /** Keeps the display on until the returned function is called. */
  keepAwake(): () => void;
  /** Whether what covers the whole app, such as a full-screen video, may lie on its side. The app itself stands upright. */
  letTurn(isAllowed: boolean): Promise<void>;
}
