import type { TextType } from '@/ui/AppText';

export interface LineCounterProps {
  type: TextType;
  maxLines: number;
  children: string;
  /** Told how much of the text fits into that many lines; undefined if it has fewer. */
  onCounted: (length: number | undefined) => void;
}
