import { StackActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useDeferredValue, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActivityType, RunType } from '@/api/enums';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityStatus } from '@/running/recording/model';
import { isIntervalWorkout } from '@/running/workout/day';
import { stepIsOpenStep } from '@/running/workout/steps';
import { FeatureFlag } from '@/services/flags';
import { useBackKey } from '@/services/hooks/useBackKey';
import { navigateTo } from '@/services/navigation';
import { getActivityType, isActivityInProgress } from '@/services/recordingStatus';
import * as routes from '@/services/routes';
import { strings } from '@/text';
import { ROD_HELP_ARTICLE_ID } from '@/text/constants/articles';
import { AppScreen } from '@/ui/AppScreen';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { ActiveShoeChoice } from '../components/ActiveShoeChoice';
import { ActivityCountdown } from '../components/ActivityCountdown';
import { ActivityHeaderButtons } from '../components/ActivityHeaderButtons';
import { HEADER_OVERLAP } from '../components/header/RecordActivityHeaderV2';
import { recordActivityScreenTestIDs } from '../components/testIDs';
import { leaveRecorder } from '../leaveRecorder';
import { useCheckLoggedInFeatureGate } from '../location/useCheckLoggedInFeatureGate';
import { BlockedAlert } from '../permissions/BlockedAlert';
import { useRecordActivitySelector } from '../RecordActivityProvider';
import { BackgroundRecording } from './BackgroundRecording';
import { PreStartChecks } from './PreStartChecks';
import { RODActivityContent } from './RODActivityContent';
import { RODActivityControlCenter, useActivityControlCenterHeight } from './RODActivityControlCenter';
import { RODBanners } from './RODBanners';
import { RODCompletedStep } from './RODCompletedStep';
import { RodRecordActivityHeader } from './RodRecordActivityHeader';
import { useLongAbsence } from './useLongAbsence';
import { useStart } from './useStart';
import { useWorkoutSetup } from './useWorkoutSetup';

