/**
 * Films the clip that stands for every shared video in builds for the local backend:
 *
 *     npx node tools/draw/sampleVideo.ts
 *
 * It is H.264 in an MP4 file, which iOS, Android and browsers all play.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { inFilmStudio } from './filmStudio.ts';

const SECONDS = 8;

async function film(seconds: number) {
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
      // Whole laps, so that the clip loops without a jump.
      const angle = 2 * Math.PI * ((time / seconds) * (lane < 2 ? 1 : 2) + lane / 4);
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

  const { BufferTarget, CanvasSource, Mp4OutputFormat, Output } = Mediabunny;
  const frameRate = 25;
  // With its index first, a player can begin before the whole file is there.
  const film = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target: new BufferTarget() });
  // The baseline profile, which every phone decodes.
  const frames = new CanvasSource(canvas, { codec: 'avc', fullCodecString: 'avc1.42e01e', bitrate: 100_000 });
  film.addVideoTrack(frames, { frameRate });
  await film.start();
  for (let frame = 0; frame < seconds * frameRate; frame++) {
    drawFrame(frame / frameRate);
    await frames.add(frame / frameRate, 1 / frameRate);
  }
  await film.finalize();
  return [...new Uint8Array(film.target.buffer!)];
}

const clip = await inFilmStudio((page) => page.evaluate(film, SECONDS));
writeFileSync(join(import.meta.dirname, '../../public/sample-video.mp4'), Buffer.from(clip));
