import { setTimeout as wait } from 'node:timers/promises';

import { type Fault, hasFaults, takeFault } from '../dev/faults.ts';
import { identityInput } from '../identity/protocol.ts';
import { graphqlRequest } from './graphql.ts';
import { type Answer, type Call, readJson } from './messages.ts';
import type { Route } from './routes.ts';

/** Answers a call, spoilt if somebody asked for it. */
export async function answerWithFaults(route: Route, call: Call): Promise<Answer | 'drop'> {
  const fault = hasFaults(call.world.store)
    ? takeFault(call.world.store, { path: call.path, ...describe(call) })
    : undefined;
  if (!fault) return route(call);
  const { status, error, refusal, drop } = fault;
  const isOnlySlow = !status && !error && !refusal && !drop;
  const answer = fault.after || isOnlySlow ? await route(call) : undefined;
  if (fault.delay) await wait(fault.delay);
  return isOnlySlow ? answer! : spoil(fault, call);
}

/** Names the operation and its sender as a fault would. */
function describe(call: Call): { operation?: string; email?: string } {
  if (call.path === 'identity') {
    const input = readJson(call.body, identityInput);
    const operation = call.header('x-amz-target').split('.').at(-1);
    return { operation, email: input.Username ?? input.AuthParameters?.USERNAME };
  }
  const token = call.header('authorization').replace('Bearer ', '');
  const claims = call.world.tokens.verify(call.world.context(call.address), token, 'id');
  const operation =
    call.path === 'graphql' ? (readJson(call.body, graphqlRequest).operationName ?? undefined) : undefined;
  return { operation, email: claims?.email as string | undefined };
}

function spoil({ drop, status, error, refusal }: Fault, call: Call): Answer | 'drop' {
  if (drop) return 'drop';
  if (refusal) {
    const [, field = ''] = /\{\s*(?:\w+:\s*)?(\w+)/.exec(readJson(call.body, graphqlRequest).query) ?? [];
    return { body: { data: { [field]: { __typename: refusal, message: error ?? 'Not now' } } } };
  }
  if (call.path === 'identity' && error) {
    const [, name = 'InternalErrorException', message = error] = /^(\w+): (.*)$/.exec(error) ?? [];
    return { status: status ?? 400, body: { __type: name, message } };
  }
  return { status: status ?? 200, body: { errors: [{ message: error ?? `Status ${status}` }] } };
}
