import { useAppClient, useGetCountdownSettingsQuery } from '@/api';
import { saveRecordSettings } from '@/running/questions/saveSettings';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { Cell } from '@/ui/Cell';
import { SettingsPage } from '@/ui/SettingsPage';
import { Toast } from '@/ui/Toast';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { countDownText } from './countDownText';
import { recordSettingsOf } from './recordSettings';

const OPTIONS = [0, 5, 10].map((value) => ({ value, label: countDownText(value) }));

/** How a run begins: when the runner sets off, or after a countdown. */
export function CountdownSettingsScreen() {
  const profile = useGetCountdownSettingsQuery({ fetchPolicy: 'cache-and-network' }).data?.userProfile;
  const client = useAppClient();
  const { startOnMotion, countdownTime } = recordSettingsOf(profile);
  const texts = strings.recordActivitySettings;

  function change(input: { startOnMotion: boolean } | { countdownTime: number }) {
    saveRecordSettings(client, input).catch((error: unknown) => {
      logger.warn('The countdown was not changed', error);
      Toast.show({ type: 'error', text1: strings.common.error });
    });
  }

  return (
    <SettingsPage>
      <Cell>
        <ToggleSwitchCard
          title={texts.startOnMotionTitle}
          infoText={texts.startOnMotionSubtitle}
          isChecked={startOnMotion}
          onToggle={(isOn) => change({ startOnMotion: isOn })}
        />
      </Cell>
      <AppRadioGroup
        labelTop={texts.countdownTimeTitle}
        options={OPTIONS}
        disabledOptions={startOnMotion ? OPTIONS : undefined}
        value={countdownTime}
        setValue={(seconds) => change({ countdownTime: seconds })}
        trackingId="CountdownTimeSelect"
      />
    </SettingsPage>
  );
}
