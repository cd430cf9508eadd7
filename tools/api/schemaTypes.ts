import {
  getNamedType,
  type GraphQLInputType,
  type GraphQLNamedType,
  type GraphQLOutputType,
  type GraphQLSchema,
  type GraphQLType,
  isEnumType,
  isInputObjectType,
  isInterfaceType,
  isIntrospectionType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
  isUnionType,
} from 'graphql';

import { memberName } from './names.ts';

const SCALARS: Record<string, string> = {
  ID: 'string',
  String: 'string',
  Int: 'number',
  Float: 'number',
  Boolean: 'boolean',
};

export const scalarText = (name: string) => SCALARS[name] ?? name;

/** The text of a type around its innermost name, which the caller writes. */
export function wrapped(type: GraphQLOutputType | GraphQLInputType, inner: string): string {
  if (isNonNullType(type)) return bare(type.ofType, inner);
  return `Maybe<${bare(type, inner)}>`;
}

function bare(type: GraphQLOutputType | GraphQLInputType, inner: string): string {
  return isListType(type) ? `Array<${wrapped(type.ofType, inner)}>` : inner;
}

const comment = (text: string | null | undefined, indent = '') => (text ? `${indent}/** ${text} */\n` : '');

export const namedTypes = (schema: GraphQLSchema): GraphQLNamedType[] =>
  Object.values(schema.getTypeMap())
    .filter((type) => !isIntrospectionType(type) && !isScalarType(type))
    .sort((a, b) => (a.name < b.name ? -1 : 1));

export const isRoot = (type: GraphQLNamedType) => type.name === 'Query' || type.name === 'Mutation';

/** Constant records: the server runs them as they stand, and Node strips only types. */
export const enumsText = (schema: GraphQLSchema) =>
  namedTypes(schema)
    .filter(isEnumType)
    .map((type) => {
      const members = type.getValues().map(({ name }) => `  ${memberName(name)}: '${name}',\n`);
      return (
        `${comment(type.description)}export const ${type.name} = {\n${members.join('')}} as const;\n` +
        `export type ${type.name} = (typeof ${type.name})[keyof typeof ${type.name}];\n`
      );
    })
    .join('\n');

/** Whole objects as the schema has them. What may be null may also be missing, so every selection of an object fits. */
export function objectsText(schema: GraphQLSchema): string {
  const texts = namedTypes(schema)
    .filter((type) => !isEnumType(type) && !isRoot(type))
    .map((type) => {
      const head = comment(type.description);
      if (isUnionType(type) || isInterfaceType(type)) {
        const members = schema.getPossibleTypes(type).map(({ name }) => name);
        return `${head}export type ${type.name} = ${members.join(' | ')};\n`;
      }
      if (!isObjectType(type) && !isInputObjectType(type)) throw new Error(`Unexpected type ${type.name}`);
      const fields = Object.values(type.getFields()).map((field) => {
        const text = wrapped(field.type, scalarText(innermost(field.type)));
        return `${comment(field.description, '  ')}  ${field.name}${isNonNullType(field.type) ? '' : '?'}: ${text};\n`;
      });
      const tag = isObjectType(type) ? `  __typename?: '${type.name}';\n` : '';
      return `${head}export interface ${type.name} {\n${tag}${fields.join('')}}\n`;
    });
  return texts.join('\n');
}

export const innermost = (type: GraphQLOutputType | GraphQLInputType): string => getNamedType(type as GraphQLType).name;
