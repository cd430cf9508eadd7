/** The adapters that a run stands on, against the JavaScript of their libraries. */
import { createHash } from 'node:crypto';

import { Platform } from 'react-native';

import { audio, players } from './native/expoAudio';
import { display } from './native/expoKeepAwake';
import { foregroundService, location, locationTasks, moveTo, positionAt, watches } from './native/expoLocation';
import { networkState } from './native/expoNetwork';
import { accelerometer } from './native/expoSensors';
import { speech } from './native/expoSpeech';
import { webBrowser } from './native/expoWebBrowser';
import { liveActivities } from './native/expoWidgets';
import { deviceStore } from './native/mmkv';
import { androidPermissions, appState, linking } from './native/reactNative';
import { createWorld, expectComplaint, launch, relaunch } from './support/app';
import { setClock } from './support/engine';
import { eraseHalves } from './support/nativeHalf';

const isIOS = Platform.OS === 'ios';
const turn = () => outside.wait(5);
const north = (metres: number) => ({ latitude: 51.5 + metres / 111_195, longitude: -0.15 });

beforeEach(eraseHalves);

async function setUpTracking() {
  const { createTracking } = require('@/record/location/tracking');
  const heard = { fixes: [] as { coords: object }[], gps: [] as boolean[] };
  const tracking = createTracking({
    useGeolocationV2: () => false,
    log() {},
    onLocation: (fix: { coords: object }) => heard.fixes.push(fix),
    onGpsEnabled: (isOn: boolean) => heard.gps.push(isOn),
  });
  await tracking.setup();
  return { tracking, ...heard };
}

test('tracking gives fixes of one form, and a stop that comes at once ends all of it', async () => {
  const { tracking, fixes, gps } = await setUpTracking();
  await tracking.start('start');
  expect(foregroundService.state).toBe(isIOS ? 'NOT_RUNNING' : 'PROMOTED');
  const [source] = isIOS ? locationTasks.values() : watches;
  expect(source).toMatchObject(isIOS ? { pausesUpdatesAutomatically: false } : { interval: 1 });
  await moveTo(north(0));
  await tracking.addNewLocation();
  const coords = { ...north(0), accuracy: 5, altitude: 85, altitudeAccuracy: 8, heading: null, speed: 3 };
  expect(fixes.map((fix) => fix.coords)).toEqual([coords, coords]);

  const lastKnown = positionAt(north(0), Date.now() - 60_000);
  location.answer('getPosition', async () => lastKnown);
  await tracking.addNewLocation();
  expect(fixes).toHaveLength(2);

  location.answer('hasLocationServicesEnabled', () => false);
  appState.emit('appStateDidChange', { app_state: 'active' });
  expect(gps).toEqual([true, false]);

  await tracking.stop('stop()');
  await Promise.all([tracking.start('start'), tracking.stop('discard()'), tracking.stop('discard()')]);
  expect([watches.size, locationTasks.size, foregroundService.state]).toEqual([0, 0, 'NOT_RUNNING']);
});

test('a runner who stands gets no more fixes, unless the signal has become much better', async () => {
  const { tracking, fixes } = await setUpTracking();
  await tracking.start('start');
  const rough = [0, 2, 4, 6].map((metres) => ({ ...north(metres), accuracy: 40 }));
  const sharp = { ...north(7), accuracy: 6 };
  for (const place of [...rough, sharp, { ...sharp, accuracy: 5 }]) await moveTo(place);
  expect(fixes.map((fix) => fix.coords)).toMatchObject([rough[0], rough[3], sharp]);
});

test.each([1, 10])('on a locked phone the next fix, %d m on, answers the request for one, once', async (metres) => {
  const { tracking, fixes } = await setUpTracking();
  await tracking.start('start');
  await moveTo(north(0));
  location.answer('getPosition', () => new Promise(() => {}));
  void tracking.addNewLocation();
  await moveTo(north(metres));
  await turn();
  expect(fixes).toMatchObject([{ coords: north(0) }, { coords: north(metres) }]);
  expect([...locationTasks.values()]).not.toContainEqual(expect.objectContaining({ distanceInterval: 5 }));
});

