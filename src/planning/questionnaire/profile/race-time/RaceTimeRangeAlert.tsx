import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { getEstimatedTimeRange } from '@/running/questions/raceTime';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

interface RaceTimeRangeAlertProps {
  type?: EstimatedRaceTimeTypeV2;
  isOpen: boolean;
  onClose: () => void;
}

export function RaceTimeRangeAlert({ type, isOpen, onClose }: RaceTimeRangeAlertProps) {
  const { rangeError, rangeSubtitle } = strings.whatsYourRaceTime;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      type={AppAlertType.INFO}
      title={rangeError}
      message={type && rangeSubtitle(getEstimatedTimeRange(type))}
    />
  );
}
