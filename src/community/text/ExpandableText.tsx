import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { useFontScale } from '@/platform/textSize';
import { openLink } from '@/services/links';
import { common } from '@/text/table/common';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppText, type TextType } from '@/ui/AppText';
import { LineCounter } from '@/ui/LineCounter';

import { ExpandableTextContent } from './ExpandableTextContent';
import { cutParts, partsOf, shorten } from './textParts';
import { useOpenLink } from './useOpenLink';

const leaving = common.autolink.alert;

interface ExpandableTextProps {
  content: string | null | undefined;
  /** Infinity shows it whole. */
  maxLines?: number;
  textType?: TextType;
}

/** What somebody has written: cut after some lines until "see more" is pressed, with links that can be pressed. */
export function ExpandableText({ content, maxLines = 3, textType = 'bodySm' }: ExpandableTextProps) {
  const { width } = useWindowDimensions();
  const fontScale = useFontScale();
  const { onLinkPress, activeExternalLink, resetActiveExternalLink } = useOpenLink();
  const parts = partsOf(content ?? '');
  const text = parts.map((part) => part.text).join('');
  // A list gives its rows to other posts, and a turned phone has longer lines.
  const key = [width, fontScale, text].join(' ');
  /** How much of a text fills its lines, once they are known to be full. */
  const [full, setFull] = useState<{ key: string; length: number }>();
  const [expanded, setExpanded] = useState<string>();
  const isFull = full?.key === key;
  const isExpanded = expanded === text;
  const isCut = isFull && !isExpanded;

  const shown = (
    <ExpandableTextContent
      parts={isCut ? cutParts(parts, shorten(text, full.length).length) : parts}
      textType={textType}
      onLinkPress={onLinkPress}
      isCut={isCut}
      toggleExpanded={isFull ? () => setExpanded(isExpanded ? undefined : text) : undefined}
    />
  );
  return (
    <>
      {isFull || !Number.isFinite(maxLines) ? (
        <AppText type={textType}>{shown}</AppText>
      ) : (
        <LineCounter
          type={textType}
          maxLines={maxLines}
          // A phone may still tell of the text that the row had before.
          onFull={(lines) => text.startsWith(lines) && setFull({ key, length: lines.length })}
        >
          {shown}
        </LineCounter>
      )}
      {activeExternalLink && (
        <AppAlertModalV2
          isOpen
          onClose={resetActiveExternalLink}
          title={leaving.title}
          message={leaving.message}
          confirmBtn={{
            text: leaving.confirm,
            onPress: () => {
              resetActiveExternalLink();
              void openLink(activeExternalLink);
            },
          }}
          secondaryBtn={{ text: leaving.cancel }}
        />
      )}
    </>
  );
}
