import { StyleSheet } from 'react-native';

import { AppText, FONT_WEIGHTS, type TextType } from '@/ui/AppText';
import { useThemeColors } from '@/ui/theme';

import { cutParts, partsOf, SEE_LESS_TEXT, SEE_MORE_TEXT, shorten } from './textParts';

interface ExpandableTextContentProps {
  content: string;
  textType: TextType;
  onLinkPress: (address: string) => void;
  /** Where the text is cut; without it there is nothing to expand. */
  lengthOfLines?: number;
  maxLines?: number;
  isExpanded: boolean;
  toggleExpanded: () => void;
}

export function ExpandableTextContent({
  content,
  textType,
  onLinkPress,
  lengthOfLines,
  maxLines,
  isExpanded,
  toggleExpanded,
}: ExpandableTextContentProps) {
  const colors = useThemeColors();
  const isCut = lengthOfLines !== undefined && !isExpanded;
  const parts = partsOf(content);
  const shown = isCut ? cutParts(parts, shorten(content, lengthOfLines).length) : parts;

  return (
    <AppText type={textType} numberOfLines={maxLines}>
      {shown.map(({ text, address }, index) =>
        address ? (
          <AppText
            key={index}
            type={textType}
            color={colors.burntSienna}
            role="link"
            onPress={() => onLinkPress(address)}
          >
            {text.replace(/\/$/, '')}
          </AppText>
        ) : (
          text
        ),
      )}
      {isCut && '...'}
      {lengthOfLines !== undefined && (
        <AppText
          type={textType}
          color={colors.shuttleGrey.text}
          role="button"
          suppressHighlighting
          onPress={toggleExpanded}
          style={styles.toggle}
        >
          {isExpanded ? SEE_LESS_TEXT : SEE_MORE_TEXT}
        </AppText>
      )}
    </AppText>
  );
}

const styles = StyleSheet.create({ toggle: { fontWeight: FONT_WEIGHTS.semiBold, textTransform: 'lowercase' } });
