import { useState } from 'react';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { getTimeStringFromSeconds } from '@/text/time';
import { metersPerUnit, NO_PACE_STRING, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppPillSegmentedControl } from '@/ui/AppPillSegmentedControl';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';

import { instantWorkoutsTestIDs } from '../testIDs';
import { CardBlock, CardFrame, EXTRA_BOLD } from './cardParts';
import { TimeCell } from './valueCells';

interface InstantWorkoutTargetCardProps {
  /** In seconds. */
  benchmarkTime?: number;
  setBenchmarkTime: (seconds: number) => void;
  /** In seconds per metre; 0 while it isn't known. */
  benchmarkPace: number;
  setBenchmarkPace: (secondsPerMeter: number) => void;
  uom: UnitOfMeasurementV2;
}

const texts = strings.instantWorkouts.configureGoalScreen;

const MODES = [
  { value: 'Duration', label: texts.duration },
  { value: 'Pace', label: texts.pace },
];

/** The time of a race, given as such or as a pace. */
export function InstantWorkoutTargetCard(card: InstantWorkoutTargetCardProps) {
  const { benchmarkTime = 0, setBenchmarkTime, benchmarkPace, setBenchmarkPace, uom } = card;
  const [mode, setMode] = useState('Duration');
  const pace = Math.round(benchmarkPace * metersPerUnit(uom));
  const paceText = `${pace ? getTimeStringFromSeconds(pace) : NO_PACE_STRING} /${RECORD_UNIT_MAP_SHORT[uom]}`;
  const isPace = mode === 'Pace';
  const testID = instantWorkoutsTestIDs.goal.duration;

  function setPace(seconds: number) {
    if (seconds > 0) setBenchmarkPace(seconds / metersPerUnit(uom));
  }

  return (
    <CardFrame>
      <ScrollSeparator />
      <CardBlock>
        <AppPillSegmentedControl fillWidth options={MODES} value={mode} setValue={setMode} />
        <AppText type="bodySm" textAlign="center">
          {isPace ? texts.estimatedDuration : texts.estimatedPace}
          <AppText type="bodySm" style={EXTRA_BOLD}>
            {isPace ? getTimeStringFromSeconds(benchmarkTime) : paceText}
          </AppText>
        </AppText>
        {isPace ? (
          <TimeCell testID={testID} title={texts.targetPace} seconds={pace} text={paceText} onDone={setPace} />
        ) : (
          <TimeCell testID={testID} title={texts.targetTime} seconds={benchmarkTime} onDone={setBenchmarkTime} />
        )}
      </CardBlock>
    </CardFrame>
  );
}
