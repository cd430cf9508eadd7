import { turboModule, whenKilled } from '../support/nativeHalf';

const DEVICES = [
  { deviceId: 'living-room', friendlyName: 'Living room TV' },
  { deviceId: 'kitchen', friendlyName: 'Kitchen display' },
];

interface Media {
  mediaInfo: object;
  startTime: number;
}

let connected: (typeof DEVICES)[number] | undefined;
let media: object | null = null;
whenKilled(() => {
  connected = undefined;
  media = null;
});

/** What the connected receiver says that it does. */
export function tellMedia(part: object) {
  media = { ...media, ...part };
  mediaClient.emit('GoogleCast:MediaStatusUpdated', media);
}

export const discovery = turboModule('RNGCDiscoveryManager', {
  DEVICES_UPDATED: 'GoogleCast:DevicesUpdated',
  getDevices: async () => DEVICES,
});

const context = turboModule('RNGCCastContext', {
  CAST_STATE_CHANGED: 'GoogleCast:CastStateChanged',
  getCastState: async () => (connected ? 'connected' : 'notConnected'),
});

const session = () => (connected ? { id: connected.deviceId } : null);

export const sessions = turboModule('RNGCSessionManager', {
  SESSION_STARTING: 'GoogleCast:SessionStarting',
  SESSION_STARTED: 'GoogleCast:SessionStarted',
  SESSION_RESUMED: 'GoogleCast:SessionResumed',
  SESSION_SUSPENDED: 'GoogleCast:SessionSuspended',
  SESSION_ENDED: 'GoogleCast:SessionEnded',
  getCurrentCastSession: async () => session(),
  async startSession(deviceId: string) {
    connected = DEVICES.find((device) => device.deviceId === deviceId);
    sessions.emit('GoogleCast:SessionStarted', { session: session() });
    context.emit('GoogleCast:CastStateChanged', 'connected');
    return true;
  },
  async endCurrentSession() {
    sessions.emit('GoogleCast:SessionEnded', { session: session() });
    connected = undefined;
    context.emit('GoogleCast:CastStateChanged', 'notConnected');
  },
});

turboModule('RNGCCastSession', { getCastDevice: async () => connected });

export const mediaClient = turboModule('RNGCRemoteMediaClient', {
  MEDIA_STATUS_UPDATED: 'GoogleCast:MediaStatusUpdated',
  MEDIA_PROGRESS_UPDATED: 'GoogleCast:MediaProgressUpdated',
  getMediaStatus: async () => media,
  getStreamPosition: async () => 0,
  loadMedia: async ({ mediaInfo, startTime }: Media) =>
    tellMedia({ mediaInfo, playerState: 'playing', streamPosition: startTime }),
  play: async () => tellMedia({ playerState: 'playing' }),
  pause: async () => tellMedia({ playerState: 'paused' }),
});
