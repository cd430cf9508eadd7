import type { AuthOperations } from './session/types';

/** Phones have no panel beside them. */
export const offerPanelSignIn = (_auth: AuthOperations) => {};
