import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import * as route from '@/services/routes';

import { lazyScreen } from '../lazyScreen';

const options: NativeStackNavigationOptions = { presentation: 'modal' };

/** Changes of the plan that the server proposes, in every stack that leads to them. */
export const planOffers = {
  [route.ROUTE_UPDATE_RACE_TIME]: {
    screen: lazyScreen(() => import('@/train/plan/offers/UpdateRaceTimeScreen'), 'UpdateRaceTimeScreen'),
    options,
  },
  [route.ROUTE_PACE_ADAPTABILITY_UPDATE]: {
    screen: lazyScreen(
      () => import('@/train/plan/offers/PaceAdaptabilityUpdateScreen'),
      'PaceAdaptabilityUpdateScreen',
    ),
    options,
  },
};
