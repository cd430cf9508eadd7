import { parse } from 'graphql';

import { answerTo } from './answers';

export interface ServerRequest {
  operationName: string;
  query: string;
  variables: Record<string, unknown>;
  headers: Record<string, string>;
}

export interface ServerAnswer {
  status?: number;
  data?: unknown;
  errors?: { message: string; path?: (string | number)[] }[];
}

type Answering = (request: ServerRequest) => ServerAnswer | Promise<ServerAnswer | undefined> | undefined;

export const madeUpAnswer = ({ query }: ServerRequest): ServerAnswer => ({ data: answerTo(parse(query)) });

/** Answers every request truthfully until a test says otherwise. A rejected promise is a request without an answer. */
export function startServer(usualAnswer: Answering = madeUpAnswer) {
  const server = {
    requests: [] as ServerRequest[],
    answer: undefined as Answering | undefined,
    /** Says what stands in the place of each value of every answer. */
    change(_key: string, value: unknown): unknown {
      return value;
    },
    /** Answers one operation from now on; undefined gives it back. */
    on(operation: string, answer: ServerAnswer | Answering | undefined) {
      const others = server.answer;
      const own = typeof answer === 'function' ? answer : () => answer;
      server.answer = (request) => (request.operationName === operation ? own(request) : others?.(request));
    },
    asked: () => server.requests.map(({ operationName }) => operationName),
    /** The variables of each request for this operation. */
    sent: (operation: string) =>
      server.requests.flatMap(({ operationName, variables }) => (operationName === operation ? [variables] : [])),
  };
  globalThis.fetch = async (_address, options) => {
    const request = { ...JSON.parse(options!.body as string), headers: options!.headers as Record<string, string> };
    server.requests.push(request);
    const { status = 200, ...body } = (await server.answer?.(request)) ?? (await usualAnswer(request)) ?? {};
    return {
      status,
      headers: { get: () => 'application/json' },
      text: async () => JSON.stringify(body, (key, value) => server.change(key, value)),
    } as unknown as Response;
  };
  return server;
}
