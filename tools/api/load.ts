import { readdirSync, readFileSync } from 'node:fs';
import { join, parse as parsePath } from 'node:path';

import {
  buildASTSchema,
  type DocumentNode,
  type FragmentDefinitionNode,
  type GraphQLSchema,
  Kind,
  NoUnusedFragmentsRule,
  type OperationDefinitionNode,
  parse,
  Source,
  specifiedRules,
  validate,
  validateSchema,
  visit,
} from 'graphql';

export interface Operation {
  name: string;
  definition: OperationDefinitionNode;
  /** Those it spreads itself. */
  fragments: string[];
}

export interface Fragment {
  name: string;
  definition: FragmentDefinitionNode;
  fragments: string[];
}

export interface Api {
  schema: GraphQLSchema;
  themes: { name: string; operations: Operation[] }[];
  /** Each stands after those it spreads. */
  fragments: Fragment[];
}

function readFolder(folder: string) {
  return readdirSync(folder)
    .filter((file) => file.endsWith('.graphql'))
    .sort()
    .map((file) => {
      const path = join(folder, file);
      return { name: parsePath(file).name, document: parse(new Source(readFileSync(path, 'utf8'), path)) };
    });
}

const joined = (parts: { document: DocumentNode }[]): DocumentNode => ({
  kind: Kind.DOCUMENT,
  definitions: parts.flatMap(({ document }) => document.definitions),
});

function spreadsIn(definition: OperationDefinitionNode | FragmentDefinitionNode): string[] {
  const names = new Set<string>();
  visit(definition, { FragmentSpread: (node) => void names.add(node.name.value) });
  return [...names];
}

function inOrderOfUse(fragments: Fragment[]): Fragment[] {
  const byName = new Map(fragments.map((fragment) => [fragment.name, fragment]));
  const ordered = new Set<Fragment>();
  const add = (fragment: Fragment) => {
    fragment.fragments.forEach((name) => add(byName.get(name)!));
    ordered.add(fragment);
  };
  fragments.forEach(add);
  return [...ordered];
}

/** Some fragments only read the cache. */
const rules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule);

/** Reads the schema and the documents below a folder; fails with every place where they disagree. */
export function loadApi(folder: string): Api {
  const schema = buildASTSchema(joined(readFolder(join(folder, 'schema'))));
  const themes = readFolder(join(folder, 'operations'));
  const errors = [...validateSchema(schema), ...validate(schema, joined(themes), rules)];
  if (errors.length) throw new Error(errors.join('\n\n'));

  const fragments = themes
    .flatMap(({ document }) => document.definitions)
    .filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION)
    .map((definition) => ({ name: definition.name.value, definition, fragments: spreadsIn(definition) }));

  return {
    schema,
    fragments: inOrderOfUse(fragments),
    themes: themes.map(({ name, document }) => ({
      name,
      operations: document.definitions
        .filter((definition) => definition.kind === Kind.OPERATION_DEFINITION)
        .map((definition) => ({ name: definition.name!.value, definition, fragments: spreadsIn(definition) })),
    })),
  };
}
