const STEPS: Record<string, number> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  PageUp: 10,
  PageDown: -10,
  End: Infinity,
  Home: -Infinity,
};

/** Lets the keys move a slider. */
export const useAdjustable = (move: (steps: number) => void) => ({
  role: 'slider',
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent) {
    const steps = STEPS[event.key];
    if (!steps) return;
    event.preventDefault();
    move(steps);
  },
});
