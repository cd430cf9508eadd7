import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry } from './entry.ts';

type Place = Pick<ScreenEntry, 'as' | 'stacks'>;

const inAccount: Place = { as: 'ana', stacks: [route.ROUTE_ACCOUNT_STACK] };
const inSetup: Place = {
  as: 'ana',
  stacks: [route.ROUTE_ACCOUNT_STACK, route.ROUTE_CONNECTED_APPS_SETUP_STACK],
};

const EVERYTHING = {
  garmin: true,
  coros: true,
  suunto: true,
  fitbit: true,
  strava: true,
  calendar: true,
  googleCalendar: true,
  appleWatch: true,
};
const connected = { accounts: { ana: { connections: EVERYTHING } } };

const setup = (
  watch:
    'Coros' | 'Fitbit' | 'Suunto' | 'Strava' | 'Garmin' | 'Apple' | 'Calendar' | 'GoogleCalendar' | 'OutlookCalendar',
  button: string | RegExp,
) => screen(route.ROUTE_CONNECTED_APPS_SETUP, { ...inSetup, params: { watch }, shows: { button } });

export const connections = {
  none: screen(route.ROUTE_ACCOUNT_CONNECTED_APPS, { ...inAccount, shows: { text: 'Suunto' } }),
  all: screen(route.ROUTE_ACCOUNT_CONNECTED_APPS, {
    ...inAccount,
    world: connected,
    shows: { text: 'Connect Calendars' },
  }),
  speed: screen(route.ROUTE_ACCOUNT_CONNECTED_APPS, {
    ...inAccount,
    world: connected,
    steps: [{ press: { text: 'Outdoor' } }],
    shows: { button: 'Cancel' },
  }),
  failed: screen(route.ROUTE_ACCOUNT_CONNECTED_APPS, {
    ...inAccount,
    faults: [{ operation: 'GetConnecetdAppsInfo', status: 500 }],
    shows: { button: 'Refresh' },
  }),
  healthConnect: screen(route.ROUTE_ACCOUNT_CONNECTED_APPS, {
    ...inAccount,
    platform: 'android',
    flags: { health_connect_sync: true },
    shows: { text: 'Health Connect' },
  }),
  watchStatus: screen(route.ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS, {
    ...inAccount,
    shows: { text: 'Checking Connectivity...' },
  }),
  calendars: screen(route.ROUTE_ACCOUNT_CONNECT_CALENDARS, {
    ...inAccount,
    world: connected,
    shows: { text: 'Other Calendar' },
  }),
  outlookSteps: screen(route.ROUTE_ACCOUNT_CONNECT_CALENDAR_APP, {
    ...inAccount,
    world: connected,
    params: { calendarAppType: 'OUTLOOK' },
    shows: { button: 'Open Outlook Calendar' },
  }),
  otherSteps: screen(route.ROUTE_ACCOUNT_CONNECT_CALENDAR_APP, {
    ...inAccount,
    world: connected,
    params: { calendarAppType: 'OTHER' },
    shows: { text: 'Connect Other Calendar' },
  }),
  calendarInvitation: screen(route.ROUTE_CALENDAR_SYNC, { ...inAccount, shows: { button: 'Connect calendar' } }),
  coros: setup('Coros', 'Sync to COROS'),
  fitbit: setup('Fitbit', 'Connect to Fitbit'),
  suunto: setup('Suunto', 'Connect to Suunto'),
  strava: setup('Strava', 'Connect to Strava'),
  garmin: setup('Garmin', 'Sync to Garmin'),
  appleWatch: setup('Apple', 'Sync to Apple Watch'),
  appleWatchPaired: screen(route.ROUTE_CONNECTED_APPS_SETUP, {
    ...inSetup,
    params: { watch: 'Apple', appleSyncSuccess: true },
    shows: { button: 'Lets Go!' },
  }),
  calendar: setup('Calendar', 'Enable Calendar Syncing'),
  googleCalendar: setup('GoogleCalendar', 'Connect Google Calendar'),
  outlookCalendar: setup('OutlookCalendar', 'Connect Outlook Calendar'),
  watchPermissions: screen(route.ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS, {
    ...inSetup,
    shows: { button: 'Pair watch' },
  }),
  garminWithoutAnswer: screen(route.ROUTE_GARMIN_AUTH_SUCCESS, {
    ...inAccount,
    params: {},
    shows: { button: 'Finish' },
  }),
  garminRefused: screen(route.ROUTE_GARMIN_AUTH_SUCCESS, {
    ...inAccount,
    params: { access_token: 'wrong', access_secret: 'wrong' },
    faults: [{ operation: 'UpdateToggleWatch', status: 500 }],
    shows: { button: 'Continue' },
  }),
  garminEducation: screen(route.ROUTE_GARMIN_USER_EDUCATION, { ...inAccount, shows: { button: 'Next' } }),
};
