export interface SharedLink {
  message: string;
  url: string;
}

/** Hands things to other apps. */
export interface Sharing {
  /** Opens the system's share sheet. Fails when the runner closes it, where the system tells. */
  shareLink(link: SharedLink): Promise<void>;
  /** Puts plain text on the clipboard. */
  copyText(text: string): Promise<void>;
}
