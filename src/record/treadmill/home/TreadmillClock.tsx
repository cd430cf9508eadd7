import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { isAndroid, isIOS } from '@/platform/device';
import { DEFAULT_COUNTDOWN_TIME, TIMER_INTERVAL_ANDROID, TIMER_INTERVAL_IOS } from '@/running/recording/constants';
import { ActivityStatus } from '@/running/recording/model';

import { ActivityCountdown } from '../../components/ActivityCountdown';
import { recordActivityScreenTestIDs } from '../../components/testIDs';
import { CountdownTimerStatus, useCountdownTimer } from '../../components/useCountdownTimer';
import { isInFront, useIsInFront } from '../../components/useIsInFront';
import { RecordSilentVideo } from '../../RecordSilentVideo';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';

/**
 * Counts down while the recorder waits for its start, whether Start or the machine's console began that. Behind other
 * apps the silent clip's slower tick moves the countdown and the run on.
 */
export function TreadmillClock({ countdownTime }: { countdownTime: number | null | undefined }) {
  const { status, ...recorder } = useRecordTreadmillActivity((recorder) => ({
    status: recorder.activityStatus,
    start: recorder.start,
    cancelStart: recorder.cancelStart,
    setTimerInterval: recorder.setTimerInterval,
    startLocation: recorder.startBackgroundGeolocation,
    stopLocation: recorder.stopBackgroundGeolocation,
    updateTimerInBackground: recorder.updateTimerInBackground,
    refreshLiveActivity: recorder.refreshLiveActivity,
  }));
  // It can't be switched off here: the runner needs it to step on the belt.
  const countdown = useCountdownTimer(Math.max(countdownTime ?? 0, DEFAULT_COUNTDOWN_TIME));
  const isAppInFront = useIsInFront();
  // An outdoor recorder that lay over this one takes the location with it.
  const isFocused = useIsFocused();
  const isWaiting = status === ActivityStatus.WAITING_START;
  const isOver = countdown.status === CountdownTimerStatus.FINISHED;
  const period = isAndroid() ? TIMER_INTERVAL_ANDROID : TIMER_INTERVAL_IOS;

  const followStatus = useEffectEvent(() => (isWaiting ? countdown.start() : countdown.reset()));
  useEffect(() => followStatus(), [isWaiting]);

  const setOff = useEffectEvent(() => isWaiting && recorder.start());
  useEffect(() => {
    if (isOver) void setOff();
  }, [isOver]);

  const followApp = useEffectEvent(() => {
    recorder.setTimerInterval(isAppInFront ? period : 0);
    if (status !== ActivityStatus.INACTIVE) return;
    if (isAppInFront) void recorder.startLocation();
    else void recorder.stopLocation('RecordTreadmillHomeScreen onBackground');
  });
  useEffect(() => followApp(), [isAppInFront, isFocused]);

  // The countdown and the silent clip go with the screen.
  const leave = useEffectEvent(() => {
    recorder.cancelStart();
    recorder.setTimerInterval(period);
    void recorder.stopLocation('RecordTreadmillHomeScreen unmount');
  });
  useEffect(() => () => leave(), []);

  function tick() {
    if (isInFront() || status === ActivityStatus.INACTIVE) return;
    if (isWaiting) return countdown.updateTime();
    recorder.updateTimerInBackground();
    if (isIOS()) void recorder.refreshLiveActivity();
  }

  return (
    <>
      <RecordSilentVideo updateTimer={tick} />
      {isWaiting && (
        <ActivityCountdown
          countdownTime={countdown.value}
          onCancel={recorder.cancelStart}
          testID={recordActivityScreenTestIDs.countdownModal}
        />
      )}
    </>
  );
}
