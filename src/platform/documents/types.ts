import type { ReactNode } from 'react';

export interface PdfViewProps {
  /** Fetched anew whenever it is shown. */
  url: string;
  /** What a screen reader calls the document. */
  label: string;
  /** Shown until the document has arrived. */
  placeholder: ReactNode;
  /** It couldn't be fetched or read. */
  onError(error: unknown): void;
}
