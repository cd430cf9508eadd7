import type { ActivityType } from '@/api/enums';
import { DiscardQuestion } from '@/running/saving/DiscardWorkout';
import { idOfSession } from '@/running/workout/finishedActivity';
import { drop } from '@/services/outbox';
import { useLeaveQuestion } from '@/ui/UnsavedChanges';

interface LeavingQuestionProps {
  activityType: ActivityType;
  startTime: number;
  /** Something would be lost. */
  isDue: boolean;
}

/** Comes up on every way out of a session: its button, Android's back key, a swipe. */
export function LeavingQuestion({ activityType, startTime, isDue }: LeavingQuestionProps) {
  const { isOpen, onClose, onLeave } = useLeaveQuestion(isDue).question;

  const discard = () => {
    // The runner may have been on its save screen, and have come back.
    drop(idOfSession(startTime));
    onLeave();
  };
  return <DiscardQuestion isOpen={isOpen} activityType={activityType} onClose={onClose} onDiscard={discard} />;
}
