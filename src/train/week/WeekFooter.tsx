import { memo } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { ActivityType } from '@/api/enums';
import { RecordOption } from '@/running/recording/model';
import { getActivityType, useIsActivityInProgress } from '@/services/recordingStatus';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { FooterButtons } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import { trainWeekDetailScreenTestIDs } from '../plan/testIDs';

interface RecordButtonProps {
  onPressRecord: () => void;
  onReturnToRecording: (option: RecordOption) => void;
}

interface WeekFooterProps extends RecordButtonProps {
  /** The page is not the current week's. */
  isElsewhere: boolean;
  onGoToCurrentWeek: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

const texts = strings.trainWeekDetailScreen;

/** A page's one button: back to the current week, and there the start of a run. */
export const WeekFooter = memo(function WeekFooter({
  isElsewhere,
  onGoToCurrentWeek,
  onLayout,
  ...record
}: WeekFooterProps) {
  const button = isElsewhere ? (
    <AppButton testID={trainWeekDetailScreenTestIDs.goToCurrentWeekButton} onPress={onGoToCurrentWeek}>
      {texts.goToCurrentWeek}
    </AppButton>
  ) : (
    <RecordButton {...record} />
  );
  return <FooterButtons shadow noInset row1={button} onLayout={onLayout} />;
});

function RecordButton({ onPressRecord, onReturnToRecording }: RecordButtonProps) {
  const isRecording = useIsActivityInProgress();

  const returnToRecording = () => {
    const type = getActivityType();
    if (type === ActivityType.Run) onReturnToRecording(RecordOption.OUTDOOR);
    else if (type === ActivityType.IndoorRun) onReturnToRecording(RecordOption.INDOOR);
  };

  return (
    <AppButton
      iconLeft={<Icon name="record" size={SPACING.s22} />}
      testID={trainWeekDetailScreenTestIDs.recordFreeRunButton}
      trackingEvent={{ name: 'Start record workout pressed' }}
      onPress={isRecording ? returnToRecording : onPressRecord}
    >
      {isRecording ? texts.returnToRecordRun : texts.recordRun}
    </AppButton>
  );
}
