import { runAlong } from '../../src/platform/map/town.ts';
import { ROUTE_ACTIVITY_MAP, ROUTE_ACTIVITY_STACK } from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

/** 5 km through the town. */
const placeAt = runAlong('north')(5000);
const loop = Array.from({ length: 300 }, (_, at) => placeAt((at * 5000) / 299));

export const map = {
  route: screen(ROUTE_ACTIVITY_MAP, {
    as: 'ana',
    stacks: [ROUTE_ACTIVITY_STACK],
    params: ({ keep }) => ({ coordinatesKey: keep(loop) }),
    shows: { button: 'Show the whole route' },
  }),
};
