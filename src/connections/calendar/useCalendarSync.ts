import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useAppClient, Watch } from '@/api';
import { useToggleWatch } from '@/running/connections/useToggleWatch';
import { logger } from '@/services/logger';
import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_ACCOUNT_CONNECT_CALENDARS, ROUTE_ACCOUNT_STACK } from '@/services/routes';
import { logConnectWatchEvent } from '@/services/tracking';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

import { waitForCalendar } from './waitForCalendar';

/** Switches the runner's calendar on, waits until it is there, and leads on to where it is used. */
export function useCalendarSync(dismiss: () => void) {
  const client = useAppClient();
  const navigation = useNavigation();
  const { toggle } = useToggleWatch(undefined);
  const [syncLoading, setSyncLoading] = useState(false);
  const isOpen = useRef(false);
  const stopRef = useRef(() => {});
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      stopRef.current();
    };
  }, []);

  function fail(error: unknown) {
    setSyncLoading(false);
    logger.error('Unable to enable calendar syncing', error);
    Toast.hide();
    Toast.show({ type: 'error', text1: strings.connectedApps.calendarEnableError });
  }

  function finish() {
    setSyncLoading(false);
    void logConnectWatchEvent(Watch.Calendar);
    // Whoever has followed a message meanwhile isn't led away from there.
    const isInFront = navigation.isFocused();
    dismiss();
    if (isInFront) navigateTo(navigationRef, ROUTE_ACCOUNT_STACK, { screen: ROUTE_ACCOUNT_CONNECT_CALENDARS });
  }

  const onPressSync = () => {
    setSyncLoading(true);
    logger.info('Enabling calendar syncing');
    toggle({ watch: Watch.Calendar, enable: true }).then(() => {
      // Who has left meanwhile isn't led anywhere.
      if (isOpen.current) stopRef.current = waitForCalendar(client, { onReady: finish, onError: fail });
    }, fail);
  };

  return { syncLoading, onPressSync };
}
