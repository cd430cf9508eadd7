import { act, cleanup, fireEvent, screen } from '@testing-library/react';

import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { storeDraft } from '@/services/drafts';
import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_COMMUNITY_POST, ROUTE_STRENGTH_PARTS_OVERVIEW } from '@/services/routes';
import { getObjectFromMkkvStorage, OPEN_SESSION, setObjectToMkkvStorage } from '@/services/store';
import { openRouteNames, openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';

import { closeSession, openSession } from '../openSession';
import { StrengthPartsOverviewScreen } from './StrengthPartsOverviewScreen';

const exercise = (id: string, fields = {}) => ({
  __typename: 'StrengthExercise',
  id,
  exerciseId: id,
  exerciseTitle: id,
  exerciseRequires: 'DB',
  exerciseRequiresDisplay: 'Dumbbell',
  exerciseIsUnilateral: false,
  exerciseDescription: '',
  exerciseTip: null,
  exerciseWeight: null,
  exerciseVideo: null,
  exerciseLottie: null,
  exerciseGrades: {
    __typename: 'StrengthExerciseGrades',
    gradeType: 'REPS',
    grades: ['12', '10'],
    gradesV2: [12, 9],
  },
  timer: null,
  note: null,
  ...fields,
});

const answerWith = (getWorkout: object | null) => {
  // The same runner as in the made-up answers, or the queries would take turns in asking for theirs.
  const userProfile = { __typename: 'User', id: 'User.id', name: 'Ana' };
  server.on('GetStrengthPartsOverview', { data: { userProfile, getWorkout } });
};

/** Parts with two exercises and a rest, twice. */
async function open(flags = {}, partCount = 1) {
  const exercises = [
    exercise('Squat'),
    exercise('Row', { note: '10 kg' }),
    exercise('Rest', { exerciseId: 'TIMED_REST', timer: 60 }),
  ];
  const part = { __typename: 'StrengthPart', partSets: 2, partCoach: null, partComment: null, exercises };
  const parts = Array.from({ length: partCount }, (_, index) => ({ ...part, id: `PART_${index}` }));
  const getWorkout = { __typename: 'DayStrength', id: 'day', strengthTitle: 'Legs', parts };
  const others = { completed: false, day: 'MONDAY', originalDay: 'MONDAY', strengthDescription: '' };
  const kinds = {
    strengthPhase: null,
    strengthType: null,
    strengthTypeDisplay: '',
    strengthTypeIndex: 0,
    strengthTypeV2: null,
  };
  answerWith({ ...getWorkout, ...others, ...kinds });
  await renderScreen(ROUTE_STRENGTH_PARTS_OVERVIEW, StrengthPartsOverviewScreen, { params: { dayId: 'day' }, flags });
  // Pages follow the first picture.
  await settle();
}

/** Looking for a button by its name takes seconds on this page. */
const tap = (text: string) => press(screen.getByText(text));
const isReady = () => !!screen.queryByText('Complete workout');
const day = (__typename: string, fields: object) => ({ data: { updateWorkoutV2: { __typename, ...fields } } });

function currentExercise(): string {
  let card: Element = screen.getByText('NEXT EXERCISE');
  while (!/reps/.test(card.textContent)) card = card.parentElement!;
  return card.textContent;
}

test('who looks at another part comes back to the same exercise', async () => {
  await open({}, 2);
  await tap('NEXT EXERCISE');
  expect(currentExercise()).toMatch(/^Row/);
  await press('Next');
  expect(currentExercise()).toMatch(/^Squat/);
  await press('Previous');
  expect(currentExercise()).toMatch(/^Row/);
});

test.each([
  ['looks at the exercises', false, () => open()],
  ['has done one', true, () => open().then(() => tap('NEXT EXERCISE'))],
  ['follows them without a press', true, () => open().then(() => pass(200_000))],
  [
    'has come back from the save screen',
    true,
    async () => {
      await open({ mobility_pilates: true });
      await tap('Complete workout');
      await act(async () => navigationRef.goBack());
    },
  ],
  [
    'has come back from there after the app’s end',
    true,
    async () => {
      await open({ mobility_pilates: true });
      await tap('Complete workout');
      await pass(5000);
      const kept = getObjectFromMkkvStorage(OPEN_SESSION)!;
      // Closing the screen ends the session, which the end of the app doesn't.
      cleanup();
      await settle();
      setObjectToMkkvStorage(OPEN_SESSION, kept);
      await open();
    },
  ],
  [
    'did so until the app was ended',
    true,
    async () => {
      openSession('day').keep(() => ({ page: 0, progress: {} }));
      await pass(200_000);
      await open();
      await pass(1);
    },
  ],
])('is whoever %s asked before leaving? %s', async (_, isAsked, live) => {
  await live();
  await act(async () => navigationRef.goBack());
  expect([!!screen.queryByText('Discard Workout?'), openRouteNames().length]).toEqual([isAsked, isAsked ? 1 : 0]);
});

test('the last set can be finished, gone back to, and finished again', async () => {
  await open({ mobility_pilates: true });
  for (let exercise = 1; exercise <= 4; exercise++) await tap('NEXT EXERCISE');
  expect(screen.queryByText('NEXT EXERCISE')).toBeNull();

  await tap('Complete workout');
  expect(openRoutes().at(-1)).toMatchObject({ name: 'StrengthResult', params: { day: { id: 'day' } } });
  await act(async () => navigationRef.goBack());
  expect(isReady()).toBe(true);
  await tap('Complete workout');
  expect(openRouteNames().at(-1)).toBe('StrengthResult');
});

describe('the time of a session', () => {
  const finished = () => openRoutes().at(-1)?.params as { lasted: number };
  const HOUR = 3_600_000;

  test.each([
    ['the phone’s clock is set back by a day', -24 * HOUR, 10],
    ['it is set forward by a day', 24 * HOUR, 10],
    ['the phone is locked for over an hour', 1.5 * HOUR, 100],
  ])('stays true when %s on the way', async (_, leap, minutes) => {
    simulatedDevice.clock.stop();
    await open({ mobility_pilates: true });
    await pass(300_000);
    simulatedDevice.clock.set(clock.now() + leap);
    await pass(300_000);
    for (let exercise = 1; exercise <= 4; exercise++) await tap('NEXT EXERCISE');
    await tap('Complete workout');
    expect(Math.round(finished().lasted / 60_000)).toBe(minutes);
  });

  test('goes on after a kill of the app, without a long silence since, unless the session was left', async () => {
    simulatedDevice.clock.stop();
    const begin = clock.now();
    openSession('day').keep(() => ({ page: 2 }));
    await pass(60_000);
    expect(openSession('another day').startTime).toBe(clock.now());
    simulatedDevice.clock.set(clock.now() + 3 * HOUR);
    const after = openSession('day');
    expect([after.startTime, after.lasted(), after.place]).toEqual([begin, 60_000, { page: 2 }]);

    const leave = after.keep(() => ({ page: 3 }));
    await pass(5000);
    leave();
    closeSession();
    expect(openSession('day')).toMatchObject({ startTime: clock.now(), place: undefined });
  });
});

test('where classes aren’t offered yet, the day is ticked off at once, unless it is refused', async () => {
  await open({ mobility_pilates: false });
  server.on('UpdateWorkout', day('UpdateWorkoutLocked', { message: 'Locked' }));
  await tap('Complete workout');
  expect([toast(), isReady()]).toEqual(['Something went wrong, please try again', true]);

  server.on('UpdateWorkout', day('DayStrength', { id: 'day', completed: true, skipped: false }));
  await tap('Complete workout');
  expect(isReady()).toBe(false);
  await pass(500);
  expect(openRouteNames()).toEqual([]);
});

test('a late tick closes nothing that the runner has opened since', async () => {
  await open({ mobility_pilates: false });
  let answer = () => {};
  const ticked = day('DayStrength', { id: 'day', completed: true, skipped: false });
  server.on('UpdateWorkout', () => new Promise((resolve) => (answer = () => resolve(ticked))));
  fireEvent.click(screen.getByText('Complete workout'));
  await act(async () => {
    navigationRef.goBack();
    navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId: 'post' });
  });
  answer();
  await settle();
  await pass(500);
  expect(openRouteNames()).toEqual([ROUTE_COMMUNITY_POST]);
});

