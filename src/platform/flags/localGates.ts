/** Builds for the local backend show the whole app: every gate is on, unless it stands here. */
export const localGates: Record<string, boolean> = {
  strength_v2: false,
  health_connect_sync: false,
  view_community_user_details: false,
};

export const localGate = (name: string): boolean => localGates[name] ?? true;
