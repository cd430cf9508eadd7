import { createIdentity } from './createIdentity';

export type { Identity, IdentitySettings, SocialSignInEvent } from './types';

export const identity = createIdentity();
