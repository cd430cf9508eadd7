import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { COLORS_V2, SPACING } from '@/ui/theme';
import { useAnnouncement } from '@/ui/useAnnouncement';

import { appTextInputTestIDs } from './testIDs';

interface FieldMessageProps {
  id: string;
  text: string;
  /** A prompt on a dark screen rather than an error. */
  isPrompt?: boolean;
  isMarkdown?: boolean;
}

/** What is wrong with a field; read out when it appears. */
export function FieldMessage({ id, text, isPrompt, isMarkdown }: FieldMessageProps) {
  useAnnouncement(text);
  return (
    <View
      nativeID={id}
      role="alert"
      accessibilityLiveRegion="polite"
      style={{ marginTop: SPACING.s12, marginHorizontal: SPACING.s16 }}
    >
      <AppText
        type="bodyXs"
        markdown={isMarkdown}
        color={isPrompt ? COLORS_V2.primary.white : COLORS_V2.secondary.red}
        testID={appTextInputTestIDs.errorMessage}
      >
        {text}
      </AppText>
    </View>
  );
}
