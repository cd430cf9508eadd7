import type { UnitOfMeasurementV2 } from '@/api/enums';

import { RecordLapList, type WithLiveLap } from '../../components/laps/RecordLapList';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';

export function TreadmillActivityLaps({ distanceUnits }: { distanceUnits: UnitOfMeasurementV2 }) {
  const run = useRecordTreadmillActivity((recorder) => ({
    laps: recorder.laps,
    steps: recorder.flatSteps,
    currentStepIndex: recorder.currentStepIndex,
  }));
  return <RecordLapList {...run} WithLiveLap={WithTreadmillLap} distanceUnit={distanceUnits} displaySpeed />;
}

const WithTreadmillLap: WithLiveLap = ({ children }) =>
  children(
    useRecordTreadmillActivity((recorder) => {
      const step = recorder.flatSteps[recorder.currentStepIndex];
      return {
        title: step?.description,
        lapIntensity: step?.intensity,
        distance: recorder.lapDistance ?? 0,
        averageSpeed: recorder.avgLapSpeed || step?.treadSpeedMPS || 0,
        // The card shows whole seconds.
        movingTime: recorder.lapMovingTime - (recorder.lapMovingTime % 1000),
      };
    }),
  );
