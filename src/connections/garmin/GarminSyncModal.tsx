import { useEffect, useEffectEvent, useState } from 'react';

import { browser } from '@/platform/browser';
import { isIOS } from '@/platform/device';
import { getGarminAuthUrl, openGarminAuthBrowser } from '@/running/connections/garmin';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { GARMIN_LEARN_MORE_INTERCOM_ARTICLE_ID } from '@/text/constants/articles';

import { ServicePage } from '../setup/ServicePage';

const texts = strings.connectedAppsSetup.garmin;

interface GarminSyncModalProps {
  dismissScreen: () => void;
  userId: string | undefined;
}

/** Leads to Garmin's own page. What comes of it is shown by the screen that the way back opens. */
export function GarminSyncModal({ dismissScreen, userId }: GarminSyncModalProps) {
  const [isOpening, setIsOpening] = useState(false);

  const warmUp = useEffectEvent(() =>
    browser
      .warmUp(getGarminAuthUrl(userId))
      .catch((error: unknown) => logger.info('The browser was not warmed up', error)),
  );
  useEffect(() => void warmUp(), []);

  async function press() {
    logger.info(`Garmin Sync ${isIOS() ? 'iOS' : 'Android'} Pressed`);
    setIsOpening(true);
    const ended = openGarminAuthBrowser(userId);
    // Android's browser is a screen of its own, which comes back to whatever is open here.
    if (isIOS()) await ended;
    dismissScreen();
  }

  return (
    <ServicePage
      picture="WATCH_GARMIN"
      title={texts.title}
      bullets={texts.bullets}
      learnMore={{ article: GARMIN_LEARN_MORE_INTERCOM_ARTICLE_ID, event: 'Garmin Learn More Pressed' }}
      action={{ label: texts.syncBtn, event: 'Garmin Sync Pressed', loading: isOpening, onPress: press }}
    />
  );
}
