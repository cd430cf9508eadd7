export interface SharedLink {
  /** Goes before the address. */
  message?: string;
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

export type PictureApp = 'whatsApp' | 'instagramStory';

/** Hands things to other apps. */
export interface Sharing {
  /** Opens the system's share sheet. Fails when the runner closes it, where the system tells. */
  shareLink(link: SharedLink): Promise<void>;
  /** False when the runner closed the share sheet, where the system tells. On Android the chosen app reads only later. */
  shareFile(file: SharedFile): Promise<boolean>;
  /** Hands a JPEG file to this app. Fails when the phone doesn't have it, and opens its page in the store. */
  sharePicture(path: string, app: PictureApp): Promise<void>;
  /** Puts plain text on the clipboard. */
  copyText(text: string): Promise<void>;
}
