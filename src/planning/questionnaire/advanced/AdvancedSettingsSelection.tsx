/*
 * Draws the list of advanced settings as pressable cards, along with the placeholder that stands
 * in for it during loading. It holds no state: the values come in as props, distances are turned
 * into text in the runner's unit, and a press goes back to the parent through callbacks. Whether
 * the training mode is shown decides the shape of both the list and the placeholder.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { TrainingMode, UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { TRAINING_MODE_MAP } from '@/text/trainingModes';
import { Cell } from '@/ui/Cell';
import { OptionSelectCard } from '@/ui/OptionSelectCard';
import { Skeleton } from '@/ui/Skeleton';
import { SPACING } from '@/ui/theme';

import { mileageText } from './mileage';

/**
 * Tests look the cards up by these values, so a changed one has to be changed there as well: the
 * training mode's absence is checked by its literal id, and such a check would go on passing with
 * a stale one.
 */
export const advancedSettingsTestIDs = {
  screen: 'advanced-settings-plan-edit-screen',
  currentWeeklyMileage: 'current-weekly-mileage',
  longestRun: 'longest-run',
  trainingMode: 'training-mode',
};

interface AdvancedSettingsSelectionProps {
  uom: UnitOfMeasurementV2;
  /** In kilometres, as the longest run. */
  weeklyMileage: number;
  longestRun: number;
  /**
   * When left out, the card shows OPTIMAL. That is for display only; nothing is written back to
   * the answers.
   */
  trainingMode?: TrainingMode;
  /**
   * Also settles which cell closes the group: the longest run is the bottom one without the
   * training mode and a middle one with it.
   */
  showTrainingMode: boolean;
  weeklyMileagePressed: () => void;
  longestRunPressed: () => void;
  trainingModePressed?: () => void;
}

export function AdvancedSettingsSelection({
  uom,
  weeklyMileage,
  longestRun,
  trainingMode = 'OPTIMAL',
  showTrainingMode,
  weeklyMileagePressed,
  longestRunPressed,
  trainingModePressed,
}: AdvancedSettingsSelectionProps) {
  const texts = strings.advancedPlanSettings;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Cell position="top" labelTop={texts.planSettings}>
        <OptionSelectCard
          testID={advancedSettingsTestIDs.currentWeeklyMileage}
          title={texts.weeklyMileage}
          value={mileageText(weeklyMileage, uom)}
          onPress={weeklyMileagePressed}
          trackingEvent={{ name: 'Advanced Options Current Weekly Mileage Pressed' }}
        />
      </Cell>
      <Cell position={showTrainingMode ? 'middle' : 'bottom'}>
        <OptionSelectCard
          testID={advancedSettingsTestIDs.longestRun}
          title={texts.longestRun}
          value={mileageText(longestRun, uom)}
          onPress={longestRunPressed}
          trackingEvent={{ name: 'Advanced Options Longest Run Pressed' }}
        />
      </Cell>
      {showTrainingMode && (
        <Cell position="bottom">
          <OptionSelectCard
            testID={advancedSettingsTestIDs.trainingMode}
            title={texts.trainingMode}
            value={TRAINING_MODE_MAP(trainingMode)}
            onPress={trainingModePressed}
            trackingEvent={{ name: 'Advanced Options Training Mode Pressed' }}
          />
        </Cell>
      )}
    </ScrollView>
  );
}

/**
 * Takes the same flag as the list, so that the block is 140 high with the training mode and 100
 * without it. Left out, it counts as false.
 */
export function AdvancedSettingsSkeletons({ showTrainingMode }: { showTrainingMode?: boolean }) {
  return (
    <View aria-busy style={styles.content}>
      <Skeleton width={100} height={SPACING.s20} style={styles.label} />
      <Skeleton height={showTrainingMode ? 140 : 100} borderRadius={SPACING.s12} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: SPACING.s16 },
  label: { marginLeft: SPACING.s12, marginBottom: SPACING.s4 },
});
