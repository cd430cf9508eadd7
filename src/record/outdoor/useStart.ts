import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { clock } from '@/platform/clock';
import { ActivityStatus } from '@/running/recording/model';
import { requestLocationPermissions } from '@/running/recording/permissions';
import { getStringFromMkkvStorage, RECORD_FIRST_DATE, setStringToMkkvStorage } from '@/services/store';

import { CountdownTimerStatus, useCountdownTimer } from '../components/useCountdownTimer';
import { useRecordActivitySelector } from '../RecordActivityProvider';
import { recordSettingsOf } from '../settings/recordSettings';
import type { useDaySetup } from '../useDaySetup';

/** The three ways in which a run starts: when the runner sets off, after a countdown, or at once. */
export function useStart(profile: ReturnType<typeof useDaySetup>['profile']) {
  const recorder = useRecordActivitySelector((recorder) => ({
    isCountingDown: recorder.activityStatus === ActivityStatus.WAITING_COUNTDOWN,
    waitsForMotion: recorder.activityStatus === ActivityStatus.WAITING_START,
    configureLiveActivity: recorder.configureLiveActivity,
    startOnMotion: recorder.startOnMotion,
    startOnTimer: recorder.startOnTimer,
    start: recorder.start,
    cancel: recorder.cancelStartOnMotion,
  }));
  const { startOnMotion, countdownTime } = recordSettingsOf(profile);
  const countdown = useCountdownTimer(countdownTime);
  const [isFirstRecording, setIsFirstRecording] = useState(() => !getStringFromMkkvStorage(RECORD_FIRST_DATE));
  const [isLocationRefused, setIsLocationRefused] = useState(false);
  const phase = useRef<'open' | 'configuring' | 'closed'>('open');

  const isOver = countdown.status === CountdownTimerStatus.FINISHED;
  const setOff = useEffectEvent(() => {
    if (recorder.isCountingDown) void recorder.start();
    countdown.reset();
  });
  useEffect(() => {
    if (isOver) setOff();
  }, [isOver]);

  // Switched off meanwhile, no motion would start the run that the screen still promises.
  const waitsInVain = recorder.waitsForMotion && profile?.startOnMotion === false;
  const stopWaiting = useEffectEvent(() => recorder.cancel());
  useEffect(() => {
    if (waitsInVain) stopWaiting();
  }, [waitsInVain]);

  useEffect(() => {
    phase.current = 'open';
    return () => void (phase.current = 'closed');
  }, []);

  async function onPressStart() {
    if (phase.current !== 'open') return;
    phase.current = 'configuring';
    // Either may ask for a permission, and the runner may leave meanwhile.
    const isAllowed = await requestLocationPermissions();
    if (isAllowed) await recorder.configureLiveActivity();
    if (phase.current !== 'configuring') return;
    phase.current = 'open';
    if (!isAllowed) return setIsLocationRefused(true);

    if (startOnMotion) {
      void recorder.startOnMotion();
    } else if (countdownTime === 0) {
      void recorder.start();
    } else {
      countdown.start();
      void recorder.startOnTimer();
    }
    if (isFirstRecording) setStringToMkkvStorage(RECORD_FIRST_DATE, new Date(clock.now()).toISOString());
    setIsFirstRecording(false);
  }

  return {
    onPressStart,
    /** It was given as the screen opened, or refused then: without it the run would have no distance. */
    isLocationRefused,
    closeRefusal: () => setIsLocationRefused(false),
    isFirstRecording,
    countdown,
    isCountdownRunning: countdown.status === CountdownTimerStatus.RUNNING,
  };
}
