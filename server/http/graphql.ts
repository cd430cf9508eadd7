import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import {
  buildSchema,
  defaultFieldResolver,
  type DocumentNode,
  execute,
  type ExecutionResult,
  getOperationAST,
  GraphQLError,
  type GraphQLFieldResolver,
  type GraphQLSchema,
  isObjectType,
  Kind,
  parse,
  validate,
} from 'graphql';
import { z } from 'zod';

import development from '../../config/development.json' with { type: 'json' };
import { noteVisit } from '../account/profiles.ts';
import type { Context, RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { catchUp, noteChange, themes } from '../themes.ts';
import { checkArgument } from './arguments.ts';
import { type Answer, type Call, readJson } from './messages.ts';
import { runnerOf } from './sender.ts';

const SCHEMA = join(import.meta.dirname, '../../src/api/schema');

/** Open to people who aren't signed in. */
const PUBLIC_FIELDS = ['getAppConfig', 'checkEmailAddress'];

export const graphqlRequest = z.object({
  query: z.string().max(100_000),
  variables: z.record(z.string(), z.unknown()).nullish(),
  operationName: z.string().nullish(),
});

type Request = z.infer<typeof graphqlRequest>;

let loaded: GraphQLSchema | undefined;

export const loadSchema = () => (loaded ??= createSchema());

function createSchema(): GraphQLSchema {
  const files = readdirSync(SCHEMA).filter((file) => file.endsWith('.graphql'));
  const schema = buildSchema(files.map((file) => readFileSync(join(SCHEMA, file), 'utf8')).join('\n'));
  for (const resolvers of Object.values(themes)) {
    for (const [typeName, fields] of Object.entries(resolvers)) {
      const type = schema.getType(typeName);
      if (!isObjectType(type)) throw new Error(`Resolvers for "${typeName}", which is no object type`);
      for (const [name, resolve] of Object.entries(fields)) {
        const field = type.getFields()[name];
        if (!field) throw new Error(`Resolver for "${typeName}.${name}", which the schema doesn't have`);
        const answer = resolve as GraphQLFieldResolver<unknown, Context>;
        field.resolve = (source, args, context, info) => {
          for (const argument of field.args) checkArgument(name, argument.name, argument.type, args[argument.name]);
          return answer(source, args, context, info);
        };
      }
    }
  }
  return schema;
}

/** The app sends the same few documents again and again. */
const documents = new Map<string, DocumentNode | readonly GraphQLError[]>();
const MOST_DOCUMENTS = 1000;

/** Well above what the app's largest document and its largest answer have. */
const MOST_TOKENS = 10_000;
const MOST_FIELDS = 1_000_000;

function read(schema: GraphQLSchema, text: string): DocumentNode | readonly GraphQLError[] {
  let document = documents.get(text);
  if (!document) {
    try {
      const parsed = parse(text, { noLocation: true, maxTokens: MOST_TOKENS });
      const errors = validate(schema, parsed);
      document = errors.length > 0 ? errors : parsed;
    } catch (error) {
      document = [error as GraphQLError];
    }
    if (documents.size >= MOST_DOCUMENTS) documents.clear();
    documents.set(text, document);
  }
  return document;
}

const failed = (status: number, message: string, errorType: string): Answer => ({
  status,
  body: { errors: [{ message, errorType }] },
});

/** Takes the runner from the token, never from an argument. */
export function answerGraphQL(schema: GraphQLSchema, { world, address, header, body }: Call): Answer {
  const context = world.context(address);
  const token = header('authorization');
  const runner = runnerOf(world, context, token);
  if (token && !runner) return failed(401, 'Token has expired or is not valid.', 'UnauthorizedException');
  if (!token && header('x-api-key') !== development.MW_API_KEY) {
    return failed(401, 'Missing authorization header', 'UnauthorizedException');
  }

  const request = readJson(body, graphqlRequest);
  const document = read(schema, request.query);
  if (!('kind' in document)) return { status: 400, body: { errors: document } };
  if (!runner) {
    const closed = closedField(document, request.operationName);
    if (closed) return failed(200, `Not Authorized to access ${closed} on type Query`, 'Unauthorized');
  }
  return { body: run(schema, document, request, runner ? { ...context, runner } : context) };
}

function closedField(document: DocumentNode, operationName?: string | null): string | undefined {
  const fields = getOperationAST(document, operationName)?.selectionSet.selections ?? [];
  const closed = fields.find((field) => field.kind !== Kind.FIELD || !PUBLIC_FIELDS.includes(field.name.value));
  return closed && (closed.kind === Kind.FIELD ? closed.name.value : 'fragment');
}

class Undone extends Error {
  readonly result: ExecutionResult;

  constructor(result: ExecutionResult) {
    super();
    this.result = result;
  }
}

/** A mutation that fails leaves nothing behind. */
export function run(
  schema: GraphQLSchema,
  document: DocumentNode,
  { variables, operationName }: Omit<Request, 'query'>,
  context: Context | RunnerContext,
): ExecutionResult {
  const work = (): ExecutionResult => {
    // Activities and their workouts lead to each other, so a short query can ask for an answer without end.
    let fields = 0;
    const result = execute({
      schema,
      document,
      contextValue: context,
      variableValues: variables,
      operationName,
      fieldResolver: (...call) => (++fields > MOST_FIELDS ? null : defaultFieldResolver(...call)),
    }) as ExecutionResult;
    if (fields > MOST_FIELDS) return { errors: [new GraphQLError('The answer would be too large')] };
    for (const { originalError } of result.errors ?? []) {
      const isExpected = originalError instanceof GraphQLError || originalError instanceof Refusal;
      if (originalError && !isExpected) console.error(originalError);
    }
    return result;
  };
  const operation = getOperationAST(document, operationName);
  if ('runner' in context) context.store.transaction(() => catchUp(context));
  if (operation?.operation !== 'mutation') {
    if ('runner' in context) noteVisit(context);
    return work();
  }
  try {
    return context.store.transaction(() => {
      const result = work();
      if (result.errors) throw new Undone(result);
      const [change] = operation.selectionSet.selections;
      if ('runner' in context && change?.kind === Kind.FIELD) noteChange(context, change.name.value);
      return result;
    });
  } catch (error) {
    if (error instanceof Undone) return error.result;
    throw error;
  }
}
