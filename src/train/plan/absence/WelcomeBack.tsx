import { StyleSheet, View } from 'react-native';

import { type TrackingEvent, TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

interface WelcomeBackProps {
  name?: string | null;
  onStartNewPlan: () => void;
  /** Without a plan there is nothing to restart. */
  onRestartPlan?: () => void;
  onContinuePlan: () => void;
  userInteractionDisabled: boolean;
}

/** Greets a runner after a long break and asks how to go on. */
export function WelcomeBack({
  name,
  onStartNewPlan,
  onRestartPlan,
  onContinuePlan,
  userInteractionDisabled,
}: WelcomeBackProps) {
  const { inactiveTitle, inactiveMessage, inactiveActionOptions } = strings.trainPlanOverviewScreen;
  const choices = [
    { title: inactiveActionOptions.startNew, onPress: onStartNewPlan, event: 'Start new plan pressed' },
    { title: inactiveActionOptions.restart, onPress: onRestartPlan, event: 'Restart plan pressed' },
    { title: inactiveActionOptions.continue, onPress: onContinuePlan, event: 'Continue plan pressed' },
  ];
  return (
    <View style={styles.column}>
      <AppText type="titleLg" role="heading" textAlign="center">
        {inactiveTitle(name)}
      </AppText>
      <AppText type="bodySm" textAlign="center" style={styles.message}>
        {inactiveMessage}
      </AppText>
      {choices.map(
        ({ title, onPress, event }) =>
          onPress && (
            <WelcomeBackCard
              key={title}
              title={title}
              onPress={onPress}
              trackingEvent={{ name: event, type: TrackingEventType.EVENT }}
              disabled={userInteractionDisabled}
            />
          ),
      )}
    </View>
  );
}

interface WelcomeBackCardProps {
  title: string;
  onPress: () => void;
  trackingEvent: TrackingEvent;
  disabled: boolean;
}

function WelcomeBackCard({ title, onPress, trackingEvent, disabled }: WelcomeBackCardProps) {
  const colors = useThemeColors();
  return (
    <Cell position="individual">
      <AppTouchable onPress={onPress} trackingEvent={trackingEvent} disabled={disabled} style={styles.choice}>
        <AppText type="bodyMd" style={styles.title}>
          {title}
        </AppText>
        <Icon name="chevronRight" size={SPACING.s16} color={colors.newGrey} />
      </AppTouchable>
    </Cell>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', gap: SPACING.s12 },
  message: { marginBottom: SPACING.s12 },
  choice: { flexDirection: 'row', alignItems: 'center', padding: SPACING.s16 },
  title: { flex: 1 },
});
