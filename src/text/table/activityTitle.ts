import type { ActivityType, RunType } from '@/api/enums';

import { common } from './common';
import { runTypeTitle } from './runTypeTitle';

/** A run is named after its own type. */
const TITLES: Record<ActivityType, string | undefined> = {
  RUN: undefined,
  INDOOR_RUN: undefined,
  MOBILITY: 'Mobility',
  PILATES: 'Pilates',
  STRENGTH: 'Strength',
};

export const activityTitle = (activityType: ActivityType | null | undefined, runType?: RunType | null): string =>
  (activityType && TITLES[activityType]) || runTypeTitle(runType) || common.run;
