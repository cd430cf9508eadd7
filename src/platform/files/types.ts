export interface FilePlace {
  /** The system may empty the cache while the app isn't running. */
  folder: 'documents' | 'cache';
  /** One name, without any folder. */
  name: string;
}

export interface FileUpload {
  /** Texts that come before the file, in their order. */
  fields: readonly (readonly [name: string, value: string])[];
  /** The form's name for the file. */
  field: string;
  file: string;
  /** What the server is told. */
  fileName: string;
  mime: string;
  signal: AbortSignal;
}

/** The app's own files, each known by its "file:" address. */
export interface Files {
  addressOf(place: FilePlace): string;
  /** An address in the cache that no other file has. */
  temporaryAddress(extension: string): string;
  /** Fetches `url` into a file, in the place of any that is there. Fails unless the server answers 2xx. */
  download(url: string, file: string): Promise<void>;
  /** Posts a form with one file, and gives the status of the answer, whatever it is. */
  upload(url: string, form: FileUpload): Promise<number>;
  readBase64(file: string): Promise<string>;
  /** A file that isn't there is no failure. */
  delete(file: string): Promise<void>;
}
