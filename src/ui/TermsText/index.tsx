import { Platform, type TextStyle } from 'react-native';

import { openLink } from '@/services/links';
import { strings } from '@/text';
import { AppText, type AppTextProps, TEXT_TYPES } from '@/ui/AppText';

const { termsAndConditionLink, privacyPolicyLink } = strings.signUpScreen;
const { termsAndConditions, privacyPolicy } = strings.common;

const links: Record<string, string> = {
  [termsAndConditions]: termsAndConditionLink,
  [privacyPolicy]: privacyPolicyLink,
};
const NAMES = new RegExp(`(${Object.keys(links).join('|')})`);

const { fontFamily, fontWeight } = TEXT_TYPES.bodySmBold;
/** Browsers would underline the space at the end of a line too. */
const linkStyle = { fontFamily, fontWeight, ...Platform.select({ web: { whiteSpace: 'normal' } }) } as TextStyle;

interface TermsTextProps extends Pick<AppTextProps, 'textAlign' | 'style'> {
  children: string;
}

/** What a runner agrees to, with both documents a tap away where the text names them. */
export const TermsText = ({ children, ...textProps }: TermsTextProps) => (
  <AppText type="bodySm" {...textProps}>
    {children.split(NAMES).map((part) =>
      links[part] ? (
        <AppText
          key={part}
          type="bodySm"
          underline
          role="link"
          style={linkStyle}
          onPress={() => openLink(links[part]!)}
        >
          {part}
        </AppText>
      ) : (
        part
      ),
    )}
  </AppText>
);
