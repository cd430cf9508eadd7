import {
  CastContext,
  type CastSession,
  CastState,
  MediaPlayerIdleReason,
  MediaPlayerState,
  type MediaStatus,
} from 'react-native-google-cast';

import { clock, type TimerId } from '../clock';
import { createListeners } from '../listeners';
import type { Cast, CastMediaStatus, CastSituation } from './types';

export type { Cast, CastDevice, CastMedia, CastMediaStatus } from './types';

const discovery = CastContext.getDiscoveryManager();
const sessions = CastContext.getSessionManager();

const POSITION_PERIOD_MS = 1000;

const NO_SESSION = { device: null, media: undefined };

let situation: CastSituation = { state: CastState.NO_DEVICES_AVAILABLE, devices: [], ...NO_SESSION };
let session: CastSession | null = null;
let mediaUpdates: { remove(): void } | undefined;
let positionTimer: TimerId | undefined;

const changes = createListeners();
const positions = createListeners<[seconds: number]>();
let positionListeners = 0;

function change(part: Partial<CastSituation>) {
  situation = { ...situation, ...part };
  changes.tell();
}

function statusOf(status: MediaStatus | null): CastMediaStatus | null {
  if (!status) return null;
  const { playerState, idleReason, mediaInfo, streamPosition } = status;
  const isFinished = playerState === MediaPlayerState.IDLE && idleReason === MediaPlayerIdleReason.FINISHED;
  return {
    contentId: mediaInfo?.contentId,
    state: isFinished ? 'finished' : (playerState ?? 'idle'),
    position: streamPosition,
  };
}

/** A receiver that has gone shows in the situation. */
const ignore = () => {};

/** Only while somebody wants to know. The library's own reports begin on iOS with the receiver's next change only. */
function followPosition() {
  clock.clearInterval(positionTimer);
  if (!session || positionListeners === 0) return;
  const { client } = session;
  const ask = () => void client.getStreamPosition().then((seconds) => positions.tell(seconds ?? 0), ignore);
  ask();
  positionTimer = clock.setInterval(ask, POSITION_PERIOD_MS);
}

function leave() {
  session = null;
  mediaUpdates?.remove();
  mediaUpdates = undefined;
  followPosition();
  change(NO_SESSION);
}

function join(joined: CastSession | null) {
  leave();
  if (!joined) return;
  session = joined;
  const tell = (part: Partial<CastSituation>) => session === joined && change(part);
  mediaUpdates = joined.client.onMediaStatusUpdated((status) => tell({ media: statusOf(status) }));
  joined.getCastDevice().then((device) => tell({ device }), ignore);
  joined.client.getMediaStatus().then((status) => tell({ media: statusOf(status) }), ignore);
  followPosition();
}

/** Only while somebody watches: then a phone without Google's services is asked nothing either. */
function watch() {
  const subscriptions = [
    CastContext.onCastStateChanged((state) => change({ state })),
    discovery.onDevicesUpdated((devices) => change({ devices })),
    sessions.onSessionStarted(join),
    sessions.onSessionResumed(join),
    sessions.onSessionSuspended(leave),
    sessions.onSessionEnded(leave),
  ];
  CastContext.getCastState().then((state) => change({ state: state ?? CastState.NO_DEVICES_AVAILABLE }), ignore);
  discovery.getDevices().then((devices) => change({ devices }), ignore);
  sessions.getCurrentCastSession().then(join, ignore);
  return () => {
    subscriptions.forEach((subscription) => subscription.remove());
    leave();
  };
}

let watchers = 0;
let stopWatching: (() => void) | undefined;

export const cast: Cast = {
  situation: () => situation,
  onChange(listener) {
    const unsubscribe = changes.add(listener);
    if (watchers++ === 0) stopWatching = watch();
    return () => {
      unsubscribe();
      if (--watchers === 0) stopWatching?.();
    };
  },
  onPosition(listener) {
    const unsubscribe = positions.add(listener);
    positionListeners++;
    followPosition();
    return () => {
      unsubscribe();
      positionListeners--;
      followPosition();
    };
  },
  discover() {
    discovery.startDiscovery().catch(ignore);
    return () => void discovery.stopDiscovery().catch(ignore);
  },
  connect: (deviceId) => void sessions.startSession(deviceId).catch(ignore),
  disconnect: () => void sessions.endCurrentSession().catch(ignore),
  async load(media, startTime) {
    if (!session) throw new Error('No client to cast to');
    await session.client.loadMedia({ mediaInfo: media, startTime });
  },
  play: () => void session?.client.play().catch(ignore),
  pause: () => void session?.client.pause().catch(ignore),
  seek: (position) => void session?.client.seek({ position }).catch(ignore),
};
