import { useImperativeHandle } from 'react';

import type { WebPageProps } from './types';

export type * from './types';

/** Many sites refuse to be shown inside another, so here the page opens in a tab of its own. */
export function WebPage({ address, label, ref }: WebPageProps) {
  useImperativeHandle(ref, () => ({ goBack() {}, goForward() {} }), []);
  return (
    <a href={address} target="_blank" rel="noreferrer" style={{ margin: 'auto' }}>
      {label}
    </a>
  );
}
