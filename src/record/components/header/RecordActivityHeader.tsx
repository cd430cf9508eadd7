import { View } from 'react-native';

import { ActivityStatus } from '@/running/recording/model';
import { makeStyles, SPACING, Z_INDEX } from '@/ui/theme';

import { ActivityHeaderMetrics } from './ActivityHeaderMetrics';
import type { RecordHeaderProps } from './figures';
import { RecordProgressSteps } from './RecordProgressSteps';
import { ActivityCurrentStep, ActivityNextStep } from './StepRows';

/** The steps and figures as a plain card, for a screen whose body is taken by something else: the treadmill's. */
export function RecordActivityHeader({
  activityStatus,
  steps,
  currentStepIndex,
  figures,
  laps,
  averageSpeedMS,
  WithProgress,
}: RecordHeaderProps) {
  const styles = useStyles();
  const hasStarted = activityStatus !== ActivityStatus.INACTIVE;
  return (
    <View style={styles.card}>
      <ActivityCurrentStep steps={steps} currentStepIndex={currentStepIndex} hasStarted={hasStarted} />
      <ActivityNextStep steps={steps} currentStepIndex={currentStepIndex} />
      <ActivityHeaderMetrics {...figures} hideLap={currentStepIndex === 0} />
      <RecordProgressSteps
        flatSteps={steps}
        currentStepIndex={currentStepIndex}
        WithProgress={WithProgress}
        averageWorkoutSpeed={averageSpeedMS}
        laps={laps}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    zIndex: Z_INDEX.front,
    paddingHorizontal: SPACING.s16,
    paddingBottom: SPACING.s12,
    backgroundColor: colors.background,
  },
}));
