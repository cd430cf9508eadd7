import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { strings } from '@/text';
import { possibleTimes } from '@/text/constants/raceTimes';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { getEstimatedTimeRange, getTimeFormat } from './raceTime';

interface RaceTimeRangeAlertProps {
  type?: EstimatedRaceTimeTypeV2;
  /** Any other distance, in kilometres. */
  km?: number;
  isOpen: boolean;
  onClose: () => void;
}

/** Says between which times a plan or a workout can be built for a distance. */
export function RaceTimeRangeAlert({ type, km, isOpen, onClose }: RaceTimeRangeAlertProps) {
  const { rangeError, rangeSubtitle } = strings.whatsYourRaceTime;
  const times = type ? getEstimatedTimeRange(type) : km ? possibleTimes(km).map(getTimeFormat) : undefined;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      type={AppAlertType.INFO}
      title={rangeError}
      message={times && rangeSubtitle(times)}
    />
  );
}
