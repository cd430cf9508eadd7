import { existsSync, readFileSync, statSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import { unescape } from 'node:querystring';

import type { Answer } from './messages.ts';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.otf': 'font/otf',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ts': 'video/mp2t',
  '.ttf': 'font/ttf',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** Tells the app that the backend it wants is the one that this page comes from. */
const SAME_ORIGIN = '<script>window.localBackend = location.origin</script>';

const isFile = (file: string) => existsSync(file) && statSync(file).isFile();

/** A file of an exported web app; addresses that are none belong to its own navigation. */
export function siteFile(folder: string, path: string): Answer {
  const wanted = join(folder, normalize(`/${unescape(path)}`));
  const file = isFile(wanted) ? wanted : join(folder, 'index.html');
  if (!isFile(file)) return { status: 404, body: 'Nothing here' };
  const isForever = /\.[0-9a-f]{8,}\./.test(file) || /-[0-9a-f]{32}\./.test(file);
  return {
    headers: {
      'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
      'Cache-Control': isForever ? 'public, max-age=31536000, immutable' : 'no-cache',
    },
    body: file.endsWith('.html')
      ? readFileSync(file, 'utf8').replace('<head>', `<head>${SAME_ORIGIN}`)
      : readFileSync(file),
  };
}
