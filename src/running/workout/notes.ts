import type { NormalizedCacheObject } from '@apollo/client';

import {
  type AppClient,
  currentWorkoutsOf,
  GetWorkoutNoteDocument,
  PlanChangedError,
  UpdateStrengthExerciseNotesDocument,
  UpdateWorkoutNotesDocument,
  type WorkoutPlace,
} from '@/api';
import { type NoteDraft, readDraft, storeDraft } from '@/services/drafts';
import { RefusedError } from '@/services/isUnanswered';
import { add, type Kind } from '@/services/outbox';
import { common } from '@/text/table/common';
import { feedback } from '@/text/table/feedback';
import { trainDayDetailScreen } from '@/text/table/trainDayDetailScreen';
import { NOTIFICATION_SOUND, triggerFeedback } from '@/ui/feedback';
import { returnWords } from '@/ui/returnWords';
import { Toast } from '@/ui/Toast';

import { decodeDayId } from './day';
import { mergeNotes } from './mergeNotes';
import { celebrate, showTickToast, tellOfFailure } from './tickFeedback';

interface WorkoutNote extends WorkoutPlace {
  id: string;
  note: string;
  /** What stood there when the runner began: another device may have changed it since. */
  before: string;
  /** The same for each change that joined it. The server may have one of those, and only its answer was lost. */
  over?: string[];
  /** What the server had at the last try. */
  there?: string;
}

interface ExerciseNote {
  id: string;
  exerciseId: string;
  note: string;
  /** The exercise in each session that has it. */
  shownIn: string[];
}

const READING_MS = 5000;

/** The runner may have gone over to another plan since. The note stays with its own, to which they can return. */
async function findInFormerPlan(client: AppClient, workoutId: string) {
  const variables = { workoutId };
  const { data } = await client.query({ query: GetWorkoutNoteDocument, variables, fetchPolicy: 'no-cache' });
  const workout = data?.getWorkout;
  // What has taken its place is known once that plan is the present one again.
  if (!workout || workout.__typename === 'Rest') throw new Error('The plan of a note is not the present one');
  return workout;
}

/** The workout as the server has it now, or what has taken its place. */
async function findWorkout(client: AppClient, workout: WorkoutNote) {
  const { find } = currentWorkoutsOf(client);
  const known = find(workout.id, workout);
  const order = (await client.loadPlan())?.getActiveOrderV2;
  if (order?.id !== decodeDayId(workout.id).orderId) return findInFormerPlan(client, workout.id);
  const days = order.plan?.weeks?.flatMap((week) => week.days ?? []) ?? [];
  if (days.length === 0) throw new Error('The plan is still being built');
  const id = find(workout.id, workout);
  const day = days.find((each) => each.id === id);
  if (!day || day.__typename === 'Rest') throw new PlanChangedError('The workout of a note is gone');
  if (id !== known) Toast.show({ text1: feedback.planRebuilt });
  return day;
}

function tellOfGoneWorkout(note: string) {
  const text1 = trainDayDetailScreen.noteOfGoneWorkout(note);
  Toast.show({ type: 'error', text1, visibilityTime: READING_MS });
}

/** Its field opens with it, unless something newer is half written there. */
function returnNote(about: string, refused: NoteDraft) {
  storeDraft(about, readDraft<NoteDraft>(about) ?? refused);
  returnWords(refused.text);
}

const merge = ({ note, before, over }: WorkoutNote, there: string) =>
  over?.includes(there) ? note : mergeNotes(note, before, there);

export const workoutNote: Kind<WorkoutNote, true> = {
  name: 'workoutNote',
  async send(client, kept, amend) {
    const { __typename, id, note } = await findWorkout(client, kept);
    const there = note ?? '';
    amend({ __typename, id, there });
    const input = { id, note: merge(kept, there) };
    const { data } = await client.mutate({ mutation: UpdateWorkoutNotesDocument, variables: { input } });
    const saved = data?.updateWorkoutNotesV2;
    if (!saved || saved.__typename === 'Rest') throw new RefusedError('The server has not taken a note');
    // Whoever has written on meanwhile has done so over this.
    amend({ before: kept.note, there: input.note });
    return true;
  },
  join: ({ before, over = [] }, later) => ({ ...later, before, over: [...over, later.before] }),
  show: (kept) => [[`${kept.__typename}:${kept.id}`, { note: merge(kept, kept.there ?? kept.before) }]],
  isRefused: (error) => error instanceof PlanChangedError,
  tellRefused({ id, note, before }, error) {
    if (error instanceof PlanChangedError) return tellOfGoneWorkout(note);
    returnNote(id, { text: note, before });
  },
};

export const exerciseNote: Kind<ExerciseNote, true> = {
  name: 'exerciseNote',
  async send(client, { id, exerciseId, note }) {
    const variables = { input: { id, exerciseId, note } };
    const { data } = await client.mutate({ mutation: UpdateStrengthExerciseNotesDocument, variables });
    if (!data?.updateStrengthExerciseNotes) throw new RefusedError('The server has not taken a note');
    void client.refetch(['GetStrengthPartsOverview']);
    return true;
  },
  show: ({ shownIn, note }) => shownIn.map((id) => [id, { note }]),
  isRefused: () => false,
  tellRefused: ({ exerciseId, note }) => returnNote(exerciseId, { text: note, before: '' }),
};

/** Tells the runner what becomes of their words. False if these stand nowhere but on the screen. */
async function tell(note: string, saving: Promise<true | undefined>, celebrateIt: () => void): Promise<boolean> {
  try {
    if (await saving) celebrateIt();
    else showTickToast({ text1: common.keptOnPhone, visibilityTime: READING_MS });
    return true;
  } catch (error) {
    if (error instanceof PlanChangedError) tellOfGoneWorkout(note);
    else tellOfFailure(error);
    return false;
  }
}

export function saveWorkoutNote(client: AppClient, id: string, note: string, before: string) {
  const payload = { ...currentWorkoutsOf(client).placeOf(id), id, note, before };
  return tell(note, add(client, workoutNote, id, payload), () => celebrate(trainDayDetailScreen.noteFeedback));
}

/** It belongs to the exercise, so every session that has it shows the note. */
export function saveExerciseNote(client: AppClient, id: string, exerciseId: string, note: string) {
  const stored = Object.entries(client.cache.extract() as NormalizedCacheObject);
  const shownIn = stored.filter(([, object]) => object?.exerciseId === exerciseId).map(([key]) => key);
  const saving = add(client, exerciseNote, exerciseId, { id, exerciseId, note, shownIn });
  return tell(note, saving, () => void triggerFeedback({ sound: NOTIFICATION_SOUND }));
}
