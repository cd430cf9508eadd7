import { beginningOf } from '@/text/shorten';
import { refusedChange } from '@/text/table/refusedChange';
import { Toast } from '@/ui/Toast';

import { copyText } from './copyText';

/** A screen reader says it first, and is then led to it. */
const READING_MS = 20_000;
/** Four lines on a small phone, with the sentence before them. */
const SHOWN_LENGTH = 60;

/** To their writer, who is elsewhere by now: the server won't take them. */
export function returnWords(...texts: (string | null | undefined)[]): void {
  const words = texts.filter(Boolean).join('\n');
  if (!words) return;
  const beginning = beginningOf(words, SHOWN_LENGTH);
  Toast.show({
    type: 'error',
    text1: refusedChange.words(beginning === words ? words : `${beginning}…`),
    visibilityTime: READING_MS,
    onPress() {
      Toast.hide();
      void copyText(words);
    },
  });
}
