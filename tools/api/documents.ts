import { print, stripIgnoredCharacters } from 'graphql';

import type { Api, Fragment, Operation } from './load.ts';
import { exportName } from './names.ts';
import { operationTypeName } from './operationTypes.ts';

const call = (name: string, { definition, fragments }: Fragment | Operation) =>
  `${name}(\`${stripIgnoredCharacters(print(definition))}\`` +
  `${fragments.length ? `, [${fragments.map((fragment) => `${fragment}FragmentDoc`).join(', ')}]` : ''})`;

export const fragmentsModule = ({ fragments }: Api) =>
  "import { document } from '../document';\nimport type * as T from './types';\n" +
  fragments
    .map(
      (fragment) =>
        `\nexport const ${fragment.name}FragmentDoc = ${call(`document<T.${fragment.name}Fragment>`, fragment)};\n`,
    )
    .join('');

function operationText(operation: Operation): string {
  const stem = exportName(operation.name);
  const type = operationTypeName(operation);
  const isQuery = operation.definition.operation === 'query';
  const maker = isQuery ? 'query' : 'document';
  const document = `export const ${stem}Document = ${call(`${maker}<T.${type}, T.${type}Variables>`, operation)};\n`;
  return isQuery
    ? `${document}export const use${stem}Query = watched(${stem}Document);\n` +
        `export const use${stem}LazyQuery = lazy(${stem}Document);\n`
    : `${document}export const use${stem}Mutation = mutation(${stem}Document);\n`;
}

export function operationsModule(operations: Operation[]): string {
  const texts = operations.map(operationText);
  const used = (...names: string[]) =>
    names.filter((name) => texts.some((text) => new RegExp(` = ${name}[(<]`).test(text))).join(', ');
  const fragments = [...new Set(operations.flatMap((operation) => operation.fragments))].sort();
  return [
    `import { ${used('lazy', 'mutation', 'watched')} } from '../accessors';\n`,
    `import { ${used('document', 'query')} } from '../document';\n`,
    fragments.length
      ? `import { ${fragments.map((name) => `${name}FragmentDoc`).join(', ')} } from './fragments';\n`
      : '',
    `import type * as T from './types';\n\n`,
    texts.join('\n'),
  ].join('');
}

/** In a file of their own: no screen suspends yet, and the bundler keeps whole files. */
export function suspenseModule({ themes }: Api): string {
  const queries = themes
    .flatMap(({ operations }) => operations)
    .filter(({ definition }) => definition.operation === 'query');
  return [
    "import * as api from '..';\nimport { suspending } from '../suspending';\n\n",
    ...queries
      .map(({ name }) => exportName(name))
      .map((stem) => `export const use${stem}SuspenseQuery = suspending(api.${stem}Document);\n`),
  ].join('');
}

export function namesModule({ themes, fragments }: Api): string {
  const group = (name: string, names: string[]) =>
    `  ${name}: {\n${names.map((entry) => `    ${entry}: '${entry}',\n`).join('')}  },\n`;
  const operations = themes.flatMap((theme) => theme.operations);
  const ofKind = (kind: string) =>
    operations.filter(({ definition }) => definition.operation === kind).map(({ name }) => name);
  return (
    'export const NamedOperations = {\n' +
    group('Query', ofKind('query')) +
    group('Mutation', ofKind('mutation')) +
    group(
      'Fragment',
      fragments.map(({ name }) => name),
    ) +
    '} as const;\n'
  );
}
