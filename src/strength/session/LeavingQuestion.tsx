import { type NavigationAction, useIsFocused, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

import type { ActivityType } from '@/api/enums';
import { DiscardQuestion } from '@/running/saving/DiscardWorkout';
import { idOfSession } from '@/running/saving/keptSession';
import { deleteWorkoutFromMkkvStorage } from '@/services/store';

interface LeavingQuestionProps {
  activityType: ActivityType;
  startTime: number;
  /** Something would be lost. */
  isDue: boolean;
}

/** Comes up on every way out of a session: its button, Android's back key, a swipe. */
export function LeavingQuestion({ activityType, startTime, isDue }: LeavingQuestionProps) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [held, setHeld] = useState<NavigationAction>();
  usePreventRemove(isDue && isFocused, ({ data }) => setHeld(data.action));

  const leave = () => {
    // The runner may have been on its save screen, and have come back.
    deleteWorkoutFromMkkvStorage(idOfSession(startTime));
    if (held) navigation.dispatch(held);
  };
  return (
    <DiscardQuestion isOpen={!!held} activityType={activityType} onClose={() => setHeld(undefined)} onDiscard={leave} />
  );
}
