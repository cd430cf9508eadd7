import { act, fireEvent, screen } from '@testing-library/react';
import type { ReactNode } from 'react';

import { simulatedDevice } from '@/platform/simulator';
import { renderInApp } from '@/testing';

import { SplashScreenTests } from './SplashScreenTests';
import { WelcomeCarousel } from './WelcomeCarousel';

const mockShow = jest.fn();
jest.mock('@/ui/localImages/welcomePictures', () => ({
  welcomePictures: new Proxy({}, { get: (_, name) => () => mockShow(name) }),
}));

const draw = (content: ReactNode) => renderInApp(content, { as: null });

function resizeWindow(width: number, height: number) {
  Object.defineProperty(document.documentElement, 'clientWidth', { value: width, configurable: true });
  Object.defineProperty(document.documentElement, 'clientHeight', { value: height, configurable: true });
  window.dispatchEvent(new Event('resize'));
}

it.each([
  [400, 700, 1.2, false],
  [400, 800, 1.2, true],
  [400, 800, 1.4, false],
  [700, 800, 1, false],
])('a window of %i by %i with texts at %f shows subtitles: %s', async (width, height, scale, isShown) => {
  resizeWindow(width, height);
  simulatedDevice.textSize.set({ scale });
  await draw(<WelcomeCarousel />);
  expect(!!screen.queryByText(/^Run stronger for longer/)).toBe(isShown);
});

it('plays the stories in turn, and follows taps', async () => {
  simulatedDevice.clock.stop();
  await draw(<SplashScreenTests variant="splash_variant_b" />);
  const expectStory = (name: string) => expect(mockShow).toHaveBeenLastCalledWith(`SPLASH_VB_${name}`);
  const pass = (ms: number) => act(() => simulatedDevice.clock.advance(ms));

  expectStory('DISTANCE_BADGES');
  for (const story of ['TRAINING_PLAN', 'CONNECT_DEVICE', 'STRENGTH', 'DISTANCE_BADGES']) {
    pass(7000);
    expectStory(story);
  }
  fireEvent.click(screen.getByLabelText('Previous'));
  expectStory('DISTANCE_BADGES');
  pass(6000);
  fireEvent.click(screen.getByLabelText('Next'));
  pass(6000);
  expectStory('TRAINING_PLAN');
});
