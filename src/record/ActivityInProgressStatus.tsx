import { StyleSheet } from 'react-native';

import { logger } from '@/services/logger';
import { onDemand } from '@/services/onDemand';
import { recordActivity } from '@/text/table/recordActivity';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { triggerFeedback } from '@/ui/feedback';
import type { StatusProps } from '@/ui/headerFeed';
import { Icon } from '@/ui/Icon';
import { Looping } from '@/ui/motion/Looping';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

const wayBack = onDemand(() => import('@/running/recording/reopenRecording'));

const PULSE = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 800,
  animationDirection: 'alternate',
  animationTimingFunction: 'linear',
} as const;

/** The pulsing mark in a header that leads back to the recording in progress. */
export function ActivityInProgressStatus({ navigation, showTitle }: StatusProps) {
  const { burntSienna } = useThemeColors();

  function reopen() {
    if (!navigation) return void triggerFeedback();
    wayBack
      .load()
      .then(({ reopenRecording }) => reopenRecording(navigation))
      .catch((error: unknown) => logger.error('Could not reopen the recording', error));
  }

  return (
    <AppTouchable
      testID="activity-in-progress-status"
      aria-label={recordActivity.inProgressStatus}
      hitSlop={HIT_SLOP.s8}
      onPress={reopen}
    >
      <Looping animation={PULSE} style={styles.row}>
        {showTitle && (
          <AppText type="labelSm" color={burntSienna}>
            {recordActivity.inProgressStatus}
          </AppText>
        )}
        <Icon name="record" size={24} color={burntSienna} />
      </Looping>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s6 },
});
