import type { OnboardingParams, SharePlanParams } from '../../src/running/questions/answers.ts';
import type { CalendarDay } from '../../src/services/calendarDay.ts';
import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen } from './entry.ts';

const world = { now: '2027-03-10T12:00:00Z' };
const newRunner = { as: 'new', authState: 'ONBOARDING', world } as const;
const failed = { button: 'Contact us' };
const search = (text: string) => ({ type: text, into: { testID: 'search-input' } });

const HALF = 'race_harbour-run-bristol_half-marathon_2027';
const harbourRun = { raceIds: [HALF, 'race_harbour-run-bristol_10km_2027'] };

const schedule = {
  ability: 'INTERMEDIATE',
  runsPerWeek: 3,
  daysAvailable: ['TUESDAY', 'THURSDAY', 'SUNDAY'],
  currentRaceTime: '25:00',
  currentRaceTimeType: '5km',
  uom: 'KILOMETERS',
} satisfies OnboardingParams;

const answers = {
  ...schedule,
  distanceGoal: 21.097,
  distanceGoalUnit: 'KILOMETERS',
  terrain: 'Rolling',
  longRunDay: 'SUNDAY',
  startDate: '2027-06-28' as CalendarDay,
  endDate: '2027-09-19' as CalendarDay,
} satisfies OnboardingParams;

const sharePlan: SharePlanParams = { ...answers, orderOwnerName: 'Ana' };

async function ownLink({ ask }: ParamsHelp) {
  const { getActiveOrderV2 } = await ask<{ getActiveOrderV2: { id: string } }>('{ getActiveOrderV2 { id } }');
  return { action: 'share', deep_link_sub1: getActiveOrderV2.id };
}

export const races = {
  welcome: screen(route.ROUTE_WELCOME_TO_CLUB, { ...newRunner, shows: { text: 'Welcome to the club, New' } }),
  welcomeHiddenAddress: screen(route.ROUTE_WELCOME_TO_CLUB, {
    ...newRunner,
    world: { accounts: { new: { profile: { email: 'x@privaterelay.appleid.com' } } } },
    steps: [{ press: { text: 'Join our email list' } }],
    shows: { text: 'Email Marketing' },
  }),
  coach: screen(route.ROUTE_COACH_INTRODUCTION_ONBOARDING, { ...newRunner, shows: { text: 'Coach Zuvo' } }),
  friendsPlan: screen(route.ROUTE_ONBOARDING_SHARE_PLAN, {
    as: 'friend',
    stacks: [route.ROUTE_SECURE_ONBOARDING_STACK_ROOT],
    params: ownLink,
    shows: { text: "Ready to join Friend's Harbour Run Half Marathon?" },
  }),
  friendsPlanGone: screen(route.ROUTE_ONBOARDING_SHARE_PLAN, {
    ...newRunner,
    params: { action: 'share', deep_link_sub1: 'gone' },
    shows: { text: /^Whoops/ },
  }),
  friendsPlanFailed: screen(route.ROUTE_ONBOARDING_SHARE_PLAN, {
    ...newRunner,
    params: { action: 'share', deep_link_sub1: 'any' },
    faults: [{ operation: 'GetSharePlanDetailsV3', status: 500, times: 9 }],
    shows: { button: 'Refresh' },
  }),
  referral: screen(route.ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING, {
    ...newRunner,
    params: { planId: 'TWELVE_WEEK_HALF' },
    shows: { testID: 'create-plan-button' },
  }),
  referralInvalid: screen(route.ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING, {
    ...newRunner,
    shows: { text: /^Plan referral link invalid/ },
  }),

  popular: screen(route.ROUTE_FIND_YOUR_RACE, {
    ...newRunner,
    params: { countryCode: 'GB' },
    shows: { testID: 'race-card-0' },
  }),
  search: screen(route.ROUTE_FIND_YOUR_RACE, {
    ...newRunner,
    params: { countryCode: 'GB' },
    steps: [search('riverside')],
    shows: { text: 'Popular' },
  }),
  overview: screen(route.ROUTE_RACE_OVERVIEW, {
    ...newRunner,
    params: harbourRun,
    shows: { testID: 'select-race-button' },
  }),
  overviewSketchy: screen(route.ROUTE_RACE_OVERVIEW, {
    ...newRunner,
    params: { raceIds: 'race_bath-forest-trail_12.5km_2027' },
    shows: { testID: 'select-race-button' },
  }),
  overviewOver: screen(route.ROUTE_RACE_OVERVIEW, {
    ...newRunner,
    params: { raceIds: 'race_harbour-run-bristol_10km_2026' },
    shows: { button: 'Create your own plan' },
  }),
  overviewFailed: screen(route.ROUTE_RACE_OVERVIEW, {
    ...newRunner,
    params: harbourRun,
    faults: [{ operation: 'GetRaces', status: 500, times: 9 }],
    shows: failed,
  }),
  problemBeforePlan: screen(route.ROUTE_RACE_OVERVIEW, {
    ...newRunner,
    params: harbourRun,
    steps: [{ press: { button: 'Report Problem' } }],
    leadsTo: route.ROUTE_REPORT_RACE_PROBLEM,
    shows: { text: 'What is wrong?' },
  }),
  ofPlan: screen(route.ROUTE_TRAIN_RACE_OVERVIEW, {
    as: 'ana',
    stacks: [route.ROUTE_PLAN_INFO_STACK],
    params: { raceIds: [HALF] },
    shows: { text: /takes you through the best of Bristol/ },
  }),
  problem: screen(route.ROUTE_TRAIN_RACE_OVERVIEW, {
    as: 'ana',
    stacks: [route.ROUTE_PLAN_INFO_STACK],
    params: { raceIds: [HALF] },
    steps: [{ press: { button: 'Report Problem' } }],
    leadsTo: route.ROUTE_TRAIN_RACE_PROBLEM,
    shows: { text: 'What is wrong?' },
  }),
  create: screen(route.ROUTE_CREATE_RACE, {
    ...newRunner,
    steps: [{ press: { text: 'Custom' } }],
    shows: { text: 'Custom Distance' },
  }),
  countries: screen(route.ROUTE_CREATE_RACE, {
    ...newRunner,
    steps: [{ press: { button: /^Country/ } }],
    shows: { text: 'Afghanistan' },
  }),

  planReady: screen(route.ROUTE_PLAN_READY_ONBOARDING, {
    ...newRunner,
    params: { ...answers, raceId: HALF },
    shows: { text: 'Harbour Run Half Marathon Plan' },
  }),
  planReadyCopied: screen(route.ROUTE_PLAN_READY_ONBOARDING, {
    ...newRunner,
    params: { ...answers, sharePlan, uom: 'MILES' },
    shows: { text: /^Your current weekly mileage is/ },
  }),
  planReadyLoading: screen(route.ROUTE_PLAN_READY_ONBOARDING, {
    ...newRunner,
    params: answers,
    faults: [{ operation: 'GetPlanReadyOnboardingScreen', delay: 60_000 }],
    shows: { testID: 'plan-ready-skeletons' },
  }),
  planReadyCatalogue: screen(route.ROUTE_YOUR_PLAN_IS_READY_V2, {
    ...newRunner,
    params: { ...schedule, planId: 'TWELVE_WEEK_HALF', longRun: 'SUNDAY' },
    shows: { text: '12 weeks • Half-Marathon' },
  }),
};
