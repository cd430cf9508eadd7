import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { openLink } from '@/services/links';
import { common } from '@/text/table/common';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import type { TextType } from '@/ui/AppText';
import { LineCounter } from '@/ui/LineCounter';

import { ExpandableTextContent } from './ExpandableTextContent';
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
  const text = content ?? '';
  const { width, fontScale } = useWindowDimensions();
  const { onLinkPress, activeExternalLink, resetActiveExternalLink } = useOpenLink();
  const [expanded, setExpanded] = useState<string>();
  // A list gives its rows to other posts, and a turned phone has longer lines.
  const key = [width, fontScale, text].join(' ');
  const [counted, setCounted] = useState<{ key: string; lengthOfLines?: number }>();
  const lines = counted?.key === key ? counted : undefined;
  const isLimited = Number.isFinite(maxLines);
  const isExpanded = expanded === text;

  return (
    <View>
      <ExpandableTextContent
        content={text}
        textType={textType}
        onLinkPress={onLinkPress}
        lengthOfLines={lines?.lengthOfLines}
        // Until they are counted: a long text would push everything below it down, and let it jump back.
        maxLines={isLimited && !lines ? maxLines : undefined}
        isExpanded={isExpanded}
        toggleExpanded={() => setExpanded(isExpanded ? undefined : text)}
      />
      {isLimited && !lines && (
        <LineCounter
          type={textType}
          maxLines={maxLines}
          onCounted={(lengthOfLines) => setCounted({ key, lengthOfLines })}
        >
          {text}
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
          secondaryBtn={{ text: leaving.cancel, onPress: resetActiveExternalLink }}
        />
      )}
    </View>
  );
}
