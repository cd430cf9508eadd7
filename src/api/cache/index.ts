import { InMemoryCache } from '@apollo/client';

import { possibleTypes } from '../generated/possibleTypes';
import { typePolicies } from './typePolicies';

export { purgeSnapshot } from './purgeSnapshot';

/** The app's cache. It tells one listener of every change, which the client itself offers no way to hear. */
export class AppCache extends InMemoryCache {
  onChange?: () => void;

  constructor() {
    super({ possibleTypes, typePolicies });
  }

  /** Providers stay mounted over a sign-out, so what they watch must stay watched. */
  override reset() {
    return super.reset();
  }

  protected override broadcastWatches(options?: Parameters<InMemoryCache['broadcastWatches']>[0]) {
    super.broadcastWatches(options);
    this.onChange?.();
  }
}
