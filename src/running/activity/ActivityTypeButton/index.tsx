import type { ActivityType, RunType } from '@/api/enums';
import { strings } from '@/text';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

import { getActivityTypeColor } from '../kinds';
import { ActivityButton, type ActivityButtonProps, TILE_ICONS } from './ActivityButton';

export { ActivityButton, TILE_ICONS } from './ActivityButton';
export { getActivityTypeCardSize, isValidRunType, runsPredicate } from './tiles';

interface ActivityTypeButtonProps extends Pick<ActivityButtonProps, 'onPress' | 'flexBasis' | 'testId'> {
  activityType: ActivityType;
  runType?: RunType;
}

/** The tile of a kind of activity or run. */
export function ActivityTypeButton({ activityType, runType, ...tile }: ActivityTypeButtonProps) {
  const icon = ({ size, color }: typeof TILE_ICONS.small) => (
    <WorkoutTypeIcon activityType={activityType} runType={runType} width={size} fill={color} />
  );
  return (
    <ActivityButton
      {...tile}
      title={strings.activityTitle(activityType, runType)}
      backgroundColor={getActivityTypeColor({ activityType, runType })}
      smallIcon={icon(TILE_ICONS.small)}
      largeIcon={icon(TILE_ICONS.large)}
    />
  );
}
