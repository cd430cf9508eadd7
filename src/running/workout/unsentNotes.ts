import { CombinedGraphQLErrors } from '@apollo/client';
import { useSyncExternalStore } from 'react';

import {
  type AppClient,
  currentWorkoutsOf,
  GetWorkoutNoteDocument,
  PlanChangedError,
  UpdateStrengthExerciseNotesDocument,
  UpdateWorkoutNotesDocument,
  useAppClient,
  type WorkoutPlace,
} from '@/api';
import { network } from '@/platform/network';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import {
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  setObjectToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { feedback } from '@/text/table/feedback';
import { trainDayDetailScreen } from '@/text/table/trainDayDetailScreen';
import { Toast } from '@/ui/Toast';

import { decodeDayId } from './day';
import { mergeNotes } from './mergeNotes';
import { showTickToast } from './tickFeedback';

/** What a note is about: a workout, or an exercise of one, which has it in every session. */
interface Subject extends WorkoutPlace {
  id: string;
  exerciseId?: string;
}

/** What the runner has written, until the server has it. */
export interface UnsentNote extends Subject {
  note: string;
  /** What stood there when they began: another device may have changed it since. */
  before: string;
  owner?: string;
}

/** The server has answered, but not with the note. */
class RefusedError extends Error {}

const isRefusal = (error: unknown) =>
  error instanceof PlanChangedError || error instanceof RefusedError || CombinedGraphQLErrors.is(error);

const READING_MS = 5000;

const runner = () => getStringFromMkkvStorage(USER_ID);
const all = () => getObjectFromMkkvStorage('UNSENT_NOTES') ?? [];
const own = () => all().filter(({ id, owner }) => !!id && owner === runner());
const write = (notes: UnsentNote[]) => attempt('Keeping a note', () => setObjectToMkkvStorage('UNSENT_NOTES', notes));

const isAbout = (one: Subject) => (other: Subject) =>
  one.exerciseId ? other.exerciseId === one.exerciseId : !other.exerciseId && other.id === one.id;
const isSame = (one: UnsentNote) => (other: UnsentNote) =>
  isAbout(one)(other) && other.owner === one.owner && other.note === one.note;

const forget = (sent: UnsentNote) => write(all().filter((kept) => !isSame(sent)(kept)));

const planOf = (workoutId: string) => decodeDayId(workoutId).orderId;

/** The note that waits here for this workout or exercise. The plan may have been rebuilt since it was written. */
export function useUnsentNote({ id, exerciseId }: Subject): string | undefined {
  const { find } = currentWorkoutsOf(useAppClient());
  const isReplaced = (kept: UnsentNote) =>
    !kept.exerciseId && planOf(kept.id) === planOf(id) && find(kept.id, kept) === id;
  return useSyncExternalStore(
    (onChange) => MkkvStorage.onChange((key) => key === 'UNSENT_NOTES' && onChange()),
    () => own().find((kept) => isAbout({ id, exerciseId })(kept) || isReplaced(kept))?.note,
  );
}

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
async function findWorkout(client: AppClient, workout: Subject) {
  const { find } = currentWorkoutsOf(client);
  const known = find(workout.id, workout);
  const order = (await client.loadPlan())?.getActiveOrderV2;
  if (order?.id !== planOf(workout.id)) return findInFormerPlan(client, workout.id);
  const days = order.plan?.weeks?.flatMap((week) => week.days ?? []) ?? [];
  if (days.length === 0) throw new Error('The plan is still being built');
  const id = find(workout.id, workout);
  const day = days.find((each) => each.id === id);
  if (!day || day.__typename === 'Rest') throw new PlanChangedError('The workout of a note is gone');
  if (id !== known) Toast.show({ text1: feedback.planRebuilt });
  return day;
}

async function sendWorkoutNote(client: AppClient, kept: UnsentNote) {
  const { __typename, id, note: there } = await findWorkout(client, kept);
  const note = mergeNotes(kept.note, kept.before, there ?? '');
  const { data } = await client.mutate({
    mutation: UpdateWorkoutNotesDocument,
    variables: { input: { id, note } },
    optimisticResponse: { updateWorkoutNotesV2: { __typename, id, note } },
  });
  const saved = data?.updateWorkoutNotesV2;
  if (!saved || saved.__typename === 'Rest') throw new RefusedError();
}

async function sendExerciseNote(client: AppClient, id: string, exerciseId: string, note: string) {
  const { data } = await client.mutate({
    mutation: UpdateStrengthExerciseNotesDocument,
    variables: { input: { id, exerciseId, note } },
    optimisticResponse: { updateStrengthExerciseNotes: { __typename: 'StrengthExercise', id, note } },
  });
  if (data?.updateStrengthExerciseNotes?.__typename !== 'StrengthExercise') throw new RefusedError();
  void client.refetch(['GetStrengthPartsOverview']);
}

let line: Promise<unknown> = Promise.resolve();

/** One after another, or two answers could cross. */
function send(client: AppClient, kept: UnsentNote): Promise<void> {
  const sent = line.then(async () => {
    // Sent meanwhile, or written anew.
    if (!own().some(isSame(kept))) return;
    const { id, exerciseId, note } = kept;
    if (exerciseId) await sendExerciseNote(client, id, exerciseId, note);
    else await sendWorkoutNote(client, kept);
    forget(kept);
  });
  line = sent.catch(() => {});
  return sent;
}

/**
 * Keeps a note on the phone and sends it. Answers whether the server has it; without a signal it is sent later. Fails
 * when the server refuses it.
 */
export async function saveNote(client: AppClient, subject: Subject, note: string, stored?: string | null) {
  const { id, exerciseId, date, scheduleDate, runType, __typename } = subject;
  const place = { id, exerciseId, date, scheduleDate, runType, __typename };
  const earlier = own().find(isAbout(place));
  const kept: UnsentNote = { ...place, note, before: earlier?.before ?? stored ?? '', owner: runner() };
  write([
    ...all().filter((other) => other !== earlier && !(isAbout(place)(other) && other.owner === kept.owner)),
    kept,
  ]);
  if (network.state() === 'offline') return false;
  try {
    await send(client, kept);
    return true;
  } catch (error) {
    if (error instanceof PlanChangedError) forget(kept);
    if (isRefusal(error)) throw error;
    logger.info('A note is still to be sent', error);
    return false;
  }
}

export const tellOfKeptNote = (): void =>
  showTickToast({ text1: trainDayDetailScreen.noteKept, visibilityTime: READING_MS });

/** Sends all that waits. Where a workout has gone meanwhile, its runner can still read what they wrote. */
export async function sendUnsentNotes(client: AppClient): Promise<void> {
  if (network.state() === 'offline') return;
  for (const kept of own()) {
    await send(client, kept).catch((error: unknown) => {
      logger.info('A note was not sent', error);
      if (!(error instanceof PlanChangedError)) return;
      forget(kept);
      const text1 = trainDayDetailScreen.noteOfGoneWorkout(kept.note);
      Toast.show({ type: 'error', text1, visibilityTime: READING_MS });
    });
  }
}
