import { useState } from 'react';

import type { RecordedActivity } from '../recording/model';
import type { SaveInput } from './WorkoutResultSaveInputs';

export type ActivityTexts = Required<Pick<RecordedActivity, 'name' | 'description' | 'privateNote'>>;

type FirstTexts = { [Name in keyof ActivityTexts]?: string | null };

/** What a runner says about a finished workout, with the inputs to hand to `WorkoutResultSaveInputs`. */
export function useSaveInputs({ name, description, privateNote }: FirstTexts) {
  const [texts, setTexts] = useState<ActivityTexts>({
    name: name ?? '',
    description: description ?? '',
    privateNote: privateNote ?? '',
  });
  const input = (field: keyof ActivityTexts): SaveInput => ({
    text: texts[field],
    // Blanks alone are no name.
    setText: (text) => setTexts((current) => ({ ...current, [field]: field === 'name' ? text.trimStart() : text })),
    trim: () => setTexts((current) => ({ ...current, [field]: current[field].trim() })),
  });
  return { texts, workoutName: input('name'), description: input('description'), notes: input('privateNote') };
}
