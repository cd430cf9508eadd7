import { z } from 'zod';

import type { RunRecipe } from '../../plan/index.ts';
import { Refusal } from '../../refusal.ts';
import { workouts } from '../../workout/workouts.ts';
import { planOrFail, wish } from './wish.ts';

/** Runs that put the record screen to the test. */
const RUNS = {
  /** Open steps with their countdowns. */
  hills: { type: 'RUN', run: 'HILLS', km: 5, repeats: { sets: 1, repeats: 6, metres: 200 } },
  /** 45 steps. */
  manySteps: { type: 'RUN', run: 'WALK_RUN', km: 6, walkRun: { repeats: 22, runSeconds: 60, walkSeconds: 30 } },
  /** 600 m, twice 400 m with 90 s of rest, 600 m. */
  shortIntervals: { type: 'RUN', run: 'INTERVALS', km: 2, repeats: { sets: 1, repeats: 2, metres: 400 } },
} satisfies Record<string, RunRecipe>;

const name = z.literal(Object.keys(RUNS) as (keyof typeof RUNS)[]);

/** Puts these in place of the plan's next runs, beginning with today's. */
export const nextRuns = wish(z.array(name), (person, names) => {
  const planned = workouts(person.now)
    .ofParent(planOrFail(person).id)
    .filter(({ recipe, date }) => recipe.type === 'RUN' && date! >= person.today)
    .toSorted((a, b) => a.date!.localeCompare(b.date!));
  if (planned.length < names.length) throw new Refusal('The plan has too few runs left');
  names.forEach((wanted, index) => workouts(person.now).change(planned[index]!.id, { recipe: RUNS[wanted] }));
});
