import type { ActivityType, RunType } from '@/api/enums';
import { strings } from '@/text';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

import { getActivityTypeColor } from '../kinds';
import { ActivityButton, type ActivityButtonProps } from './ActivityButton';

export { ActivityButton } from './ActivityButton';
export { getActivityTypeCardSize, isValidRunType, runsPredicate } from './tiles';

interface ActivityTypeButtonProps extends Pick<ActivityButtonProps, 'onPress' | 'flexBasis' | 'testId'> {
  activityType: ActivityType;
  runType?: RunType;
}

/** The tile of a kind of activity or run. */
export function ActivityTypeButton({ activityType, runType, ...tile }: ActivityTypeButtonProps) {
  return (
    <ActivityButton
      {...tile}
      title={strings.activityTitle(activityType, runType)}
      backgroundColor={getActivityTypeColor({ activityType, runType })}
      icon={({ size, color }) => (
        <WorkoutTypeIcon activityType={activityType} runType={runType} width={size} fill={color} />
      )}
    />
  );
}
