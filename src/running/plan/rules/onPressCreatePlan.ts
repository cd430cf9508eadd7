import type { Ability } from '@/api/enums';
import { isIOS } from '@/platform/device';
import type { ChosenRace } from '@/running/questions/answers';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_C25K_LEVEL,
  ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1,
  ROUTE_SECURE_ONBOARDING_STACK_ROOT,
  ROUTE_WHATS_YOUR_RACE_TIME,
} from '@/services/routes';

import { isC25KPlan, isReturningPlan } from './planIds';

interface ChosenPlan {
  planId: string;
  navigation: Parameters<typeof navigateTo>[0];
  ability?: Ability | null;
  race?: ChosenRace;
  showTestimonial?: boolean;
  /** The caller stands outside the questionnaire. */
  isWeekDetailScreen?: boolean;
}

/** Opens the question that follows the choice of a catalogue plan. */
export function onPressCreatePlan({
  planId,
  navigation,
  ability,
  race,
  showTestimonial,
  isWeekDetailScreen,
}: ChosenPlan): void {
  const [screen, params] = isC25KPlan(planId)
    ? ([ROUTE_C25K_LEVEL, { ...race, isReturningToRunning: isReturningPlan(planId), planId }] as const)
    : ([ROUTE_WHATS_YOUR_RACE_TIME, { ...race, planId, ability: ability ?? undefined }] as const);

  if (isWeekDetailScreen) {
    navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen, params });
  } else if (showTestimonial && isIOS()) {
    navigateTo(navigation, ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1, { ...params, nextScreen: screen });
  } else {
    navigateTo(navigation, screen, params);
  }
}
