/**
 * Films what the local backend shows as videos: `npx node tools/draw/films.ts [part of a name]`.
 *
 * Exercises and speaking coaches last a few seconds and end as they began, so that a stream repeats them.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { FILM_SECONDS, FILMS } from '../../server/sample/videos.ts';
import { backdrops } from './backdrops.ts';
import { exercises } from './exercises/all.ts';
import { drawnOut } from './exercises/rig.ts';
import { coaches } from './faces.ts';
import { type Film, inFilmStudio } from './filmStudio.ts';
import { type Palette, palettes } from './palettes.ts';
import { type Expression, portrait } from './portrait.ts';
import { finish, glow } from './scenery.ts';
import { circle, fill, place } from './shapes.ts';
import { tall } from './welcome.ts';

const FOLDER = join(import.meta.dirname, '../../server/sample/films');
const RATE = 20;

const clip = {
  width: 640,
  height: 360,
  seconds: FILM_SECONDS,
  kind: 'ts',
  prints: [
    { width: 640, codec: 'avc1.42e01e', bitrate: 70_000 },
    { width: 480, codec: 'avc1.42e015', bitrate: 36_000 },
  ],
} as const satisfies Partial<Film>;

/** Somebody who speaks, nods and blinks, and smiles when the clip begins. */
function speaking(seconds: number): Expression[] {
  return Array.from({ length: seconds * RATE }, (_, frame) => {
    const time = frame / RATE;
    const wave = (times: number, shift = 0) => Math.sin(2 * Math.PI * ((times * time) / seconds + shift));
    const blink = Math.min(...[0.3, 0.72].map((at) => Math.abs(time - at * seconds))) < 0.07;
    // Words of one to three syllables, with breaths between them.
    const speaks = time > 0.4 && time < seconds - 0.4 && wave(3, 0.1) > -0.75;
    return {
      tilt: 2.2 * wave(1) + 1.1 * wave(3),
      eyes: blink ? 0.12 : 1,
      mouth: speaks ? 0.62 + 0.4 * wave(Math.round(3.4 * seconds)) : 1,
    };
  });
}

/** Blends of colours fall into blocks in films as light as these. */
function flat(light: keyof typeof palettes): Palette {
  const sky = palettes[light].sky[2]!;
  return { ...palettes[light], sky: [sky, sky], light: sky };
}

function coachFilm(name: keyof typeof coaches): Film {
  const coach = coaches[name];
  const [where, light] = 'scene' in coach ? coach.scene : (['park', 'dawn'] as const);
  // Close enough to leave the stadium's floodlights out, which the edge would cut.
  const [x, y, size] = where === 'stadium' ? ([-196, -180, 0.86] as const) : ([-120, -110, 0.74] as const);
  return {
    ...clip,
    backdrop: place(backdrops[where](flat(light), 9), x, y, size),
    frames: speaking(FILM_SECONDS).map((face) => place(portrait(coach, face), 320, 166, 1.62)),
  };
}

const FLOOR = 312;
const lawn =
  place(backdrops.park(flat('meadow'), 9), 0, -67, 640 / 1200) +
  fill(circle([469, 45], 52) + circle([469, 45], 74), palettes.meadow.sun, 'opacity=".13"') +
  fill(`M112 ${FLOOR - 9}H528L560 ${FLOOR + 15}H80Z`, '#6A57C9') +
  fill(`M80 ${FLOOR + 15}H560V${FLOOR + 20}H80Z`, '#493A9C');

function exerciseFilm(id: string, isTurned: boolean): Film {
  const exercise = exercises[id]!;
  const seconds = exercise.steps.reduce((sum, [, length]) => sum + length, 0);
  const times = Math.max(1, Math.round(FILM_SECONDS / seconds));
  const once = drawnOut(exercise, (RATE * FILM_SECONDS) / times / seconds).map((figure) =>
    place(figure, 320, FLOOR, 0.37, 0, isTurned),
  );
  return { ...clip, backdrop: lawn, frames: Array.from({ length: times }, () => once).flat() };
}

/** Fills the screen of a phone behind the head coach's greeting, whose words cover its lower half. */
function welcome(): Film {
  const [width, height, seconds] = [720, 1280, 8];
  return {
    width,
    height,
    seconds,
    kind: 'mp4',
    prints: [{ width, codec: 'avc1.42e01f', bitrate: 350_000 }],
    backdrop:
      tall(width, height, 'stadium', 'dawn', 9, 1000) +
      glow([360, 440], 520, palettes.dawn.light, 0.6) +
      finish(width, height, 0, 0.3),
    frames: speaking(seconds).map((face) => place(portrait(coaches.zuvo, face), 360, 470, 3.9)),
  };
}

mkdirSync(FOLDER, { recursive: true });
await inFilmStudio(async (film) => {
  const wanted = process.argv[2] ?? '';
  for (const name of FILMS.filter((each) => each.includes(wanted))) {
    const [id, side] = name.split('~') as [string, string?];
    const prints = await film(id in exercises ? exerciseFilm(id, side !== undefined) : coachFilm(id as 'zuvo'));
    prints.forEach((print, index) => writeFileSync(join(FOLDER, `${name}-${index + 1}.ts`), print));
  }
  if ('welcome'.includes(wanted)) writeFileSync(join(FOLDER, 'welcome.mp4'), (await film(welcome()))[0]!);
});
