/** "needsUpdate": the app behind it has to be installed or updated. */
export type HealthConnectAvailability = 'unavailable' | 'needsUpdate' | 'available';

export interface HealthConnectPermission {
  recordType: string;
  accessType: string;
}

/** Android's store of health data. Other systems have none. */
export interface HealthConnect {
  availability(): Promise<HealthConnectAvailability>;
  /** Has to come before everything below; false when it couldn't. */
  start(): Promise<boolean>;
  granted(): Promise<HealthConnectPermission[]>;
  /** Shows the system's screen. */
  ask(permissions: readonly HealthConnectPermission[]): Promise<void>;
  /** Takes back all that the runner has allowed the app. The system may wait with it until the app is closed. */
  revoke(): Promise<void>;
}
