import { StackActions, useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityType, RunType } from '@/api/enums';
import { OrderStatusScreen } from '@/running/order/OrderStatusScreen';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityStatus } from '@/running/recording/model';
import { initTts } from '@/running/speech';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useBackKey } from '@/services/hooks/useBackKey';
import { navigateTo } from '@/services/navigation';
import { getActivityType } from '@/services/recordingStatus';
import * as routes from '@/services/routes';
import { ROT_HELP_ARTICLE_ID } from '@/text/constants/articles';
import { AppScreen } from '@/ui/AppScreen';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { SPACING, useThemeColors } from '@/ui/theme';

import { useBLE } from '../../BLEProvider';
import { ActivityHeaderButtons } from '../../components/ActivityHeaderButtons';
import { hasStarted } from '../../engine/status';
import { leaveRecorder } from '../../leaveRecorder';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { TreadmillActivityInactive } from '../panels/TreadmillActivityInactive';
import { TreadmillClock } from './TreadmillClock';
import { TreadmillHeader } from './TreadmillHeader';
import { TreadmillLiveView } from './TreadmillLiveView';
import { TreadmillModals } from './TreadmillModals';
import { usePlanUpgrade } from './usePlanUpgrade';
import { useTreadmillModal } from './useTreadmillModal';
import { useTreadmillStart } from './useTreadmillStart';

/** The live screen of an indoor run. It reads only what changes with a press; its parts read the rest. */
export function RecordTreadmillHomeScreen({
  navigation,
  route,
}: NativeStackScreenProps<routes.RouteParams, typeof routes.ROUTE_RECORD_TREADMILL_HOME>) {
  const { status, isRestored, isOver, usesEstimates, device, day, setAttended } = useRecordTreadmillActivity(
    (recorder) => ({
      status: recorder.activityStatus,
      isRestored: recorder.isRestored,
      isOver:
        recorder.activityStatus === ActivityStatus.FINISHED && !recorder.isStopping && !recorder.isSafetyKeyPulled,
      usesEstimates: recorder.usesEstimates,
      device: recorder.device,
      day: getRunDayFromActivityRecord(recorder.activity),
      setAttended: recorder.setAttended,
    }),
  );
  const configure = useBLE((ble) => ble.configure);
  const workout = useTreadmillStart(route.params, () => {
    if (getActivityType() === ActivityType.Run) navigation.dispatch(StackActions.replace(routes.ROUTE_RECORD_HOME));
  });
  const { profile, unit } = workout;
  const upgrade = usePlanUpgrade(workout.order, workout.reload);
  // Until the recorder is back, "inactive" may well be a run under way.
  const isBeforeStart = isRestored && status === ActivityStatus.INACTIVE;
  const isCountingDown = status === ActivityStatus.WAITING_START;
  const modal = useTreadmillModal(isBeforeStart && upgrade.isNeeded);
  const hasInstantWorkouts = useFeatureFlags().evaluate({ flag: FeatureFlag.INSTANT_WORKOUTS });
  const [showLaps, setShowLaps] = useState(false);
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  const { background } = useThemeColors();

  useEffect(() => {
    void configure();
    void initTts();
  }, [configure]);

  const isAttended = isFocused && workout.isReady && !upgrade.blocksRun;
  useEffect(() => {
    setAttended(isAttended);
    return () => void setAttended(false);
  }, [isAttended, setAttended]);

  // From under the settings, or a page that a message has opened, neither countdown nor result would be seen.
  const comeToFront = useEffectEvent(() => isFocused || navigateTo(navigation, route.name, route.params));
  useEffect(() => {
    if (isCountingDown || isOver) comeToFront();
  }, [isCountingDown, isOver]);

  const showResult = useEffectEvent(() => {
    navigation.replace(routes.ROUTE_RECORD_STACK, {
      screen: routes.ROUTE_RECORD_TREADMILL_RESULT,
      params: { usesEstimates },
    });
  });
  useEffect(() => {
    if (isOver && isFocused) showResult();
  }, [isOver, isFocused]);

  function goBack() {
    if (isBeforeStart) leaveRecorder(navigation);
  }
  useBackKey(goBack);

  function pickWorkout() {
    workout.forgetDay();
    navigateTo(navigation, routes.ROUTE_INSTANT_WORKOUTS_STACK, {
      screen: routes.ROUTE_INSTANT_WORKOUTS_TYPE,
      params: { activityType: ActivityType.IndoorRun, launchScreen: routes.ROUTE_RECORD_TREADMILL_HOME },
    });
  }

  function openSettings() {
    const runType = day?.runType ?? workout.runDay?.runType ?? RunType.FreeRun;
    navigateTo(navigation, routes.ROUTE_RECORD_SETTINGS, { runType, activityType: ActivityType.IndoorRun });
  }

  return (
    <AppScreen edges={['bottom']} customBackgroundColor={background} keepAwake>
      <OrderStatusScreen {...upgrade.orderWait} modal={false}>
        <View {...(isCountingDown && OUT_OF_REACH)} style={[styles.fill, { paddingTop: top + HEADER_TOP }]}>
          <TreadmillHeader unit={unit} />
          {hasStarted(status) && (
            <TreadmillLiveView unit={unit} showLaps={showLaps} isCovered={modal.state !== 'NONE'} />
          )}
          {(isBeforeStart || isCountingDown) && (
            <TreadmillActivityInactive
              {...(hasInstantWorkouts && { onPressCreateWorkout: pickWorkout, onClearWorkout: workout.clearWorkout })}
              device={device}
              shoe={profile?.shoe}
              isReady={workout.isReady}
              runType={day?.runType}
              runTitle={day?.runTitle}
              onPressStart={() => modal.showsDisclaimer() || workout.start()}
              onPressStartTest={workout.startTest}
              onPressConnect={modal.connect}
              onPressShoeSelection={() => modal.open('SHOE_SELECTION')}
            />
          )}
        </View>
        {!isCountingDown && (
          <ActivityHeaderButtons
            activityStatus={status}
            showLaps={showLaps}
            helpArticle={ROT_HELP_ARTICLE_ID}
            onPressBack={goBack}
            onPressLap={() => setShowLaps(!showLaps)}
            onPressSettings={openSettings}
          />
        )}
        <TreadmillClock countdownTime={profile?.countdownTime} />
        <TreadmillModals
          modal={modal}
          shoe={profile?.shoe}
          isUpgrading={upgrade.isUpgrading}
          onUpgrade={upgrade.upgrade}
          onAcknowledge={() => {
            modal.close();
            workout.start();
          }}
          onBack={() => {
            upgrade.decline();
            goBack();
          }}
        />
      </OrderStatusScreen>
    </AppScreen>
  );
}

/** Its first caption stands between the buttons. */
const HEADER_TOP = SPACING.s22;

const styles = StyleSheet.create({ fill: { flex: 1, zIndex: 0 } });
