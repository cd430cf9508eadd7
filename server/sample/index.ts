import type { Context } from '../context.ts';
import { fillCommunity } from './community.ts';
import { addRunner, withSteadyIds } from './people.ts';
import { RUNNERS } from './runners/index.ts';

/** The ready-made accounts and all that they have done until this day began. The same day gives the same rows. */
export function fillWorld(context: Context) {
  for (const [name, runner] of Object.entries(RUNNERS)) addRunner(context, name, runner);
  fillCommunity(withSteadyIds(context, 'community'));
}
