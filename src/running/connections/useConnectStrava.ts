import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';

import { type ToggleWatchInput, useUpdateToggleWatchMutation, Watch } from '@/api';
import { browser } from '@/platform/browser';
import { logger } from '@/services/logger';
import { logConnectWatchEvent } from '@/services/tracking';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

import { STRAVA_CONFIG, stravaScopes } from './strava';

/** After "failed" the runner has been told, or has cancelled. */
export type StravaOutcome = 'connected' | 'lacksScopes' | 'failed';

const LAYER = 'connecting-strava';

async function authorise() {
  try {
    return await browser.authorise(STRAVA_CONFIG);
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    if (!message.includes('error -3')) logger.error('Strava oauth2 failed', error);
    return undefined;
  }
}

/** An optimistic answer would have to make up the state of every other service too. */
function showAsConnected(cache: ApolloCache, userId: string) {
  const id = cache.identify({ __typename: 'User', id: userId });
  const stravaToken = () => ({ __typename: 'OauthToken', accessToken: 'pending' });
  cache.recordOptimisticTransaction((layer) => layer.modify({ id, fields: { stravaToken } }), LAYER);
}

async function connect(cache: ApolloCache, userId: string, send: (input: ToggleWatchInput) => Promise<unknown>) {
  const authorisation = await authorise();
  if (!authorisation) return 'failed';
  logger.info('Strava oauth response');
  if (!stravaScopes(authorisation)) return 'lacksScopes';

  logger.info('Updating Strava tokens in Users DB');
  const { authorizationCode, scopes } = authorisation;
  showAsConnected(cache, userId);
  try {
    await send({ watch: Watch.Strava, enable: true, authorizationCode, scopes: scopes[0], isStravaV2: true });
  } catch (error) {
    logger.error('Unable to update Strava tokens to DB', error);
    Toast.hide();
    Toast.show({ type: 'error', text1: strings.connectedApps.stravaError });
    return 'failed';
  } finally {
    cache.removeOptimistic(LAYER);
  }
  await logConnectWatchEvent(Watch.Strava);
  return 'connected';
}

/** Has the runner agree on Strava's page, and hands the code to the backend. Never fails. */
export function useConnectStrava(userId: string | undefined): () => Promise<StravaOutcome> {
  const { cache } = useApolloClient();
  const [toggleWatch, { reset }] = useUpdateToggleWatchMutation();
  return () =>
    connect(cache, userId ?? '', (input) => {
      reset();
      return toggleWatch({ variables: { input } });
    });
}
