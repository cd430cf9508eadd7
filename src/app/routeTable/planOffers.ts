import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import * as route from '@/services/routes';
import { PaceAdaptabilityUpdateScreen } from '@/train/plan/offers/PaceAdaptabilityUpdateScreen';
import { UpdateRaceTimeScreen } from '@/train/plan/offers/UpdateRaceTimeScreen';

const options: NativeStackNavigationOptions = { presentation: 'modal' };

/** Changes of the plan that the server proposes, in every stack that leads to them. */
export const planOffers = {
  [route.ROUTE_UPDATE_RACE_TIME]: { screen: UpdateRaceTimeScreen, options },
  [route.ROUTE_PACE_ADAPTABILITY_UPDATE]: { screen: PaceAdaptabilityUpdateScreen, options },
};
