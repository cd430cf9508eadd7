import { fireEvent, screen } from '@testing-library/react';

import { getExerciseLottie } from '@/running/exercises/getExerciseLottie';
import { ROUTE_WORKOUT_WARM_COOL } from '@/services/routes';
import { calls, openRoutes, press, renderScreen, server } from '@/testing';

import { WarmCoolRoutineScreen } from './WarmCoolRoutineScreen';

const exercise = (order: number, name: string) => ({
  __typename: 'WarmCoolExercise',
  id: name,
  order,
  duration: 30,
  exerciseDetails: {
    __typename: 'WarmCoolExerciseDetails',
    name,
    description: '',
    tip: '',
    videoId: null,
    lottieCode: null,
    unilateral: false,
  },
});

function show(videoId: string | null) {
  const coolDownRoutine = {
    __typename: 'WarmCoolRoutine',
    id: 'routine',
    coach: null,
    completed: false,
    type: 'COOL_DOWN',
    videoId,
    exercises: [exercise(2, 'Calves'), exercise(1, 'Hips')],
  };
  const getWorkout = { __typename: 'Day', id: 'day', runTitle: 'Run', warmUpRoutine: null, coolDownRoutine };
  server.on('GetWarmCoolRoutine', { data: { getWorkout } });
  return renderScreen(ROUTE_WORKOUT_WARM_COOL, WarmCoolRoutineScreen, {
    params: { dayId: 'day', routineType: 'COOL_DOWN' },
  });
}

test('exercises stand in their order, and each opens itself', async () => {
  await show(null);
  await press('Share');
  expect(calls('sharing', 'shareLink')).toEqual([]);
  await press(screen.getAllByRole('button', { name: /secs/ })[0]!);
  expect(openRoutes().at(-1)).toMatchObject({ params: { exercise: { id: 'Hips' } } });
});

test('the button follows the video, also when that ends without a pause', async () => {
  await show('kv-cool');
  const video = document.querySelector('video')!;
  fireEvent.playing(video);
  screen.getByRole('button', { name: 'Pause / Stop' });
  fireEvent.ended(video);
  screen.getByRole('button', { name: 'Play' });
});

test('the video is shared as a link', async () => {
  await show('kv-cool');
  await press('Share');
  expect(calls('sharing', 'shareLink')).toEqual([
    [{ message: 'Check out this cooldown routine on Kelvo', url: expect.stringContaining('kv-cool') }],
  ]);
});

test('only an exact id has an animation', () => {
  expect(getExerciseLottie('DOWNWARD_DOG')).toBeDefined();
  expect(['downward_dog', 'constructor', '', null].map(getExerciseLottie).filter(Boolean)).toEqual([]);
});
