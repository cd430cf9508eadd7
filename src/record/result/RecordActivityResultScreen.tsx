import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type ScrollViewInstance, StyleSheet } from 'react-native';

import { ActivityType, useGetRecordActivityResultQuery } from '@/api';
import { uploadActivityToAppleHealth } from '@/running/connections/appleHealthExport';
import { ActivityStatus, type RecordedActivity } from '@/running/recording/model';
import { DiscardWorkoutModal } from '@/running/saving/DiscardWorkoutModal';
import { SyncToApplications } from '@/running/saving/SyncToApplications';
import { recordActivityResultScreenTestIDs as testIDs } from '@/running/saving/testIDs';
import { useScrollToFocusedField } from '@/running/saving/useScrollToFocusedField';
import { useSyncChoices } from '@/running/saving/useSyncChoices';
import { WorkoutResultSaveInputs } from '@/running/saving/WorkoutResultSaveInputs';
import { TrackingEventType, useAnalytics } from '@/services/analytics';
import { attempt } from '@/services/guarded';
import { useBackKey } from '@/services/hooks/useBackKey';
import { isActivityInProgress } from '@/services/recordingStatus';
import type { ROUTE_RECORD_RESULT, RouteParams } from '@/services/routes';
import {
  deleteWorkoutFromMkkvStorage,
  getStringFromMkkvStorage,
  setPhoneWorkoutToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { leaveFinishedRun, leaveRecorder } from '../leaveRecorder';
import { useRecordActivitySelector } from '../RecordActivityProvider';
import { useCompleteWorkout } from '../useCompleteWorkout';
import { ResultPage } from './ResultPage';
import { RunCircumstances, RunTotals } from './RunFacts';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_RECORD_RESULT>;

const texts = strings.recordActivity.save;

/** The last screen of an outdoor run, which is left only by saving or discarding it. */
export function RecordActivityResultScreen({ navigation, route }: Props) {
  const { isRestored, finished } = useRecordActivitySelector(({ isRestored, activityStatus, activity }) => ({
    isRestored,
    finished: activityStatus === ActivityStatus.FINISHED ? activity : null,
  }));
  // The recorder lets go of the run before the screen has left.
  const [run, setRun] = useState(finished);
  if (finished && finished.id !== run?.id) setRun(finished);
  useBackKey();

  if (run) return <FinishedRun key={run.id} run={run} navigation={navigation} route={route} />;
  if (!isRestored) return <AppScreen />;
  return (
    <ResultPage footer={<AppButton onPress={() => leaveRecorder(navigation)}>{texts.back}</AppButton>}>
      <AppText type="bodyMd" textAlign="center">
        {strings.recordActivity.noData}
      </AppText>
    </ResultPage>
  );
}

function FinishedRun({ run, navigation, route }: Props & { run: RecordedActivity }) {
  const { track } = useAnalytics();
  const { save, discard, updateActivity } = useRecordActivitySelector(({ save, discard, updateActivity }) => ({
    save,
    discard,
    updateActivity,
  }));
  const { data } = useGetRecordActivityResultQuery({ fetchPolicy: 'cache-and-network', returnPartialData: true });
  const profile = data?.userProfile;
  const sync = useSyncChoices(ActivityType.Run, !!profile?.stravaToken);
  const completeWorkout = useCompleteWorkout();
  const scrollRef = useRef<ScrollViewInstance>(null);
  const scrollToField = useScrollToFocusedField(scrollRef);

  const [name, setName] = useState(run.name ?? '');
  const [description, setDescription] = useState(run.description);
  const [privateNote, setPrivateNote] = useState(run.privateNote);
  const [isSaving, setIsSaving] = useState(false);
  const [asksToDiscard, setAsksToDiscard] = useState(false);

  useEffect(() => updateActivity({ name, description, privateNote }), [updateActivity, name, description, privateNote]);

  const backUp = useEffectEvent(() =>
    attempt('ROD: Backing the run up', () => {
      setPhoneWorkoutToMkkvStorage(run);
      track('ROD: Results Screen Reached - Activity added to mkkv backup for safety');
    }),
  );
  useEffect(() => void backUp(), []);

  async function saveRun() {
    Keyboard.dismiss();
    sync.remember();
    setIsSaving(true);
    track('ROD: RecordActivityResultScreen Start saving activity');
    await completeWorkout(run);
    await sync.exportToAppleHealth(() => uploadActivityToAppleHealth(run));
    await save(sync.syncStrava, profile?.id ?? getStringFromMkkvStorage(USER_ID));
    track('ROD: RecordActivityResultScreen Finish Saving Activity');
    // A run that could be neither uploaded nor backed up stays here for another try.
    if (isActivityInProgress()) setIsSaving(false);
    else leaveFinishedRun(navigation, run.workoutId, run.id);
  }

  function discardRun() {
    setAsksToDiscard(false);
    deleteWorkoutFromMkkvStorage(run.id);
    void discard('RecordActivityResultScreen onPressDiscardActivity()', true);
    leaveFinishedRun(navigation, run.workoutId);
  }

  const saveButton = (
    <AppButton
      type="action"
      disabled={!name}
      loading={isSaving}
      onPress={saveRun}
      trackingEvent={{
        name: 'Save Activity Pressed',
        type: TrackingEventType.EVENT,
        properties: { activityId: run.id, activityType: ActivityType.Run },
      }}
      testID={testIDs.button.saveButton}
    >
      {texts.saveActivity}
    </AppButton>
  );

  return (
    <ResultPage route={run.waypoints} footer={saveButton} scrollRef={scrollRef}>
      <RunCircumstances activity={run} />
      <WorkoutResultSaveInputs workoutName={{ text: name, setText: setName }} />
      <RunTotals
        summary={run.summary}
        unit={profile?.unitOfMeasurementV2 ?? getDefaultUom()}
        usesEstimates={route.params?.usesEstimates}
      />
      <WorkoutResultSaveInputs
        description={{ text: description, setText: setDescription }}
        notes={{ text: privateNote, setText: setPrivateNote }}
        handleMultilineFocus={scrollToField}
      />
      <ScrollSeparator style={styles.divider} />
      <SyncToApplications iconSize={SPACING.s24} {...sync} />
      <AppButton
        type="errorOutline"
        disabled={isSaving}
        onPress={() => setAsksToDiscard(true)}
        testID={testIDs.button.discardButton}
      >
        {texts.discardActivity}
      </AppButton>
      <DiscardWorkoutModal
        isOpen={asksToDiscard}
        activityType={ActivityType.Run}
        onDiscard={discardRun}
        onClose={() => setAsksToDiscard(false)}
      />
    </ResultPage>
  );
}

const styles = StyleSheet.create({ divider: { marginBottom: SPACING.s20 } });
