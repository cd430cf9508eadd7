import type { WeatherStatus } from '../../src/api/enums.ts';
import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry } from './entry.ts';
import { newPlan } from './train.ts';

const stacks: ScreenEntry['stacks'] = [route.ROUTE_SECURE_ROOT, route.ROUTE_TODAY_TAB];

const home = (entry: Omit<ScreenEntry, 'route' | 'params'>) => screen(route.ROUTE_TODAY_HOME, { stacks, ...entry });

const weather = { testID: 'insight-weather' };
/** She has a run today, whichever day that is. */
const everyDay = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'] as const;
const busyRunner = { zoe: { plan: { weeksAgo: 2, days: [...everyDay], ability: 'ELITE' as const, strength: {} } } };

const inWeather = (wished: { status: WeatherStatus; windSpeed: number } | null) =>
  home({
    as: 'zoe',
    world: { accounts: busyRunner, config: { weather: wished } },
    shows: wished ? weather : { text: 'Oops' },
  });

export const today = {
  workout: inWeather({ status: 'CLEAR', windSpeed: 5 }),
  clouds: inWeather({ status: 'CLOUDS', windSpeed: 5 }),
  rain: inWeather({ status: 'RAIN', windSpeed: 5 }),
  snow: inWeather({ status: 'SNOW', windSpeed: 5 }),
  wind: inWeather({ status: 'CLEAR', windSpeed: 60 }),
  noWeather: inWeather(null),
  restDay: home({ as: 'miles', world: { now: '2026-03-06T12:00:00Z' }, shows: { text: 'Rest up, Miles' } }),
  month: home({ as: 'ana', steps: [{ press: { button: 'Show the month' } }], shows: { button: 'Show the week' } }),
  insights: home({ as: 'ana', steps: [{ press: { button: 'Expand' } }], shows: { button: 'Collapse' } }),
  insightsWithoutPlan: home({ as: 'history', shows: { text: /^total distance$/i } }),
  startRun: home({
    as: 'new',
    steps: [{ waitFor: { button: 'LEARN MORE' } }, { press: { testID: 'start-run-show-more' } }],
    shows: { button: 'Collapse' },
  }),
  noPlan: home({ as: 'new', shows: { button: 'LEARN MORE' } }),
  planBeingBuilt: screen(route.ROUTE_TODAY_HOME, { ...newPlan, stacks, shows: { text: 'Building your plan' } }),
  planStartsSoon: home({ as: 'soon', shows: { text: 'Your plan is starting soon, get ready!' } }),
  welcomeBack: home({ as: 'away', shows: { button: 'Continue plan' } }),
  greeting: home({ as: 'ana', world: { now: '2026-02-14T12:00:00Z' }, shows: { testID: 'special-day-modal' } }),
  christmas: home({ as: 'ana', world: { now: '2026-12-25T12:00:00Z' }, shows: { testID: 'special-day-modal' } }),
  newYear: home({ as: 'ana', world: { now: '2027-01-01T12:00:00Z' }, shows: { testID: 'special-day-modal' } }),
  failed: home({
    as: 'ana',
    faults: [{ operation: 'GetWeekDetail', times: 99, status: 500 }],
    shows: { button: 'Refresh' },
  }),
};
