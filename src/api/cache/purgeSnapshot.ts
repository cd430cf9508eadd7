import { API_CACHE, deleteFromMkkvStorage } from '@/services/store';

/** The next client starts with an empty cache, and asks the server for everything. */
export const purgeSnapshot = (): void => deleteFromMkkvStorage(API_CACHE);
