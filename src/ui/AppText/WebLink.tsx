import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

import { openLink } from '@/services/links';

import { pressOnEnter } from './pressOnEnter';

interface WebLinkProps {
  address: string;
  style?: StyleProp<TextStyle>;
  /** On top of `style`, where the address can be opened. */
  linkStyle: StyleProp<TextStyle>;
  children: ReactNode;
}

/** Part of a text. Texts come from coaches and other runners too, so their links lead to the web and to mail only. */
export function WebLink({ address, style, linkStyle, children }: WebLinkProps) {
  if (!/^(https?:\/\/|mailto:)/i.test(address)) return <Text style={style}>{children}</Text>;
  const open = () => openLink(address);
  return (
    <Text accessibilityRole="link" {...pressOnEnter(open)} onPress={open} style={[style, linkStyle]}>
      {children}
    </Text>
  );
}