test('motion comes in the system’s own unit, and in milliseconds', () => {
  const samples: object[] = [];
  const stop = require('@/platform/motion').motion.watch(500, (sample: object) => samples.push(sample));
  accelerometer.emit('accelerometerDidUpdate', { x: 0, y: 0, z: 1, timestamp: 12.5 });
  stop();
  accelerometer.emit('accelerometerDidUpdate', { x: 0, y: 0, z: 1, timestamp: 13 });
  expect(samples).toEqual([{ x: 0, y: 0, z: isIOS ? 1 : 9.80665, timestamp: 12_500 }]);
  expect(accelerometer.calls('setUpdateInterval')).toEqual([[500]]);
});

test('the display stays on in the window that follows one that the runner has closed', async () => {
  const { screen } = require('@/platform/screen');
  const letGo = screen.keepAwake();
  await turn();
  expect(display.isKeptOn).toBe(true);
  Object.assign(display, { hasWindow: false, isKeptOn: false });
  letGo();
  await turn();
  display.hasWindow = true;
  const letGoAgain = screen.keepAwake();
  await turn();
  expect(display.isKeptOn).toBe(true);
  letGoAgain();
  await turn();
  expect(display.isKeptOn).toBe(false);
});

test('the backend is looked for in front only, and not at every change of the signal', async () => {
  const { fetch } = globalThis;
  const look = (globalThis.fetch = jest.fn(async () => ({}) as Response));
  require('@/platform/network');
  const connection = { isConnected: true, isInternetReachable: true, type: 'CELLULAR' };
  const looksAfter = async (change: () => void) => {
    await turn();
    look.mockClear();
    change();
    await turn();
    return look.mock.calls.length;
  };
  const connect = (type: string) => () => networkState.emit('onNetworkStateChanged', { ...connection, type });
  const go = (phase: string) => () => appState.emit('appStateDidChange', { app_state: phase });
  expect(await looksAfter(connect('CELLULAR'))).toBe(1);
  expect(await looksAfter(connect('CELLULAR'))).toBe(0);
  go('background')();
  expect(await looksAfter(connect('WIFI'))).toBe(0);
  expect(await looksAfter(go('active'))).toBe(1);
  globalThis.fetch = fetch;
});

test('the silent clip ticks beside the music, which is lowered for cues only, and no sound or cue stops it', async () => {
  const { initTts, speak } = require('@/running/speech');
  const mode = () => audio.calls('setAudioModeAsync').at(-1)![0];
  const mixing = { interruptionMode: 'mixWithOthers', shouldPlayInBackground: true, playsInSilentMode: true };
  const onTick = jest.fn();
  const silence = require('@assets/sounds/1-minute-of-silence.mp3');
  const stop = require('@/platform/backgroundClock').backgroundClock.start({ silence, periodMs: 1000, onTick });
  const clip = players[0]!;
  expect(clip.playing).toBe(false);
  await initTts();
  await require('@/platform/sound').sounds.load(silence);
  expect([mode(), clip]).toMatchObject([mixing, { playing: true, muted: true, loop: true }]);
  clip.emit('playbackStatusUpdate', { playing: true });
  expect(onTick).toHaveBeenCalledTimes(1);

  speak('One');
  speak('Two');
  const [first, second] = speech.calls('speak');
  const voice = isIOS ? expect.stringContaining('Nicky') : undefined;
  expect(first![2]).toMatchObject({ rate: 1.02, pitch: 1.1, language: 'en', volume: isIOS ? 0.7 : 1, voice });
  speech.emit('Exponent.speakingDone', { id: first![0] });
  await turn();
  expect(mode()).toMatchObject({ ...mixing, interruptionMode: 'duckOthers' });
  clip.pause();
  speech.emit('Exponent.speakingDone', { id: second![0] });
  await turn();
  expect([mode(), clip.playing]).toMatchObject([mixing, true]);

  expect(audio.calls('setIsAudioActiveAsync')).toEqual([[true], [true]]);

  speak('Work out complete');
  stop();
  await turn();
  expect(clip.playing).toBe(true);
  speech.emit('Exponent.speakingDone', { id: speech.calls('speak').at(-1)![0] });
  await turn();
  expect([mode(), clip.playing]).toMatchObject([{ shouldPlayInBackground: false }, false]);
});

