import { pack, still } from '../lottie.ts';
import { calves } from './calves.ts';
import { drills } from './drills.ts';
import { floor } from './floor.ts';
import { hinges } from './hinges.ts';
import { lifts } from './lifts.ts';
import { lunges } from './lunges.ts';
import { planks } from './planks.ts';
import { presses } from './presses.ts';
import { animate, type Exercise } from './rig.ts';
import { squats } from './squats.ts';
import { stretches } from './stretches.ts';
import { scrunchingToes } from './toes.ts';

/** By the ids that the server sends, like the files. */
export const exercises: Record<string, Exercise> = {
  ...squats,
  ...hinges,
  ...lunges,
  ...calves,
  ...presses,
  ...lifts,
  ...planks,
  ...floor,
  ...drills,
  ...stretches,
};

export const EXERCISE_IDS = [...Object.keys(exercises), 'TOE_SCRUNCHES'].sort();

/** What the two files of an exercise hold. */
export function filesFor(id: string) {
  const animation = id === 'TOE_SCRUNCHES' ? scrunchingToes : animate(exercises[id]!);
  return { animation: pack(id, animation), drawing: still(animation) };
}
