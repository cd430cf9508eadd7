import { StackActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppClient, Watch } from '@/api';
import { RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { useToggleWatch } from '@/running/connections/useToggleWatch';
import { ExperimentFlag, useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_CONNECTED_APPS,
  type ROUTE_GARMIN_AUTH_SUCCESS,
  ROUTE_GARMIN_USER_EDUCATION,
  type RouteParams,
} from '@/services/routes';
import { logConnectWatchEvent } from '@/services/tracking';
import { strings } from '@/text';
import { GARMIN_LEARN_MORE_INTERCOM_ARTICLE_ID } from '@/text/constants/articles';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import { FooterButtons } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { LiveTitle } from '../setup/LiveTitle';
import { ServicePage } from '../setup/ServicePage';

const GARMIN_ICON_SIZE = 100;
const { garminAuthSuccess: texts, common } = strings;

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_GARMIN_AUTH_SUCCESS>;
type Stage = 'requesting' | 'failed' | 'connected';

/** The way back from Garmin's page: hands what it gave to the backend. */
export function GarminAuthSuccessScreen({ navigation, route: { params } }: Props) {
  const { burntSienna, red } = useThemeColors();
  const client = useAppClient();
  const { toggle } = useToggleWatch(undefined);
  const isEducated = useFeatureFlags().evaluateExperimentFlag({ flag: ExperimentFlag.GARMIN_USER_EDUCATION });
  /** Of the last attempt, by the token that was tried. */
  const [outcome, setOutcome] = useState<{ token?: string; stage: Stage }>();
  const { access_token: garminAccessToken, access_secret: garminAccessSecret } = params ?? {};
  const isComplete = !!garminAccessToken && !!garminAccessSecret;

  const stage = outcome?.token === garminAccessToken ? (outcome?.stage ?? 'requesting') : 'requesting';

  async function connect(): Promise<Stage> {
    try {
      await toggle({ watch: Watch.Garmin, enable: true, garminAccessToken, garminAccessSecret });
    } catch (error) {
      logger.error('Unable to connect Garmin', error);
      return 'failed';
    }
    void logConnectWatchEvent(Watch.Garmin);
    // The runs that Garmin has brought along belong in the list before the runner looks.
    await client.refetch(['GetConnecetdAppsInfo', 'GetAllActivitiesByDate']).catch(() => {});
    return 'connected';
  }

  const finish = (next: Stage) => setOutcome({ token: garminAccessToken, stage: next });
  const onStage = useEffectEvent(finish);
  const connectAtFirst = useEffectEvent(connect);
  useEffect(() => {
    if (isComplete) void connectAtFirst().then((next) => onStage(next));
  }, [isComplete, garminAccessToken, garminAccessSecret]);

  function retry() {
    finish('requesting');
    void connect().then(finish);
  }

  function close() {
    if (navigation.canGoBack()) navigation.goBack();
    else navigateTo(navigation, ROUTE_ACCOUNT_CONNECTED_APPS);
  }

  function goOn() {
    // The way back leads past this page, which has nothing more to say.
    if (isEducated) navigation.dispatch(StackActions.replace(ROUTE_GARMIN_USER_EDUCATION));
    else close();
  }

  if (!isComplete) {
    return (
      <AppScreen>
        <Center style={styles.content}>
          <AppText type="titleLg" role="heading" textAlign="center">
            {texts.authError}
          </AppText>
          <Tile color={red} icon="close" />
          <AppText type="bodyMd" textAlign="center">
            {texts.authErrorSubTitle}
          </AppText>
        </Center>
        <FooterButtons
          row1={
            <AppButton type="secondary" onPress={close} trackingEvent={{ name: 'Garmin Finish Pressed' }}>
              {texts.finishBtn}
            </AppButton>
          }
        />
      </AppScreen>
    );
  }

  if (stage === 'connected') {
    return (
      <AppScreen>
        <ServicePage
          picture="WATCH_GARMIN_SYCNED"
          title={strings.trainPlanOverviewScreen.garminModalSuccess}
          bullets={texts.bullets}
          learnMore={{ article: GARMIN_LEARN_MORE_INTERCOM_ARTICLE_ID, event: 'Garmin Learn More Pressed' }}
          action={{
            label: texts.done,
            event: 'Garmin Lets Go Pressed',
            onPress: goOn,
          }}
        />
      </AppScreen>
    );
  }

  const hasFailed = stage === 'failed';
  return (
    <AppScreen>
      <Center style={styles.content}>
        <LiveTitle>{hasFailed ? common.error : texts.title}</LiveTitle>
        {hasFailed ? (
          <RecordTypeIcon type="GARMIN" size={GARMIN_ICON_SIZE} fill={burntSienna} />
        ) : (
          <Tile color={burntSienna} icon="refresh" />
        )}
      </Center>
      <FooterButtons
        row1={
          <AppButton
            type="secondary"
            loading={!hasFailed}
            iconLeft={<Icon name="watch" />}
            onPress={retry}
            trackingEvent={{ name: 'Garmin Sync To Watch Pressed' }}
          >
            {texts.syncBtn}
          </AppButton>
        }
        row2={
          hasFailed && (
            <AppButton onPress={close} trackingEvent={{ name: 'Garmin Maybe Later Pressed' }}>
              {texts.maybeLater}
            </AppButton>
          )
        }
      />
    </AppScreen>
  );
}

const Tile = ({ color, icon }: { color: string; icon: 'close' | 'refresh' }) => (
  <View style={[styles.tile, { backgroundColor: color }]}>
    <Icon name={icon} size={SPACING.s56} color={COLORS_V2.primary.white} />
  </View>
);

const styles = StyleSheet.create({
  content: { gap: SPACING.s24, padding: SPACING.s16, paddingBottom: 140 },
  tile: {
    width: GARMIN_ICON_SIZE,
    height: GARMIN_ICON_SIZE,
    borderRadius: GARMIN_ICON_SIZE / 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
