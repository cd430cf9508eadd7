import type { RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';
import { activitiesOf, isRun, timeOf } from './activities.ts';

interface ShoeRow extends Row {
  runner: string;
  brand: string;
  model: string;
  color: string;
  name: string;
  createdOn: number;
  /** Metres run before the shoe was entered. */
  baseDistance: number;
  targetDistance: number;
  active: boolean;
  visible: boolean;
  retired: boolean;
}

type ShoeFields = Partial<Omit<ShoeRow, 'baseDistance'> & { distance: number }>;

const rows = table<ShoeRow>('activity_shoes');

function withRuns(context: RunnerContext, shoe: ShoeRow) {
  const runs = activitiesOf(context).filter((activity) => isRun(activity) && activity.shoeId === shoe.id);
  const sum = (value: (run: (typeof runs)[number]) => number) => runs.reduce((total, run) => total + value(run), 0);
  return {
    ...shoe,
    distance: shoe.baseDistance + sum(({ summary }) => summary.distance),
    time: sum(timeOf),
    runs: runs.length,
  };
}

export const shoesOf = (context: RunnerContext) =>
  rows(context)
    .ofRunner(context.runner)
    .map((shoe) => withRuns(context, shoe));

export const shoeOf = (context: RunnerContext, id: string | null | undefined) =>
  shoesOf(context).find((shoe) => shoe.id === id) ?? null;

/** The shoe of the next run. */
export const activeShoe = (context: RunnerContext) => shoesOf(context).find(({ active }) => active) ?? null;

export function createShoe(context: RunnerContext, { distance = 0, active = false, ...fields }: ShoeFields) {
  const { id } = rows(context).put({
    brand: '',
    model: '',
    color: '',
    name: '',
    targetDistance: 0,
    visible: true,
    retired: false,
    createdOn: context.now(),
    ...fields,
    id: fields.id ?? context.newId(),
    runner: context.runner,
    baseDistance: distance,
    active: false,
  });
  return updateShoe(context, id, { active });
}

/** At most one shoe is active. A distance that is sent includes the runs that are linked. */
export function updateShoe(context: RunnerContext, id: string, { distance, ...fields }: ShoeFields) {
  const shoe = shoeOf(context, id);
  if (!shoe) throw new Refusal(`No shoe "${id}"`);
  if (fields.active) for (const { id: other } of shoesOf(context)) rows(context).change(other, { active: false });
  const linked = shoe.distance - shoe.baseDistance;
  const base = distance === undefined ? {} : { baseDistance: Math.max(0, distance - linked) };
  rows(context).change(id, { ...fields, ...base });
  return shoeOf(context, id)!;
}
