import { createContext, type ReactNode, use, useEffect, useState } from 'react';

import { attempt } from '@/services/guarded';
import {
  deleteFromMkkvStorage,
  getObjectFromMkkvStorage,
  OPEN_ANSWERS,
  setObjectToMkkvStorage,
} from '@/services/store';
import { today } from '@/services/today';

export type Answer = string | number | boolean | object | null | undefined;

interface OpenAnswers {
  get(question: string): Answer;
  keep(question: string, answer: Answer): void;
}

const NOTHING_KEPT: OpenAnswers = { get: () => undefined, keep() {} };

const Answers = createContext(NOTHING_KEPT);

/** If the app has ended in the middle, the answers of that day are still there. */
function openAnswers(): OpenAnswers {
  const stored = getObjectFromMkkvStorage(OPEN_ANSWERS);
  const answers = new Map(stored?.day === today() ? stored.answers : []);
  return {
    get: (question) => answers.get(question) ?? undefined,
    keep(question, answer) {
      if (answers.get(question) === answer) return;
      answers.set(question, answer);
      attempt('Keeping the answers', () =>
        setObjectToMkkvStorage(OPEN_ANSWERS, { day: today(), answers: [...answers] }),
      );
    },
  };
}

/** Around a questionnaire: keeps its answers until it is left. */
export function KeepsAnswers({ children }: { children: ReactNode }) {
  const [answers] = useState(openAnswers);
  useEffect(() => () => deleteFromMkkvStorage(OPEN_ANSWERS), []);
  return <Answers value={answers}>{children}</Answers>;
}

/** By question. Outside a questionnaire nothing is kept. */
export const useOpenAnswers = () => use(Answers);

/**
 * The answer to a question, as `useState` would hold it. A step back closes the questions behind it: when one of them
 * opens again, it shows what it showed before, if that still `fits` the other answers.
 */
export function useAnswer<T>(
  question: string,
  initial: T | (() => T),
  fits: (earlier: T) => boolean = () => true,
): [answer: T, setAnswer: (answer: T) => void] {
  const answers = useOpenAnswers();
  const [earlier] = useState(() => answers.get(question) as T | undefined);
  const [first] = useState(initial);
  const [given, setGiven] = useState<{ answer: T }>();
  // What the runner gives now stands, whether it fits or not: the question itself says what is wrong with it.
  const answer = given ? given.answer : earlier !== undefined && fits(earlier) ? earlier : first;

  // Also a default, which the runner may only have confirmed.
  useEffect(() => answers.keep(question, answer as Answer), [answers, question, answer]);

  return [answer, (next) => setGiven({ answer: next })];
}
