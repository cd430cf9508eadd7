import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetConnecetdAppsInfoQuery, Watch } from '@/api';
import type { ROUTE_CONNECTED_APPS_SETUP, RouteParams } from '@/services/routes';
import { AppScreen } from '@/ui/AppScreen';

import { CalendarSyncModal } from '../calendar/CalendarSyncModal';
import { ExternalCalendarSyncModal } from '../calendar/ExternalCalendarSyncModal';
import { GarminSyncModal } from '../garmin/GarminSyncModal';
import { StravaSyncModal } from '../strava/StravaSyncModal';
import { AppleSyncModal } from '../watch/AppleSyncModal';
import { useDismissSetup } from './useDismissSetup';
import { CorosSyncModal, FitbitSyncModal, SuuntoSyncModal } from './WatchServiceModal';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_CONNECTED_APPS_SETUP>;

/** Connects one service. */
export const ConnectedAppSetupScreen = (props: Props) => (
  <AppScreen>
    <ServiceModal {...props} />
  </AppScreen>
);

function ServiceModal({ navigation, route: { params } }: Props) {
  const { data } = useGetConnecetdAppsInfoQuery();
  const dismiss = useDismissSetup(navigation);
  const userProfile = data?.userProfile;
  const account = { dismissModal: dismiss, userProfile };

  switch (params.watch) {
    case Watch.Strava:
      return <StravaSyncModal {...account} />;
    case Watch.Calendar:
      return <CalendarSyncModal dismissModal={dismiss} />;
    case Watch.Apple:
      return <AppleSyncModal navigation={navigation} dismissScreen={dismiss} success={!!params.appleSyncSuccess} />;
    case Watch.Garmin:
      return <GarminSyncModal dismissScreen={dismiss} userId={userProfile?.id} />;
    case Watch.Coros:
      return <CorosSyncModal dismissScreen={dismiss} data={data} />;
    case Watch.Fitbit:
      return <FitbitSyncModal {...account} />;
    case Watch.Suunto:
      return <SuuntoSyncModal {...account} />;
    case Watch.GoogleCalendar:
    case Watch.OutlookCalendar:
      return <ExternalCalendarSyncModal {...account} calendarType={params.watch} />;
    default:
      return null;
  }
}
