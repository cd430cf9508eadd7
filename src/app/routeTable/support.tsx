import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

export const SupportStackNavigator = createStack<route.SupportScreens>(route.ROUTE_SUPPORT_HOME, {
  [route.ROUTE_SUPPORT_HOME]: placeholder('SupportHome'),
});