if (isIOS) {
  test('a voice that the runner has deleted since is not spoken in', async () => {
    const { initTts, speak } = require('@/running/speech');
    await initTts();
    speech.answer('getVoices', async () => []);
    await initTts();
    speak('1 kilometer in');
    expect(speech.calls('speak').at(-1)![2]).toMatchObject({ voice: undefined });
  });
}

test('a cue that never ends is dropped for the next, after which the music comes back', async () => {
  const { speak } = require('@/running/speech');
  speak('Cut off by a call');
  setClock(Date.now() + 300_000);
  speak('2 kilometers in');
  expect(speech.calls('stop')).toHaveLength(1);
  speech.emit('Exponent.speakingDone', { id: speech.calls('speak').at(-1)![0] });
  await turn();
  expect(audio.calls('setAudioModeAsync').at(-1)).toMatchObject([{ interruptionMode: 'mixWithOthers' }]);
});

test('an authorisation proves its key, and takes no answer that was meant for another', async () => {
  const { browser } = require('@/platform/browser');
  const { STRAVA_CONFIG } = require('@/running/connections/strava');
  let asked!: URLSearchParams;
  const answerWith = (state?: string) => {
    const linkFor = (page: string) => {
      asked = new URL(page).searchParams;
      return `${asked.get('redirect_uri')}?state=${state ?? asked.get('state')}&code=abc&scope=read,activity%3Awrite`;
    };
    webBrowser.answer('openAuthSessionAsync', async (page) => ({ type: 'success', url: linkFor(page) }));
    webBrowser.answer('openBrowserAsync', async (page) => {
      void turn().then(() => {
        linking.emit('url', { url: linkFor(page) });
        appState.emit('appStateDidChange', { app_state: 'active' });
      });
      return { type: 'opened' };
    });
    return browser.authorise(STRAVA_CONFIG);
  };
  const { codeVerifier, ...answer } = await answerWith();
  expect(answer).toEqual({ authorizationCode: 'abc', scopes: ['read,activity:write'] });
  expect(asked.get('code_challenge')).toBe(createHash('sha256').update(codeVerifier).digest('base64url'));
  await turn();
  await expect(answerWith('forged')).rejects.toThrow('another authorisation');
});

