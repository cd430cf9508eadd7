import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { navigateTo } from '@/services/navigation';
import { ROUTE_INSTANT_WORKOUTS_ONBOARDING } from '@/services/routes';
import {
  getBooleanFromMkkvStorage,
  HAS_VIEWED_INSTANT_WORKOUTS_ONBOARDING,
  setBooleanToMkkvStorage,
} from '@/services/store';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';

/** Opens the tour. The first one that is ever shown does so by itself, whichever screen the flow starts on. */
export function TourButton() {
  const navigation = useNavigation();

  useEffect(() => {
    if (getBooleanFromMkkvStorage(HAS_VIEWED_INSTANT_WORKOUTS_ONBOARDING)) return;
    setBooleanToMkkvStorage(HAS_VIEWED_INSTANT_WORKOUTS_ONBOARDING, true);
    navigateTo(navigation, ROUTE_INSTANT_WORKOUTS_ONBOARDING);
  }, [navigation]);

  return (
    <AppHeaderInfoButton isInfoIcon onPressIcon={() => navigateTo(navigation, ROUTE_INSTANT_WORKOUTS_ONBOARDING)} />
  );
}
