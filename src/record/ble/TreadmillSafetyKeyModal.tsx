import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { clock } from '@/platform/clock';
import { startBackgroundClock } from '@/running/recording/startBackgroundClock';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { startAlarm } from '@/ui/feedback/startAlarm';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

interface TreadmillSafetyKeyModalProps {
  isOpen: boolean;
  onConfirm(): void;
}

const texts = strings.recordTreadmillActivity.safetyKeyPulledModal;
const SECONDS_TO_ALARM = 10;

/** Counts the seconds since it was armed, up to the alarm, which sounds until it is disarmed. */
function useAlarm(isArmed: boolean): number {
  const [seconds, setSeconds] = useState(0);

  useEffect(() => {
    if (!isArmed) return;
    const since = clock.now();
    let silence: (() => void) | undefined;
    function count() {
      const passed = Math.min(SECONDS_TO_ALARM, Math.floor((clock.now() - since) / 1000));
      setSeconds(passed);
      if (passed === SECONDS_TO_ALARM && !silence) silence = startAlarm();
    }
    const timer = clock.setInterval(count, 1000);
    // Behind other apps Android's timers rest, and a machine without its key may fall silent.
    const stopClock = startBackgroundClock(count);
    return () => {
      clock.clearInterval(timer);
      stopClock?.();
      silence?.();
      setSeconds(0);
    };
  }, [isArmed]);

  return seconds;
}

/** The runner may have fallen: unless they answer, an alarm calls for help. Only its own button closes it. */
export function TreadmillSafetyKeyModal({ isOpen, onConfirm }: TreadmillSafetyKeyModalProps) {
  const styles = useStyles();
  const [isCancelled, setIsCancelled] = useState(false);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setIsCancelled(false);
  }
  const seconds = useAlarm(isOpen && !isCancelled);

  function end() {
    setIsCancelled(true);
    onConfirm();
  }

  return (
    <AppAlertModalV2
      isOpen={isOpen}
      type={AppAlertType.ERROR}
      title={texts.title}
      message={texts.message}
      hideCloseBtn
      opensByItself
      confirmBtn={{ text: texts.confirm, onPress: end }}
    >
      {!isCancelled && (
        <AppTouchable onPress={() => setIsCancelled(true)} style={styles.pill}>
          <View testID="alarm-fill" style={[styles.fill, { width: `${(seconds / SECONDS_TO_ALARM) * 100}%` }]} />
          <AppText type="bodySmBold" textAlign="center">
            {texts.alarmBtn}
          </AppText>
        </AppTouchable>
      )}
    </AppAlertModalV2>
  );
}

const useStyles = makeStyles((colors) => ({
  pill: {
    minHeight: SPACING.s56,
    justifyContent: 'center',
    borderRadius: SPACING.s56 / 2,
    overflow: 'hidden',
    backgroundColor: hexWithOpacity(colors.red, 0.15),
  },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: colors.red },
}));
