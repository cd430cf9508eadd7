import { useEffect, useEffectEvent, useState } from 'react';

import { type Permission, type PermissionOutcome, permissions } from '@/platform/permissions';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { logger } from '@/services/logger';

import { LOC_ALWAYS_PERMISSION, LOC_WHEN_USE_PERMISSION, MOTION_PERMISSION } from './permissions';

async function checkAndLog(permission: Permission, name: string) {
  const outcome = await permissions.check(permission);
  logger.info(`${name} check`, outcome);
  return outcome;
}

/** Either level is enough to record. */
async function checkLocation() {
  const always = await checkAndLog(LOC_ALWAYS_PERMISSION, 'LOCATION_ALWAYS');
  const outcome = always === 'granted' ? always : await checkAndLog(LOC_WHEN_USE_PERMISSION, 'LOCATION_WHEN_IN_USE');
  logger.info('Check Location Permission result: ', outcome);
  return outcome;
}

const NEEDS = {
  Location: { permission: LOC_WHEN_USE_PERMISSION, check: checkLocation },
  Motion: { permission: MOTION_PERMISSION, check: () => checkAndLog(MOTION_PERMISSION, 'MOTION') },
  Notification: { permission: 'notifications', check: () => checkAndLog('notifications', 'NOTIFICATIONS') },
} as const;

/** One permission of the checklist. It is checked at first, and again when the runner comes back from the settings. */
export function usePermission(name: keyof typeof NEEDS, onBlocked?: () => void) {
  const [outcome, setOutcome] = useState<PermissionOutcome>();
  const [isRequesting, setIsRequesting] = useState(false);

  const check = () =>
    void NEEDS[name].check().then(setOutcome, (error) => logger.error(`Error Checking ${name} Permissions: `, error));
  const checkAtFirst = useEffectEvent(check);
  useEffect(() => checkAtFirst(), []);
  useOnForeground({ onForeground: check, waitTime: 0, ignoreROX: true });

  async function request() {
    setIsRequesting(true);
    const answer = await permissions
      .ask(NEEDS[name].permission)
      .catch((error: unknown) => logger.error(`Error Requesting ${name} Permissions: `, error));
    if (answer === 'granted') setOutcome(answer);
    if (answer === 'blocked') onBlocked?.();
    setIsRequesting(false);
  }

  return { isGranted: outcome === 'granted', isUnavailable: outcome === 'unavailable', isRequesting, request };
}
