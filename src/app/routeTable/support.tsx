import * as route from '@/services/routes';
import { supportScreen } from '@/text/table/supportScreen';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';

export const SupportStackNavigator = createStack<route.SupportScreens>(route.ROUTE_SUPPORT_HOME, {
  [route.ROUTE_SUPPORT_HOME]: {
    screen: lazyScreen(() => import('@/account/support/SupportHome'), 'SupportHome'),
    options: ({ navigation }) => ({
      header: () => (
        <AppHeader
          navigation={navigation}
          headerTitle={supportScreen.title}
          showNotificationIcon
          showStatus
          showProfileIcon
        />
      ),
    }),
  },
});
