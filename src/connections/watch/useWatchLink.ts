import { useSyncExternalStore } from 'react';

import { watch } from '@/platform/watch';

/** Whether an Apple Watch is paired, has our app, and is in contact. */
export const useWatchLink = () => useSyncExternalStore(watch.onLink, watch.link, watch.link);
