import { WebView } from 'react-native-webview';

import type { WebPageProps } from './types';

export type * from './types';

/** A page of another site inside the app. No sign-in there is kept, or the next runner would find it open. */
export const WebPage = ({ address, userAgent, label, ref }: WebPageProps) => (
  <WebView ref={ref as never} source={{ uri: address }} userAgent={userAgent} incognito aria-label={label} />
);
