import { useState } from 'react';

import { getStoredVolume, VOLUME_MAP } from '@/running/speech';
import { AUDIO_FEEDBACK_DEVICE_VOLUME, setNumberToMkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { SettingsPage } from '@/ui/SettingsPage';

export function RecordActivityVolumeSettingsScreen() {
  const [volume, setVolume] = useState(getStoredVolume);

  function choose(value: number) {
    setNumberToMkkvStorage(AUDIO_FEEDBACK_DEVICE_VOLUME, value);
    setVolume(value);
  }

  return (
    <SettingsPage>
      <AppRadioGroup
        labelTop={strings.recordActivitySettings.audioVolume.title}
        buttonPosition="right"
        options={VOLUME_MAP}
        value={volume}
        setValue={choose}
        trackingId="ChangedAudioCueVolume"
      />
    </SettingsPage>
  );
}
