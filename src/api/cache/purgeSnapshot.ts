import { API_CACHE, API_CACHE_STEPS, deleteFromMkkvStorage } from '@/services/store';

/** The next client starts with an empty cache. While a client lives on, reset its cache instead. */
export function purgeSnapshot(): void {
  deleteFromMkkvStorage(API_CACHE);
  deleteFromMkkvStorage(API_CACHE_STEPS);
}
