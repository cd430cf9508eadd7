import { CombinedGraphQLErrors, ServerError } from '@apollo/client';

import { isWebPage } from '@/platform/isWebPage';

import { serviceUrl } from './addresses';

/** The server has answered, but not with what it was asked for. */
export class RefusedError extends Error {}

/** For want of a valid token or of time, or by the gateway of a server that is down. */
const WITHOUT_A_LOOK = [401, 408, 429, 502, 503, 504];

const isJudged = ({ statusCode, response, bodyText }: ServerError) =>
  !WITHOUT_A_LOOK.includes(statusCode) && !isWebPage(serviceUrl('MW_API_URL'), response, bodyText);

/** The server has judged nothing: there was no signal, only the web page of a hotel's network, or it is down or busy. */
export const isUnanswered = (error: unknown): boolean =>
  ServerError.is(error) ? !isJudged(error) : !CombinedGraphQLErrors.is(error) && !(error instanceof RefusedError);
