import { clock } from '@/platform/clock';

/** For work that a press sets off, but that the runner needn't wait for: until what it has changed is on the screen. */
export const painted = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => clock.setTimeout(() => resolve(), 0)));
