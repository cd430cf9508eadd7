/*
 * Offers the kinds of run as tiles, in a single snapping row at first and in a wrapped grid once
 * expanded. Both layouts show the same tiles, sized by getActivityTypeCardSize from the window
 * width and the insets. A tap hands the run type to the caller, which decides where it leads.
 */
import { memo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityType, RunType } from '@/api/enums';
import {
  ActivityTypeButton,
  getActivityTypeCardSize,
  isValidRunType,
  runsPredicate,
} from '@/running/activity/ActivityTypeButton';
import { strings } from '@/text';
import { SPACING } from '@/ui/theme';

import { SectionWithTitleLayout, SnappingRow } from './sections';

/**
 * The free run is put in front by hand and the rest follow in the order of runsPredicate. The
 * types serve as keys of the tiles, so each may occur only once. filter makes a new array, so the
 * sort alters nothing shared.
 */
const RUN_TYPES = [RunType.FreeRun, ...Object.values(RunType).filter(isValidRunType).sort(runsPredicate)];
const INSET = SPACING.s12;

interface TodayRunInstantWorkoutsListProps {
  selectInstantRun: (activityType: ActivityType, runType: RunType) => void;
}

/** A tile for each kind of run that can be begun outside the plan. */
export const TodayRunInstantWorkoutsList = memo(function TodayRunInstantWorkoutsList({
  selectInstantRun,
}: TodayRunInstantWorkoutsListProps) {
  const { width: screenWidth } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [isExpanded, setIsExpanded] = useState(false);
  // Uses the same INSET as the row and the grid, because the tile width is worked out from the
  // space left between the edges.
  const { flexBasis, gap } = getActivityTypeCardSize({ screenWidth, horizontalPadding: INSET, insets });
  const title = strings.todayScreen.startRunTitle;

  // The gap is a margin of the tile itself, so the step from one tile to the next is flexBasis +
  // gap, just what the row snaps to. A tile of 100 with a gap of 8 gives 108.
  const tiles = RUN_TYPES.map((runType) => (
    <View key={runType} style={[styles.tile, { width: flexBasis, marginRight: gap, marginBottom: gap }]}>
      <ActivityTypeButton
        activityType={ActivityType.Run}
        runType={runType}
        flexBasis={flexBasis}
        onPress={() => selectInstantRun(ActivityType.Run, runType)}
      />
    </View>
  ));

  return (
    <SectionWithTitleLayout
      testID="start-run"
      headerText={title}
      showMoreText={isExpanded ? strings.common.collapse : strings.common.expand}
      expanded={isExpanded}
      onPressShowMore={() => setIsExpanded(!isExpanded)}
    >
      {isExpanded ? (
        <View style={styles.grid}>{tiles}</View>
      ) : (
        <SnappingRow interval={flexBasis + gap} inset={INSET} label={title}>
          {tiles}
        </SnappingRow>
      )}
    </SectionWithTitleLayout>
  );
});

const styles = StyleSheet.create({
  tile: { flexDirection: 'row' },
  // The last column brings a gap of its own.
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: INSET },
});
