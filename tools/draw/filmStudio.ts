import { join } from 'node:path';

import type * as Media from 'mediabunny';
import { chromium, type Page } from 'playwright-core';

import { findChromium } from '../../e2e/support/chromium.ts';

declare global {
  /** In the studio's page: makes films with the browser's own encoder. */
  const Mediabunny: typeof Media;
}

/** Each in the baseline profile of H.264, which every phone decodes. */
interface Print {
  width: number;
  codec: string;
  bitrate: number;
}

/** Drawn in units of its own; `frames` lie before the backdrop, one after the other, over all of its seconds. */
export interface Film {
  width: number;
  height: number;
  backdrop: string;
  frames: readonly string[];
  seconds: number;
  /** A file of its own for a phone, or a part of a stream. */
  kind: 'mp4' | 'ts';
  prints: readonly Print[];
}

/** Runs in the studio's page. Answers one file for each print. */
async function shoot({ width, height, backdrop, frames, seconds, kind, prints }: Film) {
  const { BufferTarget, CanvasSource, Mp4OutputFormat, MpegTsOutputFormat, Output } = Mediabunny;
  const sharpest = Math.max(...prints.map((print) => print.width)) / width;
  const develop = async (drawing: string) => {
    const size = `width="${width * sharpest}" height="${height * sharpest}" viewBox="0 0 ${width} ${height}"`;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${drawing}</svg>`;
    const picture = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(svg)}` });
    await picture.decode();
    return createImageBitmap(picture);
  };
  const cameras = prints.map(({ width: wide, codec, bitrate }) => {
    const canvas = new OffscreenCanvas(wide, (wide * height) / width);
    const target = new BufferTarget();
    // With its index first, a player can begin before the whole file is there.
    const format = kind === 'mp4' ? new Mp4OutputFormat({ fastStart: 'in-memory' }) : new MpegTsOutputFormat();
    const output = new Output({ format, target });
    const track = new CanvasSource(canvas, {
      codec: 'avc',
      fullCodecString: codec,
      bitrate,
      keyFrameInterval: seconds,
      // Drawings are like a screen: tuned for a camera, the encoder leaves traces of what has moved on.
      contentHint: 'text',
    });
    output.addVideoTrack(track);
    return { canvas, pen: canvas.getContext('2d')!, track, output, target };
  });
  await Promise.all(cameras.map(({ output }) => output.start()));
  const behind = await develop(backdrop);
  const length = seconds / frames.length;
  for (const [index, frame] of frames.entries()) {
    const before = await develop(frame);
    for (const { canvas, pen, track } of cameras) {
      pen.drawImage(behind, 0, 0, canvas.width, canvas.height);
      pen.drawImage(before, 0, 0, canvas.width, canvas.height);
      await track.add(index * length, length);
    }
    before.close();
  }
  await Promise.all(cameras.map(({ output }) => output.finalize()));
  return cameras.map(({ target }) => [...new Uint8Array(target.buffer!)]);
}

/** Opens a page that can film drawings, for as long as `work` takes. */
export async function inFilmStudio(work: (film: (film: Film) => Promise<Buffer[]>) => Promise<void>): Promise<void> {
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
  try {
    const page: Page = await browser.newPage();
    // Only a page of this machine gets the browser's encoder.
    await page.route('**/*', (request) => request.fulfill({ contentType: 'text/html', body: '' }));
    await page.goto('http://localhost');
    await page.addScriptTag({
      path: join(import.meta.dirname, '../../node_modules/mediabunny/dist/bundles/mediabunny.cjs'),
    });
    await work(async (film) => (await page.evaluate(shoot, film)).map((file) => Buffer.from(file)));
  } finally {
    await browser.close();
  }
}
