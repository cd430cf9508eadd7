import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { GarminPermissions, Watch } from '@/api';
import { clock } from '@/platform/clock';
import { RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { openGarminAuthBrowser } from '@/running/connections/garmin';
import { useToggleWatch } from '@/running/connections/useToggleWatch';
import { attempt } from '@/services/guarded';
import { AFTER_FOCUS_MS } from '@/services/hooks/useOnReturn';
import { useTimeout } from '@/services/hooks/useTimeout';
import { logger } from '@/services/logger';
import { GARMIN_AUTH_MIGRATION_LAST_SEEN, getStringFromMkkvStorage, MkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { ONE_DAY_MS } from '@/text/time';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import type { History } from './useHistory';

const QUIET_MS = 7 * ONE_DAY_MS;
/** iOS opens no browser while a dialog is still closing. */
const BROWSER_DELAY_MS = 750;

/**
 * Every check counts as a sighting, so only a runner who has stayed away for a week is asked again. Throws on a full
 * phone, which would ask at every visit.
 */
function takeTurn(now: number): boolean {
  const lastSeen = getStringFromMkkvStorage(GARMIN_AUTH_MIGRATION_LAST_SEEN);
  MkkvStorage.set(GARMIN_AUTH_MIGRATION_LAST_SEEN, String(new Date(clock.now())));
  return !lastSeen || now - Date.parse(lastSeen) >= QUIET_MS;
}

/** Asks those who connected Garmin before it could send activities to connect it again. */
export function GarminReconnectPrompt({ profile, now }: Pick<History, 'profile' | 'now'>) {
  const { codBlack } = useThemeColors();
  const [isOpen, setIsOpen] = useState(false);
  const browserTimerRef = useTimeout();
  const isFocused = useIsFocused();
  const userId = profile?.id;
  const { toggle, loading } = useToggleWatch(userId);
  const lacksPermission =
    !!profile?.garminToken?.accessToken && !profile.garminPermissions?.includes(GarminPermissions.ActivityExport);

  useEffect(() => {
    if (!isFocused || !lacksPermission) return;
    const timer = clock.setTimeout(() => {
      if (!attempt('Taking a turn', () => takeTurn(now))) return;
      logger.info('Ask user to re-auth with Garmin');
      setIsOpen(true);
    }, AFTER_FOCUS_MS);
    return () => clock.clearTimeout(timer);
  }, [isFocused, lacksPermission, now]);

  const reconnect = () =>
    toggle({ watch: Watch.Garmin, enable: false }, { garminToken: null, garminPermissions: null }, [
      'GetAllActivitiesByDate',
    ]).then(
      () => {
        setIsOpen(false);
        browserTimerRef.current = clock.setTimeout(() => void openGarminAuthBrowser(userId), BROWSER_DELAY_MS);
      },
      (error: unknown) => {
        logger.error('Failed to disconnect Garmin', error);
        Toast.show({ type: 'error', text1: strings.common.error });
      },
    );

  const { garminPermissionsTitle, garminPermissionsMessage, garminReconnectBtn } = strings.activitiesHomeScreen;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={() => setIsOpen(false)}
      title={garminPermissionsTitle}
      message={garminPermissionsMessage}
      customIcon={<RecordTypeIcon type="GARMIN" size={SPACING.s56} fill={codBlack} />}
      confirmBtn={{ text: garminReconnectBtn, onPress: reconnect, loading }}
    />
  );
}
