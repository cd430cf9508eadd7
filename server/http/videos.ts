import { join } from 'node:path';

import { FILM_SECONDS, scenesOf } from '../sample/videos.ts';
import type { Answer } from './messages.ts';
import { siteFile } from './site.ts';

const FILMS = join(import.meta.dirname, '../sample/films');
/** As the films are drawn. Players choose by the bits per second. */
const SIZES = [
  { width: 640, height: 360, bandwidth: 240_000 },
  { width: 480, height: 270, bandwidth: 160_000 },
];

const playlist = (...lines: string[]): Answer => ({
  headers: { 'Content-Type': 'application/vnd.apple.mpegurl' },
  body: ['#EXTM3U', ...lines, ''].join('\n'),
});

/** A stream (HLS) in two sizes, each a list of films; or one of these. */
export function videoAnswer(name: string, size: string | null): Answer {
  if (!name.endsWith('.m3u8')) return siteFile(FILMS, name);
  if (!size) {
    return playlist(
      ...SIZES.flatMap(({ width, height, bandwidth }, index) => [
        `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},CODECS="avc1.42e01e",RESOLUTION=${width}x${height}`,
        `${name}?size=${index + 1}`,
      ]),
    );
  }
  const films = scenesOf(name.replace('.m3u8', '')).flatMap(({ film, seconds }) =>
    Array.from({ length: seconds / FILM_SECONDS }, () => `#EXTINF:${FILM_SECONDS},\n${film}-${size}.ts`),
  );
  return playlist(
    '#EXT-X-VERSION:3',
    '#EXT-X-PLAYLIST-TYPE:VOD',
    `#EXT-X-TARGETDURATION:${FILM_SECONDS}`,
    '#EXT-X-INDEPENDENT-SEGMENTS',
    // Each film counts its time from 0.
    films.join('\n#EXT-X-DISCONTINUITY\n'),
    '#EXT-X-ENDLIST',
  );
}
