import { useEffect, useEffectEvent } from 'react';

import { useGetAppleWatchUserInfoQuery, useGetAppleWatchWorkoutsQuery } from '@/api';
import { clock } from '@/platform/clock';
import { useAuthSelector } from '@/services/authContext';
import { logger } from '@/services/logger';

import { contextText } from './contextText';
import { beginContext, emptyWatch } from './newestContext';
import { useWatchLink } from './useWatchLink';

/** Keeps our app on the watch supplied with the runner's next runs, as long as they want it. Draws nothing. */
export function WatchSync() {
  const { isPaired, isAppInstalled } = useWatchLink();
  const getIdToken = useAuthSelector((auth) => auth.getIdToken);
  const getRefreshToken = useAuthSelector((auth) => auth.getRefreshToken);
  const isReady = isPaired && isAppInstalled;

  const { data: info } = useGetAppleWatchUserInfoQuery({ skip: !isReady, fetchPolicy: 'cache-and-network' });
  const isOn = info?.userProfile ? !!info.userProfile.appleWatch : undefined;
  const { data: plan } = useGetAppleWatchWorkoutsQuery({ skip: !isReady || !isOn, fetchPolicy: 'cache-and-network' });
  const order = plan?.getActiveOrderV2;

  useEffect(() => {
    if (isReady) return;
    const lack = isPaired ? 'installed' : 'paired';
    logger.info(`Apple Watch not ${lack}, do not update context`);
  }, [isReady, isPaired]);

  useEffect(() => {
    if (!isReady || isOn !== false) return;
    logger.info('Apple watch disabled, reset application context');
    emptyWatch();
  }, [isReady, isOn]);

  const send = useEffectEvent(async () => {
    if (!order?.plan?.weeks || !info) return;
    logger.info('Try sync workouts to apple watch');
    const timestamp = clock.now();
    const sendContext = beginContext();
    const token = await getIdToken();
    const refreshToken = await getRefreshToken();
    const { text, count } = contextText({ order, info, token, refreshToken, timestamp });
    logger.info(`Sending ${count} workouts to Watch App Context, UOM: ${order.uomV2}`);
    sendContext({ key: text });
  });
  useEffect(() => {
    if (order) void send();
  }, [order, info]);

  return null;
}
