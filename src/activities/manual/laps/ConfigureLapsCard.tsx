/*
 * Shows the form's laps as a summary above the row that opens their editor, and keeps no state, so
 * what it draws follows from the props alone.
 */
import { View } from 'react-native';

import type { ManualActivityForm } from '@/running/activity/manualForm';
import { strings } from '@/text';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { Icon } from '@/ui/Icon';
import { useThemeColors } from '@/ui/theme';

import { LapsSummaryCard } from '../../detail/laps/LapsSummaryCard';

/**
 * Picked from the form, so a change to one of these fields' types there reaches the card without a
 * second edit.
 */
interface ConfigureLapsCardProps extends Pick<ManualActivityForm, 'laps' | 'uom' | 'flattenedSteps'> {
  /**
   * Called by the row only; the summary is given no handler.
   */
  onPress: () => void;
  testID?: string;
}

/** The laps entered so far, and the way to their editor. */
export function ConfigureLapsCard({ laps, uom, flattenedSteps, onPress, testID }: ConfigureLapsCardProps) {
  const { codBlack } = useThemeColors();
  return (
    <View testID={testID}>
      <LapsSummaryCard laps={laps} uom={uom} unitShort={RECORD_UNIT_MAP_SHORT[uom]} flatStepsV2={flattenedSteps} />
      <AccountInfoCard
        title={strings.createManualActivity.activityDetailsScreen.configureLaps}
        icon={<Icon name="lap" color={codBlack} />}
        onPress={onPress}
      />
    </View>
  );
}
