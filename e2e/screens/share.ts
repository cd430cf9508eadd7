import * as route from '../../src/services/routes/names.ts';
import { activity } from './activityDetail.ts';
import { screen, type Step } from './entry.ts';

const chart = { testID: 'activity-chart' };
const toEditor: Step[] = [{ waitFor: chart }, { press: { testID: 'share-run-button' } }];
const next: Step = { press: { testID: 'next-button' } };
const toOut = { leadsTo: route.ROUTE_SHARE_TO_SCREEN, shows: { testID: 'share-image' } } as const;

const editor = (name: string, steps: Step[] = [], shows: { testID: string } = { testID: 'share-card' }) =>
  activity(name, { steps: [...toEditor, ...steps], leadsTo: route.ROUTE_SHARE_WORKOUT_SCREEN, shows });

/** Stands for a card. */
const PIXEL =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==';

export const share = {
  passport: editor('Round the lake with the club', [], { testID: 'share-passport' }),
  treadmillPassport: editor('Rainy day', [], { testID: 'share-passport' }),
  route: editor('Round the lake with the club', [{ press: { button: 'Route and figures' } }]),
  laps: editor('Round the lake with the club', [{ press: { button: 'Laps' } }]),
  paceOnColour: editor('Round the lake with the club', [
    { press: { button: 'Pace' } },
    { press: { text: 'Background' } },
    { press: { button: 'Orange' } },
  ]),
  badges: editor('Round the lake with the club', [
    { press: { button: 'Route and figures' } },
    { press: { text: 'Other' } },
    { press: { button: 'Profile picture' } },
    { press: { button: /Plan badge/ } },
    { press: { button: '5K' } },
  ]),
  titleSheet: editor(
    'Round the lake with the club',
    [{ press: { button: /^Edit Your Workout Title/ } }, { waitFor: { button: 'Update' } }],
    { testID: 'share-passport' },
  ),
  toCommunity: screen(route.ROUTE_SHARE_TO_COMMUNITY_SCREEN, {
    as: 'varied',
    stacks: [route.ROUTE_ACTIVITY_STACK],
    params: { cardDimensions: [4, 5], shareImage: { tempFileRef: PIXEL } },
    shows: { button: 'Post' },
  }),
  out: activity('Round the lake with the club', { steps: [...toEditor, next], ...toOut }),
};
