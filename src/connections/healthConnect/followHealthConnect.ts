import { healthConnect } from '@/platform/healthConnect';
import { appState } from '@/services/appState';
import { logger } from '@/services/logger';

import {
  calculateHealthConnectPermissionStatus,
  getHealthConnectToggleInfoText,
  HEALTH_CONNECT_PERMISSIONS,
  HealthConnectPermissionStatus as Permission,
  HealthConnectSdkStatus as Sdk,
} from './state';

export interface HealthConnectContextValue {
  healthConnectToggleInfoText: string;
  showHealthConnectToggle: boolean;
  healthConnectToggleEnabled: boolean;
  healthConnectAuthorized: boolean;
  /** Whether the app may then read all that it needs. */
  requestHealthConnectPermissions(): Promise<boolean>;
  revokeHealthConnectPermissions(): Promise<void>;
}

async function startSdk(): Promise<Sdk> {
  const availability = await healthConnect.availability();
  if (availability === 'unavailable') return Sdk.UNAVAILABLE;
  if (availability === 'needsUpdate') return Sdk.UPDATE_REQUIRED;
  return (await healthConnect.start()) ? Sdk.INITIALIZED : Sdk.INITIALIZATION_FAILED;
}

/** Tells whether Health Connect can be used and what it lets the app read, now and after each change. */
export function followHealthConnect(onChange: (value: HealthConnectContextValue) => void): () => void {
  let sdk: Sdk = Sdk.UNINITIALIZED;
  let permissions: Permission = Permission.UNINITIALIZED;

  function tell() {
    const isReady = sdk === Sdk.INITIALIZED;
    onChange({
      healthConnectToggleInfoText: getHealthConnectToggleInfoText(sdk, permissions),
      showHealthConnectToggle: sdk !== Sdk.UNINITIALIZED && sdk !== Sdk.UNAVAILABLE,
      healthConnectToggleEnabled: isReady,
      healthConnectAuthorized: isReady && permissions === Permission.AUTHORIZED,
      requestHealthConnectPermissions,
      revokeHealthConnectPermissions,
    });
  }

  async function readPermissions() {
    permissions = calculateHealthConnectPermissionStatus(await healthConnect.granted());
    tell();
  }

  async function refresh() {
    try {
      // Once started, it stays so until the app ends.
      if (sdk !== Sdk.INITIALIZED) sdk = await startSdk();
      if (sdk === Sdk.INITIALIZED) await readPermissions();
      else tell();
    } catch (error) {
      logger.info('Health Connect could not be read', error);
      // The runner can still ask for the permissions.
      tell();
    }
  }

  async function requestHealthConnectPermissions() {
    try {
      await healthConnect.ask(HEALTH_CONNECT_PERMISSIONS);
      await readPermissions();
      return permissions === Permission.AUTHORIZED;
    } catch (error) {
      logger.error('Failed to request health connect permissions: ', error);
      return false;
    }
  }

  async function revokeHealthConnectPermissions() {
    try {
      await healthConnect.revoke();
      await readPermissions();
    } catch (error) {
      logger.error('Failed to revoke health connect permissions: ', error);
    }
  }

  void refresh();
  // The runner may have installed it, or changed what they allow, outside the app.
  return appState.subscribe(({ state, previous }) => {
    if (state === 'active' && previous !== 'active') void refresh();
  });
}
