import { CombinedGraphQLErrors, ServerError } from '@apollo/client';

/** The server has answered, but not with what it was asked for. */
export class RefusedError extends Error {}

/** The server has judged nothing: there was no signal, or only the web page of a hotel's network. */
export const isUnanswered = (error: unknown): boolean =>
  !ServerError.is(error) && !CombinedGraphQLErrors.is(error) && !(error instanceof RefusedError);
