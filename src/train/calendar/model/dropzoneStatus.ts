/** What a drop would do. It all runs on the UI thread, on outlines of the cards. */
import type { DaysOfWeek } from '@/api/enums';
import { isInstantWorkoutId } from '@/running/workout/instant';

import type { DaysMap } from './daysMap';
import { decodeDropzoneIdentifier, decodeWorkoutIdentifier } from './identifiers';
import type { CardOutline } from './workouts';

export const DropzoneStatus = { ALLOWED: 'ALLOWED', NOT_ALLOWED: 'NOT_ALLOWED', REPLACE: 'REPLACE' } as const;
export type DropzoneStatus = keyof typeof DropzoneStatus;

/** From a week's start to its number in the plan. Skipped weeks have none. */
export type WeekIndexMap = Partial<Record<string, number>>;

export interface DragTarget {
  /** Of the lifted card; empty when there is none. */
  activeIdentifier: string;
  activeDropzone: string | null;
}

type WeekOutline = DaysMap<CardOutline>;

function cardsOn(week: WeekOutline | undefined, day: DaysOfWeek | undefined): CardOutline[] {
  'worklet';
  return (day && week?.[day]) || [];
}

function getWorkoutTypeForDay(week: WeekOutline, day: DaysOfWeek | undefined, workoutId: string) {
  'worklet';
  return cardsOn(week, day).find(({ id }) => id === workoutId)?.kind;
}

/** The card that would give way. */
function findMatchInDropzone(week: WeekOutline | undefined, day: DaysOfWeek | undefined, kind: string) {
  'worklet';
  return cardsOn(week, day).find((card) => card.canSwap && card.kind === kind);
}

function isFarFrom(homeWeek: number | undefined, week: number | undefined): boolean {
  'worklet';
  return homeWeek !== undefined && week !== undefined && Math.abs(week - homeWeek) > 1;
}

/** Within one week: whether two workouts would trade places. */
export function dropzoneHasWorkoutType({
  activeIdentifier,
  activeDropzone,
  daysMap,
}: DragTarget & { daysMap: WeekOutline }): boolean {
  'worklet';
  if (!activeIdentifier || !activeDropzone || isInstantWorkoutId(activeIdentifier)) return false;
  const { dayOfWeek, workoutId } = decodeWorkoutIdentifier(activeIdentifier);
  const kind = getWorkoutTypeForDay(daysMap, dayOfWeek, workoutId);
  return !!kind && !!findMatchInDropzone(daysMap, decodeDropzoneIdentifier(activeDropzone).dayOfWeek, kind);
}

/**
 * A planned workout stays within a week of the one that it was first given, also one that gives way to another. A one-off
 * workout goes anywhere.
 */
export function getDropzoneStatus({
  activeIdentifier,
  activeDropzone,
  trainingCalendar,
  weekIndexMap,
}: DragTarget & { trainingCalendar: Record<string, WeekOutline>; weekIndexMap: WeekIndexMap }): DropzoneStatus {
  'worklet';
  if (!activeIdentifier || !activeDropzone) return DropzoneStatus.NOT_ALLOWED;
  if (isInstantWorkoutId(activeIdentifier)) return DropzoneStatus.ALLOWED;

  const source = decodeWorkoutIdentifier(activeIdentifier);
  const target = decodeDropzoneIdentifier(activeDropzone);
  const card = cardsOn(trainingCalendar[source.weekStart], source.dayOfWeek).find(({ id }) => id === source.workoutId);
  const targetWeek = weekIndexMap[target.weekStart];
  if (!card || targetWeek === undefined) return DropzoneStatus.NOT_ALLOWED;

  const sourceWeek = weekIndexMap[source.weekStart];
  if (isFarFrom(card.homeWeek ?? sourceWeek, targetWeek)) return DropzoneStatus.NOT_ALLOWED;
  const displaced = findMatchInDropzone(trainingCalendar[target.weekStart], target.dayOfWeek, card.kind);
  if (!displaced) return DropzoneStatus.ALLOWED;
  return isFarFrom(displaced.homeWeek ?? targetWeek, sourceWeek) ? DropzoneStatus.NOT_ALLOWED : DropzoneStatus.REPLACE;
}
