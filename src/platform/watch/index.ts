import type { CompanionWatch } from './types';

export type * from './types';

const NO_LINK = { isPaired: false, isAppInstalled: false, isReachable: false };
const never = () => () => {};

export const watch: CompanionWatch = {
  link: () => NO_LINK,
  onLink: never,
  sendContext() {},
  onMessage: never,
  onTrouble: never,
  hasHeadphones: () => false,
};