if (isIOS) {
  test('fixes for which the system starts the app are kept for the run', async () => {
    await launch(await createWorld(), { as: 'ana', isHeadless: true });
    await (await setUpTracking()).tracking.start('start');
    deviceStore.set('RECORD_ACTIVITY_STATUS', 'active');
    await relaunch({ isHeadless: true });
    await moveTo(north(0));
    await moveTo(north(10));
    await relaunch({ isHeadless: true });
    expect(require('@/record/location/journal').readJournal()).toMatchObject(
      [0, 10].map((at) => ({ coords: north(at) })),
    );
  });

  test('tracking that was left on before a start ends at its next fix', async () => {
    await launch(await createWorld(), { as: 'ana', isHeadless: true });
    await (await setUpTracking()).tracking.start('setupWorkout');
    await relaunch({ isHeadless: true });
    await moveTo(north(0));
    await turn();
    expect(locationTasks.size).toBe(0);
  });

  test('the live activity takes a workout of any length, and its drawing needs nothing of the app', async () => {
    const flatSteps = Array.from({ length: 200 }, (_, i) => ({ description: `Step ${i} of 400m @ 4:10/km` }));
    const figures = { flatSteps, currentStepIndex: 0, distance: 0, movingTime: 0, unit: 'KILOMETERS' };
    const live = require('@/record/liveActivity/liveActivity').createLiveActivity(() => figures);
    await live.configure();
    Object.assign(figures, { currentStepIndex: 150, distance: 5230, lapCompletePercentage: 40 });
    live.refresh();

    const element = (type: unknown, props: object) => ({ type, props });
    const views = { ...require('@expo/ui/swift-ui'), ...require('@expo/ui/swift-ui/modifiers') };
    const scope = { ...views, _jsx: element, _jsxs: element, _jsxDEV: element, _jsxFileName: '' };
    const { layout, props } = liveActivities[0]!;
    const draw = new Function('scope', `with (scope) return (${layout})`)(scope);
    expect(JSON.stringify(draw(props).banner)).toMatch(/Free Run.*5\.23km.*Step 150 of.*"value":0\.4/);

    await live.end();
    expect(liveActivities).toEqual([]);
  });

  test('a rough position is not enough to record', async () => {
    const rough = async () => ({ granted: true, canAskAgain: true, accuracy: 'reduced' });
    const { checkGeolocationPermissions } = require('@/running/recording/permissions');
    expect(await checkGeolocationPermissions()).toBe(true);
    location.answer('getForegroundPermissions', rough);
    expect(await checkGeolocationPermissions()).toBe(false);
  });
} else {
  test('the notification is sent when its texts change, and never starts the service again', async () => {
    const { updateRunNotification } = require('@/record/liveActivity/notification');
    const update = (movingTime: number) =>
      updateRunNotification(() => ({ movingTime, distance: 5230, unit: 'KILOMETERS', step: { description: '400m' } }));
    const { tracking } = await setUpTracking();
    await tracking.start('start');
    [1_504_000, 1_504_500].forEach(update);
    await tracking.start('resume');
    const stopped = tracking.stop('stop()');
    update(1_505_000);
    await stopped;
    await turn();
    expect(foregroundService).toEqual({
      state: 'NOT_RUNNING',
      shown: [
        { notificationTitle: 'Run 0:00 : 0 ', notificationBody: '', notificationColor: 0x405269 },
        { notificationTitle: 'Run 25:04 • 5.23 km', notificationBody: 'Current: 400m', notificationColor: 0x405269 },
      ],
    });
  });

  test('the exact position is asked for together with the rough, which alone is not enough', async () => {
    androidPermissions.answer('requestMultiplePermissions', async ([fine, coarse]) => ({
      [fine]: 'denied',
      [coarse]: 'granted',
    }));
    const { permissions } = require('@/platform/permissions');
    expect(await permissions.ask('locationInUse')).toBe('denied');
    androidPermissions.answer('checkPermission', async (name) => name.endsWith('COARSE_LOCATION'));
    expect(await permissions.check('locationInUse')).toBe('limited');
  });

  test.each([
    ['motion', 'ACTIVITY_RECOGNITION'],
    ['exact position', 'ACCESS_FINE_LOCATION'],
  ])(
    'a treadmill run goes on behind other apps also for a runner who keeps their %s to themselves',
    async (_, kept) => {
      androidPermissions.answer('checkPermission', async (name) => !name.endsWith(kept));
      const { createBackgroundService } = require('@/record/treadmill/engine/backgroundService');
      const service = createBackgroundService(() => {});
      await service.start();
      expect(foregroundService.state).toBe('PROMOTED');
      await service.stop('test');
    },
  );

  test('a question waits until the one before is answered, or has gone with its window', async () => {
    const answers: ((answer: string) => void)[] = [];
    androidPermissions.answer('requestPermission', () => new Promise((resolve) => answers.push(resolve)));
    const { permissions } = require('@/platform/permissions');
    const [camera, motion] = [permissions.ask('camera'), permissions.ask('motion')];
    await turn();
    expect(answers).toHaveLength(1);
    answers[0]!('never_ask_again');
    expect(await camera).toBe('blocked');
    await turn();
    expect(answers).toHaveLength(2);

    const third = permissions.ask('camera');
    appState.emit('appStateDidChange', { app_state: 'active' });
    await turn();
    answers[2]!('granted');
    expect(await third).toBe('granted');
    answers[1]!('denied');
    expect(await motion).toBe('denied');
  });

  test('a phone without a speech engine is named in the log', async () => {
    await launch(await createWorld(), { isHeadless: true });
    speech.answer('getVoices', async () => []);
    expectComplaint(/Android - no TTS engine installed/);
    await require('@/running/speech').initTts();
  });
}
