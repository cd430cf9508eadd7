import { useFocusEffect } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useState } from 'react';
import { View } from 'react-native';

import { ActivityType, RunType } from '@/api';
import { isIOS } from '@/platform/device';
import { getStoredVoice, getStoredVolume, VOLUME_MAP } from '@/running/speech';
import { navigateTo } from '@/services/navigation';
import { isActivityPaused } from '@/services/recordingStatus';
import {
  ROUTE_COUNTDOWN_SETTINGS,
  type ROUTE_RECORD_SETTINGS,
  ROUTE_RECORD_VOICE_SETTINGS,
  ROUTE_RECORD_VOLUME_SETTINGS,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { Cell } from '@/ui/Cell';
import { OptionSelectCard } from '@/ui/OptionSelectCard';
import { SettingsPage } from '@/ui/SettingsPage';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { useRecordActivitySelector } from '../RecordActivityProvider';
import { countDownText } from './countDownText';
import { useRecordSettings } from './useRecordSettings';

const texts = strings.recordActivitySettings;

const splitOptions = (half: string, whole: string) => [
  { value: 0.5, label: half },
  { value: 1, label: whole },
];
const KM_SPLITS = splitOptions(texts.halfKm, texts.km);
const MILE_SPLITS = splitOptions(texts.halfMile, texts.mile);

/** These two belong to the phone, not to the profile. */
const readSpeech = () => ({
  voice: getStoredVoice()?.voiceName || texts.voice.default,
  volume: VOLUME_MAP.find(({ value }) => value === getStoredVolume())?.label,
});

/** Which cues are spoken and how, and how a run starts and pauses. A treadmill run has only some of it. */
export function RecordActivitySettingsScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_RECORD_SETTINGS>) {
  const { settings, unit, change } = useRecordSettings();
  const resume = useRecordActivitySelector((recorder) => recorder.resume);
  const [speech, setSpeech] = useState(readSpeech);
  useFocusEffect(useCallback(() => setSpeech(readSpeech()), []));

  const isOutdoors = (params?.activityType ?? ActivityType.Run) === ActivityType.Run;
  const splits = unit === 'KILOMETERS' ? KM_SPLITS : MILE_SPLITS;

  /** Without auto-pause, nothing would end the pause that it has begun. */
  function setAutoPause(autoPause: boolean) {
    change({ autoPause });
    if (autoPause || !isActivityPaused()) return;
    void resume();
    if (navigation.canGoBack()) navigation.goBack();
  }

  return (
    <SettingsPage>
      <View>
        <Cell position="top" labelTop={texts.audioSectionTitle}>
          <ToggleSwitchCard
            title={texts.rodAudioStartStopTitle}
            isChecked={settings.rodAudioStartStop}
            onToggle={(rodAudioStartStop) => change({ rodAudioStartStop })}
          />
        </Cell>
        <Cell position="middle">
          <ToggleSwitchCard
            title={texts.rodAudioSplitsTitle}
            isChecked={settings.rodAudioSplits}
            onToggle={(rodAudioSplits) => change({ rodAudioSplits })}
          />
        </Cell>
        {isOutdoors && (
          <Cell position="middle">
            <ToggleSwitchCard
              title={texts.rodAudioPaceTitle}
              isChecked={settings.rodAudioPace}
              onToggle={(rodAudioPace) => change({ rodAudioPace })}
            />
          </Cell>
        )}
        {isIOS() && (
          <Cell position="middle">
            <OptionSelectCard
              title={texts.voice.title}
              value={speech.voice}
              onPress={() => navigateTo(navigation, ROUTE_RECORD_VOICE_SETTINGS)}
              trackingEvent={{ name: 'Record Voice Settings Pressed' }}
            />
          </Cell>
        )}
        <Cell position="bottom">
          <OptionSelectCard
            title={texts.audioVolume.title}
            value={speech.volume}
            onPress={() => navigateTo(navigation, ROUTE_RECORD_VOLUME_SETTINGS)}
            trackingEvent={{ name: 'Audio Cue Volume Settings Pressed' }}
          />
        </Cell>
      </View>
      {isOutdoors && params?.runType === RunType.FreeRun && (
        <AppRadioGroup
          labelTop={texts.freeRunAudioLapDistanceTitle}
          labelBottom={texts.freeRunAudioLapDistanceSubtitle}
          options={splits}
          disabledOptions={settings.rodAudioSplits ? undefined : splits}
          value={settings.freeRunAudioSplitDistance}
          setValue={(freeRunAudioSplitDistance) => change({ freeRunAudioSplitDistance })}
          trackingId="ChangeAudioSplitDistance"
        />
      )}
      {isOutdoors && (
        <View>
          <Cell position="top" labelTop={texts.pauseSectionTitle}>
            <ToggleSwitchCard
              title={texts.autoPauseTitle}
              infoText={texts.autoPauseSubtitle}
              isChecked={settings.autoPause}
              onToggle={setAutoPause}
            />
          </Cell>
          <Cell position="middle">
            <ToggleSwitchCard
              title={texts.startOnMotionTitle}
              infoText={texts.startOnMotionSubtitle}
              isChecked={settings.startOnMotion}
              onToggle={(startOnMotion) => change({ startOnMotion })}
            />
          </Cell>
          <Cell position="bottom">
            <OptionSelectCard
              title={texts.countdownTimeTitle}
              infoText={texts.countdownTimeSubtitle}
              value={countDownText(settings.countdownTime)}
              disabled={settings.startOnMotion}
              onPress={() => navigateTo(navigation, ROUTE_COUNTDOWN_SETTINGS)}
              trackingEvent={{ name: 'Countdown Time selector pressed', properties: { value: settings.countdownTime } }}
            />
          </Cell>
        </View>
      )}
    </SettingsPage>
  );
}
