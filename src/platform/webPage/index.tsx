import { WebView } from 'react-native-webview';

import type { WebPageProps } from './types';

export type * from './types';

/** A page of another site inside the app. */
export const WebPage = ({ address, userAgent, label, ref }: WebPageProps) => (
  <WebView ref={ref as never} source={{ uri: address }} userAgent={userAgent} aria-label={label} />
);
