import { isIOS } from '../device';
import { recordCall } from '../simulator';
import type { HealthStore } from './types';

export type { HealthStore } from './types';

export const healthStore: HealthStore = {
  isAvailable: async () => isIOS(),
  deliverWorkouts: () => recordCall('healthStore', 'deliverWorkouts'),
};
