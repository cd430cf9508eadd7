import { type ComponentRef, useLayoutEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

import { useFontScale } from '@/platform/textSize';
import { TEXT_TYPES } from '@/ui/AppText';

const { lineHeight, maxFontSizeMultiplier } = TEXT_TYPES.bodySm;

/**
 * Whether a comment takes more than these lines. False at first, so that the view around it can be measured with all of
 * it; that is over before anything is painted. Without a limit nothing is measured.
 */
export function useIsLongerThan(lines: number | undefined, text: string) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const scale = Math.min(useFontScale(), maxFontSizeMultiplier ?? Infinity);
  const subject = `${scale} ${text}`;
  const [measured, setMeasured] = useState<{ subject: string; height: number }>();

  useLayoutEffect(() => {
    if (lines === undefined) return;
    // On a hidden screen nothing has a height; a comment there counts as long.
    setMeasured({ subject, height: view.current?.getBoundingClientRect().height || Infinity });
  }, [lines, subject]);

  const limit = ((lines ?? Infinity) + 0.5) * lineHeight * scale;
  return [view, measured?.subject === subject && measured.height > limit] as const;
}