test('an exercise shows its amount in the set, and keeps a note until the server has it', async () => {
  await open();
  await press(screen.getAllByText('Squat')[1]!);
  await screen.findByRole('dialog');
  // On two cards and in the sheet.
  expect(screen.getAllByText('9 reps')).toHaveLength(3);

  server.on('UpdateStrengthExerciseNotes', { data: { updateStrengthExerciseNotes: null } });
  await tap('Edit');
  const field = screen.getByPlaceholderText<HTMLTextAreaElement>('Add some notes');
  fireEvent.change(field, { target: { value: ' 12 kg ' } });
  await tap('Done');
  expect([field.value, toast()]).toEqual(['12 kg', 'Kept on this phone and sent later']);

  const updateStrengthExerciseNotes = { __typename: 'StrengthExercise', id: 'Squat', note: '12 kg' };
  server.on('UpdateStrengthExerciseNotes', { data: { updateStrengthExerciseNotes } });
  await pass(10_000);
  for (const button of ['Edit', 'Done', 'Edit', 'Done']) await tap(button);
  expect(server.sent('UpdateStrengthExerciseNotes')).toHaveLength(2);
});

test('what was half written when the app ended follows what another device has saved since', async () => {
  await open();
  storeDraft('Row', { text: 'Slowly', before: '' });
  await press(screen.getAllByText('Row').at(-1)!);
  await screen.findByRole('dialog');
  await tap('Edit');
  await tap('Done');
  expect(server.sent('UpdateStrengthExerciseNotes')).toMatchObject([{ input: { note: '10 kg\nSlowly' } }]);
});

test('a session goes on when the plan is changed elsewhere meanwhile', async () => {
  await open();
  await tap('NEXT EXERCISE');
  await press(screen.getAllByText('Squat')[1]!);
  await screen.findByRole('dialog');
  answerWith(null);
  await tap('Edit');
  fireEvent.change(screen.getByPlaceholderText('Add some notes'), { target: { value: '12 kg' } });
  await tap('Done');
  expect(server.sent('GetStrengthPartsOverview')).toHaveLength(2);
  expect(currentExercise()).toMatch(/^Row/);
});
