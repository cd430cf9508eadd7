import { buildConfig } from '@/platform/buildConfig';
import { simulatedDevice } from '@/platform/simulator';

import type { AuthOperations } from './session/types';

/** Lets the panel beside the simulated phone sign a ready-made account in with one press. */
export function offerPanelSignIn({ signIn, signOut }: AuthOperations): void {
  if (!buildConfig('LOCAL_BACKEND')) return;
  simulatedDevice.signIn = async (username, password) => {
    await signOut();
    await signIn({ username, password });
  };
}
