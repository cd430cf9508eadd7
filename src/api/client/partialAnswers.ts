import { ApolloLink } from '@apollo/client';
import { map } from 'rxjs';

import { logger } from '@/services/logger';

type Failure = NonNullable<ApolloLink.Result['errors']>[number];

/** Whether the list has come, and only something of one of its items has not. */
function isWithinItem(data: ApolloLink.Result['data'], { path }: Failure): boolean {
  // Some servers write null for none.
  const steps = path ?? [];
  const place = steps.findIndex((step) => typeof step === 'number');
  const list = steps
    .slice(0, place)
    .reduce<unknown>((value, step) => (value as ApolloLink.Result['data'])?.[step], data);
  return place > 0 && Array.isArray(list);
}

/**
 * One field that failed doesn't take the plan or the history away: it counts as empty. Where more is missing, the error
 * stands, or the runner would read that there is no plan. So it does for a change, which may not have been made.
 */
export const partialAnswerLink = new ApolloLink((operation, forward) => {
  const answers = forward(operation);
  if (operation.operationType !== 'query') return answers;
  return answers.pipe(
    map(({ errors, ...answer }) => {
      if (!errors?.length) return answer;
      if (!errors.every((error) => isWithinItem(answer.data, error))) return { ...answer, errors };
      const fields = errors.map(({ path }) => path!.filter((step) => typeof step === 'string').join('.'));
      logger.warn(`${operation.operationName}: fields failed`, {
        fields: [...new Set(fields)],
        message: errors[0]!.message,
      });
      return answer;
    }),
  );
});
