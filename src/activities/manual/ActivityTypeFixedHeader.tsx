import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ActivityType, RunType } from '@/api/enums';
import type { ManualActivityForm } from '@/running/activity/manualForm';
import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppIconButton } from '@/ui/AppIconButton';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useLeaveQuestion } from '@/ui/UnsavedChanges';

import { useManualActivityContextSelector } from '../ManualActivityProvider';

interface ActivityTypeFixedHeaderProps {
  flowProgress: 1 | 2 | 3;
  /** Leaves the flow. */
  onClose: () => void;
  onBack?: () => void;
  activityType?: ActivityType;
  runType?: RunType;
}

const STEPS = [1, 2, 3];

const ENTRIES = ['distance', 'duration', 'name', 'description', 'privateNote'] satisfies (keyof ManualActivityForm)[];

/** Whether the runner has entered something since this screen opened. */
function useHasEntry() {
  const entry = useManualActivityContextSelector(({ activity }) => activity);
  const [before] = useState(entry);
  return ENTRIES.some((field) => entry[field] !== before[field]);
}

/**
 * The bar of all three steps. From the second on there is something to lose, so closing asks first. So does a step back
 * out of the flow; one within it loses nothing.
 */
export function ActivityTypeFixedHeader({
  flowProgress,
  onClose,
  onBack,
  activityType,
  runType,
}: ActivityTypeFixedHeaderProps) {
  const { codBlack, echoBlue } = useThemeColors();
  const { discardTitle, discardDescription, discard, cancel } = strings.createManualActivity;
  const hasBegun = flowProgress > 1;
  const hasEntry = useHasEntry();
  const isFirst = useNavigation().getState()?.routes[0]?.key === useRoute().key;
  const { ask, question } = useLeaveQuestion(isFirst && hasEntry);

  return (
    <View style={styles.bar}>
      {hasBegun ? <HeaderIcon name="back" onPress={onBack} /> : <View style={styles.space} />}
      <View
        accessible
        role="progressbar"
        aria-label={spoken.progress}
        aria-valuemin={0}
        aria-valuemax={STEPS.length}
        aria-valuenow={flowProgress}
        style={styles.steps}
      >
        {STEPS.map((step) => (
          <View key={step} style={[styles.step, { backgroundColor: step <= flowProgress ? codBlack : echoBlue }]} />
        ))}
      </View>
      <HeaderIcon name="close" onPress={hasBegun || hasEntry ? () => ask(onClose) : onClose} />
      <AppAlertModalV2
        isOpen={question.isOpen}
        onClose={question.onClose}
        title={discardTitle}
        message={discardDescription}
        confirmBtn={{
          text: discard,
          type: 'errorOutline',
          next: question.onLeave,
          trackingEvent: {
            name: 'Create manual activity flow discarded',
            type: TrackingEventType.EVENT_INTERCOM,
            properties: { activityType, runType },
          },
        }}
        secondaryBtn={{ text: cancel }}
      />
    </View>
  );
}

export function HeaderIcon({ name, onPress }: { name: 'back' | 'close'; onPress?: () => void }) {
  const { codBlack } = useThemeColors();
  return (
    <AppIconButton
      type="transparent"
      size="small"
      accessibilityLabel={spoken[name]}
      icon={<Icon name={name} color={codBlack} />}
      iconSize={SPACING.s24}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  space: { width: SPACING.s24 },
  steps: { flexDirection: 'row' },
  step: { width: SPACING.s36, height: SPACING.s2, marginHorizontal: SPACING.s2, borderRadius: SPACING.s2 },
});
