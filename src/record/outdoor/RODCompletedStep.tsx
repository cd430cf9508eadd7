import type { UnitOfMeasurementV2 } from '@/api/enums';

import { CompletedStepOverviewCard } from '../components/CompletedStepOverviewCard';
import { useLapAnnouncement } from '../components/useLapAnnouncement';
import { useRecordActivitySelector } from '../RecordActivityProvider';

/** Shows each lap's card for a few seconds. */
export function RODCompletedStep({ unit }: { unit: UnitOfMeasurementV2 }) {
  const { lapCount, ...completed } = useRecordActivitySelector(({ isRestored, laps, flatSteps, currentStepIndex }) => ({
    lapCount: isRestored ? laps.length : undefined,
    lap: laps.at(-1),
    step: flatSteps[currentStepIndex - 1],
    isWorkoutCompleted: currentStepIndex === flatSteps.length,
  }));
  const { isShown, isLeaving } = useLapAnnouncement(lapCount);
  return (
    isShown && <CompletedStepOverviewCard {...completed} distanceUnits={unit} isLeaving={isLeaving} useFullScreen />
  );
}
