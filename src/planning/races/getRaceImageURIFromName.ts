import { buildConfig } from '@/platform/buildConfig';

/** Where the race pictures are kept. */
export const BASE_IMAGE_CDN_ROUTE = `https://${buildConfig('RACE_IMAGE_HOST')}/race_images/app/`;

export const getRaceImageURIFromName = (name: string | null | undefined): { uri: string } | undefined =>
  name ? { uri: `${BASE_IMAGE_CDN_ROUTE}${name}.jpg` } : undefined;
