import { useState } from 'react';

import { useGetRecordActivityPermissionInfoQuery } from '@/api';
import { HKAuthorizationRequestStatus, useAppleHealthPermissions } from '@/running/connections/appleHealthPermissions';
import { ToggleCard } from '@/running/connections/ToggleCard';
import { useConnectStrava } from '@/running/connections/useConnectStrava';
import { logger } from '@/services/logger';
import { strings } from '@/text';

import { recordActivityPermissionScreenTestIDs as testIDs } from './testIDs';

const texts = strings.recordActivityPermissions;

export function AppleHealthCard({ onRefused }: { onRefused: () => void }) {
  const [status, request] = useAppleHealthPermissions();

  const ask = () =>
    request().catch((error: unknown) => {
      logger.info('[ERROR] Cannot grant permissions!', error);
      onRefused();
    });

  return (
    <ToggleCard
      title={texts.appleHealth}
      subtitle={texts.appleSubtitle}
      isOptional
      isChecked={status === HKAuthorizationRequestStatus.unnecessary}
      onToggleSwitch={ask}
    />
  );
}

export function StravaCard() {
  const profile = useGetRecordActivityPermissionInfoQuery().data?.userProfile;
  const connectStrava = useConnectStrava(profile?.id);
  // It stays on after a success, for a profile that couldn't be loaded.
  const [isConnecting, setIsConnecting] = useState(false);
  const isChecked = isConnecting || !!profile?.stravaToken;

  async function connect() {
    if (isChecked) return;
    setIsConnecting(true);
    setIsConnecting((await connectStrava()) === 'connected');
  }

  return (
    <ToggleCard
      title={texts.strava}
      subtitle={texts.stravaSubtitle}
      isOptional
      isChecked={isChecked}
      onToggleSwitch={connect}
      testID={testIDs.toggle.strava}
    />
  );
}
