import { ROUTE_PLAN_EDIT_OVERVIEW } from '@/services/routes';

interface OpenRoute {
  key: string;
  name: string;
}

/** The close button of an edit screen: only the later steps of a chain have one, since "back" closes the first. */
export function planEditHeaderRight(navigation: { getState(): { routes: OpenRoute[] } }, route: OpenRoute) {
  const { routes } = navigation.getState();
  const below = routes[routes.findIndex(({ key }) => key === route.key) - 1];
  const bottom = routes[0];
  if (below?.name === ROUTE_PLAN_EDIT_OVERVIEW || bottom?.name === route.name) return undefined;
  return bottom?.name === ROUTE_PLAN_EDIT_OVERVIEW ? 'closePopToTop' : 'closeStack';
}
