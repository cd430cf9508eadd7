import { createIdentity } from './createIdentity';

export type { Identity, IdentitySettings, SocialProvider, SocialSignInEvent } from './types';

export const identity = createIdentity();
