import { useState } from 'react';
import { View } from 'react-native';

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
  const { onLinkPress, activeExternalLink, resetActiveExternalLink } = useOpenLink();
  const fresh = { text, isExpanded: false, lengthOfLines: undefined as number | undefined, isCounted: false };
  const [state, setState] = useState(fresh);
  // A list gives its rows to other posts.
  const current = state.text === text ? state : fresh;
  const isLimited = Number.isFinite(maxLines);

  return (
    <View>
      <ExpandableTextContent
        content={text}
        textType={textType}
        onLinkPress={onLinkPress}
        lengthOfLines={current.lengthOfLines}
        // Until they are counted: a long text would push everything below it down, and let it jump back.
        maxLines={isLimited && !current.isCounted ? maxLines : undefined}
        isExpanded={current.isExpanded}
        toggleExpanded={() => setState({ ...current, isExpanded: !current.isExpanded })}
      />
      {isLimited && (
        <LineCounter
          type={textType}
          maxLines={maxLines}
          onCounted={(lengthOfLines) =>
            setState((latest) => ({ ...(latest.text === text ? latest : fresh), lengthOfLines, isCounted: true }))
          }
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
