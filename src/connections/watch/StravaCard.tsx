import { useState } from 'react';

import type { GetRecordActivityPermissionInfoQuery } from '@/api';
import { ToggleCard } from '@/running/connections/ToggleCard';
import { useConnectStrava } from '@/running/connections/useConnectStrava';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';

import { DisconnectAlert } from '../apps/DisconnectAlert';

const { syncAppleWatchPermissions, connectedApps: texts } = strings;

/** Optional beside the watch: its runs can go on to Strava. */
export function StravaCard({ runner }: { runner: GetRecordActivityPermissionInfoQuery['userProfile'] | undefined }) {
  const connect = useConnectStrava(runner?.id);
  const [alert, setAlert] = useState<'disconnect' | 'scopes'>();
  const close = () => setAlert(undefined);

  async function press() {
    if (runner?.stravaToken) return setAlert('disconnect');
    if ((await connect()) === 'lacksScopes') setAlert('scopes');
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
      {runner && (
        <DisconnectAlert
          userId={runner.id}
          service={alert === 'disconnect' ? 'Strava' : undefined}
          onClose={close}
          hidesTitle
        />
      )}
      <AppAlertModalV2
        isOpen={alert === 'scopes'}
        onClose={close}
        message={texts.alertStravaScopesMessage}
        confirmBtn={{ text: texts.goBack, onPress: close, trackingEvent: { name: 'Strava Scopes Go Back Pressed' } }}
      />
    </>
  );
}
