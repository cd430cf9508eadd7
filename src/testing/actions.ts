import { act, fireEvent, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { onShownToast, readShownToast, Toast } from '@/ui/Toast/requests';

import { takeAnswers } from './backend';

const nextTurn = () => new Promise((resolve) => setTimeout(resolve));

/** Lets the app get its answers and draw them, and those of what it asks for next. */
export async function settle(): Promise<void> {
  // The API client passes an answer on a turn later, and a view hears of its size after two.
  for (let quietTurns = 0; quietTurns < 3;) {
    const hasWaited = await act(async () => {
      await nextTurn();
      return takeAnswers();
    });
    quietTurns = hasWaited ? 0 : quietTurns + 1;
  }
}

let lastToast: string | undefined;
onShownToast(() => (lastToast = readShownToast()?.text1 ?? lastToast));

export function forgetToasts(): void {
  while (readShownToast()) Toast.hide();
  lastToast = undefined;
}

/** Presses the button of this name, or any element. */
export async function press(target: string | RegExp | Element): Promise<void> {
  lastToast = undefined;
  fireEvent.click(target instanceof Element ? target : screen.getByRole('button', { name: target }));
  await settle();
}

/** For a button that is held: a screen reader, which can't, confirms its press with a second one. */
export async function pressTwice(target: string | Element): Promise<void> {
  await press(target);
  await press(target);
}

/** Lives through this time on the app's clock, which then stands still. In steps, where each sets the next timer. */
export async function pass(ms: number, step = ms): Promise<void> {
  simulatedDevice.clock.stop();
  for (let passed = 0; passed < ms; passed += step) {
    await act(async () => simulatedDevice.clock.advance(Math.min(step, ms - passed)));
    await settle();
  }
}

/** The text of the toast that shows, or that a busy machine has shown since the last press. */
export const toast = (): string | undefined => readShownToast()?.text1 ?? lastToast;

/** The arguments of each call that the simulated phone has recorded: `calls('analytics', 'track')`. */
export const calls = (facility: string, call: string): unknown[][] =>
  simulatedDevice.calls.filter((each) => each.facility === facility && each.call === call).map(({ args }) => args);
