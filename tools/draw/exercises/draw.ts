/** Draws each exercise's animation and still drawing, and the app's list of them: `node tools/draw/exercises/draw.ts`. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { format, resolveConfig } from 'prettier';

import { pack, still } from '../lottie.ts';
import { exercises } from './all.ts';
import { animate } from './rig.ts';
import { scrunchingToes } from './toes.ts';

const root = join(import.meta.dirname, '../../..');
const folder = join(root, 'assets/exerciseLotties');
mkdirSync(folder, { recursive: true });
for (const file of readdirSync(folder)) rmSync(join(folder, file));

// Android's resources can't tell two files apart by their endings alone.
const filesOf = (id: string) => ({ animation: `${id}.lottie`, drawing: `${id}_still.svg` });

const animations = Object.entries(exercises).map(([id, exercise]) => {
  const { missing, ...animation } = animate(exercise);
  if (missing > 12) console.warn(`${id}: a hand or foot stays ${Math.round(missing)} from its place`);
  return [id, animation] as const;
});
for (const [id, animation] of [...animations, ['TOE_SCRUNCHES', scrunchingToes] as const]) {
  writeFileSync(join(folder, filesOf(id).animation), pack(id, animation));
  writeFileSync(join(folder, filesOf(id).drawing), still(animation));
}

const loader = (file: string) => `() => require(${JSON.stringify(`@assets/exerciseLotties/${file}`)})`;
const entries = [...Object.keys(exercises), 'TOE_SCRUNCHES']
  .sort()
  .map((id) => `"${id}": { animation: ${loader(filesOf(id).animation)}, drawing: ${loader(filesOf(id).drawing)} }`);
const list = join(root, 'src/running/exercises/exerciseFiles.ts');
const source = `/** Written by tools/draw/exercises/draw.ts. */
import type { AnimationSource } from '@/platform/animation';
import type { PictureSource } from '@/ui/localImages';

export const EXERCISE_FILES: Record<string, { animation(): AnimationSource; drawing(): PictureSource }> = {${entries}};`;
writeFileSync(list, await format(source, { ...(await resolveConfig(list)), filepath: list }));
console.log(`${entries.length} exercises drawn`);
