import type { OnboardingParamsV1 } from '@/running/questions/answers';
import * as route from '@/services/routes';

export type Flow = 'V1' | 'V2';

/** The steps from the ability to the last optional page, in their order. */
export type ChainStep = 'ability' | 'socialProof' | 'dateOfBirth' | 'gender';

/** Which pages are switched on for a runner. An optional variant has a button to skip it. */
export interface OptionalPages {
  socialProof?: boolean;
  dateOfBirth?: boolean;
  optionalDateOfBirth?: boolean;
  gender?: boolean;
  optionalGender?: boolean;
}

const ROUTES = {
  V1: {
    socialProof: route.ROUTE_SOCIAL_PROOF_V1,
    dateOfBirth: route.ROUTE_DATE_OF_BIRTH_V1,
    gender: route.ROUTE_GENDER_V1,
  },
  V2: { socialProof: route.ROUTE_SOCIAL_PROOF, dateOfBirth: route.ROUTE_DATE_OF_BIRTH, gender: route.ROUTE_GENDER },
} as const;

/** The first page behind a step that is switched on, or else the flow's next question. */
export function nextInChain(
  flow: Flow,
  from: ChainStep,
  answers: OnboardingParamsV1,
  pages: OptionalPages,
): route.RouteTarget {
  const routes = ROUTES[flow];
  const isEarly = from === 'ability' || from === 'socialProof';

  if (from === 'ability' && pages.socialProof) return { route: routes.socialProof, params: answers };
  if (isEarly && (pages.dateOfBirth || pages.optionalDateOfBirth)) {
    return { route: routes.dateOfBirth, params: { ...answers, isOptional: !!pages.optionalDateOfBirth } };
  }
  if (from !== 'gender' && (pages.gender || pages.optionalGender)) {
    // After the date of birth, the gender can be skipped exactly if that could.
    return { route: routes.gender, params: isEarly ? { ...answers, isOptional: !!pages.optionalGender } : answers };
  }

  if (flow === 'V2') return { route: route.ROUTE_CURRENT_RACE_TIME_ONBOARDING, params: answers };
  return {
    route: answers.fromDeepLink ? route.ROUTE_WHATS_YOUR_RACE_TIME : route.ROUTE_PLAN_RECOMMENDATION,
    params: answers,
  };
}
