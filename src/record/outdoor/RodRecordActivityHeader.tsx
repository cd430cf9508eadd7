import { type ReactNode, useDeferredValue } from 'react';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { ActivityStatus } from '@/running/recording/model';
import { convertMeters, convertMsToDigitDisplay, convertSpeedToPace, NO_PACE_STRING } from '@/text/units';

import type { RunFigures, WithProgress } from '../components/header/figures';
import { RecordActivityHeader } from '../components/header/RecordActivityHeader';
import { RecordActivityHeaderV2 } from '../components/header/RecordActivityHeaderV2';
import { useRecordActivitySelector } from '../RecordActivityProvider';
import type { OutdoorState } from './engine/types';

interface RodRecordActivityHeaderProps {
  unit: UnitOfMeasurementV2;
  /** The sheet that grows over the map, not the plain card. */
  v2?: boolean;
  bottomInset?: number;
  showLaps?: boolean;
  bannersHeight?: number;
  children?: ReactNode;
}

/** The header, fed by the outdoor recorder. A tick redraws the figures that it changes, and nothing else. */
export function RodRecordActivityHeader({ unit, v2, showLaps, ...sheet }: RodRecordActivityHeaderProps) {
  const run = useRecordActivitySelector((recorder) => ({
    activityStatus: recorder.activityStatus,
    steps: recorder.flatSteps,
    currentStepIndex: recorder.currentStepIndex,
    laps: recorder.laps,
    // It only colours the slow laps, for which its last digits don't matter.
    averageSpeedMS: Math.round(recorder.averageSpeed * 100) / 100,
  }));
  const figures = liveFigures(unit);
  // The pressed button answers first: laying all figures out anew takes longer than that may.
  const isActive = useDeferredValue(run.activityStatus === ActivityStatus.ACTIVE);

  const shown = { ...run, figures, WithProgress: WithLapProgress };
  if (!v2) return <RecordActivityHeader {...shown} />;
  return <RecordActivityHeaderV2 {...shown} {...sheet} isFullScreen={isActive && !showLaps} />;
}

const WithLapProgress: WithProgress = ({ children }) =>
  children(useRecordActivitySelector((recorder) => Math.min(100, recorder.lapCompletePercentage)));

const Live = ({ text }: { text: (recorder: OutdoorState) => string }) => useRecordActivitySelector(text);

/** In m/s. Whoever is no faster is strolling, and a pace would only jump about. */
const SLOWEST_WITH_PACE = 1.25;

function liveFigures(unit: UnitOfMeasurementV2): RunFigures {
  const pace = (speed: number) =>
    speed > SLOWEST_WITH_PACE ? convertSpeedToPace({ speed, toUnit: unit, livePace: true }) : NO_PACE_STRING;
  return {
    distanceUnits: unit,
    totalDistance: <Live text={({ distance }) => convertMeters(distance, unit)} />,
    movingTime: <Live text={({ movingTime }) => convertMsToDigitDisplay(movingTime)} />,
    averagePace: <Live text={({ averageSpeed }) => pace(averageSpeed)} />,
    lapDistance: <Live text={({ lapDistance }) => convertMeters(lapDistance, unit)} />,
    lapMovingTime: <Live text={({ lapMovingTime }) => convertMsToDigitDisplay(lapMovingTime)} />,
    lapPace: <Live text={({ lapAverageSpeed }) => pace(lapAverageSpeed)} />,
  };
}
