import { createIdentity, noAnswer } from './createIdentity';

export type { Identity, IdentitySettings, SocialSignInEvent } from './types';

export const identity = createIdentity({
  // A browser can't follow the app's own links; this page hands the answer over.
  returnLink: () => `${window.location.origin}/return.html`,
  // It fetches the SDK from the server, which phones carry with them.
  loadFailure: noAnswer,
});
