import { useState } from 'react';

import { permissions } from '@/platform/permissions';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';

export type BlockedKind = 'location' | 'motion' | 'notifications' | 'apple';

interface BlockedAlertProps {
  /** Without one the alert is closed. */
  kind: BlockedKind | undefined;
  onClose: () => void;
}

/** For a permission that the system no longer asks for. */
export function BlockedAlert({ kind, onClose }: BlockedAlertProps) {
  // Its words stay while it fades.
  const [shown, setShown] = useState<BlockedKind>('location');
  if (kind && kind !== shown) setShown(kind);
  const texts = strings.recordActivityPermissions;
  const pressed = (button: string) => ({ name: `ROD: ${shown} "${button}" permissions button pressed` });

  async function openSettings() {
    await permissions.openSettings().catch((error: unknown) => logger.error('Could not open the settings', error));
    onClose();
  }

  return (
    <AppAlertModalV2
      isOpen={!!kind}
      onClose={onClose}
      title={texts[`${shown}BlockedTitle`]}
      message={texts[`${shown}BlockedMessage`]}
      confirmBtn={{ text: texts.blockedBtn, onPress: openSettings, trackingEvent: pressed('open settings') }}
      secondaryBtn={{ text: texts.blockedCancelBtn, trackingEvent: pressed('not now') }}
    />
  );
}
