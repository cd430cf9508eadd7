import type { AuthContextValue } from './authRef';
import { createSelectorContext } from './selectorContext';

/** Filled by the authentication provider; here, so that shared controls can read who is signed in. */
export const [AuthContext, useAuthSelector] = createSelectorContext<AuthContextValue>('Auth');
