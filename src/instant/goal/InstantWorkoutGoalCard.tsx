import { InstantWorkoutGoal, type UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { AppPillSegmentedControl } from '@/ui/AppPillSegmentedControl';
import { ScrollSeparator } from '@/ui/ScrollSeparator';

import { instantWorkoutsTestIDs } from '../testIDs';
import { CardBlock, CardFrame, PresetLink } from './cardParts';
import type { Bounds } from './rules';
import { DistanceCell, TimeCell } from './valueCells';

interface InstantWorkoutGoalCardProps {
  uom: UnitOfMeasurementV2;
  goalType: InstantWorkoutGoal;
  /** Metres or seconds. */
  goalValue: number;
  setGoalType: (goal: InstantWorkoutGoal) => void;
  setGoalValue: (value: number) => void;
  openPresets: () => void;
  /** In kilometres. */
  mileageBounds: Bounds;
  /** In seconds. */
  durationBounds: Bounds;
}

const texts = strings.instantWorkouts.configureGoalScreen;

const GOALS = [
  { value: InstantWorkoutGoal.Distance, label: texts.distance },
  { value: InstantWorkoutGoal.Duration, label: texts.duration },
];

export function InstantWorkoutGoalCard(card: InstantWorkoutGoalCardProps) {
  const { uom, goalType, goalValue, setGoalType, setGoalValue, openPresets, mileageBounds, durationBounds } = card;
  const isDistance = goalType === InstantWorkoutGoal.Distance;
  return (
    <CardFrame>
      <CardBlock>
        <AppPillSegmentedControl fillWidth options={GOALS} value={goalType} setValue={setGoalType} />
        {isDistance ? (
          <DistanceCell meters={goalValue} uom={uom} bounds={mileageBounds} onDone={setGoalValue} />
        ) : (
          <TimeCell
            testID={instantWorkoutsTestIDs.goal.distance}
            title={texts.targetTime}
            seconds={goalValue}
            bounds={durationBounds}
            onDone={setGoalValue}
          />
        )}
      </CardBlock>
      <ScrollSeparator />
      <PresetLink onPress={openPresets}>{isDistance ? texts.presetDistances : texts.presetDurations}</PresetLink>
    </CardFrame>
  );
}
