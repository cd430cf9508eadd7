import { useEffect, useEffectEvent, useState } from 'react';

import { isAndroid } from '@/platform/device';
import { healthConnect } from '@/platform/healthConnect';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { logger } from '@/services/logger';

import {
  calculateHealthConnectPermissionStatus,
  getHealthConnectToggleInfoText,
  HEALTH_CONNECT_PERMISSIONS,
  HealthConnectPermissionStatus as Permission,
  HealthConnectSdkStatus as Sdk,
} from './state';

async function startSdk(): Promise<Sdk> {
  const availability = await healthConnect.availability();
  if (availability === 'unavailable') return Sdk.UNAVAILABLE;
  if (availability === 'needsUpdate') return Sdk.UPDATE_REQUIRED;
  return (await healthConnect.start()) ? Sdk.INITIALIZED : Sdk.INITIALIZATION_FAILED;
}

const readPermissions = async () => calculateHealthConnectPermissionStatus(await healthConnect.granted());

interface HealthConnectState {
  sdk: Sdk;
  permissions: Permission;
}

/** Once started, it stays so until the app ends. */
async function readState({ sdk: known }: HealthConnectState): Promise<HealthConnectState> {
  const sdk = known === Sdk.INITIALIZED ? known : await startSdk();
  const permissions = sdk === Sdk.INITIALIZED ? await readPermissions() : Permission.UNINITIALIZED;
  return { sdk, permissions };
}

/** Whether Health Connect can be used, and what it lets the app read. Untouched where it isn't offered. */
export function useHealthConnect() {
  const isOffered = useFeatureFlags().evaluate({ flag: FeatureFlag.HEALTH_CONNECT_SYNC }) && isAndroid();
  const [state, setState] = useState<HealthConnectState>({
    sdk: Sdk.UNINITIALIZED,
    permissions: Permission.UNINITIALIZED,
  });
  const { sdk, permissions } = state;
  const [visits, setVisits] = useState(0);

  const read = useEffectEvent(() => readState(state));
  useEffect(() => {
    if (!isOffered) return;
    read().then(setState, (error: unknown) => logger.info('Health Connect could not be read', error));
  }, [isOffered, visits]);
  // The runner may have installed it, or changed what they allow, outside the app.
  useOnForeground({ waitTime: 0, onForeground: () => setVisits((count) => count + 1) });

  const setPermissions = (next: Permission) => setState((last) => ({ ...last, permissions: next }));

  async function requestHealthConnectPermissions(): Promise<boolean> {
    try {
      await healthConnect.ask(HEALTH_CONNECT_PERMISSIONS);
      const status = await readPermissions();
      setPermissions(status);
      return status === Permission.AUTHORIZED;
    } catch (error) {
      logger.error('Failed to request health connect permissions: ', error);
      return false;
    }
  }

  async function revokeHealthConnectPermissions(): Promise<void> {
    try {
      await healthConnect.revoke();
      setPermissions(await readPermissions());
    } catch (error) {
      logger.error('Failed to revoke health connect permissions: ', error);
    }
  }

  const isReady = isOffered && sdk === Sdk.INITIALIZED;
  return {
    healthConnectToggleInfoText: isOffered ? getHealthConnectToggleInfoText(sdk, permissions) : '',
    showHealthConnectToggle: isOffered && sdk !== Sdk.UNINITIALIZED && sdk !== Sdk.UNAVAILABLE,
    healthConnectToggleEnabled: isReady,
    healthConnectAuthorized: isReady && permissions === Permission.AUTHORIZED,
    requestHealthConnectPermissions,
    revokeHealthConnectPermissions,
  };
}
