import { createIdentity } from './createIdentity';

export type { Identity, IdentitySettings, SocialProvider, SocialSignInEvent } from './types';

/** A browser can't follow the app's own links; this page hands the answer over. */
export const identity = createIdentity(() => `${window.location.origin}/return.html`);
