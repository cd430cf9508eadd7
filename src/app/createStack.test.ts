import * as route from '@/services/routes';

import { createStack } from './createStack';

// The type check judges this file: it fails when one of the marked mistakes compiles.
const Screen = () => null;
const { ROUTE_ACTIVITIES_HOME: HOME, ROUTE_ACTIVITIES_UNSYNCED: UNSYNCED, ROUTE_ACTIVITIES_STACK: STACK } = route;

it("keeps a route table and its stack's type the same", () => {
  const Activities = createStack<route.ActivitiesScreens>(HOME, { [HOME]: Screen, [UNSYNCED]: Screen });
  const Support = createStack<route.SupportScreens>(route.ROUTE_SUPPORT_HOME, { [route.ROUTE_SUPPORT_HOME]: Screen });
  createStack<route.StackOf<typeof STACK, { [STACK]: route.ActivitiesScreens }>>(STACK, { [STACK]: Activities });

  // @ts-expect-error -- a screen is missing
  createStack<route.ActivitiesScreens>(HOME, { [HOME]: Screen });
  // @ts-expect-error -- a screen too many
  createStack<route.ActivitiesScreens>(HOME, { [HOME]: Screen, [UNSYNCED]: Screen, [route.ROUTE_SIGN_UP]: Screen });
  // @ts-expect-error -- another first screen
  createStack<route.ActivitiesScreens>(UNSYNCED, { [HOME]: Screen, [UNSYNCED]: Screen });
  // @ts-expect-error -- another stack behind the route
  createStack<route.StackOf<typeof STACK, { [STACK]: route.ActivitiesScreens }>>(STACK, { [STACK]: Support });
});
