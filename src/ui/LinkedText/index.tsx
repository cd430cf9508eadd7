import { Text } from 'react-native';

import { openLink } from '@/services/links';
import { AppText, type AppTextProps } from '@/ui/AppText';
import { isSafeLink } from '@/ui/AppText/Markdown';
import { useThemeColors } from '@/ui/theme';

import { findLinks, type LinkRule } from './findLinks';

export type { LinkRule } from './findLinks';

interface LinkedTextProps extends Omit<AppTextProps, 'children' | 'markdown'> {
  children: string;
  /** What else becomes a link. */
  rules?: readonly LinkRule[];
}

/** A text whose web and mail addresses can be pressed. */
export function LinkedText({ children, rules, ...textProps }: LinkedTextProps) {
  const { burntSienna } = useThemeColors();
  return (
    <AppText {...textProps}>
      {findLinks(children, rules).map(({ text, address }, i) =>
        address && isSafeLink(address) ? (
          <Text key={i} accessibilityRole="link" onPress={() => openLink(address)} style={{ color: burntSienna }}>
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </AppText>
  );
}
