import { StyleSheet } from 'react-native';

import { AppText, FONT_WEIGHTS, type TextType } from '@/ui/AppText';
import type { TextPart } from '@/ui/LinkedText/findLinks';
import { useThemeColors } from '@/ui/theme';

import { SEE_LESS_TEXT, SEE_MORE_TEXT } from './textParts';

interface ExpandableTextContentProps {
  parts: readonly TextPart[];
  textType: TextType;
  onLinkPress: (address: string) => void;
  /** The text goes on behind these parts. */
  isCut: boolean;
  /** Without it there is nothing to expand. */
  toggleExpanded?: () => void;
}

/** What stands inside the text of a post or comment. */
export function ExpandableTextContent({
  parts,
  textType,
  onLinkPress,
  isCut,
  toggleExpanded,
}: ExpandableTextContentProps) {
  const colors = useThemeColors();
  return (
    <>
      {parts.map(({ text, address }, index) =>
        address ? (
          <AppText
            key={index}
            type={textType}
            color={colors.burntSienna}
            role="link"
            onPress={() => onLinkPress(address)}
          >
            {text}
          </AppText>
        ) : (
          text
        ),
      )}
      {isCut && '...'}
      {toggleExpanded && (
        <AppText
          type={textType}
          color={colors.shuttleGrey.text}
          role="button"
          suppressHighlighting
          onPress={toggleExpanded}
          style={styles.toggle}
        >
          {isCut ? SEE_MORE_TEXT : SEE_LESS_TEXT}
        </AppText>
      )}
    </>
  );
}

const styles = StyleSheet.create({ toggle: { fontWeight: FONT_WEIGHTS.semiBold, textTransform: 'lowercase' } });
