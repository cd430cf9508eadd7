import type { UnitOfMeasurementV2 } from '@/api/enums';

import { RecordLapList } from '../../components/laps/RecordLapList';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';

export function TreadmillActivityLaps({ distanceUnits }: { distanceUnits: UnitOfMeasurementV2 }) {
  const { laps, steps, currentStepIndex, ...liveLap } = useRecordTreadmillActivity((recorder) => {
    const step = recorder.flatSteps[recorder.currentStepIndex];
    return {
      laps: recorder.laps,
      steps: recorder.flatSteps,
      currentStepIndex: recorder.currentStepIndex,
      title: step?.description,
      lapIntensity: step?.intensity,
      distance: recorder.lapDistance ?? 0,
      averageSpeed: recorder.avgLapSpeed || step?.treadSpeedMPS || 0,
      // The card shows whole seconds.
      movingTime: recorder.lapMovingTime - (recorder.lapMovingTime % 1000),
    };
  });
  return (
    <RecordLapList
      laps={laps}
      steps={steps}
      currentStepIndex={currentStepIndex}
      liveLap={liveLap}
      distanceUnit={distanceUnits}
      displaySpeed
    />
  );
}
