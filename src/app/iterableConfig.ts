import type { MarketingConfig } from '@/platform/marketing';

/** The three builds' own schemes, beside ordinary web links. Its link handler comes with the navigation. */
export const iterableConfig: MarketingConfig = {
  allowedProtocols: ['https', 'com.mosswing.dev', 'com.mosswing.staging', 'com.mosswing.prod'],
};
