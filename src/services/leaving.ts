type Question = (leave: () => void) => void;

let question: Question | undefined;

/** The screen in front has something to lose. Gives the function that says it has no more. */
export function askBeforeLeaving(ask: Question): () => void {
  question = ask;
  return () => {
    if (question === ask) question = undefined;
  };
}

/** For what closes the screen in front without the navigator asking it: at once, or when the runner agrees. */
export const leaveFront = (leave: () => void): void => (question ? question(leave) : leave());
