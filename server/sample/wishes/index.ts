import { z } from 'zod';

import type { Context } from '../../context.ts';
import { logins } from '../../identity/logins.ts';
import { Refusal } from '../../refusal.ts';
import { accountId, addRunner, personOf } from '../people.ts';
import { RUNNER_NAMES, RUNNERS } from '../runners/index.ts';
import { activities } from './activities.ts';
import { activityKinds } from './activityKinds.ts';
import { connections } from './connections.ts';
import { limits, locks } from './limits.ts';
import { nextRuns } from './nextRuns.ts';
import { activeWeek, plan } from './plan.ts';
import { profile } from './profile.ts';
import { schedule } from './schedule.ts';

/** All that a test may ask of a runner, in the order in which it is granted. */
const WISHES = {
  profile,
  plan,
  activeWeek,
  schedule,
  nextRuns,
  limits,
  locks,
  connections,
  activities,
  activityKinds,
};

type Name = keyof typeof WISHES;

const NAMES = Object.keys(WISHES) as Name[];
const shapes = Object.fromEntries(NAMES.map((name) => [name, WISHES[name].shape])) as {
  [Each in Name]: (typeof WISHES)[Each]['shape'];
};

export const runnerWishes = z
  .strictObject({
    /** For new runners: the ready-made one whose story they share, "new" when missing. */
    like: z.enum(RUNNER_NAMES),
    ...shapes,
  })
  .partial();

export type RunnerWishes = z.input<typeof runnerWishes>;

/** Changes a ready-made runner, or adds one under a new name. */
export function grantWishes(context: Context, runner: string, wishes: z.output<typeof runnerWishes>) {
  if (!logins(context).get(accountId(runner))) addRunner(context, runner, RUNNERS[wishes.like ?? 'new']);
  else if (wishes.like) throw new Refusal(`${runner}.like: Only new runners can be like others`);
  for (const name of NAMES) {
    try {
      if (wishes[name] !== undefined) WISHES[name].grant(personOf(context, runner), wishes[name] as never);
    } catch (error) {
      throw error instanceof Refusal ? new Refusal(`${runner}.${name}: ${error.message}`) : error;
    }
  }
}
