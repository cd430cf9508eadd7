export type Permission =
  | 'bluetooth'
  | 'camera'
  | 'locationAlways'
  | 'locationInUse'
  | 'motion'
  | 'notifications'
  | 'photoLibrary'
  | 'readStorage'
  | 'writeStorage';

/**
 * "limited": some photos only, or a rough position. "blocked": the system won't ask again, only its settings can change
 * it. "unavailable": the phone has no such permission.
 */
export type PermissionOutcome = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

/**
 * iOS knows camera, location, motion and the photo library, and asks for Bluetooth by itself; Android knows all but the
 * library and location at all times.
 */
export interface Permissions {
  /** Shows nothing. Android tells that one is blocked only when it is asked for. */
  check(permission: Permission): Promise<PermissionOutcome>;
  /** Shows the system's prompt when there is one to show. */
  ask(permission: Permission): Promise<PermissionOutcome>;
  /** The app's page in the system's settings. */
  openSettings(): Promise<void>;
}
