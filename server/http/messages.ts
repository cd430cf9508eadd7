import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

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

/** A run of 24 hours with a position every second takes about half of this. */
const MAX_BODY = 64 * 1024 * 1024;

export async function readBody(request: IncomingMessage): Promise<Buffer | undefined> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size <= MAX_BODY) chunks.push(chunk);
  }
  return size > MAX_BODY ? undefined : Buffer.concat(chunks);
}

const COMPRESSED = /^(application\/json|text\/(html|calendar))/;
/** Less than this fits into one packet anyway. */
const WORTH_COMPRESSING = 1400;

export async function send(response: ServerResponse, { status = 200, headers, body }: Answer) {
  const isText = typeof body === 'string';
  const isData = isText || body === undefined || Buffer.isBuffer(body);
  const type = headers?.['Content-Type'] ?? (isText ? 'text/html; charset=utf-8' : isData ? '' : 'application/json');
  const content = (isData ? body : JSON.stringify(body)) ?? '';
  const isCompressed =
    content.length > WORTH_COMPRESSING &&
    COMPRESSED.test(type) &&
    /\bgzip\b(?!;\s*q=0(\.0*)?\s*(,|$))/.test(response.req.headers['accept-encoding'] ?? '');
  const sent = isCompressed ? await promisify(gzip)(content) : content;
  response.writeHead(status, {
    ...(type && { 'Content-Type': type }),
    ...(isCompressed && { 'Content-Encoding': 'gzip' }),
    Vary: 'Origin, Accept-Encoding',
    'X-Content-Type-Options': 'nosniff',
    ...headers,
  });
  response.end(sent);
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
