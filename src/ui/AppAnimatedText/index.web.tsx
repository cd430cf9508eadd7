import { type ComponentRef, useRef, useState } from 'react';
import { Text } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';

import { useEnlargedText } from '@/platform/textSize';
import { TEXT_TYPES } from '@/ui/AppText';

import type { AppAnimatedTextProps } from './types';
import { useTextStyle } from './useTextStyle';

/** A text that can change every frame: it is written straight into the page, and the screen isn't drawn again. */
export function AppAnimatedText(props: AppAnimatedTextProps) {
  const { text, type, testID } = props;
  const row = TEXT_TYPES[type];
  const enlarged = useEnlargedText(row, row.maxFontSizeMultiplier);
  const style = useTextStyle(props);
  const element = useRef<ComponentRef<typeof Text>>(null);
  const [firstText] = useState(() => text.get());

  useAnimatedReaction(
    () => text.get(),
    (value) => {
      const node = element.current as unknown as HTMLElement | null;
      if (node) node.textContent = value;
    },
  );

  return (
    <Text ref={element} testID={testID} style={[style, enlarged && { fontSize: enlarged.fontSize }]}>
      {firstText}
    </Text>
  );
}
