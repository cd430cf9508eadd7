export type Permission = 'camera' | 'notifications' | 'photoLibrary' | 'readImages' | 'readStorage' | 'writeStorage';

/** "limited": some photos only. "blocked": the system won't ask again, only its settings can change it. */
export type PermissionOutcome = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

/** iOS knows the camera and the photo library, Android all but the photo library. */
export interface Permissions {
  /** Shows the system's prompt when there is one to show. */
  ask(permission: Permission): Promise<PermissionOutcome>;
}
