import type { CalendarDay } from '../../src/services/calendarDay.ts';
import type { RouteName } from '../../src/services/routes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

const day = (text: string) => text as CalendarDay;
/** A Wednesday. */
const now = '2027-03-10T11:00:00Z';
const slow = (operation: string) => [{ operation, times: 99, delay: 15_000 }];

const newRunner = { as: 'new', authState: 'ONBOARDING', world: { now } } as const;
const tenK = { ability: 'INTERMEDIATE', distanceGoal: 10, runsPerWeek: 3, uom: 'KILOMETERS' } as const;
const marathon = { ...tenK, ability: 'ADVANCED', distanceGoal: 42.195, raceDate: day('2027-08-01') } as const;
const started = { ...tenK, startDate: day('2027-03-10') };
const dated = { ...started, endDate: day('2027-05-30') };
const cataloguePlan = { planLength: 16, raceDistName: 'Marathon' };

const stacks: RouteName[] = [route.ROUTE_PLAN_EDIT_STACK];
const editing = {
  as: 'zoe',
  stacks,
  world: { now, config: { planSeconds: 0 }, accounts: { zoe: { plan: { km: 10 } } } },
};
const planDays = {
  planId: 'plan',
  ability: 'INTERMEDIATE',
  distanceGoal: 10,
  existingStartDate: day('2027-03-08'),
  existingEndDate: day('2027-05-30'),
} as const;
const planLoad = {
  ability: 'ADVANCED',
  raceDistance: 10,
  runsPerWeek: 5,
  planStartDate: planDays.existingStartDate,
  goalRaceDate: planDays.existingEndDate,
} as const;

export const planDates = {
  start: screen(route.ROUTE_PLAN_START_DATE_ONBOARDING, { ...newRunner, params: tenK, shows: { testID: 'Now' } }),
  startForRace: screen(route.ROUTE_PLAN_START_DATE_ONBOARDING, {
    ...newRunner,
    params: marathon,
    shows: { testID: '16 Week Plan' },
  }),
  startTooLate: screen(route.ROUTE_PLAN_START_DATE_ONBOARDING, {
    ...newRunner,
    params: { ...marathon, raceDate: day('2027-04-18') },
    shows: { text: /skip to week/ },
  }),
  startLoading: screen(route.ROUTE_PLAN_START_DATE_ONBOARDING, {
    ...newRunner,
    params: marathon,
    faults: slow('GetAllowedStartDates'),
    shows: { testID: 'onboarding-title' },
  }),
  firstRun: screen(route.ROUTE_START_DAY_CONFIRMATION_ONBOARDING, {
    ...newRunner,
    params: started,
    shows: { text: 'I can run today' },
  }),
  length: screen(route.ROUTE_HOW_LONG_PLAN_ONBOARDING, { ...newRunner, params: started, shows: { testID: 'medium' } }),
  lengthInWeeks: screen(route.ROUTE_HOW_LONG_PLAN_ONBOARDING, {
    ...newRunner,
    params: started,
    steps: [{ press: { testID: 'Custom Plan Length' } }],
    shows: { text: '26 weeks' },
  }),
  lengthFailed: screen(route.ROUTE_HOW_LONG_PLAN_ONBOARDING, {
    ...newRunner,
    params: started,
    faults: [{ operation: 'GetAllowedNumberOfWeeks', times: 99, error: 'Out of order' }],
    shows: { button: 'Refresh' },
  }),
  endDay: screen(route.ROUTE_PLAN_END_DAY_ONBOARDING, { ...newRunner, params: dated, shows: { testID: 'sunday' } }),
  raceDate: screen(route.ROUTE_WHEN_RACE_DAY, { ...newRunner, params: cataloguePlan, shows: { button: 'Skip' } }),
  raceTooEarly: screen(route.ROUTE_WHEN_RACE_DAY, {
    ...newRunner,
    params: { ...cataloguePlan, raceName: 'Harbour Marathon', raceDate: day('2027-05-30') },
    shows: { button: 'OK' },
  }),
  advanced: screen(route.ROUTE_ADVANCED_SETTINGS_ONBOARDING, {
    ...newRunner,
    params: dated,
    shows: { testID: 'training-mode' },
  }),
  longestRun: screen(route.ROUTE_LONGEST_RUN_ONBOARDING, {
    ...newRunner,
    params: { ...dated, longestRun: 27 },
    shows: { text: /higher ability level/ },
  }),
  weeklyMileage: screen(route.ROUTE_WEEKLY_MILEAGE_ONBOARDING, {
    ...newRunner,
    params: { ...dated, uom: 'MILES' },
    shows: { text: /^\d+mi$/ },
  }),
  trainingMode: screen(route.ROUTE_TRAINING_MODE_ONBOARDING, {
    ...newRunner,
    params: marathon,
    shows: { testID: 'LIFESTYLE' },
  }),

  editStart: screen(route.ROUTE_PLAN_START_DATE_PLAN_EDIT, { ...editing, params: planDays, shows: { testID: 'Now' } }),
  editLength: screen(route.ROUTE_HOW_LONG_PLAN_PLAN_EDIT, { ...editing, params: planDays, shows: { testID: 'long' } }),
  editEndDay: screen(route.ROUTE_PLAN_END_DAY_PLAN_EDIT, {
    ...editing,
    params: { endDate: day('2027-05-24'), distanceGoal: 16, distanceGoalUnit: 'MILES' },
    shows: { testID: 'sunday' },
  }),
  editRaceDay: screen(route.ROUTE_RACE_DAY_PLAN_EDIT, {
    ...editing,
    params: {
      planLength: 12,
      runsPerWeek: 2,
      daysAvailable: ['TUESDAY', 'SUNDAY'],
      longRunDay: 'SUNDAY',
      raceDistanceName: '10k',
      existingRaceDay: 'SUNDAY',
    },
    shows: { testID: 'saturday' },
  }),
  editAdvanced: screen(route.ROUTE_ADVANCED_SETTINGS_PLAN_EDIT, {
    ...editing,
    params: planLoad,
    shows: { testID: 'longest-run' },
  }),
  editWeeklyMileage: screen(route.ROUTE_WEEKLY_MILEAGE_PLAN_EDIT, {
    ...editing,
    params: { ...planLoad, planAllowedCurrentWeeklyMileage: { min: 20, max: 80, default: 45 } },
    shows: { text: '45km' },
  }),
  editLongestRun: screen(route.ROUTE_LONGEST_RUN_PLAN_EDIT, {
    ...editing,
    params: { ...planLoad, planAllowedCurrentLongestRun: { min: 0, max: 20, default: 0 } },
    shows: { text: '0km' },
  }),
  editTrainingMode: screen(route.ROUTE_TRAINING_MODE_PLAN_EDIT, {
    ...editing,
    params: planLoad,
    shows: { testID: 'LIFESTYLE' },
  }),
};
