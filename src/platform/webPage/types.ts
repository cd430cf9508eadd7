import type { Ref } from 'react';

export interface WebPageHandle {
  /** Each does nothing without a page to go to. */
  goBack(): void;
  goForward(): void;
}

export interface WebPageProps {
  address: string;
  userAgent?: string;
  /** What a screen reader calls it. */
  label: string;
  ref?: Ref<WebPageHandle>;
}
