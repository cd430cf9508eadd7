import { AppText, type AppTextProps } from '@/ui/AppText';
import { WebLink } from '@/ui/AppText/WebLink';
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
        address ? (
          <WebLink key={i} address={address} linkStyle={{ color: burntSienna }}>
            {text}
          </WebLink>
        ) : (
          text
        ),
      )}
    </AppText>
  );
}
