import { parse } from 'graphql';

import { answerTo } from './answers';

export interface ServerRequest {
  operationName: string;
  query: string;
  variables: Record<string, unknown>;
  headers: Record<string, string>;
}

type Answer = { status?: number; data?: unknown; errors?: { message: string }[] } | Promise<never> | undefined;

/** Answers every request truthfully until a test says otherwise. A rejected promise is a request without an answer. */
export function startServer() {
  const server = {
    requests: [] as ServerRequest[],
    answer: undefined as ((request: ServerRequest) => Answer) | undefined,
    asked: () => server.requests.map(({ operationName }) => operationName),
  };
  globalThis.fetch = async (_address, options) => {
    const request = { ...JSON.parse(options!.body as string), headers: options!.headers as Record<string, string> };
    server.requests.push(request);
    const { status = 200, ...body } = (await server.answer?.(request)) ?? { data: answerTo(parse(request.query)) };
    return {
      status,
      headers: { get: () => 'application/json' },
      text: async () => JSON.stringify(body),
    } as unknown as Response;
  };
  return server;
}
