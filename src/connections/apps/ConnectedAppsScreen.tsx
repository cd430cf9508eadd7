import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  type GetConnecetdAppsInfoQuery,
  SpeedUomV2,
  useGetConnecetdAppsInfoQuery,
  useUpdateWatchesSpeedUomMutation,
  Watch,
} from '@/api';
import { useHealthConnectSelector } from '@/connections/HealthConnectProvider';
import { isAndroid, isIOS } from '@/platform/device';
import { supportChat } from '@/platform/supportChat';
import { RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { OrderStatusScreen, type OrderWait, useOrderWait } from '@/running/order';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS,
  ROUTE_ACCOUNT_CONNECT_CALENDARS,
  type ROUTE_ACCOUNT_CONNECTED_APPS,
  ROUTE_CONNECTED_APPS_SETUP,
  ROUTE_CONNECTED_APPS_SETUP_STACK,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { CALENDAR_SYNCING_LEARN_MORE_ARTICLE_ID, STRAVA_INTEGRATION_ARTICLE_ID } from '@/text/constants/articles';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { LoadedContent } from '@/ui/LoadedContent';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { AppleHealthRows } from './AppleHealthRows';
import { AppleWatchRow } from './AppleWatchRow';
import { PastWorkoutRows } from './CalendarRows';
import { nextRun } from './connectedApps';
import { type DisconnectableService, DisconnectAlert } from './DisconnectAlert';
import { HealthConnectRow } from './HealthConnectRow';
import { ServiceRows } from './ServiceRows';
import { SpeedUomSelectModal } from './SpeedUomSelectModal';
import { WatchRow } from './WatchRow';

const texts = strings.connectedApps;

type Navigation = NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_CONNECTED_APPS>['navigation'];

/** Every service and device that the app can be connected with. */
export function ConnectedAppsScreen({ navigation }: { navigation: Navigation }) {
  const { data, loading, refetch } = useGetConnecetdAppsInfoQuery({
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  const orderWait = useOrderWait({ onComplete: () => void refetch() });
  const listWith = (info?: GetConnecetdAppsInfoQuery) => (
    <ConnectionList info={info} navigation={navigation} placeOrder={orderWait.placeOrder} />
  );
  return (
    <AppScreen testID="connected-apps-screen">
      <OrderStatusScreen {...orderWait} modal={false}>
        <LoadedContent data={data} loading={loading} onPressRefresh={() => void refetch()} placeholder={listWith()}>
          {listWith}
        </LoadedContent>
      </OrderStatusScreen>
    </AppScreen>
  );
}

interface ConnectionListProps extends Pick<OrderWait, 'placeOrder'> {
  /** Until it is there, the switches show off and can't be pressed. */
  info: GetConnecetdAppsInfoQuery | undefined;
  navigation: Navigation;
}

function ConnectionList({ info, navigation, placeOrder }: ConnectionListProps) {
  const { burntSienna, codBlack } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const runner = info?.userProfile ?? undefined;
  const [leaving, setLeaving] = useState<DisconnectableService>();
  const showHealthConnect = useHealthConnectSelector((value) => value.showHealthConnectToggle);
  const { speedOf, picker } = useSpeedUom(info);

  const connect = (watch: Watch) =>
    navigateTo(navigation, ROUTE_CONNECTED_APPS_SETUP_STACK, {
      screen: ROUTE_CONNECTED_APPS_SETUP,
      params: { watch },
    });
  /** The switch of a service that is connected, and let go, on a page of its own. */
  const switchOf = (service: DisconnectableService, isConnected: boolean) => ({
    isDisabled: !runner,
    onToggle: () => (isConnected ? setLeaving(service) : connect(Watch[service])),
  });
  const watchProps = (watch: 'Garmin' | 'Coros' | 'Fitbit' | 'Suunto', token: unknown) => ({
    watch,
    isConnected: !!token,
    run: nextRun(info?.getActiveOrderV2?.plan),
    ...switchOf(watch, !!token),
  });

  const hasStrava = !!runner?.stravaToken;
  const hasCalendar = !!runner?.calendarSyncing;
  const hasHealthRow = isIOS() || (isAndroid() && showHealthConnect);
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + SPACING.s16 }]}>
      <AppText type="bodySm">{texts.subtitle}</AppText>

      <ServiceRows
        heading={texts.applicationsTitle}
        note={hasHealthRow ? undefined : texts.applicationsSubtitle}
        rows={[
          {
            key: 'strava',
            content: (
              <ToggleSwitchCard
                title={texts.strava}
                icon={<RecordTypeIcon type="STRAVA" size={SPACING.s24} fill={codBlack} />}
                infoText={texts.stravaSubtitle(hasStrava)}
                isChecked={hasStrava}
                onPressInfo={() => void supportChat.openArticle(STRAVA_INTEGRATION_ARTICLE_ID)}
                {...switchOf('Strava', hasStrava)}
              />
            ),
          },
          isIOS() && { key: 'appleHealth', content: <AppleHealthRows runner={runner} /> },
          isAndroid() && showHealthConnect && { key: 'healthConnect', content: <HealthConnectRow runner={runner} /> },
        ]}
      />

      <ServiceRows
        heading={texts.schedulingTitle}
        note={texts.schedulingSubtitle}
        rows={[
          {
            key: 'calendar',
            content: (
              <>
                <ToggleSwitchCard
                  title={texts.calendarSync}
                  icon={<Icon name="calendar" color={codBlack} />}
                  isChecked={hasCalendar}
                  onPressInfo={() => void supportChat.openArticle(CALENDAR_SYNCING_LEARN_MORE_ARTICLE_ID)}
                  {...switchOf('Calendar', hasCalendar)}
                />
                {runner && hasCalendar && <PastWorkoutRows runner={runner} />}
              </>
            ),
          },
          hasCalendar && {
            key: 'calendars',
            content: (
              <AccountInfoCard
                title={strings.accountOverview.connectCalendars}
                textColor={burntSienna}
                onPress={() => navigateTo(navigation, ROUTE_ACCOUNT_CONNECT_CALENDARS)}
                trackingEvent={{ name: 'Connect Calendars Pressed' }}
              />
            ),
          },
        ]}
      />

      <ServiceRows
        heading={isIOS() ? texts.watchesTitle : undefined}
        note={texts.watchesSubtitle}
        rows={[
          isIOS() && {
            key: 'apple',
            content: (
              <AppleWatchRow
                info={info}
                placeOrder={placeOrder}
                onConnect={() => connect(Watch.Apple)}
                onPressStatus={() => navigateTo(navigation, ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS)}
              />
            ),
          },
          {
            key: 'garmin',
            content: <WatchRow {...watchProps('Garmin', runner?.garminToken)} speed={speedOf('Garmin')} />,
          },
          { key: 'coros', content: <WatchRow {...watchProps('Coros', runner?.corosToken)} speed={speedOf('Coros')} /> },
          { key: 'fitbit', content: <WatchRow {...watchProps('Fitbit', runner?.fitbitToken)} /> },
          {
            key: 'suunto',
            content: <WatchRow {...watchProps('Suunto', runner?.suuntoToken)} speed={speedOf('Suunto')} />,
          },
        ]}
      />

      {picker}
      {runner && <DisconnectAlert userId={runner.id} service={leaving} onClose={() => setLeaving(undefined)} />}
    </ScrollView>
  );
}

