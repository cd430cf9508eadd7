import { location } from '@/platform/location';
import type { Coordinate } from '@/running/recording/model';
import { checkLocationPermissions, toRoughPlace } from '@/running/recording/permissions';
import { isRunUnderWay } from '@/services/recordingStatus';

import type { Log } from '../../engine/runLog';
import { startForegroundService, stopForegroundService } from '../../liveActivity/notification';
import { serviceConfig } from '../../location/sources';

/** Location keeps the app awake behind others, and tells the town in which the treadmill stands. Nothing here fails. */
export function createBackgroundService(log: Log) {
  let isWanted = false;
  let isStarted = false;
  let lastPlace: Coordinate | undefined;
  const stopListening = location.onFix((fix) => {
    if (isWanted) lastPlace = toRoughPlace(fix);
  });

  async function stop(caller: string): Promise<void> {
    isWanted = isStarted = false;
    try {
      await Promise.all([location.stop(), stopForegroundService()]);
      log('ROT: BackgroundGeolocation stopped from ', caller);
    } catch (error) {
      log('ROT: BackgroundGeolocation.stop failure.', error);
    }
  }

  return {
    lastPlace: () => lastPlace,

    /** Asks again although it runs: the system may have ended it since. */
    async start(): Promise<void> {
      isWanted = true;
      try {
        if (!(await checkLocationPermissions('rough')) || !isWanted) return;
        await Promise.all([location.start(serviceConfig), startForegroundService()]);
        if (!isStarted) log('ROT: BackgroundGeolocation.start success.');
        isStarted = isWanted;
      } catch (error) {
        log('ROT: BackgroundGeolocation.start failure.', error);
      }
    },

    stop,

    /** The screens are gone. Only a run goes on without them. */
    release(): void {
      stopListening();
      if (isWanted && !isRunUnderWay()) void stop('release()');
    },
  };
}
