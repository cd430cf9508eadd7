import {
  getNamedType,
  type GraphQLObjectType,
  type GraphQLOutputType,
  type GraphQLSchema,
  isAbstractType,
  isCompositeType,
  isObjectType,
} from 'graphql';

import { innermost, isRoot, namedTypes, scalarText, wrapped } from './schemaTypes.ts';

const HEAD = `
type Awaitable<T> = T | Promise<T>;

/** A value, or a function that works it out when a request asks for it. */
type Given<T> = Awaitable<T> | (() => Awaitable<T>);

/** What stands behind an object: the server's own row where it names one, else the object's fields. */
export type Source<Rows, T extends keyof Objects<Rows>> = T extends keyof Rows ? Rows[T] : Objects<Rows>[T];

/** A union's member says its type, unless the server tells it by \`__resolveType\`. */
type Member<Rows, T extends keyof Objects<Rows>> = Source<Rows, T> & { __typename?: T };

export type Resolver<Context, Parent, Args, Value> = (parent: Parent, args: Args, context: Context) => Awaitable<Value>;
`;

function valueText(schema: GraphQLSchema, type: GraphQLOutputType): string {
  const named = getNamedType(type);
  if (!isCompositeType(named)) return wrapped(type, scalarText(innermost(type)));
  const text = isObjectType(named)
    ? `Source<Rows, '${named.name}'>`
    : schema
        .getPossibleTypes(named)
        .map(({ name }) => `Member<Rows, '${name}'>`)
        .join(' | ');
  return wrapped(type, text);
}

/** The server's side of the schema: what its resolvers receive and may answer. */
export function resolversText(schema: GraphQLSchema): string {
  const types = namedTypes(schema);
  const objects = types.filter(isObjectType);

  const objectText = (type: GraphQLObjectType) => {
    const fields = Object.values(type.getFields()).map(
      (field) => `    ${field.name}?: Given<${valueText(schema, field.type)}>;\n`,
    );
    return `  ${type.name}: {\n    __typename?: '${type.name}';\n${fields.join('')}  };\n`;
  };

  const resolverText = (type: GraphQLObjectType) => {
    const parent = isRoot(type) ? 'unknown' : `Source<Rows, '${type.name}'>`;
    const fields = Object.values(type.getFields()).map((field) => {
      const args = field.args.map(
        (arg) =>
          `${arg.name}${arg.type.toString().endsWith('!') ? '' : '?'}: ${wrapped(arg.type, scalarText(innermost(arg.type)))}`,
      );
      const argsText = args.length ? `{ ${args.join('; ')} }` : 'object';
      return `    ${field.name}?: Resolver<Context, ${parent}, ${argsText}, ${valueText(schema, field.type)}>;\n`;
    });
    return `  ${type.name}?: {\n${fields.join('')}  };\n`;
  };

  const abstractTexts = types.filter(isAbstractType).map((type) => {
    const members = schema.getPossibleTypes(type);
    const values = members.map(({ name }) => `Member<Rows, '${name}'>`).join(' | ');
    const names = members.map(({ name }) => `'${name}'`).join(' | ');
    return `  ${type.name}?: { __resolveType(value: ${values}): ${names} };\n`;
  });

  return (
    `${HEAD}\n/** Objects as the server may answer them. */\nexport interface Objects<Rows> {\n` +
    `${objects
      .filter((type) => !isRoot(type))
      .map(objectText)
      .join('')}}\n\n` +
    '/** A theme answers its part; all parts merged answer the schema. `Rows` maps type names to stored rows. */\n' +
    `export interface Resolvers<Context, Rows = object> {\n${objects.map(resolverText).join('')}${abstractTexts.join('')}}\n`
  );
}
