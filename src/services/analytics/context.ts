import { createContext, useContext } from 'react';

import type { Analytics } from './types';

/** Outside the provider everything may be called and nothing happens, so controls work alone. */
const silent: Analytics = {
  track() {},
  async identify() {},
  reset() {},
  flush() {},
  setIterableInitRef() {},
};

export const AnalyticsContext = createContext(silent);

export const useAnalytics = (): Analytics => useContext(AnalyticsContext);
