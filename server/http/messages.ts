import type { IncomingMessage, ServerResponse } from 'node:http';

import type { z } from 'zod';

import type { World } from '../dev/worlds.ts';
import { checked } from '../input.ts';
import { Refusal } from '../refusal.ts';

export interface Call {
  method: string;
  /** What follows the world's name in the address. */
  path: string;
  query: URLSearchParams;
  header(name: string): string;
  body: Buffer;
  world: World;
  /** How the caller reached this world. */
  address: string;
}

export interface Answer {
  status?: number;
  headers?: Record<string, string>;
  /** Text is sent as a page, an object as JSON. */
  body?: string | Buffer | object;
}

/** The largest recorded run that is accepted. */
const MAX_BODY = 32 * 1024 * 1024;

export async function readBody(request: IncomingMessage): Promise<Buffer | undefined> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size <= MAX_BODY) chunks.push(chunk);
  }
  return size > MAX_BODY ? undefined : Buffer.concat(chunks);
}

/** Any page may call, with any of the app's headers: tokens, not cookies, say who is calling. */
export function allowedOrigins(request: IncomingMessage): Record<string, string> {
  return {
    'Access-Control-Allow-Origin': '*',
    'Access-Control-Allow-Methods': 'GET, POST, DELETE, OPTIONS',
    'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
    'Access-Control-Max-Age': '86400',
  };
}

export function send(response: ServerResponse, { status = 200, headers = {}, body }: Answer) {
  const isText = typeof body === 'string';
  const isData = isText || body === undefined || Buffer.isBuffer(body);
  const type = isText ? 'text/html; charset=utf-8' : isData ? undefined : 'application/json';
  response.writeHead(status, { ...(type && { 'Content-Type': type }), ...headers });
  response.end(isData ? body : JSON.stringify(body));
}

export function readJson<Shape extends z.ZodType>(body: Buffer, shape: Shape): z.output<Shape> {
  let value: unknown;
  try {
    value = JSON.parse(body.toString() || '{}');
  } catch {
    throw new Refusal('The request is not valid JSON');
  }
  return checked(shape, value);
}
