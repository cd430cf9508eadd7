import type { ActivityType, RunType } from '@/api/enums';

import { common } from './common';
import { runTitle } from './runTitle';

const TITLES: Partial<Record<ActivityType, string>> = {
  MOBILITY: 'Mobility',
  PILATES: 'Pilates',
  STRENGTH: 'Strength',
};

export const activityTitle = (activityType: ActivityType | null | undefined, runType?: RunType | null): string =>
  (activityType && TITLES[activityType]) || (runType ? runTitle(runType) : common.run);
