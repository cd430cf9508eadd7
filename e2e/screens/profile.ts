import type { RouteName } from '../../src/services/routes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

const newRunner = { as: 'new', authState: 'ONBOARDING' } as const;
const goal = { distanceGoal: 10, distanceGoalUnit: 'KILOMETERS' } as const;
const runner = { ...goal, ability: 'ADVANCED', runsPerWeek: 3 } as const;
const marathon = { planId: 'SIXTEEN_WEEK_FULL', ability: 'ADVANCED', runsPerWeek: 3 } as const;
const press = (testID: string) => ({ press: { testID } });
const next = press('continue-button');
const goesOn = { testID: 'continue-button' };
const sunday = { testID: 'sunday' };

const stacks: RouteName[] = [route.ROUTE_PLAN_EDIT_STACK];
const editing = { as: 'ana', stacks };
const plan = { planId: 'plan', ability: 'INTERMEDIATE', runsPerWeek: 4 } as const;
const raceTime = { planId: 'plan', raceTime: '52:30', raceTimeType: 'TEN_K' } as const;

export const profile = {
  terrain: screen(route.ROUTE_TERRAIN_ONBOARDING, { ...newRunner, params: goal, shows: { testID: 'Hilly' } }),
  testimonial: screen(route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING, { ...newRunner, params: goal, shows: goesOn }),
  testimonialV1: screen(route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1, {
    ...newRunner,
    params: { nextScreen: route.ROUTE_C25K_LEVEL },
    shows: goesOn,
  }),
  ability: screen(route.ROUTE_ABILITY_ONBOARDING, {
    ...newRunner,
    params: goal,
    steps: [press('beginner')],
    shows: { text: /^If you can't complete/ },
  }),
  abilityElite: screen(route.ROUTE_ABILITY_ONBOARDING, {
    ...newRunner,
    params: goal,
    steps: [press('elite')],
    shows: { testID: 'elitePlusToggle' },
  }),
  abilityAfterBirth: screen(route.ROUTE_WHATS_YOUR_RUNNING_ABILITY, {
    ...newRunner,
    params: { goal: 'POST_NATAL' },
    shows: { text: /^You ran regularly/ },
  }),
  socialProof: screen(route.ROUTE_SOCIAL_PROOF, { ...newRunner, params: runner, shows: { text: /110k other/ } }),
  socialProofV1: screen(route.ROUTE_SOCIAL_PROOF_V1, { ...newRunner, params: marathon, shows: goesOn }),
  dateOfBirth: screen(route.ROUTE_DATE_OF_BIRTH, { ...newRunner, params: { isOptional: true }, shows: goesOn }),
  dateOfBirthV1: screen(route.ROUTE_DATE_OF_BIRTH_V1, { ...newRunner, params: {}, shows: goesOn }),
  gender: screen(route.ROUTE_GENDER, { ...newRunner, params: { isOptional: true }, shows: { text: 'Female' } }),
  genderV1: screen(route.ROUTE_GENDER_V1, { ...newRunner, params: {}, shows: { text: 'Female' } }),
  raceTime: screen(route.ROUTE_CURRENT_RACE_TIME_ONBOARDING, {
    ...newRunner,
    params: { distanceGoal: 5 },
    steps: [press('MARATHON')],
    shows: { text: /^We recommend choosing/ },
  }),
  raceTimeV1: screen(route.ROUTE_WHATS_YOUR_RACE_TIME, {
    ...newRunner,
    params: marathon,
    shows: { testID: 'hour-picker' },
  }),
  runsPerWeek: screen(route.ROUTE_HOW_MANY_DAYS_ONBOARDING, { ...newRunner, params: runner, shows: goesOn }),
  runsPerWeekV1: screen(route.ROUTE_HOW_MANY_DAYS, { ...newRunner, params: marathon, shows: goesOn }),
  runDays: screen(route.ROUTE_DAYS_AVAILABLE_ONBOARDING, { ...newRunner, params: runner, shows: sunday }),
  runDaysV1: screen(route.ROUTE_WHAT_DAYS, { ...newRunner, params: marathon, shows: sunday }),
  longRun: screen(route.ROUTE_LONG_RUN_DAY_ONBOARDING, {
    ...newRunner,
    params: { ...runner, daysAvailable: ['TUESDAY', 'THURSDAY', 'SUNDAY'] },
    shows: sunday,
  }),
  longRunV1: screen(route.ROUTE_WHEN_LONG_RUN, {
    ...newRunner,
    params: { ...marathon, daysAvailable: ['TUESDAY', 'THURSDAY', 'SUNDAY'] },
    shows: sunday,
  }),
  notifications: screen(route.ROUTE_NOTIFICATIONS_ONBOARDING, { ...newRunner, params: runner, shows: goesOn }),
  notificationsAllowed: screen(route.ROUTE_NOTIFICATIONS_ONBOARDING, {
    ...newRunner,
    params: runner,
    steps: [next],
    leadsTo: route.ROUTE_PLAN_START_DATE_ONBOARDING,
    shows: { testID: 'Now' },
  }),
  notificationsV1: screen(route.ROUTE_NOTIFICATIONS_ONBOARDING_V1, { ...newRunner, params: marathon, shows: goesOn }),
  units: screen(route.ROUTE_UOM_ONBOARDING, { ...newRunner, params: runner, shows: { text: 'Optimized for Miles' } }),
  unitsFailed: screen(route.ROUTE_WHAT_UOM, {
    ...newRunner,
    params: marathon,
    faults: [{ operation: 'UpdateUomSpeedTarget', status: 500 }],
    steps: [next],
    shows: { text: /^Something went wrong/ },
  }),

  editAbility: screen(route.ROUTE_ABILITY_PLAN_EDIT, {
    ...editing,
    params: { ...plan, planAllowedAbilities: ['INTERMEDIATE', 'ADVANCED', 'ELITE'] },
    shows: { testID: 'elite' },
  }),
  editAbilityLoading: screen(route.ROUTE_ABILITY_PLAN_EDIT, {
    ...editing,
    params: plan,
    faults: [{ operation: 'GetEditAbilitiesData', times: 99, delay: 15_000 }],
    shows: goesOn,
  }),
  editAbilityTooManyRuns: screen(route.ROUTE_ABILITY_PLAN_EDIT, {
    as: 'zoe',
    stacks,
    world: { accounts: { zoe: { plan: { km: 10, runsPerWeek: 5 } } } },
    params: { ...plan, planAllowedAbilities: ['BEGINNER', 'INTERMEDIATE'] },
    steps: [press('beginner'), next],
    shows: { text: 'Not supported' },
  }),
  editRaceTime: screen(route.ROUTE_CURRENT_RACE_TIME_PLAN_EDIT, {
    ...editing,
    params: raceTime,
    shows: { testID: 'hour-picker' },
  }),
  editRaceTimeOutOfRange: screen(route.ROUTE_CURRENT_RACE_TIME_PLAN_EDIT, {
    ...editing,
    params: raceTime,
    steps: [press('HALF'), next],
    shows: { text: 'Race time not supported' },
  }),
  editTerrain: screen(route.ROUTE_TERRAIN_PLAN_EDIT, {
    ...editing,
    params: { terrain: 'Flat', allowedTerrains: ['Flat', 'Rolling', 'Moderate'] },
    shows: { text: /^Your active plan does not/ },
  }),
  editRunsPerWeek: screen(route.ROUTE_HOW_MANY_DAYS_PLAN_EDIT, {
    ...editing,
    params: plan,
    shows: { button: 'Update' },
  }),
  editRunDays: screen(route.ROUTE_DAYS_AVAILABLE_PLAN_EDIT, { ...editing, params: plan, shows: { button: 'Update' } }),
  editLongRun: screen(route.ROUTE_LONG_RUN_DAY_PLAN_EDIT, {
    ...editing,
    params: { ...plan, daysAvailable: ['MONDAY', 'WEDNESDAY', 'SATURDAY', 'SUNDAY'] },
    shows: sunday,
  }),
};
