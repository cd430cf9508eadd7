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

/** For what closes screens without the navigator asking them: at once, or when the runner agrees for each of them. */
export function leaveScreens(screens: readonly string[], leave: () => void): void {
  const asked = screens.flatMap((screen) => questions.get(screen) ?? []);
  asked.reduce<() => void>((next, ask) => () => ask(next), leave)();
}
