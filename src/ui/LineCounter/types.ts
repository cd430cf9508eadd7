import type { ReactNode } from 'react';

import type { TextType } from '@/ui/AppText';

export interface LineCounterProps {
  type: TextType;
  maxLines: number;
  /** Plain text, and texts inside it. */
  children: ReactNode;
  /** Told what stands on these lines, unless the text has fewer. */
  onFull: (lines: string) => void;
}
