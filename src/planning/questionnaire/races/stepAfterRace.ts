import type { Race } from '@/api';
import { UnitOfMeasurementV2 } from '@/api/enums';
import type { OnboardingParams } from '@/running/questions/answers';
import { parseDay } from '@/services/calendarDay';
import {
  ROUTE_ABILITY_ONBOARDING,
  ROUTE_PLAN_TESTIMONIAL_ONBOARDING,
  ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1,
  ROUTE_WHATS_YOUR_RUNNING_ABILITY,
  type RouteTarget,
} from '@/services/routes';
import { METERS_PER_KM } from '@/text/units';

import { DEFAULT_V2_RACE_PARAMS, MAX_V2_MODEL_PLAN_DISTANCE } from '../planModel';
import { RACE_DISTANCE_VALUE_MAP, recommendGoalFromRaceDistance } from './distances';

/** A race on its way into the questionnaire. */
export interface RaceGoal {
  answers: OnboardingParams;
  meters: number;
  /** The newer engine builds its plan; otherwise one of the catalogue is chosen. */
  usesV2: boolean;
}

type KnownRace = Pick<Race, 'id' | 'name' | 'date' | 'distance' | 'distanceValue' | 'elevationProfile'>;

export function goalOfRace(race: KnownRace, hasModelV2: boolean): RaceGoal {
  const meters = race.distanceValue || RACE_DISTANCE_VALUE_MAP(race.distance);
  return {
    meters,
    usesV2: hasModelV2 && meters <= MAX_V2_MODEL_PLAN_DISTANCE,
    answers: {
      raceId: race.id,
      raceName: race.name ?? undefined,
      raceDate: parseDay(race.date) ?? undefined,
      distanceGoal: meters / METERS_PER_KM,
      distanceGoalUnit: UnitOfMeasurementV2.Kilometers,
      terrain: race.elevationProfile ?? DEFAULT_V2_RACE_PARAMS.elevationProfile,
    },
  };
}

export function stepAfterRace({ answers, meters, usesV2 }: RaceGoal, hasTestimonial: boolean): RouteTarget {
  if (usesV2)
    return { route: hasTestimonial ? ROUTE_PLAN_TESTIMONIAL_ONBOARDING : ROUTE_ABILITY_ONBOARDING, params: answers };
  const goal = recommendGoalFromRaceDistance(meters);
  const { raceId, raceName, raceDate, distanceGoal: raceKm, terrain: raceTerrain } = answers;
  const race = { raceId, raceName, raceDate, raceKm, raceTerrain };
  return hasTestimonial
    ? {
        route: ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1,
        params: { ...answers, ...race, goal, nextScreen: ROUTE_WHATS_YOUR_RUNNING_ABILITY },
      }
    : { route: ROUTE_WHATS_YOUR_RUNNING_ABILITY, params: { goal, ...race } };
}
