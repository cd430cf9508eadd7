import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { isIOS } from '@/platform/device';
import { uploadActivityToAppleHealth } from '@/running/connections/appleHealthExport';
import type { RecordedActivity } from '@/running/recording/model';
import { EXPORT_LIMIT_MS } from '@/running/saving/useSyncChoices';
import { guarded } from '@/services/guarded';
import { useBackKey } from '@/services/hooks/useBackKey';
import type { ROUTE_RECORD_LAP_CONFIRMATION, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SPACING, useThemeColors } from '@/ui/theme';

import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { useSaveRun } from '../../useSaveRun';
import { TreadmillLapsTable } from './TreadmillLapsTable';
import { TreadmillTotals } from './TreadmillTotals';
import { useFinishedRun } from './useFinishedRun';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_RECORD_LAP_CONFIRMATION>;

const texts = strings.recordActivity.save.lapConfirmation;

export const recordActivityLapsConfirmationScreenTestIDs = {
  title: 'record-activity-laps-confirmation-screen-title',
  subtitle: 'record-activity-laps-confirmation-screen-subtitle',
  metrics: 'record-activity-laps-confirmation-screen-metrics',
  proceedButton: 'proceed-button',
  goBackButton: 'go-back-button',
};
const testIDs = recordActivityLapsConfirmationScreenTestIDs;

/** Asks whether estimated laps match the treadmill's display, before a run is saved with none of them corrected. */
export function RecordActivityLapsConfirmationScreen({ navigation, route }: Props) {
  const { userId, activityId, unit, syncStrava, syncApple } = route.params;
  const { shuttleGrey } = useThemeColors();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const recorder = useRecordTreadmillActivity(({ save, updateActivity }) => ({ save, updateActivity }));
  const { isSaving, saveRun } = useSaveRun(navigation, recorder);
  const finished = useFinishedRun().run;
  const run = finished?.id === activityId ? finished : null;

  // Beneath lies "Discard", which would take the backup from under the upload.
  useEffect(() => navigation.setOptions({ gestureEnabled: !isSaving }), [navigation, isSaving]);
  useBackKey(isSaving ? undefined : navigation.goBack);

  async function exportToAppleHealth(saved: RecordedActivity) {
    if (isIOS() && syncApple)
      await guarded('Exporting to Apple Health', EXPORT_LIMIT_MS, () => uploadActivityToAppleHealth(saved));
  }

  const proceed = (saved: RecordedActivity) =>
    saveRun(saved, { userId, syncStrava, exportToAppleHealth: () => exportToAppleHealth(saved) });

  return (
    <AppScreen>
      <AppHeader
        navigation={navigation}
        headerLeft="back"
        screenPresentationType="modal"
        style={isSaving && styles.untouchable}
      />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: footerButtonsHeight + SPACING.s16 }]}>
        <AppText type="titleLg" role="heading" testID={testIDs.title}>
          {texts.title}
        </AppText>
        <AppText type="bodyMd" color={shuttleGrey.text} style={styles.info} testID={testIDs.subtitle}>
          {texts.info}
        </AppText>
        {run && (
          <>
            <TreadmillTotals summary={run.summary} unit={unit} usesEstimates testID={testIDs.metrics} />
            <TreadmillLapsTable laps={run.laps} unit={unit} showTitle={false} />
          </>
        )}
      </ScrollView>
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton
            disabled={!run}
            loading={isSaving}
            onPress={() => run && proceed(run)}
            testID={testIDs.proceedButton}
          >
            {texts.proceed}
          </AppButton>
        }
        row2={
          <AppButton type="text" disabled={isSaving} onPress={() => navigation.goBack()} testID={testIDs.goBackButton}>
            {texts.back}
          </AppButton>
        }
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: SPACING.s16, paddingTop: SPACING.s8 },
  info: { marginTop: SPACING.s8, marginBottom: SPACING.s24 },
  untouchable: { pointerEvents: 'none' },
});
