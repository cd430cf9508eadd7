export interface FilePlace {
  /** The system may empty the cache while the app isn't running. */
  folder: 'documents' | 'cache';
  /** One name, without any folder. */
  name: string;
}

/** The app's own files, each known by its "file:" address. */
export interface Files {
  addressOf(place: FilePlace): string;
  /** An address in the cache that no other file has. */
  temporaryAddress(extension: string): string;
  /** Fetches `url` into a file, in the place of any that is there. Fails unless the server answers 2xx. */
  download(url: string, file: string): Promise<void>;
  readBase64(file: string): Promise<string>;
  /** A file that isn't there is no failure. */
  delete(file: string): Promise<void>;
}
