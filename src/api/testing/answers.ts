import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import {
  buildSchema,
  type DocumentNode,
  type FieldNode,
  type GraphQLCompositeType,
  type GraphQLObjectType,
  type GraphQLOutputType,
  isEnumType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
  Kind,
  type SelectionSetNode,
} from 'graphql';

const FOLDER = 'src/api/schema';
export const schema = buildSchema(
  readdirSync(FOLDER)
    .map((file) => readFileSync(join(FOLDER, file), 'utf8'))
    .join('\n'),
  // Each test file reads it anew, and the backend has checked it.
  { assumeValidSDL: true },
);

/**
 * An answer to any document, in which each type has one object whose fields always have the same values.
 * Where one of several types may answer, it is the first or the last.
 */
export function answerTo(document: DocumentNode, member: 0 | -1 = 0): Record<string, unknown> {
  const fragments = new Map(
    document.definitions.flatMap((part) => (part.kind === Kind.FRAGMENT_DEFINITION ? [[part.name.value, part]] : [])),
  );
  const membersOf = (type: GraphQLCompositeType): readonly GraphQLObjectType[] =>
    isObjectType(type) ? [type] : schema.getPossibleTypes(type);

  function fieldsOn(type: GraphQLObjectType, sets: SelectionSetNode[], found = new Map<string, FieldNode[]>()) {
    for (const part of sets.flatMap((set) => set.selections)) {
      if (part.kind === Kind.FIELD) {
        found.set(part.name.value, [...(found.get(part.name.value) ?? []), part]);
        continue;
      }
      const { typeCondition, selectionSet } =
        part.kind === Kind.FRAGMENT_SPREAD ? fragments.get(part.name.value)! : part;
      const condition = schema.getType(typeCondition!.name.value) as GraphQLCompositeType;
      if (membersOf(condition).includes(type)) fieldsOn(type, [selectionSet], found);
    }
    return found;
  }

  function object(type: GraphQLObjectType, sets: SelectionSetNode[]): Record<string, unknown> {
    const fields = [...fieldsOn(type, sets)].filter(([name]) => name !== '__typename');
    const values = fields.map(([name, nodes]) => {
      const selections = nodes.flatMap(({ selectionSet }) => selectionSet ?? []);
      return [name, value(type.getFields()[name]!.type, `${type.name}.${name}`, selections)];
    });
    return { __typename: type.name, ...Object.fromEntries(values) };
  }

  function value(type: GraphQLOutputType, path: string, sets: SelectionSetNode[]): unknown {
    if (isNonNullType(type)) return value(type.ofType, path, sets);
    if (isListType(type)) {
      const item = type.ofType;
      const named = isNonNullType(item) ? item.ofType : item;
      if (isScalarType(named) || isEnumType(named) || isListType(named)) return [value(item, path, sets)];
      return membersOf(named as GraphQLCompositeType).map((member) => object(member, sets));
    }
    if (isEnumType(type)) return type.getValues()[0]!.name;
    if (isScalarType(type)) {
      if (type.name === 'Boolean') return true;
      return type.name === 'Int' || type.name === 'Float' ? path.length : path;
    }
    return object(membersOf(type as GraphQLCompositeType).at(member)!, sets);
  }

  const operation = document.definitions.find((part) => part.kind === Kind.OPERATION_DEFINITION)!;
  const root = operation.operation === 'query' ? schema.getQueryType()! : schema.getMutationType()!;
  const { __typename, ...data } = object(root, [operation.selectionSet]);
  return data;
}
