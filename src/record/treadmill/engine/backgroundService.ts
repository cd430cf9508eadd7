import { location } from '@/platform/location';
import type { Coordinate } from '@/running/recording/model';
import { checkLocationPermissions } from '@/running/recording/permissions';

import type { Log } from '../../engine/runLog';
import { startForegroundService, stopForegroundService } from '../../liveActivity/notification';
import { serviceConfig } from '../../location/sources';

/** Location keeps the app awake behind others, and tells where the treadmill stands. Nothing here fails. */
export function createBackgroundService(log: Log) {
  let isWanted = false;
  let isStarted = false;
  let lastCoordinate: Coordinate | undefined;
  const release = location.onFix(({ latitude, longitude }) => {
    if (isWanted) lastCoordinate = { latitude, longitude };
  });

  return {
    lastCoordinate: () => lastCoordinate,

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

    async stop(caller: string): Promise<void> {
      isWanted = isStarted = false;
      try {
        await Promise.all([location.stop(), stopForegroundService()]);
        log('ROT: BackgroundGeolocation stopped from ', caller);
      } catch (error) {
        log('ROT: BackgroundGeolocation.stop failure.', error);
      }
    },

    release,
  };
}
