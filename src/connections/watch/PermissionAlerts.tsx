import { openLink } from '@/services/links';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';

const texts = strings.syncAppleWatchPermissions;

interface PermissionAlertProps {
  isOpen: boolean;
  onClose: () => void;
}

async function openSettings(onClose: () => void) {
  await openLink('App-Prefs:', 'app-settings:');
  onClose();
}

/** Only the system's settings can still give access to Apple Health. */
export const AppleHealthAlert = ({ isOpen, onClose }: PermissionAlertProps) => (
  <AppAlertModalV2
    isOpen={isOpen}
    onClose={onClose}
    title={texts.healthPermissionsErrorTitle}
    message={texts.healthPermissionsErrorMessage}
    confirmBtn={{
      text: texts.settings,
      onPress: () => void openSettings(onClose),
      trackingEvent: { name: 'Health Settings Pressed' },
    }}
    secondaryBtn={{ text: texts.notNow, trackingEvent: { name: 'Health Not Now Pressed' } }}
  />
);

/** The same for the runner's location. */
export const LocationAlert = ({ isOpen, onClose }: PermissionAlertProps) => (
  <AppAlertModalV2
    isOpen={isOpen}
    onClose={onClose}
    title={texts.locationPermissionsErrorTitle}
    message={texts.locationPermissionsMessage}
    confirmBtn={{
      text: texts.settings,
      onPress: () => void openSettings(onClose),
      trackingEvent: { name: 'Sync watches "open settings" pressed for location prompt' },
    }}
    secondaryBtn={{
      text: texts.notNow,
      trackingEvent: { name: 'Sync watches "not now" pressed for location prompt' },
    }}
  />
);
