import type { RouteName } from '../../src/services/routes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { screen, type Step } from './entry.ts';

const press = (...testIDs: string[]): Step[] => testIDs.map((testID) => ({ press: { testID } }));

const asked = {
  as: 'friend',
  stacks: [route.ROUTE_STRENGTH_ONBOARDING_STACK] as RouteName[],
  world: { config: { planSeconds: 0 } },
};
const answers = { ability: 'BEGINNER', goal: 'RUNNING_FOCUS', sessionLength: '45' } as const;

const edited = {
  as: 'veteran',
  stacks: [route.ROUTE_PLAN_EDIT_STACK] as RouteName[],
  world: { config: { planSeconds: 0 } },
};
const twice = { timeAvailable: '45', sessionsPerWeek: 2, daysAvailable: ['TUESDAY', 'THURSDAY'] } as const;
const week = { ...twice, daysAvailable: [...twice.daysAvailable] };

export const strengthPlan = {
  ability: screen(route.ROUTE_STRENGTH_ABILITY_ONBOARDING, {
    ...asked,
    steps: press('strength-ability-abilities-intermediate'),
    shows: { button: 'Continue' },
  }),
  goal: screen(route.ROUTE_STRENGTH_GOAL_ONBOARDING, {
    ...asked,
    params: { ability: 'BEGINNER' },
    shows: { text: 'Running Focus' },
  }),
  sessionLength: screen(route.ROUTE_STRENGTH_SESSION_LENGTH_ONBOARDING, {
    ...asked,
    params: { ability: 'BEGINNER', goal: 'RUNNING_FOCUS' },
    shows: { text: '45 minutes' },
  }),
  sessions: screen(route.ROUTE_STRENGTH_HOW_MANY_DAYS_ONBOARDING, {
    ...asked,
    params: answers,
    shows: { text: '4 Days' },
  }),
  days: screen(route.ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING, {
    ...asked,
    params: { ...answers, numberOfDays: 3 },
    steps: press('strength-day-tuesday'),
    shows: { text: /at least 3 days/ },
  }),
  equipment: screen(route.ROUTE_STRENGTH_EQUIPMENT_ONBOARDING, {
    ...asked,
    params: { ...answers, numberOfDays: 1, daysAvailable: ['TUESDAY'] },
    faults: [{ operation: 'UpdateStrengthV2', times: 99, status: 500 }],
    steps: press('equipment-band', 'what-equipment-continue'),
    shows: { text: 'Something went wrong, please try again' },
  }),
  editAbility: screen(route.ROUTE_PLAN_EDIT_STRENGTH_ABILITY, {
    ...edited,
    params: { ability: 'ADVANCED' },
    shows: { button: 'Update' },
  }),
  editGoal: screen(route.ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL, {
    ...edited,
    params: { goal: 'ALL_ROUND_STRENGTH' },
    shows: { button: 'Update' },
  }),
  editSessionLength: screen(route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS, {
    ...edited,
    params: week,
    shows: { button: 'Update' },
  }),
  editSessions: screen(route.ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS, {
    ...edited,
    params: week,
    steps: press('how-many-strength-days-3'),
    shows: { button: 'Continue' },
  }),
  editDays: screen(route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS, {
    ...edited,
    params: week,
    shows: { button: 'Update' },
  }),
  editEquipment: screen(route.ROUTE_PLAN_EDIT_WHAT_EQUIPMENT, {
    ...edited,
    params: { equipmentAvailable: ['BAND', 'DB', 'BW'] },
    shows: { button: 'Update' },
  }),
};
