import type { ReactNode } from 'react';

export interface ToastLayerProps {
  /** The toast that shows, if any. */
  toastId: number | undefined;
  children: ReactNode;
}
