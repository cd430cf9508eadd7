import { ApolloLink } from '@apollo/client';
import { type DocumentNode, Kind } from 'graphql';
import { Observable, type Subscription } from 'rxjs';

const MARK = 'serialize';

const operationOf = (document: DocumentNode) =>
  document.definitions.find((definition) => definition.kind === Kind.OPERATION_DEFINITION);

function keyOf({ query, operationType, operationName = '', variables }: ApolloLink.Operation): string | undefined {
  const mark = operationOf(query)?.directives?.find(({ name }) => name.value === MARK);
  const value = mark?.arguments?.[0]?.value;
  if (value?.kind === Kind.STRING) return value.value;
  // Of two changes of one thing the later must win, also when the first is slower on its way.
  const isChange = operationType === 'mutation' && operationName.startsWith('Update');
  return isChange ? `${operationName} ${variables.input?.id ?? ''}` : undefined;
}

/** The server doesn't know the mark. */
export const withoutMark = (document: DocumentNode): DocumentNode => ({
  ...document,
  definitions: document.definitions.map((definition) =>
    definition.kind === Kind.OPERATION_DEFINITION
      ? { ...definition, directives: definition.directives?.filter(({ name }) => name.value !== MARK) }
      : definition,
  ),
});

/** Operations marked with the same key leave one at a time, in the order in which they came; so do changes of one thing. */
export function createSerialisingLink(): ApolloLink {
  const lines = new Map<string, (() => void)[]>();
  return new ApolloLink((operation, forward) => {
    const key = keyOf(operation);
    if (key === undefined) return forward(operation);

    return new Observable((subscriber) => {
      let sent: Subscription | undefined;
      const send = () => {
        sent = forward(operation).subscribe(subscriber);
      };
      const line = lines.get(key) ?? [];
      lines.set(key, line);
      line.push(send);
      if (line.length === 1) send();

      return () => {
        sent?.unsubscribe();
        const wasNext = line[0] === send;
        line.splice(line.indexOf(send), 1);
        if (wasNext) line[0]?.();
      };
    });
  });
}
