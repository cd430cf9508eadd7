import { z } from 'zod';

import { ActivityType, RecordType, RunType } from '../../../src/api/enums.ts';
import { rows } from '../../activity/activities.ts';
import { createManualActivity } from '../../activity/save.ts';
import { between } from '../../input.ts';
import { Refusal } from '../../refusal.ts';
import { completeWorkout } from '../../workout/changes.ts';
import type { Person } from '../people.ts';
import { workoutsIn } from '../plans.ts';
import { recordRun } from '../runs.ts';
import { planOrFail, wish } from './wish.ts';

const activity = z.strictObject({
  type: z.enum(ActivityType).default('RUN'),
  recordType: z.enum(RecordType).default('PHONE'),
  daysAgo: between(0, 10_000).int().default(1),
  /** Of the local clock. */
  hour: between(0, 24).default(8),
  /** Runs only. */
  km: between(0.1, 300).default(5),
  minutes: between(1, 3000).default(30),
  name: z.string().optional(),
  description: z.string().default(''),
  privateNote: z.string().default(''),
  runType: z.enum(RunType).optional(),
  /** Links it to the first workout of its kind in this week of the plan that is still open, and ticks that off. */
  week: z.int().min(1).optional(),
});

type Wanted = z.output<typeof activity>;

/** Added to those that the runner has. Recorded outdoor runs come with route, splits and streams. */
export const activities = wish(z.array(activity).max(500), (person, list) => {
  for (const wanted of list) add(person, wanted);
});

const isRun = ({ type }: Wanted) => type === 'RUN' || type === 'INDOOR_RUN';

function add(person: Person, wanted: Wanted) {
  const { daysAgo, hour, km, minutes, week, ...fields } = {
    name: isRun(wanted) ? 'Morning Run' : 'Workout',
    ...wanted,
  };
  const context = person.on(-daysAgo, hour);
  const workoutId = week ? completeWorkout(context, openWorkout(person, week, wanted).id, true).id : null;
  if (fields.type === 'RUN' && fields.recordType !== 'MANUAL') {
    recordRun(context, { ...fields, km, secondsPerKm: (minutes * 60) / km, workoutId });
    return;
  }
  const { id } = createManualActivity(context, {
    type: fields.type,
    startTime: context.now(),
    duration: minutes * 60_000,
    tzOffset: -60_000 * new Date(context.now()).getTimezoneOffset(),
    additionalRunInfo: isRun(wanted) ? { distance: km * 1000 } : null,
    workoutId,
  });
  rows(context).change(id, fields);
}

function openWorkout(person: Person, week: number, wanted: Wanted) {
  const kind = isRun(wanted) ? 'RUN' : wanted.type;
  const found = workoutsIn(person.now, planOrFail(person), week).find(
    ({ recipe, completed }) => recipe.type === kind && !completed,
  );
  if (!found) throw new Refusal(`Week ${week} has no open ${kind} workout`);
  return found;
}
