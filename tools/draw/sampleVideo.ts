/**
 * Films the clip that stands for every shared video in builds for the local backend:
 *
 *     node tools/draw/sampleVideo.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

const SECONDS = 8;

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage();

const clip = await page.evaluate(async (seconds) => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 270 });
  const pen = canvas.getContext('2d')!;

  function drawFrame(time: number) {
    pen.fillStyle = '#161616';
    pen.fillRect(0, 0, 480, 270);
    pen.lineWidth = 2;
    for (let lane = 0; lane < 4; lane++) {
      pen.strokeStyle = '#3a3a3a';
      pen.beginPath();
      pen.ellipse(240, 135, 190 - lane * 18, 95 - lane * 18, 0, 0, 2 * Math.PI);
      pen.stroke();
      const angle = (time / seconds) * 2 * Math.PI * (1 + lane / 4);
      pen.fillStyle = ['#ff6b4a', '#ffd166', '#6fd6c0', '#f4f4f4'][lane]!;
      pen.beginPath();
      pen.arc(240 + (190 - lane * 18) * Math.cos(angle), 135 + (95 - lane * 18) * Math.sin(angle), 6, 0, 2 * Math.PI);
      pen.fill();
    }
    pen.fillStyle = '#f4f4f4';
    pen.font = '600 18px sans-serif';
    pen.textAlign = 'center';
    pen.fillText('Sample video', 240, 141);
  }

  const recorder = new MediaRecorder(canvas.captureStream(25), { mimeType: 'video/webm', videoBitsPerSecond: 150_000 });
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const stopped = new Promise((resolve) => (recorder.onstop = resolve));
  const start = performance.now();
  recorder.start();
  for (let time = 0; time < seconds; time = (performance.now() - start) / 1000) {
    drawFrame(time);
    await new Promise(requestAnimationFrame);
  }
  recorder.stop();
  await stopped;
  return [...new Uint8Array(await new Blob(parts).arrayBuffer())];
}, SECONDS);

writeFileSync(join(import.meta.dirname, '../../public/sample-video.webm'), Buffer.from(clip));
await browser.close();
