import { buildConfig } from '@/platform/buildConfig';

export { isAndroid, isIOS } from '@/platform/device';

/** Anything that isn't production; a build that doesn't say counts as staging. */
export const IS_STAGING = buildConfig('ENVIRONMENT') !== 'prod';
