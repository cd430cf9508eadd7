import { withCapital } from '@/text/words';

/** While the runner types: the end is left alone, or no space could follow a word. */
export const tidyTyped = (text: string): string => withCapital(text).trimStart();

export const tidyFinished = (text: string): string => withCapital(text.trim());
