import type { RouteName } from '../../src/services/routes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

const newRunner = { as: 'new', authState: 'ONBOARDING' } as const;
const stacks: RouteName[] = [route.ROUTE_SECURE_ONBOARDING_STACK_ROOT];
const withPlan = { as: 'ana', stacks };
const half = { goal: 'HALF', ability: 'INTERMEDIATE' } as const;
const beginner = { ability: 'BEGINNER' } as const;
const failed = { button: 'Contact us' };

export const goal = {
  question: screen(route.ROUTE_WHATS_YOUR_GOAL, {
    as: 'new',
    authState: 'ONBOARDING_RETURNED',
    shows: { text: 'What is your goal?' },
  }),
  help: screen(route.ROUTE_HELP_SELECT_GOAL, { ...withPlan, shows: { text: /^"Ana, we all run better/ } }),
  distance: screen(route.ROUTE_WHAT_DISTANCE_GOAL, { ...newRunner, shows: { text: '5km - 50km' } }),
  distanceOutOfRange: screen(route.ROUTE_WHAT_DISTANCE_GOAL, {
    ...newRunner,
    steps: [{ type: '60', into: { testID: 'custom-distance' } }],
    shows: { text: '5km - 50km' },
  }),
  distanceUnits: screen(route.ROUTE_WHAT_DISTANCE_GOAL, {
    ...newRunner,
    steps: [{ press: { button: /^Units/ } }],
    shows: { text: 'MILES' },
  }),
  distanceOlderEngine: screen(route.ROUTE_WHAT_DISTANCE_GOAL, {
    ...newRunner,
    flags: { running_model_v2: false },
    shows: { text: 'Ultra' },
  }),
  ultra: screen(route.ROUTE_WHAT_ULTRA_GOAL, { ...newRunner, shows: { text: '220k (5 days)' } }),
  couchLevel: screen(route.ROUTE_C25K_LEVEL, {
    ...newRunner,
    params: { planId: 'NEW_TO_RUNNING' },
    steps: [{ press: { testID: 'moderate' } }],
    shows: { text: 'How active are you currently?' },
  }),
  recommendations: screen(route.ROUTE_PLAN_RECOMMENDATION, {
    ...newRunner,
    params: half,
    shows: { text: 'Thirteen miles with confidence' },
  }),
  recommendationsFailed: screen(route.ROUTE_PLAN_RECOMMENDATION, {
    ...newRunner,
    params: half,
    faults: [{ operation: 'GetRecommendations', times: 9, status: 500 }],
    shows: failed,
  }),
  allPlans: screen(route.ROUTE_ALL_PLANS, { ...newRunner, params: beginner, shows: { text: '5K Improvement' } }),
  planNotCompatible: screen(route.ROUTE_ALL_PLANS, {
    ...newRunner,
    params: beginner,
    steps: [{ press: { button: /Hilly Half Marathon/ } }],
    shows: { text: 'Plan not compatible' },
  }),
  planDetails: screen(route.ROUTE_ALL_PLANS, {
    ...newRunner,
    params: beginner,
    steps: [{ press: { button: /10K Improvement/ } }],
    leadsTo: route.ROUTE_PLAN_DETAILS_MODAL,
    shows: { button: 'Create this plan' },
  }),
  learnMore: screen(route.ROUTE_PLAN_RECOMMENDATION, {
    ...newRunner,
    params: half,
    steps: [{ press: { testID: 'learn-more-button' } }],
    leadsTo: route.ROUTE_PLAN_LEARN_MORE_MODAL,
    shows: { text: /^Race advice/ },
  }),
  learnMoreAndStart: screen(route.ROUTE_PLAN_LEARN_MORE_MODAL, {
    ...withPlan,
    params: {
      id: 'TEN_WEEK_10K_IMPROVEMENT',
      title: '10K Improvement',
      tagline: 'Run your best 10K',
      description: 'Your runs, paces and rest days follow from your own answers.',
      showStartPlanButton: true,
    },
    shows: { button: 'Continue' },
  }),
  congratulations: screen(route.ROUTE_CONGRATULATIONS, {
    ...withPlan,
    as: 'done',
    shows: { text: 'Post-Race Recovery' },
  }),
};
