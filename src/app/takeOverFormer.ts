import type { CreateManualActivityInput, UpdateActivityInput } from '@/api';
import { clock } from '@/platform/clock';
import { dayTypeOf } from '@/running/workout/day';
import { attempt } from '@/services/guarded';
import type { Waiting } from '@/services/outbox';
import {
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  setObjectToMkkvStorage,
  USER_ID,
} from '@/services/store';

/** What earlier versions kept for the server, each in a place of its own. */
interface Former {
  UNSENT_SETTINGS: Record<string, unknown>;
  UNSENT_NOTES: { id: string; exerciseId?: string; owner?: string }[];
  KEPT_CHANGES: {
    owner: string;
    entry?: CreateManualActivityInput;
    attempt?: object;
    edit?: UpdateActivityInput;
    draft?: { of: string; texts: object };
  }[];
  FINISHED_SESSIONS: { id: string }[];
  /** Of an entry whose form stayed open: its runner was told. */
  MANUAL_ACTIVITY_TRY: object;
}

const KEYS = [
  'UNSENT_SETTINGS',
  'UNSENT_NOTES',
  'KEPT_CHANGES',
  'FINISHED_SESSIONS',
  'MANUAL_ACTIVITY_TRY',
] satisfies (keyof Former)[];

const OF_WORKOUTS = ['openWarmup', 'trackIntervals', 'paceTargets', 'paceTargetsEasyRun'];
const UNITS = ['unitOfMeasurementV2', 'speedTarget'];

const read = <Key extends keyof Former>(key: Key) =>
  attempt(`Reading ${key}`, () => JSON.parse(MkkvStorage.getString(key) ?? 'null') as Former[Key] | null);

type Change = Pick<Waiting, 'kind' | 'about' | 'owner' | 'payload'>;

const kindOf = (setting: string) =>
  UNITS.includes(setting) ? 'units' : OF_WORKOUTS.includes(setting) ? 'workoutSettings' : 'recordSettings';

function formerSettings(owner?: string): Change[] {
  const settings = Object.entries(read('UNSENT_SETTINGS') ?? {});
  return (['units', 'workoutSettings', 'recordSettings'] as const).flatMap((kind) => {
    const chosen = settings.filter(([name]) => kindOf(name) === kind);
    return chosen.length ? { kind, about: '', owner, payload: Object.fromEntries(chosen) } : [];
  });
}

const formerNotes = (): Change[] =>
  (read('UNSENT_NOTES') ?? []).map(({ owner, ...note }) =>
    note.exerciseId
      ? { kind: 'exerciseNote', about: note.exerciseId, owner, payload: { ...note, shownIn: [] } }
      : { kind: 'workoutNote', about: note.id, owner, payload: note },
  );

function formerChanges(): Change[] {
  const changes = read('KEPT_CHANGES') ?? [];
  return changes.flatMap(({ owner, entry: input, attempt: tried, edit }, index): Change | [] => {
    if (edit) {
      // One activity may have been changed several times.
      const edits = changes.filter((other) => other.owner === owner && other.edit?.id === edit.id);
      const payload = Object.assign({}, ...edits.map((other) => other.edit));
      return { kind: 'activityEdit', about: edit.id, owner, payload };
    }
    if (!input) return [];
    const workout = input.workoutId ? { id: input.workoutId, __typename: dayTypeOf(input.type) } : undefined;
    return { kind: 'entry', about: `entry-${index}`, owner, payload: { input, workout, attempt: tried } };
  });
}

function formerSessions(runner?: string): Change[] {
  const owners = getObjectFromMkkvStorage('BACKUP_OWNERS') ?? {};
  return (read('FINISHED_SESSIONS') ?? []).map(({ id, ...session }) => ({
    kind: 'session',
    about: id,
    owner: owners[id] ?? runner,
    payload: session,
  }));
}

function takeOverDrafts() {
  const drafts = (read('KEPT_CHANGES') ?? []).flatMap(({ owner, draft }) =>
    draft ? [[`${owner} ${draft.of}`, draft.texts]] : [],
  );
  const others = getObjectFromMkkvStorage('UNSENT_CONTENT');
  if (drafts.length) setObjectToMkkvStorage('UNSENT_CONTENT', { ...others, ...Object.fromEntries(drafts) });
}

/** Once, after the update. On a full phone it is tried again at the next start. */
export function takeOverFormer(): void {
  if (!KEYS.some((key) => MkkvStorage.getString(key))) return;
  const runner = getStringFromMkkvStorage(USER_ID);
  const former = [...formerSettings(runner), ...formerNotes(), ...formerChanges(), ...formerSessions(runner)];
  const since = clock.now();
  const entries = former.map((change) => ({ ...change, since, isLate: true }));
  takeOverDrafts();
  setObjectToMkkvStorage('OUTBOX', [...(getObjectFromMkkvStorage('OUTBOX') ?? []), ...entries]);
  KEYS.forEach((key) => MkkvStorage.delete(key));
}
