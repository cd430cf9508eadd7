import type { PbType } from '../../src/api/enums.ts';
import { BEST_METRES, possibleTimes } from '../../src/text/constants/raceTimes.ts';
import type { RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';
import { activitiesOf, type Effort, isRun } from './activities.ts';
import { isEntry } from './merge.ts';
import { effortsOf } from './raceTime.ts';

/** A best that the runner has entered, or the mark that one from an activity was deleted. */
interface BestRow extends Row {
  type: PbType;
  time?: number;
  createdOn?: number;
  deleted?: boolean;
}

export interface Best {
  id: string;
  type: PbType;
  activityId: string | null;
  distance: number;
  time: number;
  createdOn: number;
  /** Still the fastest. */
  active: boolean;
  isNew: boolean;
}

const NEW_FOR = 7 * 86_400_000;
const rows = table<BestRow>('activity_bests');

/** Every time that was the fastest when it was run, and all that were entered by hand, oldest first. */
export function bestsOf(context: RunnerContext): Best[] {
  const bests = context.store.compute(`bests ${context.runner}`, () => computeBests(context));
  return bests.map((best) => ({ ...best, isNew: best.createdOn > context.now() - NEW_FOR }));
}

function computeBests(context: RunnerContext): Omit<Best, 'isNew'>[] {
  const stored = rows(context).ofRunner(context.runner);
  const deleted = new Set(stored.filter((row) => row.deleted).map(({ id }) => id));
  const entered = stored
    .filter((row) => !row.deleted)
    .map(({ id, type, time, createdOn }) => ({ id, type, activityId: null, time: time!, createdOn: createdOn! }));
  const run = activitiesOf(context)
    .filter(isRun)
    .flatMap((activity) => {
      const { id, createdOn, duplicates = [] } = activity;
      // It may have been deleted before this recording stood for the run.
      const isDeleted = (type: PbType) => [activity, ...duplicates].some((each) => deleted.has(`${type}_${each.id}`));
      // Somebody went on by car, or a position was wrong. What was entered is the runner's word.
      const told = [activity, ...duplicates].filter(isEntry).flatMap(({ fastestTimes }) => fastestTimes);
      const isBelievable = ({ type, time }: Effort) =>
        time / 1000 >= possibleTimes(BEST_METRES[type] / 1000)[0] ||
        told.some((effort) => effort.type === type && effort.time === time);
      return effortsOf(context, activity)
        .filter((effort) => !isDeleted(effort.type) && isBelievable(effort))
        .map(({ type, time }) => ({ id: `${type}_${id}`, type, activityId: id, time, createdOn }));
    });

  const fastest = new Map<PbType, Omit<Best, 'isNew'>>();
  const bests: Omit<Best, 'isNew'>[] = [];
  for (const effort of [...entered, ...run].sort((a, b) => a.createdOn - b.createdOn)) {
    const former = fastest.get(effort.type);
    const active = !former || effort.time < former.time;
    // What the runner has entered can be seen and deleted, however slow it was.
    if (!active && effort.activityId) continue;
    const best = { ...effort, distance: BEST_METRES[effort.type], active };
    bests.push(best);
    if (!active) continue;
    if (former) former.active = false;
    fastest.set(effort.type, best);
  }
  return bests;
}

export function addBest(context: RunnerContext, type: PbType, time: number, createdOn: number): Best {
  const id = `${type}_${context.newId()}`;
  rows(context).put({ id, runner: context.runner, type, time, createdOn });
  return bestsOf(context).find((best) => best.id === id)!;
}

/** The next fastest time takes its place. */
export function deleteBest(context: RunnerContext, id: string, type: PbType) {
  const best = bestsOf(context).find((each) => each.id === id);
  if (!best) throw new Refusal(`No personal best "${id}"`);
  if (best.activityId) rows(context).put({ id, runner: context.runner, type, deleted: true });
  else rows(context).remove(id);
}
