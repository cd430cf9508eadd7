/** Secure random values. Loading this module also gives them to libraries that look for the browser's own source. */
export interface Random {
  uuid(): string;
  /** Of the text's UTF-8, in Base64. */
  sha256(text: string): Promise<string>;
}
