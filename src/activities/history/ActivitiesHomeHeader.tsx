import { useManualActivityContextSelector } from '@/activities/ManualActivityProvider';
import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import { ROUTE_MANUAL_ACTIVITY_STACK, ROUTE_MANUAL_ACTIVITY_TYPE } from '@/services/routes';
import { spoken } from '@/text/spoken';
import { activitiesHomeScreen } from '@/text/table/activitiesHomeScreen';
import { AppHeader } from '@/ui/AppHeader';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { Icon } from '@/ui/Icon';

import { activitiesHomeTestIDs } from './testIDs';
import type { Navigation } from './types';

export function ActivitiesHomeHeader({ navigation }: { navigation: Navigation }) {
  const isSignedIn = useAuthSelector(({ authState }) => authState === AuthState.AUTHENTICATED);
  const allowsManual = useFeatureFlags().evaluate({ flag: FeatureFlag.MANUAL_ACTIVITIES });
  const buildNewActivity = useManualActivityContextSelector((manual) => manual.buildNewActivity);

  const addActivity = () => {
    buildNewActivity();
    navigateTo(navigation, ROUTE_MANUAL_ACTIVITY_STACK, { screen: ROUTE_MANUAL_ACTIVITY_TYPE });
  };

  return (
    <AppHeader
      navigation={navigation}
      headerTitle={activitiesHomeScreen.title}
      showNotificationIcon
      showStatus
      showProfileIcon
      customHeaderRight={
        isSignedIn &&
        allowsManual && (
          <AppHeaderButton
            type="custom"
            customIcon={<Icon name="plus" />}
            aria-label={spoken.addActivity}
            testId={activitiesHomeTestIDs.addManualActivityButton}
            onPress={addActivity}
          />
        )
      }
    />
  );
}
