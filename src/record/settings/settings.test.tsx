import { act, screen } from '@testing-library/react';

import { GetUserRecordSettingsDocument, useGetUserRecordSettingsQuery } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import { saveUnits } from '@/running/questions/saveSettings';
import { getStoredVoice, initTts, speak } from '@/running/speech';
import { navigationRef } from '@/services/navigation';
import { flush } from '@/services/outbox';
import { ROUTE_COUNTDOWN_SETTINGS, ROUTE_RECORD_SETTINGS, type RouteParams } from '@/services/routes';
import { setNumberToMkkvStorage, setObjectToMkkvStorage } from '@/services/store';
import {
  calls,
  openRouteNames,
  press,
  renderHookInApp,
  renderInApp,
  renderScreen,
  server,
  settle,
  toast,
} from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { useRecordProfile } from '../engine/useRecordProfile';
import { CountdownSettingsScreen } from './CountdownSettingsScreen';
import { RecordActivitySettingsScreen } from './RecordActivitySettingsScreen';
import { RecordActivityVoiceSettingsScreen } from './RecordActivityVoiceSettingsScreen';
import { RecordActivityVolumeSettingsScreen } from './RecordActivityVolumeSettingsScreen';
import { recordSettingsOf } from './recordSettings';

const NICKY = 'com.apple.ttsbundle.siri_Nicky_en-US_compact';

const showSettings = (params?: RouteParams[typeof ROUTE_RECORD_SETTINGS], as = 'ana') =>
  renderScreen(ROUTE_RECORD_SETTINGS, RecordActivitySettingsScreen, { params, as });
const toggle = (name: string) => screen.getByRole('switch', { name });
const radio = (name: string | RegExp) => screen.getByRole('radio', { name });
const isOn = (control: Element) => control.getAttribute('aria-checked') === 'true';
const isDisabled = (control: Element) => control.getAttribute('aria-disabled') === 'true';
const lastUtterance = () => calls('speech', 'speak').at(-1);

test.each([
  [undefined, ['Pace Alerts', 'Auto Pause']],
  [{ runType: 'FREE_RUN' }, ['Pace Alerts', 'Feedback Distance', 'Auto Pause']],
  [{ runType: 'FREE_RUN', activityType: 'INDOOR_RUN' }, []],
] as const)('opened with %j, the settings also offer %j', async (params, offered) => {
  await showSettings(params);
  expect(['Pace Alerts', 'Feedback Distance', 'Auto Pause'].filter((text) => screen.queryByText(text))).toEqual(
    offered,
  );
});

test('each change is sent alone, and switches off what depends on it', async () => {
  await showSettings({ runType: 'FREE_RUN' }, 'miles');
  await press(radio('Half Mile'));
  for (const name of ['Start, Stop', 'Run Splits', 'Pace Alerts', 'Auto Pause', 'Start on Motion']) {
    await press(toggle(name));
  }
  expect(server.sent('UpdateRecordSettings').map((sent) => (sent as { input: object }).input)).toEqual([
    ...[{ freeRunAudioSplitDistance: 0.5 }, { rodAudioStartStop: false }, { rodAudioSplits: false }],
    ...[{ rodAudioPace: false }, { autoPause: true }, { startOnMotion: true }],
  ]);
  expect([isOn(radio('Half Mile')), isDisabled(radio('Half Mile'))]).toEqual([true, true]);
  expect(isDisabled(screen.getByRole('button', { name: /^Countdown/ }))).toBe(true);
  expect(openRouteNames()).toEqual([ROUTE_RECORD_SETTINGS]);
});

test('only what a request has asked for can be read', () => {
  const settings = recordSettingsOf({ countdownTime: 0, freeRunAudioSplitDistance: 0 });
  expect([settings.countdownTime, settings.freeRunAudioSplitDistance]).toEqual([0, 1]);
  // @ts-expect-error -- the type check judges this: it would always be the default
  expect(settings.autoPause).toBe(false);
});

test('without a signal a change holds, for a run in progress and after a restart too, and is sent later', async () => {
  const { client, unmount } = await showSettings();
  const known = () => client.readQuery({ query: GetUserRecordSettingsDocument })?.userProfile;
  await client.query({ query: GetUserRecordSettingsDocument });
  server.answer = () => Promise.reject(new TypeError('Failed to fetch'));
  await press(toggle('Auto Pause'));
  await press(toggle('Run Splits'));
  await press(toggle('Run Splits'));
  await saveUnits(client, { unitOfMeasurementV2: 'MILES' });
  const chosen = { autoPause: true, rodAudioSplits: true, unitOfMeasurementV2: 'MILES' };
  expect([isOn(toggle('Auto Pause')), isOn(toggle('Run Splits')), known()]).toMatchObject([true, true, chosen]);
  // The server has a bad minute while nobody looks.
  server.answer = async () => ({ status: 500 });
  await act(flush);
  unmount();

  server.answer = undefined;
  const { result, world } = await renderHookInApp(useRecordProfile, { as: 'ana' });
  expect(result.current).toMatchObject(chosen);
  const question = '{ userProfile { autoPause rodAudioSplits unitOfMeasurementV2 speedTarget } }';
  expect(await ask(world!, 'ana', question)).toEqual({ userProfile: { ...chosen, speedTarget: 'PACE' } });
});

