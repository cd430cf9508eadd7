import { useState } from 'react';

import { Watch } from '@/api';
import { useHealthConnectSelector } from '@/connections/HealthConnectProvider';
import { useToggleWatch } from '@/running/connections/useToggleWatch';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { Icon } from '@/ui/Icon';
import { useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import type { ConnectedRunner } from './connectedApps';

const texts = strings.connectedApps.healthConnect;
const TOAST_MS = 3000;

/** Android's store of health data. */
export function HealthConnectRow({ runner }: { runner: ConnectedRunner | undefined }) {
  const { codBlack } = useThemeColors();
  const health = useHealthConnectSelector((value) => value);
  const { toggle } = useToggleWatch(runner?.id);
  const [isAlertOpen, setIsAlertOpen] = useState(false);
  const isOn = health.healthConnectAuthorized && !!runner?.healthConnect?.enabled;

  const setEnabled = (enable: boolean) =>
    toggle(
      { watch: Watch.HealthConnect, enable },
      { healthConnect: { __typename: 'ServiceSwitch', enabled: enable } },
    ).catch((error: unknown) => {
      logger.info('Failed to toggle Health Connect', error);
      Toast.show({ type: 'error', text1: strings.common.error });
    });

  async function enable() {
    if (health.healthConnectAuthorized || (await health.requestHealthConnectPermissions())) return setEnabled(true);
    Toast.show({ type: 'error', text1: texts.permissionRequestErrorMessage, visibilityTime: TOAST_MS });
  }

  function disable() {
    void health.revokeHealthConnectPermissions();
    void setEnabled(false);
    setIsAlertOpen(false);
  }

  return (
    <>
      <ToggleSwitchCard
        title={texts.healthConnect}
        icon={<Icon name="heart" color={codBlack} />}
        infoText={health.healthConnectToggleInfoText || undefined}
        isChecked={isOn}
        isDisabled={!health.healthConnectToggleEnabled || !runner}
        onToggle={() => (isOn ? setIsAlertOpen(true) : void enable())}
      />
      <AppAlertModalV2
        isOpen={isAlertOpen}
        onClose={() => setIsAlertOpen(false)}
        title={texts.disableModalTitle}
        message={texts.disableModalPrompt}
        confirmBtn={{
          text: strings.common.disable,
          onPress: disable,
          trackingEvent: { name: 'Health Connect Disable Pressed' },
        }}
        secondaryBtn={{ text: strings.common.cancel }}
      />
    </>
  );
}
