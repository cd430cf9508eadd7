import { StackActions } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { useAppClient } from '@/api';
import { ROUTE_CONNECTED_APPS_SETUP_STACK } from '@/services/routes';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';

/**
 * Closes the setup, and has the connections read anew. A screen may have opened above it meanwhile, as the way back from
 * Garmin does, so it is taken out wherever it lies by then.
 */
export function useDismissSetup(navigation: ScreenNavigation): () => void {
  const client = useAppClient();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  return () => {
    // The runner has closed it by hand.
    if (!isOpen.current) return;
    void client.refetch(['GetConnecetdAppsInfo']).catch(() => {});
    const account = navigation.getParent();
    const state = account?.getState();
    const setup = state?.routes.findLast(({ name }) => name === ROUTE_CONNECTED_APPS_SETUP_STACK);
    if (account && state && setup && state.routes[0] !== setup)
      account.dispatch({ ...StackActions.pop(), source: setup.key, target: state.key });
    else navigation.goBack();
  };
}
