import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';

import { ActivityType, useGetRecordActivityResultQuery } from '@/api';
import { uploadActivityToAppleHealth } from '@/running/connections/appleHealthExport';
import { ActivityStatus, type RecordedActivity } from '@/running/recording/model';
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
import type { ROUTE_RECORD_RESULT, RouteParams } from '@/services/routes';
import { getStringFromMkkvStorage, USER_ID } from '@/services/store';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { leaveFinishedRun, leaveRecorder } from '../leaveRecorder';
import { useRecordActivitySelector } from '../RecordActivityProvider';
import { useRunBackup } from '../useRunBackup';
import { useSaveRun } from '../useSaveRun';
import { ResultPage } from './ResultPage';
import { RunCircumstances, RunTotals } from './RunFacts';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_RECORD_RESULT>;

/** The last screen of an outdoor run, which is left only by saving or discarding it. */
export function RecordActivityResultScreen({ navigation, route }: Props) {
  const { isRestored, finished } = useRecordActivitySelector(({ isRestored, activityStatus, activity }) => ({
    isRestored,
    finished: activityStatus === ActivityStatus.FINISHED ? activity : null,
  }));
  // The recorder lets go of the run before the screen has left.
  const [run, setRun] = useState(finished);
  if (finished && finished !== run) setRun(finished);
  useBackKey();

  if (run) return <FinishedRun key={run.id} run={run} navigation={navigation} route={route} />;
  if (!isRestored) return <AppScreen />;
  return (
    <ResultPage
      footer={<AppButton onPress={() => leaveRecorder(navigation)}>{strings.recordActivity.save.back}</AppButton>}
    >
      <AppText type="bodyMd" textAlign="center">
        {strings.recordActivity.noData}
      </AppText>
    </ResultPage>
  );
}

function FinishedRun({ run, navigation, route }: Props & { run: RecordedActivity }) {
  const { track } = useAnalytics();
  const recorder = useRecordActivitySelector(({ save, discard, updateActivity }) => ({
    save,
    discard,
    updateActivity,
  }));
  const { discard, updateActivity } = recorder;
  const { data } = useGetRecordActivityResultQuery({ fetchPolicy: 'cache-and-network', returnPartialData: true });
  const profile = data?.userProfile;
  const sync = useSyncChoices(ActivityType.Run, !!profile?.stravaToken);
  const { isSaving, saveRun } = useSaveRun(navigation, recorder);
  const { texts, workoutName, description, notes } = useSaveInputs(run);
  useRunBackup(run, 'ROD');
  const scrollRef = useRef<ScrollViewInstance>(null);
  const scrollToField = useScrollToFocusedField(scrollRef);

  useEffect(() => updateActivity(texts), [updateActivity, texts]);

  async function save() {
    sync.remember();
    track('ROD: RecordActivityResultScreen Start saving activity');
    await saveRun(run, {
      userId: profile?.id ?? getStringFromMkkvStorage(USER_ID),
      syncStrava: sync.syncStrava,
      exportToAppleHealth: () => sync.exportToAppleHealth(() => uploadActivityToAppleHealth(run)),
      onSaved: () => track('ROD: RecordActivityResultScreen Finish Saving Activity'),
    });
  }

  function discardRun() {
    deleteUnsyncedWorkout(run.id);
    void discard('RecordActivityResultScreen onPressDiscardActivity()', true);
    leaveFinishedRun(navigation, run.workoutId);
  }

  const saveButton = (
    <SaveActivityButton
      activityType={ActivityType.Run}
      activityId={run.id}
      disabled={!texts.name}
      loading={isSaving}
      onPress={save}
    />
  );

  return (
    <ResultPage route={run.waypoints} footer={saveButton} scrollRef={scrollRef}>
      <RunCircumstances activity={run} />
      <WorkoutResultSaveInputs workoutName={workoutName} />
      <RunTotals
        summary={run.summary}
        unit={profile?.unitOfMeasurementV2 ?? getDefaultUom()}
        usesEstimates={route.params?.usesEstimates}
      />
      <WorkoutResultSaveInputs description={description} notes={notes} handleMultilineFocus={scrollToField} />
      <ScrollSeparator style={styles.divider} />
      <SyncToApplications iconSize={SPACING.s24} {...sync} />
      <DiscardWorkout activityType={ActivityType.Run} disabled={isSaving} onDiscard={discardRun} />
    </ResultPage>
  );
}

const styles = StyleSheet.create({ divider: { marginBottom: SPACING.s20 } });
