import { leaving, type LinkTarget, type OpenScreens } from '@/services/leaving';

type Question = (leave: () => void) => void;

/** By the screens that have something to lose: each route's key in its navigator. */
const questions = new Map<string, Question>();

/** Gives the function that says that the screen has nothing to lose any more. */
export function askBeforeLeaving(screen: string, ask: Question): () => void {
  questions.set(screen, ask);
  return () => {
    if (questions.get(screen) === ask) questions.delete(screen);
  };
}

const keysOf = (routes: readonly OpenScreens['routes'][number][] = []): string[] =>
  routes.flatMap(({ key = '', state }) => [key, ...keysOf(state?.routes)]);

/**
 * The keys of the screens above the one that a link means, also in a tab that isn't in front. A screen that isn't open
 * yet comes on top, and closes nothing.
 */
function closedBy(state: OpenScreens | undefined, target: LinkTarget = {}): string[] {
  const index = state?.routes.findLastIndex(({ name }) => name === target.screen) ?? -1;
  if (!state || index < 0) return [];
  const above = state.type === 'stack' ? state.routes.slice(index + 1) : [];
  return [...closedBy(state.routes[index]!.state, target.params), ...keysOf(above)];
}

/** The navigator doesn't ask them: a link goes on at once, or when the runner agrees for each of them. */
leaving.ask = (open, target, go) => {
  const asked = closedBy(open, target).flatMap((screen) => questions.get(screen) ?? []);
  asked.reduce<() => void>((next, ask) => () => ask(next), go)();
};
