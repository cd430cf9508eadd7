import { Platform, type TextStyle } from 'react-native';

import { openLink } from '@/services/links';
import { strings } from '@/text';
import { AppText, TEXT_TYPES } from '@/ui/AppText';

const { disclaimer, termsAndConditionLink, privacyPolicyLink } = strings.signUpScreen;
const { termsAndConditions, privacyPolicy } = strings.common;

const links: Record<string, string> = {
  [termsAndConditions]: termsAndConditionLink,
  [privacyPolicy]: privacyPolicyLink,
};
const { fontFamily, fontWeight } = TEXT_TYPES.bodySmBold;
/** Browsers would underline the space at the end of a line too. */
const linkStyle = { fontFamily, fontWeight, ...Platform.select({ web: { whiteSpace: 'normal' } }) } as TextStyle;

const parts = disclaimer.split(new RegExp(`(${Object.keys(links).join('|')})`));

/** What a runner agrees to, with both documents a tap away. */
export const Disclaimer = () => (
  <AppText type="bodySm" textAlign="center">
    {parts.map((part) =>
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
