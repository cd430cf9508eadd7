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

/** iOS plays a video only from a server that gives it the parts it asks for. */
function askedPart(answer: Answer, range = ''): Answer {
  const { status = 200, body } = answer;
  if (status !== 200 || !Buffer.isBuffer(body)) return answer;
  const headers = { ...answer.headers, 'Accept-Ranges': 'bytes' };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? [];
  if (!from && !to) return { headers, body };
  // "-500" are the last 500 bytes.
  const first = from ? Number(from) : Math.max(0, body.length - Number(to));
  const last = Math.min(from && to ? Number(to) : Infinity, body.length - 1);
  if (first > last) return { status: 416, headers: { 'Content-Range': `bytes */${body.length}` } };
  return {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${first}-${last}/${body.length}` },
    body: body.subarray(first, last + 1),
  };
}

export async function send(response: ServerResponse, answer: Answer) {
  const { status = 200, headers, body } = askedPart(answer, response.req.headers.range);
  const isText = typeof body === 'string';
  const isData = isText || body === undefined || Buffer.isBuffer(body);
  const type = headers?.['Content-Type'] ?? (isText ? 'text/html; charset=utf-8' : isData ? '' : 'application/json');
  const content = (isData ? body : JSON.stringify(body)) ?? '';
  const isCompressed =
    status !== 206 &&
    content.length > WORTH_COMPRESSING &&
    COMPRESSED.test(type) &&
    /\bgzip\b(?!;\s*q=0(\.0*)?\s*(,|$))/.test(response.req.headers['accept-encoding'] ?? '');
  const sent = isCompressed ? await promisify(gzip)(content) : content;
  response.writeHead(status, {
    ...(type && { 'Content-Type': type }),
    ...(isCompressed && { 'Content-Encoding': 'gzip' }),
    ...(status !== 204 && { 'Content-Length': Buffer.byteLength(sent) }),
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
