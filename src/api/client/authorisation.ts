import { type ApolloLink, CombinedGraphQLErrors, type ErrorLike, ServerError } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { from, mergeMap } from 'rxjs';

import { buildConfig } from '@/platform/buildConfig';
import { AuthRef } from '@/services/authRef';
import { logger } from '@/services/logger';
import { getStringFromMkkvStorage, USER_ID } from '@/services/store';

/** Asked before anyone has signed in, so it never waits for a token. */
const NEVER_SIGNED = 'GetAppConfig';

export const authorisationLink = new SetContextLink(async ({ headers }, { operationName }) => {
  const token = operationName === NEVER_SIGNED ? null : await AuthRef.current?.getIdToken();
  logger.debug(`${token ? 'Authenticated' : 'Unauthenticated'} API call: ${operationName}`);
  const authorisation = token ? { authorization: token } : { 'X-Api-Key': buildConfig('MW_API_KEY') ?? '' };
  return { headers: { ...headers, ...authorisation }, runnerId: getStringFromMkkvStorage(USER_ID) };
});

let refreshing: Promise<void> | undefined;

/** Operations that fail together share one refresh. */
function refreshToken(): Promise<void> {
  refreshing ??= Promise.resolve(AuthRef.current?.forceRefreshToken())
    .catch((error) => logger.warn('Could not refresh the refused token', error))
    .finally(() => {
      refreshing = undefined;
    });
  return refreshing;
}

/**
 * The server has the last word on whether a token is valid: a phone whose clock is slow would send the expired one for ever.
 * One that has changed since needs no other refresh.
 */
async function tokenAfter(refused: string | undefined): Promise<string | null | undefined> {
  const current = await AuthRef.current?.getIdToken();
  if (refused && current && current !== refused) return current;
  await refreshToken();
  return AuthRef.current?.getIdToken();
}

function handleAuthError(reason: string, operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) {
  logger.debug(`Handle Auth Error: ${reason}`);
  const { headers: refused, runnerId } = operation.getContext();
  return from(tokenAfter(refused?.authorization)).pipe(
    mergeMap((authorization) => {
      // The token may be that of somebody who has signed in since.
      if (runnerId && runnerId !== getStringFromMkkvStorage(USER_ID)) throw new Error('Its runner has signed out');
      if (!authorization) {
        logger.error('idToken is null after refresh');
        throw new Error('refreshAuthToken failed, we have no idToken');
      }
      operation.setContext(({ headers }) => ({ headers: { ...headers, authorization } }));
      return forward(operation);
    }),
  );
}

/** Also when the refusal comes with a body that reads as an answer. */
const statusOf = (error: ErrorLike, operation: ApolloLink.Operation) =>
  ServerError.is(error) ? error.statusCode : operation.getContext().response?.status;

/** Sends a refused operation once more; what comes back then is final. */
export const reauthorisationLink = new ErrorLink(({ error, operation, forward }) => {
  const isRefused =
    CombinedGraphQLErrors.is(error) && error.errors.some(({ message }) => message.includes('Not Authorized to access'));
  if (isRefused) return handleAuthError('graphQLErrors', operation, forward);
  if (statusOf(error, operation) === 401) return handleAuthError('statusCode401', operation, forward);
});
