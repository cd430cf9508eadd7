import { useEffect, useRef, useState } from 'react';

import { type RefetchList, Watch } from '@/api';
import { type ShownConnections, useToggleWatch } from '@/running/connections/useToggleWatch';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { Toast } from '@/ui/Toast';

const { connectedApps: texts, connectCalendarApp, common } = strings;

interface Disconnection {
  title: string;
  message: string;
  events: { confirm: string; notNow: string };
  /** Nothing of it is left on the runner's record. */
  cleared: ShownConnections;
  refetches?: RefetchList;
  /** The alert stays until the server has answered. */
  waits?: boolean;
  /** Logged when it begins. */
  start?: string;
  failure: { log: string; toast: string; visibilityTime?: number };
}

const eventsOf = (name: string) => ({ confirm: `${name} Switch Off Pressed`, notNow: `${name} Not Now Pressed` });

const linkedCalendar = (name: 'GoogleCalendar' | 'OutlookCalendar', cleared: ShownConnections): Disconnection => ({
  title: connectCalendarApp.disconnectTitle,
  message: connectCalendarApp.disconnectMessage,
  events: { confirm: 'Disconnect Calendar Pressed', notNow: 'Cancel Disconnect Calendar Pressed' },
  cleared,
  start: 'Disabling calendar sync',
  failure: { log: `Unable to disable ${name}`, toast: texts.calendarDisableError },
});

/** The services that a runner connects on a page of its own, and how each is let go. */
const DISCONNECTIONS = {
  Strava: {
    title: texts.alertStravaDeleteTitle,
    message: texts.alertStravaDeleteMessage,
    events: eventsOf('Strava'),
    cleared: { stravaToken: null },
    failure: { log: 'Unable to remove Strava tokens from DB', toast: texts.stravaError },
  },
  Calendar: {
    title: texts.alertCalendarSyncDisableTitle,
    message: texts.alertCalendarSyncDisableMessage,
    events: { confirm: 'Calendar Syncing Switch Off Pressed', notNow: 'Calendar Syncing switch Not Now Pressed' },
    cleared: { calendarSyncing: null },
    failure: { log: 'Unable to disable calendar syncing', toast: texts.calendarDisableError },
  },
  Garmin: {
    title: texts.alertGarminDeleteTitle,
    message: texts.alertGarminDeleteMessage,
    events: eventsOf('Garmin'),
    cleared: { garminToken: null, garminPermissions: null },
    refetches: ['GetAllActivitiesByDate'],
    waits: true,
    failure: { log: 'Failed to delete Garmin watch for user', toast: common.error, visibilityTime: 3000 },
  },
  Coros: {
    title: texts.alertCorosDeleteTitle,
    message: texts.alertCorosDeleteMessage,
    events: eventsOf('Coros'),
    cleared: { corosToken: null },
    failure: { log: 'Unable to remove Coros tokens from DB', toast: texts.corosError },
  },
  Fitbit: {
    title: texts.alertFitbitDeleteTitle,
    message: texts.alertFitbitDeleteMessage,
    events: eventsOf('Fitbit'),
    cleared: { fitbitToken: null },
    refetches: ['GetAllActivitiesByDate'],
    failure: { log: 'Unable to remove Fitbit tokens from DB', toast: common.error, visibilityTime: 3000 },
  },
  Suunto: {
    title: texts.alertSuuntoDeleteTitle,
    message: texts.alertSuuntoDeleteMessage,
    events: eventsOf('Suunto'),
    cleared: { suuntoToken: null },
    refetches: ['GetAllActivitiesByDate'],
    failure: { log: 'Unable to remove Suunto tokens from DB', toast: common.error, visibilityTime: 3000 },
  },
  GoogleCalendar: linkedCalendar('GoogleCalendar', { googleCalendarToken: null }),
  OutlookCalendar: linkedCalendar('OutlookCalendar', { outlookCalendarToken: null }),
} satisfies Record<string, Disconnection>;

export type DisconnectableService = keyof typeof DISCONNECTIONS;

interface DisconnectAlertProps {
  userId: string;
  /** The service to let go; none while the alert is closed. */
  service: DisconnectableService | undefined;
  onClose: () => void;
  /** The message names the service, too. */
  hidesTitle?: boolean;
}

/** Asks before a service is disconnected, and does it. */
export function DisconnectAlert({ userId, service, onClose, hidesTitle }: DisconnectAlertProps) {
  // Its words stay while it fades out.
  const [shown, setShown] = useState<DisconnectableService>('Strava');
  if (service && service !== shown) setShown(service);
  const { title, message, events, cleared, refetches, waits, start, failure }: Disconnection = DISCONNECTIONS[shown];
  const { toggle } = useToggleWatch(userId);
  const [isWaiting, setIsWaiting] = useState(false);
  const open = useRef(service);
  useEffect(() => void (open.current = service), [service]);

  async function disconnect() {
    if (waits) setIsWaiting(true);
    else onClose();
    logger.info(start ?? `Removing ${shown} tokens from Users DB`);
    try {
      await toggle({ watch: Watch[shown], enable: false }, cleared, refetches);
    } catch (error) {
      logger.error(failure.log, error);
      Toast.hide();
      Toast.show({ type: 'error', text1: failure.toast, visibilityTime: failure.visibilityTime });
    }
    if (!waits) return;
    setIsWaiting(false);
    // The runner may have closed it meanwhile, and opened another service's.
    if (open.current === shown) onClose();
  }

  return (
    <AppAlertModalV2
      isOpen={!!service}
      onClose={onClose}
      title={hidesTitle ? undefined : title}
      message={message}
      confirmBtn={{
        text: texts.alertConfirmBtn,
        onPress: disconnect,
        loading: waits && isWaiting,
        trackingEvent: { name: events.confirm },
      }}
      secondaryBtn={{ text: texts.alertNotNow, trackingEvent: { name: events.notNow } }}
    />
  );
}
