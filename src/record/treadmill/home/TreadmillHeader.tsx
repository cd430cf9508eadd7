import type { UnitOfMeasurementV2 } from '@/api/enums';
import { ActivityStatus } from '@/running/recording/model';
import { convertMeters, convertMsToDigitDisplay } from '@/text/units';

import type { RunFigures, WithProgress } from '../../components/header/figures';
import { RecordActivityHeader } from '../../components/header/RecordActivityHeader';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import type { TreadmillState } from '../engine/types';
import { speedText } from '../panels/speedText';

const Live = ({ text }: { text: (recorder: TreadmillState) => string }) => useRecordTreadmillActivity(text);

/** The header, fed by the treadmill recorder. A tick or a report redraws the figures that it changes. */
export function TreadmillHeader({ unit }: { unit: UnitOfMeasurementV2 }) {
  const { isEstimated, ...run } = useRecordTreadmillActivity((recorder) => ({
    activityStatus: recorder.activityStatus,
    steps: recorder.flatSteps,
    currentStepIndex: recorder.currentStepIndex,
    laps: recorder.laps,
    // It only colours the slow laps, for which its last digits don't matter.
    averageSpeedMS: recorder.laps.length ? Math.round((recorder.avgSpeed ?? 0) * 10) / 10 : 0,
    isEstimated: recorder.usesEstimates && recorder.activityStatus !== ActivityStatus.INACTIVE,
  }));

  const figures = liveFigures(unit, isEstimated);
  return <RecordActivityHeader {...run} figures={figures} WithProgress={WithLapProgress} />;
}

const WithLapProgress: WithProgress = ({ children }) =>
  children(useRecordTreadmillActivity((recorder) => Math.min(100, recorder.lapCompletePercentage)));

const liveFigures = (unit: UnitOfMeasurementV2, isEstimated: boolean): RunFigures => ({
  distanceUnits: unit,
  estimatedDistance: isEstimated,
  estimatedSpeed: isEstimated,
  totalDistance: <Live text={({ totalDistance }) => convertMeters(totalDistance, unit)} />,
  movingTime: <Live text={({ elapsedMovingTime }) => convertMsToDigitDisplay(elapsedMovingTime)} />,
  averageSpeed: <Live text={({ avgSpeed }) => speedText(avgSpeed, unit)} />,
});