test('a change that the server refuses is taken back, and the runner is told', async () => {
  await showSettings();
  server.on('UpdateRecordSettings', { status: 500 });
  await press(toggle('Run Splits'));
  expect([isOn(toggle('Run Splits')), toast()]).toEqual([true, 'Something went wrong, please try again']);
});

test('voice and volume are read again on the way back from their screens', async () => {
  await showSettings();
  screen.getByText('Default');
  await press(/^Volume.*Normal/);
  setNumberToMkkvStorage('AUDIO_FEEDBACK_DEVICE_VOLUME', 1);
  setObjectToMkkvStorage('FEEDBACK_VOICE', { voiceId: 'karen', voiceName: 'Karen' });
  act(() => navigationRef.goBack());
  await settle();
  screen.getByText('Loud');
  screen.getByText('Karen');
});

test('the countdown reaches the recorder’s settings, and rests while the run starts on motion', async () => {
  const WithRecorder = () => {
    const profile = useGetUserRecordSettingsQuery().data?.userProfile;
    return (
      <>
        <CountdownSettingsScreen />
        <p>recorder counts {profile?.countdownTime}</p>
      </>
    );
  };
  await renderScreen(ROUTE_COUNTDOWN_SETTINGS, WithRecorder, { as: 'ana' });
  await press(radio('10 seconds'));
  screen.getByText('recorder counts 10');
  await press(radio('Off'));
  screen.getByText('recorder counts 0');
  await press(toggle('Start on Motion'));
  expect(screen.getAllByRole('radio').map(isDisabled)).toEqual([true, true, true]);
  expect(isOn(radio('Off'))).toBe(true);
});

test('the next cue has the chosen volume, or the normal one after a stored value that is none', async () => {
  setNumberToMkkvStorage('AUDIO_FEEDBACK_DEVICE_VOLUME', 3);
  await renderInApp(<RecordActivityVolumeSettingsScreen />);
  expect(screen.getAllByRole('radio').some(isOn)).toBe(false);
  speak('Go');
  expect(lastUtterance()).toMatchObject(['Go', { volume: 0.7 }]);
  await press(radio('Quiet'));
  speak('Go');
  expect(lastUtterance()).toMatchObject(['Go', { volume: 0.3 }]);
});

describe('voices', () => {
  const names = () => screen.getAllByRole('radio').map((each) => each.textContent);

  test('the app’s own is taken unasked, and another is heard at once', async () => {
    await renderInApp(<RecordActivityVoiceSettingsScreen />);
    expect(names()).toEqual([
      ...['App Default (Nicky)en-US', 'System DefaultDefault System Voice'],
      ...['Danielen-GB', 'Karenen-AU'],
    ]);
    expect([isOn(radio(/Nicky/)), getStoredVoice()]).toEqual([true, { voiceId: NICKY, voiceName: 'Nicky' }]);
    await press(radio(/Daniel/));
    expect(lastUtterance()).toMatchObject(['Get ready to start.', { voice: 'daniel' }]);
  });

  test('the system’s needs a restart, and is left alone from then on', async () => {
    simulatedDevice.fail('system.restart', 'A test can’t reload its page');
    await renderInApp(<RecordActivityVoiceSettingsScreen />);
    await press(radio(/System Default/));
    await press('Cancel');
    expect(getStoredVoice()?.voiceName).toBe('Nicky');
    await press(radio(/System Default/));
    await press('Restart');
    expect(calls('system', 'restart')).toHaveLength(1);
    await initTts();
    expect(getStoredVoice()).toEqual({ voiceId: 'system', voiceName: 'System Default' });
  });

  test('a phone without an English one says so', async () => {
    simulatedDevice.speech.set({ voices: [{ id: 'anna', name: 'Anna', language: 'de-DE' }] });
    await renderInApp(<RecordActivityVoiceSettingsScreen />);
    screen.getByText('No voices found');
  });

  test('when they can’t be read, the system’s is still offered', async () => {
    simulatedDevice.fail('speech.voices', 'No engine');
    await renderInApp(<RecordActivityVoiceSettingsScreen />);
    expect(names()).toEqual(['System DefaultDefault System Voice']);
  });
});
