import type { RouteName } from '../../src/services/routes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { keptRun } from './activities.ts';
import { screen, type ScreenEntry } from './entry.ts';

const stacks: RouteName[] = [route.ROUTE_ACCOUNT_STACK];
const inAccount = { as: 'ana', stacks } satisfies Partial<ScreenEntry>;
const failing = (operation: string) => [{ operation, times: 99, error: 'Out of order' }];
const press = (button: string | RegExp) => ({ press: { button } });

export const account = {
  overview: screen(route.ROUTE_ACCOUNT_OVERVIEW, { ...inAccount, shows: { testID: 'sign-out-button' } }),
  overviewWithPicture: screen(route.ROUTE_ACCOUNT_OVERVIEW, {
    as: 'social',
    stacks,
    shows: { testID: 'sign-out-button' },
  }),
  signOutUnsent: screen(route.ROUTE_ACCOUNT_OVERVIEW, {
    ...inAccount,
    faults: [{ path: 'rodWorkoutUpload', times: 99, delay: 15_000 }],
    stored: { RECORD_WORKOUTS: [keptRun('kept', 'Tuesday Morning Run', Date.UTC(2026, 2, 3, 8))] },
    steps: [press('Sign out')],
    shows: { text: 'Sign out?' },
  }),
  deletion: screen(route.ROUTE_ACCOUNT_OVERVIEW, {
    ...inAccount,
    steps: [press('Delete Account')],
    shows: { text: 'Delete Account?' },
  }),
  profile: screen(route.ROUTE_ACCOUNT_MANAGE_PROFILE, { as: 'social', stacks, shows: { text: 'social@example.com' } }),
  profilePicture: screen(route.ROUTE_ACCOUNT_MANAGE_PROFILE, {
    ...inAccount,
    steps: [press('Profile picture')],
    shows: { button: 'Take photo' },
  }),
  name: screen(route.ROUTE_ACCOUNT_EDIT_NAME, {
    ...inAccount,
    params: { name: 'Ana' },
    steps: [{ type: 'A', into: { testID: 'name-input' } }, press('Done')],
    shows: { text: 'Please enter your name' },
  }),
  email: screen(route.ROUTE_ACCOUNT_EDIT_EMAIL, {
    ...inAccount,
    params: { email: 'ana@example.com' },
    steps: [{ type: 'Ann*a*@example.com', into: { testID: 'email-input' } }, press('Done')],
    shows: { button: 'Confirm' },
  }),
  emailOfSocial: screen(route.ROUTE_ACCOUNT_EDIT_EMAIL, {
    as: 'social',
    stacks,
    params: { email: 'social@example.com' },
    steps: [{ type: 'other@example.com', into: { testID: 'email-input' } }, press('Done'), press('Confirm')],
    shows: { text: /^You cannot change your email/ },
  }),
  units: screen(route.ROUTE_ACCOUNT_UNITS_EDIT, {
    ...inAccount,
    steps: [{ press: { text: 'Display my plan in a different unit' } }],
    shows: { text: 'Displayed Unit' },
  }),
  unitsWithoutPlan: screen(route.ROUTE_ACCOUNT_UNITS_EDIT, { as: 'new', stacks, shows: { text: 'Running Pace' } }),
  unitsFailed: screen(route.ROUTE_ACCOUNT_UNITS_EDIT, {
    ...inAccount,
    faults: failing('UpdateUomSpeedTarget'),
    steps: [{ press: { text: 'RPE' } }, press('Update')],
    shows: { text: 'Something went wrong, please try again' },
  }),
  unitsInPlanSettings: screen(route.ROUTE_PLAN_EDIT_UNITS, {
    as: 'miles',
    stacks: [route.ROUTE_PLAN_EDIT_STACK],
    shows: { text: 'Optimized for Miles' },
  }),
  workouts: screen(route.ROUTE_WORKOUT_SETTINGS, { ...inAccount, shows: { text: 'Pace Targets on Easy Run' } }),
  labs: screen(route.ROUTE_ACCOUNT_KELVO_LABS, { ...inAccount, shows: { text: 'Experimental features' } }),
  community: screen(route.ROUTE_ACCOUNT_COMMUNITY_SETTINGS, {
    ...inAccount,
    shows: { text: 'Hide Share Your Run Posts' },
  }),
  icon: screen(route.ROUTE_ACCOUNT_CHANGE_APP_ICON, { ...inAccount, shows: { text: 'Santa' } }),
  theme: screen(route.ROUTE_ACCOUNT_EDIT_THEME, { ...inAccount, shows: { text: 'Use Device Settings' } }),
  themePreview: screen(route.ROUTE_ACCOUNT_EDIT_THEME, {
    ...inAccount,
    steps: [{ press: { text: 'Dark' } }],
    shows: { button: 'Apply' },
  }),
  newLook: screen(route.ROUTE_NEW_UI_WELCOME, {
    as: 'ana',
    stacks: [route.ROUTE_NEW_FEATURE_STACK],
    shows: { button: 'Continue' },
  }),
  themeDemo: screen(route.ROUTE_THEME_DEMO, {
    as: 'ana',
    stacks: [route.ROUTE_NEW_FEATURE_STACK],
    shows: { button: "Let's get running!" },
  }),
};
