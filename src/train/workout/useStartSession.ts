import { useNavigation } from '@react-navigation/native';

import { MobilityPilates } from '@/api/enums';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateToTarget } from '@/services/navigation';
import {
  ROUTE_MOBILITY_PILATES_STACK,
  ROUTE_MOBILITY_PILATES_VIDEO,
  ROUTE_STRENGTH_PARTS_OVERVIEW,
  ROUTE_STRENGTH_STACK,
  ROUTE_STRENGTH_WORKOUT,
  type RouteTarget,
} from '@/services/routes';
import { triggerFeedback } from '@/ui/feedback';

import type { FullPlanDay } from './usePlanDay';

/** Opens the player of a strength, mobility or pilates session; does nothing on other days. */
export function useStartSession(day: FullPlanDay) {
  const navigation = useNavigation();
  const isStrengthV2 = useFeatureFlags().evaluate({ flag: FeatureFlag.STRENGTH_V2 });
  return () => {
    const player = playerOf(day, isStrengthV2);
    if (!player) return;
    void triggerFeedback();
    navigateToTarget(navigation, player);
  };
}

function playerOf(day: FullPlanDay, isStrengthV2: boolean): RouteTarget | undefined {
  if (day.__typename === 'DayStrength') {
    return {
      route: ROUTE_STRENGTH_STACK,
      params: isStrengthV2
        ? { screen: ROUTE_STRENGTH_WORKOUT, params: { workoutId: day.id } }
        : { screen: ROUTE_STRENGTH_PARTS_OVERVIEW, params: { dayId: day.id } },
    };
  }
  if (day.__typename !== 'DayMobility' && day.__typename !== 'DayPilates') return undefined;
  const workoutType = day.__typename === 'DayMobility' ? MobilityPilates.Mobility : MobilityPilates.Pilates;
  return {
    route: ROUTE_MOBILITY_PILATES_STACK,
    params: { screen: ROUTE_MOBILITY_PILATES_VIDEO, params: { workoutType, day } },
  };
}
