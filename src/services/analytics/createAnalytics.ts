import { productAnalytics } from '@/platform/analytics';
import { marketing } from '@/platform/marketing';
import { supportChat } from '@/platform/supportChat';

import type { FeatureFlags } from '../flags';
import { logger } from '../logger';
import type { Analytics } from './types';

/** The marketing service takes no other characters in a name. */
const cleanName = (name: string) => name.replace(/[^A-Za-z0-9\-_ ]/g, '');

/** One call for all services that want to know what a runner does. None of their failures reaches the caller. */
export function createAnalytics(logFeatureFlagEvent: FeatureFlags['logFeatureFlagEvent']): Analytics {
  let isMarketingReady = false;
  /** Whom the marketing service sends its messages to: null for nobody, undefined while that isn't known. */
  let marketingUser: string | null | undefined;

  function setMarketingUser(id: string | null) {
    marketingUser = id;
    if (isMarketingReady) marketing.setUserId(id);
  }

  function setTrait(trait: string, value: unknown) {
    if (trait === 'email') {
      productAnalytics.setProfile('$email', value);
    } else if (trait === 'name') {
      productAnalytics.setProfile('$name', value);
      productAnalytics.setProfile('firstName', value);
      return;
    } else {
      productAnalytics.setProfile(trait, value);
    }
    if (isMarketingReady) marketing.updateUser({ [trait]: value });
  }

  return {
    track(name, properties, toChat = false, toExperiments = false) {
      try {
        productAnalytics.track(name, properties);
        if (toChat) {
          supportChat
            .logEvent(name, properties)
            .catch((error: unknown) => logger.error('Support chat refused an event', error));
        }
        if (toExperiments) logFeatureFlagEvent(name, undefined, properties ?? {});
        if (isMarketingReady) marketing.track(cleanName(name), properties);
      } catch (error) {
        logger.error('Error tracking event: ', error);
      }
    },
    async identify(userId, traits = {}) {
      try {
        productAnalytics.setProfile('distinct_id', userId);
        await productAnalytics.identify(userId);
        setMarketingUser(userId);
        Object.entries(traits).forEach(([trait, value]) => setTrait(trait, value));
      } catch (error) {
        logger.error('Error identifying user: ', error);
      }
    },
    reset() {
      productAnalytics.reset();
      setMarketingUser(null);
    },
    flush: () => productAnalytics.flush(),
    setIterableInitRef(ready) {
      isMarketingReady = ready;
      // The runner is known before the service has started.
      if (marketingUser !== undefined) setMarketingUser(marketingUser);
    },
  };
}