const SPEED_FIELDS = { Garmin: 'garmin', Coros: 'coros', Suunto: 'suunto' } as const;
type PacedWatch = keyof typeof SPEED_FIELDS;

/** Which paces each watch shows, and the picker that changes it. */
function useSpeedUom(info: GetConnecetdAppsInfoQuery | undefined) {
  const [isOpen, setIsOpen] = useState(false);
  const [watch, setWatch] = useState<PacedWatch>('Garmin');
  const [update] = useUpdateWatchesSpeedUomMutation();
  const { id = '', watchesSpeedUom } = info?.userProfile ?? {};
  const valueOf = (each: PacedWatch) => watchesSpeedUom?.[SPEED_FIELDS[each]] ?? SpeedUomV2.Outdoor;

  const save = (value: SpeedUomV2) => {
    const change = { [SPEED_FIELDS[watch]]: value };
    const { garmin = null, coros = null, suunto = null } = { ...watchesSpeedUom, ...change };
    const next = { __typename: 'WatchesSpeedUom' as const, garmin, coros, suunto };
    update({
      variables: { input: change },
      optimisticResponse: { updateWatchesSpeedUom: { __typename: 'User', id, watchesSpeedUom: next } },
    }).catch((error: unknown) => {
      logger.info('The speed unit of a watch was not changed', error);
      Toast.show({ type: 'error', text1: strings.common.error });
    });
  };

  const speedOf = (each: PacedWatch) => ({
    value: valueOf(each),
    onPress: () => {
      setWatch(each);
      setIsOpen(true);
    },
  });
  const picker = (
    <SpeedUomSelectModal
      isOpen={isOpen}
      onClose={() => setIsOpen(false)}
      speedUom={valueOf(watch)}
      setSpeedUom={save}
      watch={Watch[watch]}
    />
  );
  return { speedOf, picker };
}

const styles = StyleSheet.create({ content: { gap: SPACING.s24, padding: SPACING.s16 } });
