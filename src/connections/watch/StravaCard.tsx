import { useState } from 'react';

import { type GetRecordActivityPermissionInfoQuery, Watch } from '@/api';
import { ToggleCard } from '@/running/connections/ToggleCard';
import { useConnectStrava } from '@/running/connections/useConnectStrava';
import { useToggleWatch } from '@/running/connections/useToggleWatch';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { Toast } from '@/ui/Toast';

const { syncAppleWatchPermissions, connectedApps: texts } = strings;

/** Optional beside the watch: its runs can go on to Strava. */
export function StravaCard({ runner }: { runner: GetRecordActivityPermissionInfoQuery['userProfile'] | undefined }) {
  const connect = useConnectStrava(runner?.id);
  const { toggle, loading } = useToggleWatch(runner?.id);
  const [alert, setAlert] = useState<'disconnect' | 'scopes'>();
  const close = () => setAlert(undefined);

  async function press() {
    if (runner?.stravaToken) return setAlert('disconnect');
    if ((await connect()) === 'lacksScopes') setAlert('scopes');
  }

  async function disconnect() {
    close();
    try {
      await toggle({ watch: Watch.Strava, enable: false }, { stravaToken: null });
    } catch (error) {
      logger.error('Unable to remove Strava tokens from DB', error);
      Toast.hide();
      Toast.show({ type: 'error', text1: texts.stravaError });
    }
  }

  return (
    <>
      <ToggleCard
        title={syncAppleWatchPermissions.strava}
        subtitle={syncAppleWatchPermissions.stravaSubtitle}
        isChecked={!!runner?.stravaToken}
        isDisabled={!runner}
        onToggleSwitch={press}
      />
      <AppAlertModalV2
        isOpen={alert === 'disconnect'}
        onClose={close}
        message={texts.alertStravaDeleteMessage}
        confirmBtn={{
          text: texts.alertConfirmBtn,
          onPress: disconnect,
          loading,
          trackingEvent: { name: 'Strava Switch Off Pressed' },
        }}
        secondaryBtn={{ text: texts.alertNotNow, onPress: close, trackingEvent: { name: 'Strava Not Now Pressed' } }}
      />
      <AppAlertModalV2
        isOpen={alert === 'scopes'}
        onClose={close}
        message={texts.alertStravaScopesMessage}
        confirmBtn={{ text: texts.goBack, onPress: close, trackingEvent: { name: 'Strava Scopes Go Back Pressed' } }}
      />
    </>
  );
}
