import { serviceUrl } from '@/services/addresses';

/** Where the race pictures are kept. */
export const BASE_IMAGE_CDN_ROUTE = `${serviceUrl('RACE_IMAGE_URL')}/race_images/app/`;

export const getRaceImageURIFromName = (name: string | null | undefined): { uri: string } | undefined =>
  name ? { uri: `${BASE_IMAGE_CDN_ROUTE}${name}.jpg` } : undefined;
