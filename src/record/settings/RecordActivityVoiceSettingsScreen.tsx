import { useEffect, useState } from 'react';

import { system } from '@/platform/system';
import { getStoredVoice, setDefaultVoice, speak, stopSpeaking, VoiceIds } from '@/running/speech';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import { SettingsPage } from '@/ui/SettingsPage';

import { loadVoiceOptions, type VoiceOption } from './voiceOptions';

export function RecordActivityVoiceSettingsScreen() {
  const [options, setOptions] = useState<VoiceOption[]>();
  const [selected, setSelected] = useState<string>();
  const [isRestartOpen, setIsRestartOpen] = useState(false);
  const { title, noVoices, systemDefaultLabel, modal } = strings.recordActivitySettings.voice;

  useEffect(() => {
    void loadVoiceOptions().then((found) => {
      setOptions(found);
      setSelected(getStoredVoice()?.voiceId);
    });
  }, []);

  async function choose({ value, name }: VoiceOption) {
    if (value === VoiceIds.System) return setIsRestartOpen(true);
    setSelected(value);
    await setDefaultVoice(value, name);
    stopSpeaking();
    speak(strings.recordFeedback.speakPrepStart);
  }

  function restartWithSystemVoice() {
    void setDefaultVoice(VoiceIds.System, systemDefaultLabel);
    setSelected(VoiceIds.System);
    setIsRestartOpen(false);
    system.restart().catch((error: unknown) => logger.error('The app could not restart', error));
  }

  if (!options) return <AppScreen />;
  if (options.length === 0) {
    return (
      <AppScreen>
        <Center>
          <AppText type="bodyMd">{noVoices}</AppText>
        </Center>
      </AppScreen>
    );
  }
  return (
    <SettingsPage>
      <AppRadioGroup
        labelTop={title}
        options={options}
        value={selected}
        setValue={(_, index) => choose(options[index]!)}
        trackingId="ChangeAudioCueVoice"
      />
      <AppAlertModalV2
        isOpen={isRestartOpen}
        onClose={() => setIsRestartOpen(false)}
        hideCloseBtn
        title={modal.title}
        message={modal.message}
        confirmBtn={{ text: modal.confirm, onPress: restartWithSystemVoice }}
        secondaryBtn={{ text: modal.cancel }}
      />
    </SettingsPage>
  );
}
