import { healthStore } from '@/platform/healthStore';
import { logger } from '@/services/logger';

export async function isAppleHealthDataAvailable(): Promise<boolean> {
  const isAvailable = await healthStore.isAvailable();
  if (!isAvailable) logger.info('HealthKit is not available on this device');
  return isAvailable;
}
