import { CombinedGraphQLErrors, ServerError } from '@apollo/client';

/** The server has judged nothing: there was no signal, or only the web page of a hotel's network. */
export const isUnanswered = (error: unknown): boolean => !ServerError.is(error) && !CombinedGraphQLErrors.is(error);
