import { ROUTE_ACTIVITY_MAP, ROUTE_ACTIVITY_STACK } from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

/** A bent loop of about 5 km. */
const loop = Array.from({ length: 300 }, (_, at) => {
  const angle = (at / 320) * 2 * Math.PI;
  const radius = 0.007 + 0.0015 * Math.sin(3 * angle);
  return { latitude: 51.51 + radius * Math.sin(angle), longitude: -0.16 + 1.6 * radius * Math.cos(angle) };
});

export const map = {
  route: screen(ROUTE_ACTIVITY_MAP, {
    as: 'ana',
    stacks: [ROUTE_ACTIVITY_STACK],
    params: ({ keep }) => ({ coordinatesKey: keep(loop) }),
    shows: { button: 'Show the whole route' },
  }),
};
