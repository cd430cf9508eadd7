import { StackActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { isAndroid, isIOS } from '@/platform/device';
import { ToggleCard } from '@/running/connections/ToggleCard';
import { usePermission } from '@/running/recording/usePermission';
import { useIsActivityInProgress } from '@/services/recordingStatus';
import {
  ROUTE_RECORD_HOME,
  type ROUTE_RECORD_PERMISSIONS,
  ROUTE_RECORD_STACK,
  ROUTE_RECORD_TREADMILL_HOME,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { PageTitle } from '@/ui/PageTitle';
import { SPACING, useThemeColors } from '@/ui/theme';

import { BlockedAlert, type BlockedKind } from './BlockedAlert';
import { AppleHealthCard, StravaCard } from './ServiceCards';
import { recordActivityPermissionScreenTestIDs as testIDs } from './testIDs';

/** A switch never takes anything back: each press asks again. */
const switchOf = ({ isGranted, isRequesting, request }: ReturnType<typeof usePermission>) => ({
  isChecked: isGranted || isRequesting,
  onToggleSwitch: request,
});

/** What recording needs or is better with, shown in place of a recorder while something of it is missing. */
export function RecordActivityPermissionScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_RECORD_PERMISSIONS>) {
  const colors = useThemeColors();
  const [blockedKind, setBlockedKind] = useState<BlockedKind>();
  const location = usePermission('Location', () => setBlockedKind('location'));
  const motion = usePermission('Motion', () => setBlockedKind('motion'));
  const notifications = usePermission('Notification', () => setBlockedKind('notifications'));
  const hasRun = useIsActivityInProgress();

  const { dayId, treadmill } = params ?? {};
  const hasNeeds = location.isGranted && (motion.isGranted || motion.isUnavailable);
  // A run that is there already can be finished and saved without them.
  const canContinue = treadmill || hasNeeds || hasRun;
  const texts = strings.recordActivityPermissions;

  /** In a new stack, so that going back from the recorder doesn't lead here. */
  function openRecorder() {
    const screen = treadmill ? ROUTE_RECORD_TREADMILL_HOME : ROUTE_RECORD_HOME;
    navigation.dispatch(StackActions.replace(ROUTE_RECORD_STACK, { screen, params: { dayId } }));
  }

  return (
    <AppScreen edges={['bottom']} testID={testIDs.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <PageTitle>{texts.title}</PageTitle>
        <AppText type="bodyMd" color={colors.shuttleGrey.text} style={styles.subtitle}>
          {texts.subtitle}
        </AppText>
        <ToggleCard
          {...switchOf(location)}
          title={texts.location}
          subtitle={treadmill ? texts.locationSubtitleROT : texts.locationSubtitle}
          isRecommended={treadmill}
          loading={location.isRequesting}
          testID={testIDs.toggle.location}
        />
        {!motion.isUnavailable && (
          <ToggleCard
            {...switchOf(motion)}
            title={texts.motion()}
            subtitle={texts.motionSubtitle()}
            isRecommended={treadmill}
            loading={motion.isRequesting}
            testID={testIDs.toggle.motion}
          />
        )}
        {isAndroid() && (
          <ToggleCard
            {...switchOf(notifications)}
            title={texts.notificationsTitle}
            subtitle={texts.notificationsSubtitle}
            isOptional
            testID={testIDs.toggle.notifications}
          />
        )}
        {isIOS() && <AppleHealthCard onRefused={() => setBlockedKind('apple')} />}
        <StravaCard />
      </ScrollView>
      <View style={styles.footer}>
        <AppButton
          disabled={!canContinue}
          onPress={openRecorder}
          trackingEvent={{ name: 'Continue to Record Activity Screen Pressed' }}
          testID={testIDs.continueButton}
        >
          {texts.continue}
        </AppButton>
      </View>
      <BlockedAlert kind={blockedKind} onClose={() => setBlockedKind(undefined)} />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACING.s12, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s16 },
  subtitle: { marginBottom: SPACING.s8 },
  footer: { paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s12 },
});
