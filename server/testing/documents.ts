import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { type DefinitionNode, type FieldNode, Kind, parse, print, visit } from 'graphql';

const FOLDER = join(import.meta.dirname, '../../src/api/operations');

const definitions: DefinitionNode[] = readdirSync(FOLDER).flatMap((file) => [
  ...parse(readFileSync(join(FOLDER, file), 'utf8'), { noLocation: true }).definitions,
]);

const named = new Map<string, DefinitionNode>(
  definitions.flatMap((each) => ('name' in each && each.name ? [[`${each.kind} ${each.name.value}`, each]] : [])),
);

export const operationNames = definitions
  .filter((each) => each.kind === Kind.OPERATION_DEFINITION)
  .map(({ name }) => name!.value);

const TYPE_NAME: FieldNode = { kind: Kind.FIELD, name: { kind: Kind.NAME, value: '__typename' } };

/** The app's client asks every object for its type. */
const askForTypes = (definition: DefinitionNode): DefinitionNode =>
  visit(definition, {
    SelectionSet: (set, _key, parent) =>
      parent === definition && definition.kind === Kind.OPERATION_DEFINITION
        ? undefined
        : { ...set, selections: [...set.selections, TYPE_NAME] },
  });

/** An operation of the app as it is sent, with the fragments that it needs. */
export function documentText(operation: string): string {
  const needed = new Set<DefinitionNode>();
  const add = (key: string) => {
    const definition = named.get(key);
    if (!definition) throw new Error(`No ${key}`);
    if (needed.has(definition)) return;
    needed.add(definition);
    visit(definition, { FragmentSpread: ({ name }) => add(`${Kind.FRAGMENT_DEFINITION} ${name.value}`) });
  };
  add(`${Kind.OPERATION_DEFINITION} ${operation}`);
  return [...needed].map((each) => print(askForTypes(each))).join('\n');
}
