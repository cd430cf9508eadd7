import { ApolloLink, ServerError, ServerParseError } from '@apollo/client';
import { BaseHttpLink } from '@apollo/client/link/http';
import type { DocumentNode } from 'graphql';
import { catchError, finalize, Observable } from 'rxjs';

import { clock } from '@/platform/clock';
import { device } from '@/platform/device';
import { network } from '@/platform/network';
import { serviceUrl } from '@/services/addresses';

import { reauthorisationLink } from './authorisation';
import { partialAnswerLink } from './partialAnswers';
import { withoutMark } from './serialising';

const QUERY_LIMIT_MS = 20_000;
/** They may carry a picture over a slow line. */
const MUTATION_LIMIT_MS = 60_000;

const APP_HEADERS = {
  'X-Mw-Platform-Source': 'mw-app',
  'X-Mw-Platform-App-Version': `${device.bundleId}@${device.version}+${device.buildNumber}`,
  'X-Mw-Platform-OS': device.platform,
};

/** Screens compare the text; each browser has its own. */
const noAnswer = (cause?: unknown) => new TypeError('Network request failed', { cause });

const isAnswer = (error: unknown) => ServerError.is(error) || ServerParseError.is(error);

/** A request that stalls would hold up all that wait behind it. */
const answerLink = new ApolloLink(
  (operation, forward) =>
    new Observable((subscriber) => {
      const limit = operation.operationType === 'mutation' ? MUTATION_LIMIT_MS : QUERY_LIMIT_MS;
      const timer = clock.setTimeout(() => subscriber.error(noAnswer()), limit);
      const sent = forward(operation).subscribe({
        next: (result) => subscriber.next(result),
        error: (error) => subscriber.error(isAnswer(error) ? error : noAnswer(error)),
        complete: () => subscriber.complete(),
      });
      return () => {
        clock.clearTimeout(timer);
        sent.unsubscribe();
      };
    }),
);

/**
 * A question from before the signal was back may fail after that, when nobody asks again any more. A change is repeated by
 * whoever knows whether it may be.
 */
const reconnectLink = new ApolloLink((operation, forward) => {
  if (operation.operationType === 'mutation') return forward(operation);
  let isBack = false;
  const stop = network.onChange((state) => {
    isBack ||= state === 'online';
  });
  return forward(operation).pipe(
    catchError((error: unknown) => {
      if (!isBack || isAnswer(error)) throw error;
      return forward(operation);
    }),
    finalize(stop),
  );
});

const httpLink = new BaseHttpLink({
  uri: () => serviceUrl('MW_API_URL'),
  fetch: (address, options) => fetch(address, options),
  headers: APP_HEADERS,
  print: (document, print) => print(withoutMark(document as DocumentNode)),
});

export const networkLink = ApolloLink.from([
  // A refused token is renewed first, also where it costs only a field.
  partialAnswerLink,
  reauthorisationLink,
  reconnectLink,
  answerLink,
  httpLink,
]);
