import { useEffect, useEffectEvent, useState } from 'react';

import { isAndroid } from '@/platform/device';
import { androidTurnOnLocation, requestLocationPermissions } from '@/running/recording/permissions';
import { isBatteryOptimizationOn, openBatteryOptimizationSettings } from '@/running/recording/phone';
import { initTts } from '@/running/speech';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { getBooleanFromMkkvStorage, RECORD_FIRST_HILL_WORKOUT, setBooleanToMkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { recordActivityScreenTestIDs as testIDs } from '../components/testIDs';
import { openAppSettings } from '../location/mendLocation';
import { useRecordActivitySelector } from '../RecordActivityProvider';
import { HillWorkoutAlertModal } from './HillWorkoutAlertModal';

/** By then the screen has slid in. */
const SETTLED_MS = 600;

type Alert = 'location' | 'battery' | 'hill';

interface PreStartChecksProps {
  /** The recorder is known to hold no run that has started. */
  isBeforeStart: boolean;
  isHill: boolean;
}

/** Looks, as the screen opens, for what would spoil the run, and tells the runner of it. */
export function PreStartChecks({ isBeforeStart, isHill }: PreStartChecksProps) {
  const { isRestored, rodLog } = useRecordActivitySelector(({ isRestored, rodLog }) => ({ isRestored, rodLog }));
  const isSettled = useHasRendered(SETTLED_MS) && isRestored;
  const [isLocationAllowed, setIsLocationAllowed] = useState<boolean>();
  const [savesBattery, setSavesBattery] = useState(false);
  const [knowsHills] = useState(() => getBooleanFromMkkvStorage(RECORD_FIRST_HILL_WORKOUT));

  useEffect(() => {
    void initTts();
    void requestLocationPermissions().then(setIsLocationAllowed);
  }, []);

  const checkBattery = useEffectEvent(async () => {
    if (!isBeforeStart) return;
    const isBatteryOptimised = await isBatteryOptimizationOn();
    rodLog('ROD: Battery Optimisation', { isBatteryOptimised });
    setSavesBattery(isBatteryOptimised);
  });
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- The phone answers later.
    if (isSettled) void checkBattery();
  }, [isSettled]);

  const isAnswered = isLocationAllowed !== undefined;
  const switchLocationOn = useEffectEvent(() => isAndroid() && isBeforeStart && androidTurnOnLocation());
  useEffect(() => {
    if (isSettled && isAnswered) void switchLocationOn();
  }, [isSettled, isAnswered]);

  const alert = useOneAtATime([
    isLocationAllowed === false && 'location',
    savesBattery && 'battery',
    isSettled && isHill && !knowsHills && 'hill',
  ]);
  const closing = (action: () => void) => () => {
    action();
    alert.close();
  };
  const location = strings.recordActivityPermissions;
  const battery = strings.recordActivity.batteryOptimization;

  return (
    <>
      <AppAlertModalV2
        isOpen={alert.open === 'location'}
        onClose={alert.close}
        onModalHide={alert.next}
        title={location.locationBlockedTitle}
        message={location.locationBlockedMessage}
        confirmBtn={{ text: location.blockedBtn, onPress: closing(openAppSettings) }}
        secondaryBtn={{ text: location.blockedCancelBtn }}
      />
      <AppAlertModalV2
        isOpen={alert.open === 'battery'}
        onClose={alert.close}
        onModalHide={alert.next}
        type={AppAlertType.WARNING}
        title={battery.title}
        message={battery.body}
        confirmBtn={{ text: battery.openSettings, onPress: closing(openBatteryOptimizationSettings) }}
        testID={testIDs.batteryOptimizationModal}
      />
      <HillWorkoutAlertModal
        showFirstHillModal={alert.open === 'hill'}
        handleDismissFirstHillModal={closing(() => setBooleanToMkkvStorage(RECORD_FIRST_HILL_WORKOUT, true))}
        onModalHide={alert.next}
        testID={testIDs.firstHillWorkoutModal}
      />
    </>
  );
}

/** Each alert shows once, and only when the one before it has faded: iOS refuses a second dialog over a first. */
function useOneAtATime(due: (Alert | false)[]) {
  const [told, setTold] = useState<Alert[]>([]);
  const [current, setCurrent] = useState<Alert>();
  const waiting = due.find((alert) => alert && !told.includes(alert));
  if (waiting && !current) setCurrent(waiting);
  return {
    open: current && !told.includes(current) ? current : undefined,
    close: () => current && setTold([...told, current]),
    next: () => setCurrent(undefined),
  };
}
