import { expoModule, SharedObject, whenErased, whenKilled } from '../support/nativeHalf';
import { runTask } from './expoTaskManager';

interface Place {
  latitude: number;
  longitude: number;
  accuracy?: number;
  speed?: number;
}

class Watch extends SharedObject<{ positionChanged(event: object): void }> {
  isSubscribed = true;
  interval = 2;
  withInterval(seconds: number) {
    this.interval = seconds;
  }
  restart() {
    return (this.isSubscribed = true);
  }
  status() {
    return { isSubscribed: this.isSubscribed };
  }
  override release() {
    watches.delete(this);
  }
}

/** Android's. */
export const watches = new Set<Watch>();
/** iOS's, by name. They outlive the app. */
export const locationTasks = new Map<string, object>();
/** Android's service, with every notification that it has shown. */
export const foregroundService = { state: 'NOT_RUNNING', shown: [] as Record<string, unknown>[] };
/** The library starts a service that nobody has stopped again, with the app's next window. */
let isServiceKept = false;

whenKilled(() => {
  watches.clear();
  foregroundService.state = isServiceKept ? 'PROMOTED' : 'NOT_RUNNING';
});
const HOME: Place = { latitude: 51.5, longitude: -0.15 };
let here = HOME;

whenErased(() => {
  here = HOME;
  locationTasks.clear();
  Object.assign(foregroundService, { state: 'NOT_RUNNING', shown: [] });
  isServiceKept = false;
});

const granted = async () => ({ granted: true, canAskAgain: true, status: 'granted', accuracy: 'full' });

export const positionAt = ({ latitude, longitude, accuracy = 5, speed = 3 }: Place, timestamp = Date.now()) => ({
  coordinates: { latitude, longitude },
  horizontalAccuracy: accuracy,
  timestamp,
  altitude: 85,
  mslAltitude: 40,
  verticalAccuracy: 8,
  heading: null,
  speed,
});

export const location = expoModule('LocationModuleNext', {
  getForegroundPermissions: granted,
  requestForegroundPermissions: granted,
  getBackgroundPermissions: async () => ({ granted: false, canAskAgain: true, status: 'undetermined' }),
  getNotificationPermissions: granted,
  requestNotificationPermissions: granted,
  hasLocationServicesEnabled: () => true,
  enableLocationServices: async () => true,
  setLocationProvider() {},
  getPosition: async () => positionAt(here),
  watchPosition() {
    const watch = new Watch();
    watches.add(watch);
    return watch;
  },
  LocationProvider: { Android: () => 'Android' },
  BackgroundSession: {
    async ensureStarted(options: Record<string, unknown>) {
      isServiceKept = true;
      foregroundService.state = 'PROMOTED';
      foregroundService.shown.push(options);
    },
    async stop() {
      isServiceKept = false;
      foregroundService.state = 'NOT_RUNNING';
    },
    status: () => ({ state: foregroundService.state }),
  },
});

expoModule('ExpoLocation', {
  hasStartedLocationUpdatesAsync: async (name) => locationTasks.has(name),
  startLocationUpdatesAsync: async (name, options) => void locationTasks.set(name, options),
  async stopLocationUpdatesAsync(name) {
    if (!locationTasks.delete(name)) throw new Error(`Task '${name}' not found`);
  },
});

/** The phone has moved: tells whatever tracks it, in that system's own form. */
export async function moveTo(place: Place, timestamp = Date.now()): Promise<void> {
  here = place;
  watches.forEach((watch) => watch.emit('positionChanged', { data: positionAt(place, timestamp), error: null }));
  const coords = { accuracy: 5, speed: 3, altitude: 85, altitudeAccuracy: 8, heading: -1, ...place };
  for (const name of locationTasks.keys()) await runTask(name, { locations: [{ timestamp, coords }] });
}
