import { calves } from './calves.ts';
import { drills } from './drills.ts';
import { floor } from './floor.ts';
import { hinges } from './hinges.ts';
import { lifts } from './lifts.ts';
import { lunges } from './lunges.ts';
import { planks } from './planks.ts';
import { presses } from './presses.ts';
import type { Exercise } from './rig.ts';
import { squats } from './squats.ts';
import { stretches } from './stretches.ts';

/** By the ids that the server sends. */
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
