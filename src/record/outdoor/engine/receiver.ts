import { clock } from '@/platform/clock';
import { type FormattedLocation, getGeolocationAccuracyStatus, GPS_ACCURACY } from '@/running/recording/location';

import type { Log } from '../../engine/runLog';
import { createTracking } from '../../location/tracking';
import type { Received } from './motionCheck';

interface Recorder {
  log: Log;
  onFix(fix: FormattedLocation): void;
  /** The phone's location has been switched on or off. */
  onChange(): void;
}

/** The phone's receiver, which has one of two sources: iOS knows it at once, and Android once the runner's gate answers. */
export function createReceiver({ log, onFix, onChange }: Recorder) {
  let isV2: boolean | null = null;
  let isOn = false;
  let latest: Received | undefined;
  let answerWaiting: ((isOpen: boolean) => void) | undefined;

  const tracking = createTracking({
    useGeolocationV2: () => isV2,
    log,
    onLocation(fix) {
      latest = { fix, at: clock.now() };
      onFix(fix);
    },
    onGpsEnabled(isEnabled) {
      isOn = isEnabled;
      onChange();
    },
  });

  return {
    ...tracking,
    isV2: () => isV2,
    latestFix: () => latest,
    read: () => ({
      gpsEnabled: isOn,
      currentGpsAccuracy: latest ? getGeolocationAccuracyStatus(latest.fix.coords.accuracy ?? -1) : GPS_ACCURACY.MEDIUM,
    }),

    open(useGeolocationV2: boolean) {
      isV2 = useGeolocationV2;
      void tracking.setup();
      answerWaiting?.(true);
    },
    /** For a set-up that comes before that. False when it is given up, or overtaken by another. */
    whenOpen(): Promise<boolean> {
      answerWaiting?.(false);
      return new Promise((resolve) => (answerWaiting = resolve));
    },

    /** There is no run any more. */
    forget() {
      latest = undefined;
      answerWaiting?.(false);
    },
    release() {
      answerWaiting?.(false);
      tracking.release();
    },
  };
}

export type Receiver = ReturnType<typeof createReceiver>;
