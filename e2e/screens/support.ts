import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry } from './entry.ts';

const stacks: ScreenEntry['stacks'] = [route.ROUTE_SECURE_ROOT, route.ROUTE_SUPPORT_TAB];

export const support = {
  home: screen(route.ROUTE_SUPPORT_HOME, { as: 'ana', stacks, shows: { text: 'Your training plan' } }),
};
