import { act, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';

import { simulatedDevice } from '@/platform/simulator';
import { MkkvStorage, OPEN_ANSWERS } from '@/services/store';

import { KeepsAnswers, useAnswer } from './useAnswer';

function Runs({ most = 7 }: { most?: number }) {
  const [runs, setRuns] = useAnswer<number>('runs', 3, (earlier) => earlier <= most);
  return <button onClick={() => setRuns(5)}>{runs}</button>;
}

const questionnaire = (question: ReactNode) => <KeepsAnswers>{question}</KeepsAnswers>;
const shown = () => screen.getByRole('button').textContent;

test('an answer lasts as long as its questionnaire, or for the day if the app ends before', () => {
  const first = render(questionnaire(<Runs />));
  const open = (question: ReactNode) => {
    first.rerender(questionnaire(null));
    first.rerender(questionnaire(question));
    return shown();
  };
  act(() => screen.getByRole('button').click());
  expect(open(<Runs />)).toBe('5');
  const stored = MkkvStorage.getString(OPEN_ANSWERS)!;
  expect([open(<Runs most={4} />), open(<Runs />)]).toEqual(['3', '3']);
  first.unmount();

  const openLater = () => {
    const later = render(questionnaire(<Runs />));
    const answer = shown();
    later.unmount();
    return answer;
  };
  expect(openLater()).toBe('3');
  MkkvStorage.set(OPEN_ANSWERS, stored);
  expect(openLater()).toBe('5');
  MkkvStorage.set(OPEN_ANSWERS, stored);
  simulatedDevice.clock.advance(24 * 3_600_000);
  expect(openLater()).toBe('3');
});
