import {
  Accuracy,
  ActivityType,
  hasStartedLocationUpdatesAsync,
  type LocationObject,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
} from 'expo-location';
import { defineTask } from 'expo-task-manager';

import { common, receiver } from './common';
import type { Fix, Location, TrackingOptions } from './types';

export type { Fix, Location, TrackingOptions } from './types';

/** The system remembers the task by this name, over updates of the app too. */
const TASK = 'run-location';

/** iOS gives a negative number for what it doesn't know. */
const known = (value: number | null) => (value !== null && value >= 0 ? value : null);

const toFix = ({ timestamp, coords }: LocationObject): Fix => ({
  time: Math.round(timestamp),
  latitude: coords.latitude,
  longitude: coords.longitude,
  accuracy: known(coords.accuracy),
  altitude: known(coords.altitudeAccuracy) === null ? null : coords.altitude,
  altitudeAccuracy: known(coords.altitudeAccuracy),
  heading: known(coords.heading),
  speed: known(coords.speed),
});

defineTask<{ locations: LocationObject[] }>(TASK, async ({ data, error }) => {
  if (error) receiver.fail(error);
  else receiver.receive(data.locations.map(toFix));
});

/** For a task that runs already, this only replaces the options. */
function register({ distanceFilter }: TrackingOptions) {
  receiver.setDistanceFilter(distanceFilter);
  return startLocationUpdatesAsync(TASK, {
    accuracy: Accuracy.Highest,
    activityType: ActivityType.Fitness,
    pausesUpdatesAutomatically: false,
    showsBackgroundLocationIndicator: true,
  });
}

let lastChange = Promise.resolve();

/** One after the other: a stop that overtook a start would leave the task running for good. */
function inTurn(change: () => Promise<void>): Promise<void> {
  return (lastChange = lastChange.then(change, change));
}

/** A task, not a watch: only tasks go on behind other apps, and start the app again after the system has ended it. */
export const location: Location = {
  ...common,
  ready: (options) =>
    inTurn(async () => {
      if (await hasStartedLocationUpdatesAsync(TASK)) await register(options);
    }),
  preferSystemProvider() {},
  start: (options) => inTurn(() => register(options)),
  stop: () =>
    inTurn(async () => {
      if (await hasStartedLocationUpdatesAsync(TASK)) await stopLocationUpdatesAsync(TASK);
    }),
  async switchOn() {
    if (!(await common.servicesOn())) throw new Error('Only the settings can switch location on');
  },
};
