/** Draws each exercise's animation and still drawing, and the app's list of them: `node tools/draw/exercises/draw.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { format, resolveConfig } from 'prettier';

import { pack, still } from '../lottie.ts';
import { animate } from './rig.ts';
import { stretches } from './stretches.ts';

const exercises = { ...stretches };

const root = join(import.meta.dirname, '../../..');
const folder = join(root, 'assets/exerciseLotties');
mkdirSync(folder, { recursive: true });

// Android's resources can't tell two files apart by their endings alone.
const filesOf = (id: string) => ({ animation: `${id}.lottie`, drawing: `${id}_still.svg` });

for (const [id, exercise] of Object.entries(exercises)) {
  const animation = animate(exercise);
  writeFileSync(join(folder, filesOf(id).animation), pack(id, animation));
  writeFileSync(join(folder, filesOf(id).drawing), still(animation));
}

const loader = (file: string) => `() => require("@assets/exerciseLotties/${file}")`;
const entries = Object.keys(exercises)
  .sort()
  .map((id) => `"${id}": { animation: ${loader(filesOf(id).animation)}, drawing: ${loader(filesOf(id).drawing)} }`);
const list = join(root, 'src/running/exercises/exerciseFiles.ts');
const source = `/** Written by tools/draw/exercises/draw.ts. */
import type { AnimationSource } from '@/platform/animation';
import type { PictureSource } from '@/ui/localImages';

export const EXERCISE_FILES: Record<string, { animation(): AnimationSource; drawing(): PictureSource }> = {${entries}};`;
writeFileSync(list, await format(source, { ...(await resolveConfig(list)), filepath: list }));
console.log(`${entries.length} exercises drawn`);
