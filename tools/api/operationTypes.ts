import {
  type FieldNode,
  getNamedType,
  type GraphQLCompositeType,
  type GraphQLObjectType,
  isCompositeType,
  isObjectType,
  Kind,
  type SelectionSetNode,
  typeFromAST,
} from 'graphql';

import type { Api, Operation } from './load.ts';
import { exportName } from './names.ts';
import { innermost, isRoot, scalarText, wrapped } from './schemaTypes.ts';

export const operationTypeName = ({ name, definition }: Operation) =>
  exportName(name) + (definition.operation === 'query' ? 'Query' : 'Mutation');

export function operationsText({ schema, themes, fragments }: Api): string {
  const fragmentsByName = new Map(fragments.map((fragment) => [fragment.name, fragment.definition]));
  const composite = (name: string) => schema.getType(name) as GraphQLCompositeType;
  const membersOf = (type: GraphQLCompositeType) => (isObjectType(type) ? [type] : schema.getPossibleTypes(type));

  /** The fields that a selection gives on one object type; the same field may be selected in several places. */
  function fieldsOn(type: GraphQLObjectType, selections: SelectionSetNode[], found = new Map<string, FieldNode[]>()) {
    for (const selection of selections.flatMap((set) => set.selections)) {
      if (selection.kind === Kind.FIELD) {
        const key = selection.alias?.value ?? selection.name.value;
        found.set(key, [...(found.get(key) ?? []), selection]);
        continue;
      }
      const part = selection.kind === Kind.FRAGMENT_SPREAD ? fragmentsByName.get(selection.name.value)! : selection;
      const condition = part.typeCondition?.name.value ?? type.name;
      if (membersOf(composite(condition)).includes(type)) fieldsOn(type, [part.selectionSet], found);
    }
    return found;
  }

  /** The fragment's own type, where a selection of the object is nothing but that fragment. */
  function fragmentTypeOf(type: GraphQLObjectType, selections: SelectionSetNode[]): string | undefined {
    const parts = selections
      .flatMap((set) => set.selections)
      .filter((part) => part.kind !== Kind.FIELD || part.name.value !== '__typename')
      .filter((part) => part.kind !== Kind.INLINE_FRAGMENT || part.typeCondition?.name.value === type.name);
    const [only] = parts;
    if (parts.length !== 1 || !only || only.kind === Kind.FIELD) return undefined;
    if (only.kind === Kind.INLINE_FRAGMENT) return fragmentTypeOf(type, [only.selectionSet]);
    const { name, typeCondition } = fragmentsByName.get(only.name.value)!;
    return typeCondition.name.value === type.name ? `${name.value}Fragment` : undefined;
  }

  function fieldsText(type: GraphQLObjectType, selections: SelectionSetNode[]): string {
    return [...fieldsOn(type, selections)]
      .filter(([key]) => key !== '__typename')
      .map(([key, nodes]) => {
        const field = type.getFields()[nodes[0]!.name.value]!;
        const named = getNamedType(field.type);
        const inner = isCompositeType(named)
          ? selectionText(
              named,
              nodes.map((node) => node.selectionSet!),
            )
          : scalarText(innermost(field.type));
        return `${key}: ${wrapped(field.type, inner)};`;
      })
      .join(' ');
  }

  /** One object type, or a union of them; members that carry the same fields share one entry. */
  function selectionText(type: GraphQLCompositeType, selections: SelectionSetNode[], named = true): string {
    const membersByFields = new Map<string, string[]>();
    const texts: string[] = [];
    for (const member of membersOf(type)) {
      const fragment = named ? fragmentTypeOf(member, selections) : undefined;
      if (fragment) {
        texts.push(fragment);
        continue;
      }
      const fields = fieldsText(member, selections);
      membersByFields.set(fields, [...(membersByFields.get(fields) ?? []), member.name]);
    }
    for (const [fields, members] of membersByFields) {
      const tag = isRoot(type) ? '' : `__typename: ${members.map((name) => `'${name}'`).join(' | ')}; `;
      texts.push(`{ ${tag}${fields} }`);
    }
    return texts.join(' | ');
  }

  function variablesText({ definition }: Operation): string {
    const entries = (definition.variableDefinitions ?? []).map(({ variable, type }) => {
      const inputType = typeFromAST(schema, type as never)!;
      const text = wrapped(inputType as never, scalarText(innermost(inputType as never)));
      return `${variable.name.value}${type.kind === Kind.NON_NULL_TYPE ? '' : '?'}: ${text}`;
    });
    return entries.length ? `{ ${entries.join('; ')} }` : 'Record<string, never>';
  }

  const fragmentTexts = fragments.map(({ name, definition }) => {
    const type = composite(definition.typeCondition.name.value);
    return `export type ${name}Fragment = ${selectionText(type, [definition.selectionSet], false)};`;
  });
  const operationTexts = themes.flatMap(({ operations }) =>
    operations.map((operation) => {
      const { definition } = operation;
      const root = composite(definition.operation === 'query' ? 'Query' : 'Mutation');
      const name = operationTypeName(operation);
      return (
        `export type ${name}Variables = ${variablesText(operation)};\n` +
        `export type ${name} = ${selectionText(root, [definition.selectionSet])};`
      );
    }),
  );
  return [...fragmentTexts, ...operationTexts].join('\n\n');
}
