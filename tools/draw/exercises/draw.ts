/** Draws each exercise, moving and still, and the app's list of them: `npx node tools/draw/exercises/draw.ts`. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { format, resolveConfig } from 'prettier';

import { EXERCISE_IDS, filesFor } from './all.ts';

const root = join(import.meta.dirname, '../../..');
const folder = join(root, 'assets/exerciseLotties');
mkdirSync(folder, { recursive: true });
for (const file of readdirSync(folder)) rmSync(join(folder, file));

// Android's resources can't tell two files apart by their endings alone.
const namesOf = (id: string) => ({ animation: `${id}.lottie`, drawing: `${id}_still.svg` });

for (const id of EXERCISE_IDS) {
  const { animation, drawing } = filesFor(id);
  writeFileSync(join(folder, namesOf(id).animation), animation);
  writeFileSync(join(folder, namesOf(id).drawing), drawing);
}

const loader = (file: string) => `() => require(${JSON.stringify(`@assets/exerciseLotties/${file}`)})`;
const entries = EXERCISE_IDS.map(
  (id) => `"${id}": { animation: ${loader(namesOf(id).animation)}, drawing: ${loader(namesOf(id).drawing)} }`,
);
const list = join(root, 'src/running/exercises/exerciseFiles.ts');
const source = `/** Written by tools/draw/exercises/draw.ts. */
import type { AnimationSource } from '@/platform/animation';
import type { PictureSource } from '@/ui/localImages';

export const EXERCISE_FILES: Record<string, { animation(): AnimationSource; drawing(): PictureSource }> = {${entries}};`;
writeFileSync(list, await format(source, { ...(await resolveConfig(list)), filepath: list }));
console.log(`${entries.length} exercises drawn`);
