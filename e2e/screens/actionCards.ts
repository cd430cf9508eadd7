import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry, type Target } from './entry.ts';

/** The account page of a runner for whom this card waits, swiped to it. */
const card = (shows: Target, as: string, { place = 0, ...entry }: Partial<ScreenEntry> & { place?: number } = {}) =>
  screen(route.ROUTE_ACCOUNT_OVERVIEW, {
    as,
    stacks: [route.ROUTE_ACCOUNT_STACK],
    steps: Array.from({ length: place }, () => ({ press: { button: 'Next' } })),
    shows,
    ...entry,
    params: undefined,
  });

export const actionCards = {
  terms: card({ button: 'Accept' }, 'ana', { world: { accounts: { ana: { profile: { acceptedTerms: false } } } } }),
  planUpdate: card({ text: 'Update your plan' }, 'classic'),
  connectedApps: card({ text: /^Connect your apps and watches/ }, 'social'),
  reminders: card({ button: 'Turn on' }, 'ana', {
    world: { accounts: { ana: { profile: { notificationSettings: { workouts: false } } } } },
  }),
  strength: card({ text: 'Set Up Strength' }, 'social', { place: 1 }),
  strengthIntroduction: card({ text: 'Kelvo Strength' }, 'social', {
    steps: [{ press: { button: 'Next' } }, { press: { button: 'Set up' } }],
  }),
  review: card({ text: /are you enjoying Kelvo/ }, 'done', {
    stored: { WEEK_ONE_REVIEWED: true },
    // Without it the app may judge the card before that is stored, and leave the question to the store.
    faults: [{ operation: 'GetActionCards', delay: 5000 }],
    place: 2,
  }),
  newPaces: card({ button: 'View Update' }, 'ana', { place: 1 }),
  appUpdate: card({ text: 'Time to update…' }, 'ana', {
    world: { config: { recommendedAppVersion: '1.1.0' } },
    place: 1,
  }),
};
