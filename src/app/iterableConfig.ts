import { buildConfig } from '@/platform/buildConfig';
import type { MarketingConfig } from '@/platform/marketing';

const schemes = buildConfig('APP_URL_SCHEMES')?.match(/[^,\s]+/g) ?? [];

/** The builds' own schemes, beside ordinary web links. Its link handler comes with the navigation. */
export const iterableConfig: MarketingConfig = {
  allowedProtocols: ['https', ...schemes],
};
