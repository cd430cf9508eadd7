import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { isAndroid, isIOS } from '@/platform/device';
import { TIMER_INTERVAL_ANDROID, TIMER_INTERVAL_IOS } from '@/running/recording/constants';
import { ActivityStatus } from '@/running/recording/model';

import { isInFront, useIsInFront } from '../components/useIsInFront';
import { useRecordActivitySelector } from '../RecordActivityProvider';
import { RecordSilentVideo } from '../RecordSilentVideo';

interface BackgroundRecordingProps {
  /** At every tick behind other apps. */
  onTick(): void;
  /** Given while a countdown runs. */
  updateCountdown?: () => void;
}

/** Behind other apps the silent clip's slower tick moves the run on, and before the start the GPS rests. */
export function BackgroundRecording({ onTick, updateCountdown }: BackgroundRecordingProps) {
  const { status, isPrepared, ...recorder } = useRecordActivitySelector((recorder) => ({
    status: recorder.activityStatus,
    isPrepared: !!recorder.activity,
    setTimerInterval: recorder.setTimerInterval,
    startTracking: recorder.startGeolocationTracking,
    stopTracking: recorder.stopGeolocationTracking,
    updateTimerBackground: recorder.updateTimerBackground,
    refreshLiveActivity: recorder.refreshLiveActivity,
  }));
  const isAppInFront = useIsInFront();
  // A treadmill's screen that lay over this one takes the GPS with it.
  const isFocused = useIsFocused();
  const period = isAndroid() ? TIMER_INTERVAL_ANDROID : TIMER_INTERVAL_IOS;

  const follow = useEffectEvent(() => {
    recorder.setTimerInterval(isAppInFront ? period : 0);
    // Under a run too: the permission that it lacked may have been given meanwhile.
    if (isAppInFront && status !== ActivityStatus.FINISHED) {
      void recorder.startTracking('recordActivityScreen, onForeground');
    } else if (status === ActivityStatus.INACTIVE) {
      void recorder.stopTracking('RecordActivityScreen onBackground');
    }
  });
  useEffect(() => {
    if (isPrepared) follow();
  }, [isAppInFront, isPrepared, isFocused]);

  // The silent clip goes with the screen, and a run may go on without both.
  const leave = useEffectEvent(() => recorder.setTimerInterval(period));
  useEffect(() => () => leave(), []);

  function tick() {
    if (isInFront()) return;
    onTick();
    if (updateCountdown) return updateCountdown();
    if (status === ActivityStatus.WAITING_COUNTDOWN) return;
    recorder.updateTimerBackground();
    if (isIOS()) void recorder.refreshLiveActivity();
  }

  return <RecordSilentVideo updateTimer={tick} />;
}
