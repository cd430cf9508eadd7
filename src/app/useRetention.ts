import { useEffect } from 'react';

import { useGetActionCardsQuery } from '@/api';
import { trackRetention } from '@/services/tracking';

/** Reports once that a runner still comes back in the days after the third. */
export function useRetention(): void {
  const { data } = useGetActionCardsQuery();
  const createdOn = data?.userProfile?.createdOn;
  useEffect(() => void trackRetention(createdOn), [createdOn]);
}
