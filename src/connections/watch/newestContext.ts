import { watch } from '@/platform/watch';

let newest = 0;

/**
 * Begins a context for the watch, and gives what sends it. Tokens take a moment to fetch: one that a newer context, or
 * the sign-out, has overtaken by then sends nothing.
 */
export function beginContext(): (context: Record<string, string>) => void {
  const mine = ++newest;
  return (context) => {
    if (mine === newest) watch.sendContext(context);
  };
}

/** Takes the runner's plan and tokens off the watch. */
export const emptyWatch = (): void => beginContext()({});
