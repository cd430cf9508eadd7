import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { useGetCommunityFeatureTourDetailsQuery } from '@/api';
import { clock } from '@/platform/clock';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_FEATURE_TOUR } from '@/services/routes';

const PAUSE_MS = 800;

/** Opens the tour, once, for runners who knew the community as it was before. */
export function useFeatureTour() {
  const navigation = useNavigation();
  const { data, refetch } = useGetCommunityFeatureTourDetailsQuery();
  const cutOff = data?.getAppConfig?.communityFeatureTourCutOffDate;
  const createdOn = data?.userProfile?.createdOn;
  const isDone = data?.getCommunityOnboardingFlags?.featureTourComplete;
  const isLoaded = !!data;
  // The server may not have heard of it, and whoever closes the tour would find themselves in it again.
  const wasOpened = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (!isLoaded) return;
      if (!cutOff) return logger.error('No community feature tour cut off date found in AppConfig.');
      if (isDone || wasOpened.current || !createdOn || new Date(createdOn) >= new Date(cutOff)) return;
      const timer = clock.setTimeout(() => {
        wasOpened.current = true;
        navigateTo(navigation, ROUTE_COMMUNITY_FEATURE_TOUR);
      }, PAUSE_MS);
      // Whoever has gone to another tab isn't pulled back.
      return () => clock.clearTimeout(timer);
    }, [navigation, isLoaded, isDone, createdOn, cutOff]),
  );
  return { refetch };
}
