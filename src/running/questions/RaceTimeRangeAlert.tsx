import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { getEstimatedTimeRange } from './raceTime';

interface RaceTimeRangeAlertProps {
  type?: EstimatedRaceTimeTypeV2;
  isOpen: boolean;
  onClose: () => void;
}

/** Says between which times a plan or a workout can be built for a distance. */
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
