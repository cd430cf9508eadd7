import { useSyncExternalStore } from 'react';

import { appState } from '../appState';
import { isIOS } from '../environment';

/** iOS also starts the app behind others: for a run's fix, for a workout in Apple Health, for a message. */
let isOpened = !isIOS() || appState.current() !== 'background';
appState.subscribe(({ state }) => {
  isOpened ||= state !== 'background';
});

/** Whether anybody has seen the app since it started. Until then it asks nothing, and counts no visit. */
export const useIsOpened = (): boolean => useSyncExternalStore(appState.subscribe, () => isOpened);
