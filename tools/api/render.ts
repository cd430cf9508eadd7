import { type GraphQLNamedType, isAbstractType, isEnumType, isInputObjectType } from 'graphql';

import { fragmentsModule, namesModule, operationsModule, suspenseModule } from './documents.ts';
import { type Api, loadApi } from './load.ts';
import { operationsText } from './operationTypes.ts';
import { resolversText } from './resolverTypes.ts';
import { enumsText, namedTypes, objectsText } from './schemaTypes.ts';

const NOTICE = '// Written by `npm run api` from the schema and the operations. Do not edit.\n\n';

const nameOf = ({ name }: GraphQLNamedType) => name;

const possibleTypesModule = ({ schema }: Api) => {
  const entries = namedTypes(schema)
    .filter(isAbstractType)
    .map((type) => {
      const members = schema.getPossibleTypes(type).map(({ name }) => name);
      return `  ${type.name}: [${members
        .sort()
        .map((name) => `'${name}'`)
        .join(', ')}],\n`;
    });
  return `export const possibleTypes = {\n${entries.join('')}};\n`;
};

/** Imports the names that a text uses. */
const importing = (text: string, names: string[], module: string) =>
  `import type { ${names.filter((name) => new RegExp(`\\b${name}\\b`).test(text)).join(', ')} } from '${module}';\n`;

function typesModule(api: Api): string {
  const text = `\nexport type Maybe<T> = T | null;\n\n${objectsText(api.schema)}\n${operationsText(api)}\n`;
  const enums = namedTypes(api.schema).filter(isEnumType);
  return importing(text, enums.map(nameOf), './enums') + text;
}

function resolversModule({ schema }: Api): string {
  const text = resolversText(schema);
  const types = namedTypes(schema);
  return (
    importing(text, types.filter(isEnumType).map(nameOf), './enums') +
    importing(text, ['Maybe', ...types.filter(isInputObjectType).map(nameOf)], './types') +
    text
  );
}

/** Every generated file by its name, from the folder that holds schema and operations. */
export function renderApi(folder: string): Map<string, string> {
  const api = loadApi(folder);
  const files: [string, string][] = [
    ['enums.ts', enumsText(api.schema)],
    ['types.ts', typesModule(api)],
    ['resolvers.ts', resolversModule(api)],
    ['possibleTypes.ts', possibleTypesModule(api)],
    ['names.ts', namesModule(api)],
    ['fragments.ts', fragmentsModule(api)],
    ['suspense.ts', suspenseModule(api)],
    ...api.themes.map(({ name, operations }): [string, string] => [`${name}.ts`, operationsModule(operations)]),
  ];
  return new Map(files.map(([name, text]) => [name, NOTICE + text]));
}
