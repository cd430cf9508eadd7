import domains from 'tlds';

import { common } from '../table/common';
import { isEmail } from './index';
import { type Rule, rule } from './rule';

// Internationalised endings arrive in their ASCII form, which the list doesn't hold. Nobody mistypes one.
const isKnownDomain = (ending: string) => ending.startsWith('xn--') || domains.includes(ending);

/**
 * An address that will be written to: its ending must exist. Apart from the other rules, because the list of endings is
 * larger than all of them and only sign-up needs it.
 */
export const emailSignUpSchema: Rule = rule(
  [
    isEmail,
    (email) => (isKnownDomain(email.slice(email.lastIndexOf('.') + 1).toLowerCase()) ? undefined : common.invalidEmail),
  ],
  common.required,
);
