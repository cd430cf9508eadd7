import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';

import { ActivityType, useGetRecordActivityResultQuery } from '@/api';
import { uploadActivityToAppleHealth } from '@/running/connections/appleHealthExport';
import type { ActivityLap, RecordedActivity } from '@/running/recording/model';
import { DiscardWorkout } from '@/running/saving/DiscardWorkout';
import { SaveActivityButton } from '@/running/saving/SaveActivityButton';
import { SyncToApplications } from '@/running/saving/SyncToApplications';
import { deleteUnsyncedWorkout } from '@/running/saving/unsyncedWorkouts';
import { useSaveInputs } from '@/running/saving/useSaveInputs';
import { useScrollToFocusedField } from '@/running/saving/useScrollToFocusedField';
import { useSyncChoices } from '@/running/saving/useSyncChoices';
import { WorkoutResultSaveInputs } from '@/running/saving/WorkoutResultSaveInputs';
import { useAnalytics } from '@/services/analytics';
import { useBackKey } from '@/services/hooks/useBackKey';
import { navigateTo } from '@/services/navigation';
import { ROUTE_RECORD_LAP_CONFIRMATION, type ROUTE_RECORD_TREADMILL_RESULT, type RouteParams } from '@/services/routes';
import { getStringFromMkkvStorage, USER_ID } from '@/services/store';
import { strings } from '@/text';
import { ROT_DATA_CALC_HELP } from '@/text/constants/articles';
import { getDefaultUom } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { FailedStopAlert } from '../../ble/FailedStopAlert';
import { leaveFinishedRun, leaveRecorder } from '../../leaveRecorder';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { useRunBackup } from '../../useRunBackup';
import { useSaveRun } from '../../useSaveRun';
import { summaryOfLaps } from './lapCorrection';
import { TreadmillLapsTable } from './TreadmillLapsTable';
import type { LapEditing } from './TreadmillLapsTableCell';
import { TreadmillResultPage } from './TreadmillResultPage';
import { TreadmillTotals } from './TreadmillTotals';
import { useFinishedRun } from './useFinishedRun';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_RECORD_TREADMILL_RESULT>;

/** The last screen of a treadmill run, which is left only by saving or discarding it. */
export function RecordTreadmillActivityResultScreen({ navigation, route }: Props) {
  const { run, isRestored } = useFinishedRun();
  useBackKey();

  if (run) return <FinishedRun key={run.id} run={run} navigation={navigation} route={route} />;
  if (!isRestored) return <AppScreen />;
  return (
    <TreadmillResultPage
      footer={<AppButton onPress={() => leaveRecorder(navigation)}>{strings.recordActivity.save.back}</AppButton>}
    >
      <AppText type="titleMd" textAlign="center">
        {strings.recordActivity.noData}
      </AppText>
    </TreadmillResultPage>
  );
}

function FinishedRun({ run, navigation, route }: Props & { run: RecordedActivity }) {
  const usesEstimates = !!route.params?.usesEstimates;
  const { track } = useAnalytics();
  const recorder = useRecordTreadmillActivity(({ save, updateActivity, discardActivity }) => ({
    save,
    updateActivity,
    discardActivity,
  }));
  const { updateActivity, discardActivity } = recorder;
  const { data } = useGetRecordActivityResultQuery({ fetchPolicy: 'cache-and-network', returnPartialData: true });
  const profile = data?.userProfile;
  const unit = profile?.unitOfMeasurementV2 ?? getDefaultUom();
  const sync = useSyncChoices(ActivityType.IndoorRun, !!profile?.stravaToken);
  const { isSaving, saveRun } = useSaveRun(navigation, recorder);
  const { texts, workoutName, description, notes } = useSaveInputs(run);
  useRunBackup(run, 'ROT');
  const scrollRef = useRef<ScrollViewInstance>(null);
  const scrollToField = useScrollToFocusedField(scrollRef);

  const [laps, setLaps] = useState(run.laps);
  const [hasEditedLaps, setHasEditedLaps] = useState(false);
  const [editedRows, setEditedRows] = useState<number[]>([]);
  const isEditing = editedRows.length > 0;

  useEffect(() => {
    updateActivity({ ...texts, newLaps: laps, summary: summaryOfLaps(laps) });
  }, [updateActivity, texts, laps]);

  function takeLaps(corrected: ActivityLap[]) {
    setLaps(corrected);
    setHasEditedLaps(true);
  }

  function noteEditing(row: LapEditing) {
    setEditedRows((rows) => (row.isEditing ? [...rows, row.index] : rows.filter((index) => index !== row.index)));
  }

  async function save() {
    const { syncStrava, syncToAppleHealth: syncApple } = sync;
    const userId = profile?.id ?? getStringFromMkkvStorage(USER_ID);
    sync.remember();
    if (usesEstimates && userId && !hasEditedLaps) {
      return navigateTo(navigation, ROUTE_RECORD_LAP_CONFIRMATION, {
        userId,
        activityId: run.id,
        unit,
        syncStrava,
        syncApple,
      });
    }
    track('ROT: RecordTreadmillActivityResultScreen Start saving activity');
    await saveRun(run, {
      userId,
      syncStrava,
      exportToAppleHealth: () => sync.exportToAppleHealth(() => uploadActivityToAppleHealth(run)),
      onSaved: () => track('ROT: RecordTreadmillActivityResultScreen Finish Saving Activity'),
    });
  }

  function discard() {
    deleteUnsyncedWorkout(run.id);
    void discardActivity('RecordTreadmillActivityResultScreen onPressDiscardActivity()', true);
    leaveFinishedRun(navigation, run.workoutId);
  }

  const saveButton = (
    <SaveActivityButton
      activityType={ActivityType.IndoorRun}
      activityId={run.id}
      disabled={!texts.name || isEditing}
      loading={isSaving}
      onPress={save}
    />
  );

  return (
    <TreadmillResultPage footer={saveButton} isEditingLap={isEditing} scrollRef={scrollRef}>
      <WorkoutResultSaveInputs workoutName={workoutName} />
      <TreadmillTotals
        summary={run.summary}
        unit={unit}
        usesEstimates={usesEstimates}
        timeHelpArticle={ROT_DATA_CALC_HELP}
      />
      <WorkoutResultSaveInputs description={description} notes={notes} handleMultilineFocus={scrollToField} />
      <ScrollSeparator style={styles.aboveLaps} />
      <TreadmillLapsTable
        laps={laps}
        unit={unit}
        allowsEditing={usesEstimates}
        lapsUpdated={takeLaps}
        setLapEditing={noteEditing}
      />
      <ScrollSeparator style={styles.belowLaps} />
      <SyncToApplications iconSize={SPACING.s24} {...sync} />
      <DiscardWorkout activityType={ActivityType.IndoorRun} disabled={isEditing || isSaving} onDiscard={discard} />
      <FailedStopAlert />
    </TreadmillResultPage>
  );
}

const styles = StyleSheet.create({
  aboveLaps: { marginBottom: SPACING.s20 },
  belowLaps: { marginTop: SPACING.s12, marginBottom: SPACING.s20 },
});
