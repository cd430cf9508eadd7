import { BackgroundSessionState, Location } from 'expo-location/next';
import { AppState } from 'react-native';

import type { ForegroundService, RunNotification, RunStatus } from './types';

export type * from './types';

const SETTLE_TRIES = 20;
const SETTLE_MS = 100;

let notificationColor: number | undefined;
let lastChange = Promise.resolve();

/** One after the other: texts that overtook a stop would start the service again. */
function inTurn(change: () => Promise<void>): Promise<void> {
  return (lastChange = lastChange.then(change, change));
}

const isIn = (state: BackgroundSessionState) => Location.getBackgroundSessionStatus().state === state;

/** A service that is still stopping refuses to start. Behind other apps no timer would end the wait. */
async function settle() {
  for (let tries = 0; tries < SETTLE_TRIES; tries++) {
    if (!isIn(BackgroundSessionState.PENDING) || AppState.currentState !== 'active') return;
    await new Promise<void>((resolve) => setTimeout(resolve, SETTLE_MS));
  }
}

const show = ({ title, text }: RunNotification) =>
  Location.ensureBackgroundSessionStarted({ notificationTitle: title, notificationBody: text, notificationColor });

const service: ForegroundService = {
  start: (notification, colour) =>
    inTurn(async () => {
      notificationColor = parseInt(colour.slice(1), 16);
      await settle();
      if (!isIn(BackgroundSessionState.PROMOTED)) await show(notification);
    }),
  update: (notification) =>
    inTurn(async () => {
      if (isIn(BackgroundSessionState.PROMOTED)) await show(notification);
    }),
  stop: () => inTurn(() => Location.stopBackgroundSession()),
};

export const runStatus: RunStatus = { service, liveActivities: null };
