/** Makes the packaged sounds again: `npx node tools/draw/sounds.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { Mp3Encoder } from '@breezystack/lamejs';

const RATE = 44100;
const FRAME = 1152;

const wave = (hertz: number, time: number) => Math.sin(2 * Math.PI * hertz * time);

/** A struck bar of metal: its higher tones fade first. */
const chime = (hertz: number, time: number) =>
  time < 0
    ? 0
    : Math.min(1, time / 0.004) *
      (Math.exp(-time * 7) * wave(hertz, time) +
        0.35 * Math.exp(-time * 13) * wave(hertz * 2.76, time) +
        0.16 * Math.exp(-time * 24) * wave(hertz * 5.4, time));

const notification = (time: number) => 0.42 * chime(783.99, time) + 0.46 * chime(1174.66, time - 0.11);

/**
 * Beeps at even distances, each as long as 18 frames of the file with the silence after it. The file holds whole beeps
 * and players start again in the silence, so the row of beeps never breaks.
 */
const BEEP = (18 * FRAME) / RATE;
const BEEPS = 8;
function alarm(time: number): number {
  const at = time % BEEP;
  const length = 0.3;
  if (at > length) return 0;
  const edge = Math.min(1, at / 0.006, (length - at) / 0.012);
  const hertz = at < length / 2 ? 880 : 1174.66;
  return 0.95 * edge * (wave(hertz, at) + 0.34 * wave(hertz * 3, at) + 0.14 * wave(hertz * 5, at));
}

function encode(sound: (time: number) => number, frames: number): Uint8Array {
  const encoder = new Mp3Encoder(1, RATE, 128);
  // The encoder puts a frame of silence before the sound.
  const samples = Int16Array.from({ length: (frames - 1) * FRAME }, (_, i) => {
    const level = Math.max(-1, Math.min(1, sound(i / RATE)));
    return Math.round(level * 32767);
  });
  return Buffer.concat([Buffer.from(encoder.encodeBuffer(samples)), Buffer.from(encoder.flush())]);
}

/** Only ever played muted, so as small as the format allows. */
function silence(seconds: number): Uint8Array {
  const encoder = new Mp3Encoder(1, 16_000, 8);
  const samples = new Int16Array(seconds * 16_000);
  return Buffer.concat([Buffer.from(encoder.encodeBuffer(samples)), Buffer.from(encoder.flush())]);
}

const folder = join(import.meta.dirname, '../../assets/sounds');
mkdirSync(folder, { recursive: true });
writeFileSync(join(folder, 'notification.mp3'), encode(notification, Math.ceil((0.9 * RATE) / FRAME)));
writeFileSync(join(folder, 'alarm.mp3'), encode(alarm, 18 * BEEPS));
writeFileSync(join(folder, '1-minute-of-silence.mp3'), silence(60));
