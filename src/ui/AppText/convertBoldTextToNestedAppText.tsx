import type { ReactNode } from 'react';

import { AppText } from '.';
import { TEXT_TYPES, type TextType } from './textTypes';

const BOLD = /\*\*(.+?)\*\*/s;

/**
 * Shows "**Ana** liked your post" with a bold name. Nothing else counts as markup, so it is safe for sentences that hold
 * what other people wrote: give those words as `withoutBoldMarkers(words)`.
 */
export function convertBoldTextToNestedAppText(
  text: string,
  { type = 'bodySm', boldType = 'bodySmBold' }: { type?: TextType; boldType?: TextType } = {},
): ReactNode[] {
  // Splitting by a pattern with a group gives plain and bold runs by turns.
  return text.split(BOLD).flatMap((run, index) =>
    run ? (
      // Enlarged by the system, they still make one line.
      <AppText
        key={index}
        type={index % 2 ? boldType : type}
        maxFontSizeMultiplier={TEXT_TYPES[type].maxFontSizeMultiplier}
      >
        {run}
      </AppText>
    ) : (
      []
    ),
  );
}

const WORD_JOINER = '\u2060';

/** Puts something invisible between asterisks, so that they stay what they are. */
export const withoutBoldMarkers = (words: string): string => words.replace(/\*(?=\*)/g, `*${WORD_JOINER}`);
