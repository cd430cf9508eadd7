import type { RouteName } from '../../src/services/routes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

const stacks: RouteName[] = [route.ROUTE_ACCOUNT_STACK];
const worn = {
  id: 'shoe',
  brand: 'Swift',
  model: 'Road 4',
  color: 'Red',
  name: 'Everyday',
  distance: 630_000,
  targetDistance: 700_000,
  runs: 71,
  time: 212_400_000,
};

export const shoes = {
  list: screen(route.ROUTE_ACCOUNT_MY_SHOES, { as: 'social', stacks, shows: { text: 'Retired' } }),
  none: screen(route.ROUTE_ACCOUNT_MY_SHOES, { as: 'miles', stacks, shows: { button: 'Add Shoes' } }),
  add: screen(route.ROUTE_ACCOUNT_EDIT_SHOE, { as: 'miles', stacks, shows: { text: /^434 mi$/i } }),
  edit: screen(route.ROUTE_ACCOUNT_EDIT_SHOE, {
    as: 'ana',
    stacks,
    params: { shoe: worn },
    steps: [{ type: '10001', into: { testID: 'current-distance-input' } }],
    shows: { text: /^Current distance must be/ },
  }),
  overview: screen(route.ROUTE_ACCOUNT_SHOE_OVERVIEW, {
    as: 'ana',
    stacks,
    params: { shoe: worn },
    shows: { text: '59:00:00' },
  }),
  menu: screen(route.ROUTE_ACCOUNT_SHOE_OVERVIEW, {
    as: 'ana',
    stacks,
    params: { shoe: { ...worn, active: true, targetDistance: null } },
    steps: [{ press: { testID: 'shoe-action-menu-btn' } }],
    shows: { text: 'Retire Shoe' },
  }),
  deletion: screen(route.ROUTE_ACCOUNT_SHOE_OVERVIEW, {
    as: 'ana',
    stacks,
    params: { shoe: { ...worn, retired: true } },
    steps: [{ press: { testID: 'shoe-action-menu-btn' } }, { press: { testID: 'shoe-action-menu-delete' } }],
    shows: { text: 'Delete Shoe?' },
  }),
};
