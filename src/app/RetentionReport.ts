import { useEffect } from 'react';

import { useGetActionCardsQuery } from '@/api';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { trackRetention } from '@/services/tracking';

/**
 * Reports once that a runner still comes back in the days after the third. Not a hook: its query changes with every
 * workout, and would redraw the navigator.
 */
export function RetentionReport() {
  const { data } = useGetActionCardsQuery();
  const createdOn = data?.userProfile?.createdOn;
  useEffect(() => void trackRetention(createdOn), [createdOn]);
  // Phones keep the app alive for days.
  useOnForeground({ waitTime: 0, onForeground: () => void trackRetention(createdOn) });
  return null;
}
