import { fireEvent, screen } from '@testing-library/react';

import { press } from './actions';
import { openRoutes } from './TestStack';

/** A world on Wednesday 7 May 2025, wherever the tests run. */
export const ON_WEDNESDAY = { now: new Date(2025, 4, 7, 12).getTime() };

export const pickDay = (day: string) =>
  fireEvent.change(document.querySelector('input[type=date]')!, { target: { value: day } });

export function slide(key: 'ArrowLeft' | 'ArrowRight' | 'Home' | 'End', times = 1) {
  for (let time = 0; time < times; time++) fireEvent.keyDown(screen.getByRole('slider'), { key });
}

export const choose = (testID: string) => press(screen.getByTestId(testID));

export const isBlocked = () => screen.getByTestId('continue-button').getAttribute('aria-disabled') === 'true';

/** Presses the main button, and answers where it has led. */
export async function goOn() {
  await choose('continue-button');
  return openRoutes().at(-1);
}
