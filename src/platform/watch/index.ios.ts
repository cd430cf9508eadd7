import { getIsPaired, getIsWatchAppInstalled } from 'react-native-watch-connectivity';

import type { CompanionWatch } from './types';

export type { CompanionWatch } from './types';

export const watch: CompanionWatch = {
  isPaired: getIsPaired,
  isAppInstalled: getIsWatchAppInstalled,
};
