import { celebrate } from '@/running/workout/tickFeedback';
import { strings } from '@/text';
import { randomPhrase } from '@/ui/feedback';

import type { DescribedDay } from './describeDay';

type Occasion = Pick<DescribedDay, 'openWorkouts' | 'weekNumber' | 'runner'>;

/** For a finished workout, or for the week that it finishes. `isExpected`: the workout still counts as open. */
export function cheer({ openWorkouts, weekNumber, runner }: Occasion, isExpected = false): void {
  const { week, day, phrases } = strings.feedback;
  const endsWeek = weekNumber > 0 && openWorkouts === (isExpected ? 1 : 0);
  celebrate(endsWeek ? week(weekNumber) : day(runner?.name, randomPhrase(phrases)!));
}
