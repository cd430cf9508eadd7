export interface SharedLink {
  message: string;
  url: string;
}

export interface SharedFile {
  /** The address of one of the app's files, or a "data:" address in Base64. */
  url: string;
  /** Its MIME type. */
  type: string;
  /** Without the extension; also the share sheet's title. */
  name: string;
}

/** Hands things to other apps. */
export interface Sharing {
  /** Opens the system's share sheet. Fails when the runner closes it, where the system tells. */
  shareLink(link: SharedLink): Promise<void>;
  /** Ends when the share sheet has closed, with or without sharing. On Android the chosen app reads only later. */
  shareFile(file: SharedFile): Promise<void>;
  /** Puts plain text on the clipboard. */
  copyText(text: string): Promise<void>;
}
