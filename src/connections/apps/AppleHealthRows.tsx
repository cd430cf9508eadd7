import { useState } from 'react';

import { Watch } from '@/api';
import { isAppleHealthDataAvailable } from '@/connections/appleHealth/isAppleHealthDataAvailable';
import { useAppleWatchSelector } from '@/connections/AppleWatchProvider';
import { RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { HKAuthorizationRequestStatus, useAppleHealthPermissions } from '@/running/connections/appleHealthPermissions';
import { useToggleWatch } from '@/running/connections/useToggleWatch';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { logConnectWatchEvent } from '@/services/tracking';
import { strings } from '@/text';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { AppleHealthAlert } from '../watch/PermissionAlerts';
import type { ConnectedRunner } from './connectedApps';

const texts = strings.syncAppleWatchPermissions;
const TOAST_MS = 3000;

/** The permission to use Apple Health, and the import of the runs that are saved there. */
export function AppleHealthRows({ runner }: { runner: ConnectedRunner | undefined }) {
  const { codBlack } = useThemeColors();
  const [status, request] = useAppleHealthPermissions();
  const canImport = useFeatureFlags().evaluate({ flag: FeatureFlag.APPLE_HEALTH_PERMISSIONS });
  const syncFromAppleFitness = useAppleWatchSelector((value) => value.syncFromAppleFitness);
  const { toggle } = useToggleWatch(runner?.id);
  const [isAlertOpen, setIsAlertOpen] = useState(false);
  const isAuthorised = status === HKAuthorizationRequestStatus.unnecessary;
  const isImporting = !!runner?.appleFitness?.enabled;

  const authorise = () =>
    request().catch((error: unknown) => {
      logger.info('[ERROR] Cannot grant permissions!', error);
      setIsAlertOpen(true);
    });

  async function startImport() {
    if (!(await isAppleHealthDataAvailable())) return setIsAlertOpen(true);
    await toggle({ watch: Watch.AppleFitness, enable: true });
    await syncFromAppleFitness();
    void logConnectWatchEvent(Watch.AppleFitness);
  }

  const stopImport = () =>
    toggle(
      { watch: Watch.AppleFitness, enable: false },
      { appleFitness: { __typename: 'ServiceSwitch', enabled: false } },
    );

  const toggleImport = () =>
    (isImporting ? stopImport() : startImport()).catch((error: unknown) => {
      logger.info('Failed to toggle apple fitness app', error);
      Toast.show({ type: 'error', text1: strings.connectedApps.appleFitnessError, visibilityTime: TOAST_MS });
    });

  return (
    <>
      <ToggleSwitchCard
        title={texts.appleHealth}
        icon={<RecordTypeIcon type="APPLE_FITNESS" size={SPACING.s24} fill={codBlack} />}
        infoText={isAuthorised ? texts.appleHealthInfo : undefined}
        isChecked={isAuthorised}
        isDisabled={isAuthorised}
        isContainerTop={canImport}
        onToggle={authorise}
      />
      {canImport && (
        <ToggleSwitchCard
          title={texts.appleFitness}
          isChecked={isImporting}
          isDisabled={!isAuthorised || !runner}
          isContainerBottom
          onToggle={toggleImport}
        />
      )}
      <AppleHealthAlert isOpen={isAlertOpen} onClose={() => setIsAlertOpen(false)} />
    </>
  );
}
