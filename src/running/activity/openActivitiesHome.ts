import { navigateTo } from '@/services/navigation';
import { ROUTE_ACTIVITIES_HOME, ROUTE_ACTIVITIES_TAB, ROUTE_SECURE_ROOT } from '@/services/routes';

/** Three stacks have a screen of this name; only the whole path is sure to lead to the tab's. */
export const openActivitiesHome = (navigation: Parameters<typeof navigateTo>[0]): void =>
  navigateTo(navigation, ROUTE_SECURE_ROOT, {
    screen: ROUTE_ACTIVITIES_TAB,
    params: { screen: ROUTE_ACTIVITIES_HOME },
  });
