import type { RouteName } from '../../src/services/routes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry } from './entry.ts';

const stacks: RouteName[] = [route.ROUTE_ACHIEVEMENTS_STACK];
const inStack = { as: 'ana', stacks } satisfies Partial<ScreenEntry>;
const failing = (operation: string) => [{ operation, times: 99, error: 'Out of order' }];

export const achievements = {
  trophies: screen(route.ROUTE_USER_TROPHIES, { ...inStack, shows: { text: 'Completed Plans' } }),
  trophiesFailed: screen(route.ROUTE_USER_TROPHIES, {
    ...inStack,
    faults: failing('GetUserTrophies'),
    shows: { button: 'Refresh' },
  }),
  personalBest: screen(route.ROUTE_USER_PB, {
    ...inStack,
    params: { pb: { id: 'FIVEKM' } },
    shows: { testID: 'pb-card' },
  }),
  noPersonalBest: screen(route.ROUTE_USER_PB, {
    ...inStack,
    params: { pb: { id: 'HUNDREDKM' } },
    shows: { text: 'No milestones to display yet' },
  }),
  personalBestsFailed: screen(route.ROUTE_USER_PB, {
    ...inStack,
    params: { pb: { id: 'MARATHON' } },
    faults: failing('GetAllPbs'),
    shows: { button: 'Refresh' },
  }),
  deletion: screen(route.ROUTE_USER_PB, {
    ...inStack,
    params: { pb: { id: 'FIVEKM' } },
    steps: [{ press: { testID: 'delete-pb-button' } }],
    shows: { text: /^Discard .* PB$/ },
  }),
  addPersonalBest: screen(route.ROUTE_USER_EDIT_PB, {
    ...inStack,
    params: { type: 'HALFMARATHON', title: 'Fastest Half Marathon' },
    steps: [{ press: { testID: 'time-card' } }],
    shows: { button: 'Done' },
  }),
};