/** The live screen of an outdoor run. It reads only what changes with a step or a press; its parts read the rest. */
export function RecordActivityScreenV2({
  navigation,
  route,
}: NativeStackScreenProps<routes.RouteParams, typeof routes.ROUTE_RECORD_HOME>) {
  const { status, isRestored, hasActivity, gpsEnabled, isOpenStep, day } = useRecordActivitySelector((recorder) => ({
    status: recorder.activityStatus,
    isRestored: recorder.isRestored,
    hasActivity: !!recorder.activity,
    gpsEnabled: recorder.gpsEnabled,
    isOpenStep: stepIsOpenStep(recorder.flatSteps[recorder.currentStepIndex]),
    // Not the route's: a workout may have been picked here, and a run that is opened again names none.
    day: getRunDayFromActivityRecord(recorder.activity),
  }));
  const workout = useWorkoutSetup(route.params, () => {
    if (!isActivityInProgress() || getActivityType() !== ActivityType.IndoorRun) return;
    navigation.dispatch(StackActions.replace(routes.ROUTE_RECORD_TREADMILL_HOME));
  });
  const { profile, unit, dayId } = workout;
  const runDay = day ?? workout.runDay;
  const isHill = day?.runType === RunType.Hills;
  const { onPressStart, isFirstRecording, countdown, isCountdownRunning, ...start } = useStart(profile);
  const geolocationV2 = useCheckLoggedInFeatureGate(FeatureFlag.GEOLOCATION_V2);
  const [wantsLaps, setWantsLaps] = useState(false);
  const [bannersHeight, onLayoutBanners] = useMeasuredHeight();
  const { activityControlCenterHeight, onLayoutActivityControlCenter } = useActivityControlCenterHeight();
  const absence = useLongAbsence();

  // Until the recorder is back, "inactive" may well be a run under way.
  const isBeforeStart = isRestored && status === ActivityStatus.INACTIVE;
  // Cancelling the start takes the laps button away, and with it the way back to the map.
  const showLaps = wantsLaps && !isBeforeStart;
  const isMapCovered = useDeferredValue(status === ActivityStatus.ACTIVE || isCountdownRunning);

  function goBack() {
    if (isBeforeStart) leaveRecorder(navigation);
  }
  useBackKey(goBack);

  function pickWorkout() {
    workout.expectWorkout();
    navigateTo(navigation, routes.ROUTE_INSTANT_WORKOUTS_STACK, {
      screen: routes.ROUTE_INSTANT_WORKOUTS_TYPE,
      params: { activityType: ActivityType.Run, launchScreen: routes.ROUTE_RECORD_HOME },
    });
  }

  function showResult() {
    if (hasActivity) {
      const result = { screen: routes.ROUTE_RECORD_RESULT, params: { dayId } };
      return navigation.dispatch(StackActions.replace(routes.ROUTE_RECORD_STACK, result));
    }
    Toast.hide();
    Toast.show({ type: 'error', text1: strings.recordActivity.errorSavingNoActivity, visibilityTime: 1500 });
  }
  // Opened on a run that is over, as from a header's mark: all that is left to do is to save it.
  const skipToResult = useEffectEvent(() => status === ActivityStatus.FINISHED && showResult());
  useEffect(() => {
    if (isRestored) skipToResult();
  }, [isRestored]);

  return (
    <AppScreen edges={['bottom']} keepAwake>
      <RodRecordActivityHeader
        v2
        unit={unit}
        showLaps={showLaps}
        bottomInset={activityControlCenterHeight}
        bannersHeight={bannersHeight}
      >
        <RODBanners
          isTrackIntervals={!!profile?.workoutSettings?.trackIntervals && isIntervalWorkout(runDay)}
          onPressCreateWorkout={pickWorkout}
          onClearWorkout={workout.clearWorkout}
          onLayout={onLayoutBanners}
        />
      </RodRecordActivityHeader>
      <View style={styles.content}>
        {(isBeforeStart || !absence.isLong) && (
          <RODActivityContent
            useUiV2
            unit={unit}
            showLaps={showLaps}
            isCovered={isMapCovered}
            recordBannersHeight={bannersHeight}
            useGeolocationV2={!!geolocationV2.featureEnabled}
          />
        )}
        {isBeforeStart && (
          <View style={styles.shoe}>
            <ActiveShoeChoice activeShoe={profile?.shoe} />
          </View>
        )}
      </View>
      <RODActivityControlCenter
        activityStatus={status}
        activityReady={workout.isReady}
        countdownRunning={isCountdownRunning}
        startButtonEnabled={gpsEnabled && geolocationV2.gateCheckComplete}
        isOpenStep={isOpenStep}
        isFreeRun={!day}
        isHill={isHill}
        onPressStart={onPressStart}
        onPressFinish={showResult}
        onLayout={onLayoutActivityControlCenter}
      />
      <RODCompletedStep unit={unit} />
      {isCountdownRunning ? (
        <ActivityCountdown countdownTime={countdown.value} testID={recordActivityScreenTestIDs.countdownModal} />
      ) : (
        <ActivityHeaderButtons
          activityStatus={status}
          showLaps={showLaps}
          helpArticle={ROD_HELP_ARTICLE_ID}
          isFirstTimeRecording={isFirstRecording}
          onPressBack={goBack}
          onPressLap={() => setWantsLaps(!showLaps)}
          onPressSettings={() =>
            navigateTo(navigation, routes.ROUTE_RECORD_SETTINGS, { runType: runDay?.runType ?? RunType.FreeRun })
          }
        />
      )}
      <BackgroundRecording
        onTick={absence.check}
        updateCountdown={isCountdownRunning ? countdown.updateTime : undefined}
      />
      <PreStartChecks isBeforeStart={isBeforeStart} isHill={isHill} />
      <BlockedAlert kind={start.isLocationRefused ? 'location' : undefined} onClose={start.closeRefusal} />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, zIndex: 0, marginTop: -HEADER_OVERLAP },
  shoe: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: SPACING.s80,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
