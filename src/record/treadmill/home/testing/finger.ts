import { act, fireEvent } from '@testing-library/react';

export const labelOf = (button: Element): string => button.getAttribute('aria-label') ?? button.textContent ?? '';

/** What a finger can reach: nothing disabled, and nothing under a dialog, the countdown or the veil of a pause. */
export function buttonsInReach(): HTMLElement[] {
  const dialog = [...document.querySelectorAll('[role=dialog]')].at(-1);
  const reached = [...(dialog ?? document).querySelectorAll<HTMLElement>('[role=button], button')].filter(
    (each) => !each.closest('[inert], [aria-hidden=true]') && each.getAttribute('aria-disabled') !== 'true',
  );
  const isPaused = !dialog && reached.some((each) => labelOf(each) === 'Resume');
  return isPaused ? reached.filter((each) => /^(Resume|Hold to Finish)$/.test(labelOf(each))) : reached;
}

/** The number that stands between "−" and "+". */
export function figureBeside(button: Element): number {
  let row: Element | null = button;
  while (row && !row.textContent) row = row.parentElement;
  return parseFloat(row?.textContent ?? '') || 0;
}

/** A finger comes down. The browser's own timers would tell a long press; here it rests as long as `hasRested` says. */
export function touch(button: Element) {
  const { setTimeout: real } = globalThis;
  let waiting: { run(): void; after: number }[] = [];
  globalThis.setTimeout = ((run: () => void, after = 0) =>
    after ? -waiting.push({ run, after }) : real(run)) as typeof setTimeout;
  try {
    fireEvent.mouseDown(button, { button: 0, buttons: 1 });
  } finally {
    globalThis.setTimeout = real;
  }
  return {
    hasRested: (ms: number) =>
      act(async () => {
        const due = waiting.filter(({ after }) => after <= ms).sort((one, other) => one.after - other.after);
        waiting = waiting.filter((each) => !due.includes(each));
        due.forEach(({ run }) => run());
      }),
    lift: () =>
      act(async () => {
        fireEvent.mouseUp(button, { button: 0 });
        fireEvent.click(button, { detail: 1 });
      }),
  };
}
