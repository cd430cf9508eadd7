import { useEffect, useEffectEvent, useState } from 'react';

import { clock } from '@/platform/clock';
import { ActivityStatus } from '@/running/recording/model';
import {
  CONNECT_TREADMILL_DISCLAIMER_SHOWN,
  getBooleanFromMkkvStorage,
  RECORD_SMART_TREADMILL_WORKOUT,
  setBooleanToMkkvStorage,
  TREADMILL_DISCLAIMER_SHOWN,
} from '@/services/store';

import { errorMessages } from '../../ble/errors';
import { useBLE } from '../../BLEProvider';
import { isUnderWay } from '../../engine/status';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';

type TreadmillHomeModalState =
  | 'NONE'
  | 'TREADMILL_LIST'
  | 'DISCLAIMER'
  | 'CONNECTED_TM_DISCLAIMER'
  | 'PLAN_UPGRADE'
  | 'SAFETY_KEY'
  | 'TREADMILL_ERROR'
  | 'BLE_ERROR'
  | 'TREADMILL_NOT_COMPATIBLE'
  | 'SHOE_SELECTION';

const RESTORE_CHECK_MS = 1000;

export type TreadmillModal = ReturnType<typeof useTreadmillModal>;

/**
 * The one modal that is open. The safety key and a lost machine are states of the recorder, and replace any other; of
 * those that are asked for, the first stays and a later one is dropped.
 */
export function useTreadmillModal(needsUpgrade: boolean) {
  const { status, isRestored, hasDevice, rotLog, ...trouble } = useRecordTreadmillActivity((recorder) => ({
    status: recorder.activityStatus,
    isRestored: recorder.isRestored,
    hasDevice: !!recorder.device,
    isSafetyKeyPulled: recorder.isSafetyKeyPulled,
    isDeviceLost: recorder.isDeviceLost,
    isNotCompatible: recorder.treadmillNotCompatible,
    rotLog: recorder.rotLog,
  }));
  const { error, stopError } = useBLE(({ error, stopError }) => ({ error, stopError }));
  const [asked, setAsked] = useState<TreadmillHomeModalState>('NONE');

  // The console can start a run from under a modal.
  const isWaiting = status === ActivityStatus.WAITING_START;
  const urgent = trouble.isSafetyKeyPulled
    ? 'SAFETY_KEY'
    : trouble.isDeviceLost
      ? 'TREADMILL_ERROR'
      : needsUpgrade
        ? 'PLAN_UPGRADE'
        : undefined;
  const isBleError = asked === 'BLE_ERROR';
  // A warning that the belt may not have stopped takes the place of any other failure.
  const isOutdated = urgent || status === ActivityStatus.FINISHED || (isBleError ? stopError : isWaiting);
  if (asked !== 'NONE' && isOutdated) setAsked('NONE');
  const sendsNoDistance = trouble.isNotCompatible && hasDevice && isUnderWay(status);
  const current = urgent ?? (asked === 'NONE' && sendsNoDistance ? 'TREADMILL_NOT_COMPATIBLE' : asked);

  function open(modal: TreadmillHomeModalState) {
    if (current === 'NONE') setAsked(modal);
  }

  /** A disclaimer counts as shown once it opens. Says whether it has done so now. */
  function openOnce(modal: 'DISCLAIMER' | 'CONNECTED_TM_DISCLAIMER') {
    const key = modal === 'DISCLAIMER' ? TREADMILL_DISCLAIMER_SHOWN : CONNECT_TREADMILL_DISCLAIMER_SHOWN;
    if (getBooleanFromMkkvStorage(key)) return false;
    if (current === 'NONE') setBooleanToMkkvStorage(key, true);
    open(modal);
    return true;
  }

  const [seenError, setSeenError] = useState(error);
  if (error !== seenError) {
    setSeenError(error);
    const isExpected =
      (error?.message === errorMessages.notConnected && status === ActivityStatus.ACTIVE) ||
      // Resume asks the belt to start, and is content with one that runs.
      (error?.name === 'BLERunningError' && isUnderWay(status));
    if (error?.message && !isExpected && status !== ActivityStatus.FINISHED) open('BLE_ERROR');
  }
  useEffect(() => {
    if (error?.message) rotLog('ROT: Error occurred: ', { name: error.name, message: error.message });
  }, [error, rotLog]);

  // A kill has taken the link with it.
  const offerToReconnect = useEffectEvent(() => {
    const hadDevice = getBooleanFromMkkvStorage(RECORD_SMART_TREADMILL_WORKOUT);
    if (hadDevice && !hasDevice && isUnderWay(status)) setAsked('TREADMILL_ERROR');
  });
  useEffect(() => {
    if (!isRestored) return;
    const timer = clock.setTimeout(() => offerToReconnect(), RESTORE_CHECK_MS);
    return () => clock.clearTimeout(timer);
  }, [isRestored]);

  return {
    state: current,
    open,
    replaceWith: setAsked,
    close: () => setAsked('NONE'),
    showsDisclaimer: () => openOnce('DISCLAIMER'),
    connect() {
      if (!openOnce('CONNECTED_TM_DISCLAIMER')) open(error ? 'BLE_ERROR' : 'TREADMILL_LIST');
    },
  };
}
