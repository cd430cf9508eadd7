import { act, fireEvent, screen } from '@testing-library/react';

import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { ROUTE_MOBILITY_PILATES_RESULT, ROUTE_MOBILITY_PILATES_VIDEO } from '@/services/routes';
import { calls, openRoutes, pass, press, pressTwice, renderScreen } from '@/testing';

import { VideoScreen } from './VideoScreen';

const day = {
  __typename: 'DayMobility',
  id: 'day',
  mobilityTitle: 'Hips and Ankles',
  videoId: 'hips',
  videoPath: 'https://media.example/hips.m3u8',
  youtubeId: 'abc',
} as const;

const player = () => document.querySelector('video')!;

/** Opens the class; its video is 20 minutes long. */
async function open(changes: object = {}) {
  const params = { workoutType: 'MOBILITY', day: { ...day, ...changes } } as const;
  const app = await renderScreen(ROUTE_MOBILITY_PILATES_VIDEO, VideoScreen, { params });
  const video = document.querySelector('video');
  if (video) {
    Object.defineProperty(video, 'duration', { value: 1200 });
    fireEvent.loadedData(video);
  }
  return app;
}

async function connect(receiver: 'Living room TV' | 'Kitchen display') {
  await press('Cast to a television');
  await pass(600);
  await press(`Connect: ${receiver}`);
  await pass(400);
}

const receivers = simulatedDevice.cast;
const show = (contentId: string, seconds: number) => {
  const shown = { contentId, seconds, isPlaying: true, at: clock.now() };
  act(() => receivers.set({ showing: { ...receivers.get().showing, 'living-room': shown } }));
};

test('before the video has loaded it can be finished, but not started', async () => {
  const params = { workoutType: 'MOBILITY', day } as const;
  await renderScreen(ROUTE_MOBILITY_PILATES_VIDEO, VideoScreen, { params });
  screen.getByText('0:00');
  screen.getByText('/0:00');
  expect(screen.getByRole('button', { name: 'Start' }).getAttribute('aria-disabled')).toBe('true');
  await pass(60_000);
  await pressTwice('Hold to Finish');
  expect(openRoutes()[1]).toMatchObject({ name: ROUTE_MOBILITY_PILATES_RESULT, params: { workoutType: 'MOBILITY' } });
  const { startTime } = openRoutes()[1]!.params as { startTime: number };
  expect(clock.now() - startTime).toBeGreaterThanOrEqual(60_000);
});

test('a class begun on the full screen goes on, and can be paused, without it', async () => {
  await open();
  const fillScreen = (fullscreenElement?: Element) => Object.assign(document, { fullscreenElement });
  fillScreen(player());
  fireEvent.play(player());
  fillScreen();
  const pause = jest.spyOn(player(), 'pause');
  await press('Pause / Stop');
  expect(pause).toHaveBeenCalledTimes(1);
  screen.getByRole('button', { name: 'Resume' });
});

test('a television that shows something else gets the class, and its pauses and leaps count here', async () => {
  await open();
  await connect('Kitchen display');
  expect(receivers.get().showing.kitchen).toMatchObject({ contentId: 'hips', seconds: 0, isPlaying: true });
  expect(player().muted).toBe(true);

  act(() => receivers.press('kitchen', 'pause'));
  screen.getByRole('button', { name: 'Resume' });
  const slider = screen.getByRole('slider');
  for (let step = 0; step < 19; step++) fireEvent.keyDown(slider, { key: 'ArrowRight' });
  expect(receivers.secondsOf('kitchen')).toBe(95);
  await press('Resume');
  expect(receivers.get().showing.kitchen!.isPlaying).toBe(true);
});

test('who starts something else on the television later is left alone, and the phone sounds again', async () => {
  await open();
  await connect('Living room TV');
  expect(player().muted).toBe(true);
  show('cooking-show', 700);
  expect(player().muted).toBe(false);
  expect(player().currentTime).toBe(0);
  expect(receivers.get().showing['living-room']!.contentId).toBe('cooking-show');
});

test('the phone leaps to where the television is, but not for a second or two', async () => {
  await open();
  await connect('Living room TV');
  show('hips', 1.5);
  expect(player().currentTime).toBe(0);
  show('hips', 95);
  expect(player().currentTime).toBe(95);
  screen.getByText('1:35');
});

test('the connected television can be let go although no other is listed', async () => {
  await open();
  await connect('Living room TV');
  await press('Cast to a television');
  screen.getByText('Living room TV');
  await press('Disconnect');
  expect(player().muted).toBe(false);
  expect(screen.queryByText('Disconnect')).toBeNull();
});

test('a class is shared if the video-sharing service has it', async () => {
  await open();
  await press('Share');
  expect(calls('sharing', 'shareLink')).toEqual([
    [{ url: 'https://www.youtube.com/watch?v=abc', message: 'Check out this mobility routine on Kelvo' }],
  ]);
});

test.each([
  ['has none', { videoPath: null }],
  ['can’t be played', {}],
])('a class whose video %s says so', async (_, changes) => {
  await open(changes);
  const video = document.querySelector('video');
  if (video) fireEvent.error(video);
  screen.getByText(/unable to load this video/);
  screen.getByRole('button', { name: 'Go back' });
});

test('a class that loses its signal on the way goes on there later, or is finished without it', async () => {
  await open();
  await press('Start');
  Object.assign(player(), { currentTime: 700 });
  fireEvent.timeUpdate(player());
  fireEvent.error(player());
  expect(document.querySelector('video')).toBeNull();
  await press('Refresh');
  Object.defineProperty(player(), 'duration', { value: 1200 });
  fireEvent.loadedData(player());
  expect(player().currentTime).toBe(700);

  fireEvent.error(player());
  await pressTwice('Hold to Finish');
  expect(openRoutes()[1]).toMatchObject({ name: ROUTE_MOBILITY_PILATES_RESULT });
});
