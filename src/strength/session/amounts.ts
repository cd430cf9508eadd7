import { GradeType } from '@/api/enums';
import { strings } from '@/text';

import type { StrengthExercise } from './parts';

type Graded = Pick<StrengthExercise, 'exerciseGrades' | 'exerciseIsUnilateral'>;

/** How much of an exercise is due in a set, counted from 1: "12 reps / side". Nothing for a set without an amount. */
export function amountText({ exerciseGrades, exerciseIsUnilateral }: Graded, set: number): string | undefined {
  const grade = exerciseGrades?.grades?.[set - 1];
  if (!grade || Number(grade) === 0) return undefined;
  const { setReps, setSeconds } = strings.strengthPartsOverviewScreen;
  const text = exerciseGrades.gradeType === GradeType.Reps ? setReps : setSeconds;
  return text(exerciseGrades.gradesV2?.[set - 1] || grade, !!exerciseIsUnilateral);
}

/** The same in seconds; 0 for an exercise that is counted. */
export const secondsOf = ({ exerciseGrades }: Graded, set: number): number =>
  exerciseGrades?.gradeType === GradeType.Seconds ? Number(exerciseGrades.grades?.[set - 1]) || 0 : 0;
